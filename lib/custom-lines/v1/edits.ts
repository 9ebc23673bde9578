import type { Edit } from '../builder/edits';
import type {
  CustomAdditionalProfileV1,
  CustomFormulaV1,
  CustomGridProfileV1,
  CustomHardwareV1,
  CustomHorizontalV1,
  CustomLineV1,
  CustomModulationV1,
  CustomProfileV1,
} from './types';
import { MOST_OPERATIONS_V1 } from './values';

/** The fields of a line that a change replaces, made from the line as it is now. */
export type LineEdit = (latest: CustomLineV1) => Partial<CustomLineV1>;

/** Makes a change of one list a change of the line that holds it. */
export type InList<Element> = (edit: Edit<Element[]>) => LineEdit;

export const inFrame: InList<CustomProfileV1> = (edit) => (line) => ({ perfilesMarco: edit(line.perfilesMarco) });

export const inLeafVerticals: InList<CustomProfileV1> = (edit) => (line) => ({
  perfilesHojaVertical: edit(line.perfilesHojaVertical),
});

export const inAdditional: InList<CustomAdditionalProfileV1> = (edit) => (line) => ({
  perfilesAdicionales: edit(line.perfilesAdicionales),
});

export const inHardware: InList<CustomHardwareV1> = (edit) => (line) => ({ herrajes: edit(line.herrajes) });

export const inGridProfiles: InList<CustomGridProfileV1> = (edit) => (line) => ({
  perfilesCuadricula: edit(line.perfilesCuadricula),
});

export const inHorizontals =
  (hojas: number): InList<CustomHorizontalV1> =>
  (edit) =>
    editModulation(hojas, (modulation) => ({ ...modulation, horizontales: edit(modulation.horizontales) }));

/** Early lists can hold a leaf count twice. The calculation reads the first one, so that is the one that is edited. */
export const editModulation =
  (hojas: number, edit: Edit<CustomModulationV1>): LineEdit =>
  ({ modulaciones }) => {
    const first = modulaciones.find((modulation) => modulation.hojas === hojas);
    return { modulaciones: modulaciones.map((modulation) => (modulation === first ? edit(modulation) : modulation)) };
  };

/** For each leaf count that is offered, the modulation that the calculation reads. */
export function activeModulations({ modulaciones }: CustomLineV1): CustomModulationV1[] {
  const offered = new Set(modulaciones.filter(({ activa }) => activa).map(({ hojas }) => hojas));
  return [...offered].flatMap((count) => modulaciones.find(({ hojas }) => hojas === count) ?? []);
}

/** What all profiles that are cut by a formula have in common. */
export interface FormulaProfileV1 {
  id: string;
  nombre: string;
  formula: CustomFormulaV1;
  cantidad: number;
  /** Only additional profiles say it. */
  aplicaPorHoja?: boolean;
}

export type ProfileEdit = <Profile extends FormulaProfileV1>(latest: Profile) => Profile;

type Operation = CustomFormulaV1['operations'][number];

export const updateProfileFormula =
  (edit: Edit<CustomFormulaV1>): ProfileEdit =>
  (profile) => ({ ...profile, formula: edit(profile.formula) });

const editOperations = (edit: Edit<Operation[]>): ProfileEdit =>
  updateProfileFormula((formula) => ({ ...formula, operations: edit(formula.operations) }));

export const addProfileOperation: ProfileEdit = editOperations((operations) =>
  operations.length < MOST_OPERATIONS_V1 ? [...operations, { operator: '-', value: 0 }] : operations,
);

export const removeProfileOperation = (place: number): ProfileEdit =>
  editOperations((operations) => operations.filter((_, index) => index !== place));

export const editProfileOperation = (place: number, changes: Partial<Operation>): ProfileEdit =>
  editOperations((operations) =>
    operations.map((operation, index) => (index === place ? { ...operation, ...changes } : operation)),
  );

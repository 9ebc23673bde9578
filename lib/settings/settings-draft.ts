import { decimalSignOf, readAmount } from '@/lib/localization/typed-amount';
import type { RegionalConfig } from '@/lib/localization/types';
import { readNumber } from '@/lib/records/read-number';
import { recordOf } from '@/lib/records/record-of';
import { sameJson } from '@/lib/records/same-json';
import { DEFAULT_SETTINGS } from './defaults';
import { clampPercentage, isAllowedMargin } from './margins';
import { mergeHardware } from './merge-hardware';
import { COLORES_8 } from './profiles';
import { HARDWARE_CATALOG_KEYS } from './record-keys';
import type { AppSettings, HardwareCatalogKey, HardwareTemplate } from './types';

/** Prices that take their standard value when the field is left empty. */
const PRICES = [
  'precioEsmerilado',
  'precioTemplado',
  'precioInsulado',
  'precioPlastico70x180',
  'precioPlastico80x180',
  'precioPlastico100x180',
  'precioPlastico120x180',
  'precioMosquiteroM2',
] as const;

/** Without an entry a finish costs nothing extra. */
const SURCHARGES = [
  'precioColorBlanco',
  'precioColorNatural',
  'precioColorDuroE',
  'precioColorNegroBrillante',
  'precioColorChampagne',
  'precioColorNogal',
  'precioColorPino',
  'precioColorCerezo',
] as const;

const PLANKS = ['preciosDuelaSencilla', 'preciosDuelaDobleVista'] as const;

const MARGINS = ['porcentajeUtilidad', 'porcentajeMinimo'] as const;

type PriceKey = (typeof PRICES)[number] | (typeof SURCHARGES)[number];
type PlankList = (typeof PLANKS)[number];
type PlankKey = `${PlankList}.${string}`;

/** An amount field of the settings screen; a plank's is its list and finish, as "preciosDuelaSencilla.blanco". */
export type DraftAmount = PriceKey | PlankKey;

export type DraftPercentage = (typeof MARGINS)[number] | 'porcentajeIva';

/** Both lists hold what "Herrajes: 3 Pulgadas" shows. */
export type DraftHardware = Exclude<HardwareCatalogKey, 'herrajesNacional'>;

export interface EditedHardware {
  /** The stored list that the edited one was made from. */
  before: readonly HardwareTemplate[];
  edited: readonly HardwareTemplate[];
}

/**
 * What was changed on the settings screen since its last save, and nothing else: all other fields show and save the
 * latest settings, which another screen or an import may have changed meanwhile. Amounts are as typed, and read as the
 * chosen country writes them, which may be chosen after them.
 */
export type SettingsDraft = {
  readonly [amount in DraftAmount]?: string;
} & {
  readonly [percentage in DraftPercentage]?: number | null;
} & {
  readonly [catalog in DraftHardware]?: EditedHardware;
} & {
  readonly regionalConfig?: Partial<RegionalConfig>;
  readonly ivaDefault?: boolean;
  readonly pdfCondiciones?: string;
};

/** The amount as text with a decimal point. */
export function draftAmount(
  settings: AppSettings,
  typed: string | undefined,
  field: DraftAmount,
  region: RegionalConfig,
): string {
  if (typed !== undefined) return readAmount(typed, decimalSignOf(region));
  const [list, finish] = field.split('.') as [PlankList, string?];
  return String(finish === undefined ? settings[field as PriceKey] : (settings[list][finish] ?? 0));
}

export const draftRegion = (settings: AppSettings, chosen: SettingsDraft['regionalConfig']): RegionalConfig => ({
  ...settings.regionalConfig,
  ...chosen,
});

export function draftHardware(
  settings: AppSettings,
  edited: EditedHardware | undefined,
  catalog: DraftHardware,
): readonly HardwareTemplate[] {
  return edited ? mergeHardware(edited.before, edited.edited, settings[catalog]) : settings[catalog];
}

/** What an emptied field is saved as. */
export function emptiedAmount(field: DraftAmount): number {
  const price = PRICES.find((each) => each === field);
  return price ? DEFAULT_SETTINGS[price] : 0;
}

/** Whether a margin will be saved as another than the one that stands in its field. */
export function adjustsMargins(settings: AppSettings, draft: SettingsDraft): boolean {
  return MARGINS.some((margin) => !isAllowedMargin(typedPercentage(settings, draft, margin)));
}

function typedPercentage(settings: AppSettings, draft: SettingsDraft, field: DraftPercentage): number {
  const typed = draft[field];
  return typed === undefined ? settings[field] : (typed ?? EMPTIED_PERCENTAGE[field]);
}

const EMPTIED_PERCENTAGE: Record<DraftPercentage, number> = {
  porcentajeUtilidad: DEFAULT_SETTINGS.porcentajeUtilidad,
  porcentajeMinimo: DEFAULT_SETTINGS.porcentajeUtilidad,
  porcentajeIva: DEFAULT_SETTINGS.porcentajeIva,
};

/** The fields that "Guardar Configuración" writes: those that its page shows and that have no button of their own. */
export function settingsToSave(latest: AppSettings, draft: SettingsDraft): Partial<AppSettings> {
  const regionalConfig = draftRegion(latest, draft.regionalConfig);
  const amount = (field: DraftAmount) =>
    readNumber(draftAmount(latest, draft[field], field, regionalConfig), emptiedAmount(field));
  return {
    regionalConfig,
    ...recordOf(PRICES, amount),
    ...recordOf(SURCHARGES, amount),
    ...recordOf(PLANKS, (list) => recordOf(COLORES_8, (finish) => amount(`${list}.${finish}`))),
    ...recordOf(MARGINS, (margin) => clampPercentage(typedPercentage(latest, draft, margin))),
    ...recordOf(HARDWARE_CATALOG_KEYS, (catalog) => {
      const shown = catalog === 'herrajesNacional' ? 'herrajes3Pulg' : catalog;
      return [...draftHardware(latest, draft[shown], shown)];
    }),
    ivaDefault: draft.ivaDefault ?? latest.ivaDefault,
    porcentajeIva: typedPercentage(latest, draft, 'porcentajeIva'),
    pdfCondiciones: draft.pdfCondiciones ?? latest.pdfCondiciones,
  };
}

/** Whether leaving loses anything: an amount that was typed and changed back is none. */
export const hasUnsaved = (settings: AppSettings, draft: SettingsDraft): boolean =>
  // The save lifts a margin that is too low, typed or not.
  MARGINS.some((margin) => typedPercentage(settings, draft, margin) !== settings[margin]) ||
  !sameJson(settingsToSave(settings, draft), settingsToSave(settings, {}));

/** What was changed again while the save was under way stays unsaved. */
export function withoutSaved(draft: SettingsDraft, saved: SettingsDraft): SettingsDraft {
  const unsaved = Object.entries(draft).filter(([field, value]) => value !== saved[field as keyof SettingsDraft]);
  return Object.fromEntries(unsaved) as SettingsDraft;
}

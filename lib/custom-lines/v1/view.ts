/*
 * Projects a V2 definition back onto the flat form. The line's single profile list is split again
 * by category, while horizontals and glass rules are found through the ids that a modulation
 * holds. Null quantities, prices and widths become 0, because the flat form has no way to say that
 * a value is open. Going back and forth therefore loses the difference between open and 0.
 */
import type {
  CustomGlassRule,
  CustomLineDefinitionV2,
  CustomModulation,
  CustomProfile,
  CustomProfileCategory,
  CustomQuantityScope,
} from '../types';
import type { CustomFormulaV1, CustomGlassDiscountV1, CustomLineV1, CustomModulationV1 } from './types';
import { APERTURE_TYPES_V1, choiceOf } from './values';

/** A stored line as the earlier editor and calculator know it. What is still open there reads 0. */
export function customLineDefinitionV2ToV1(line: CustomLineDefinitionV2): CustomLineV1 {
  // Horizontals are not asked for here; they belong to their modulation and are picked up in
  // `modulationToV1`.
  const profilesOf = (category: CustomProfileCategory) =>
    line.profiles.filter((profile) => profile.category === category);
  return {
    id: line.id,
    nombre: line.name,
    serie: line.series,
    tipoApertura: choiceOf(APERTURE_TYPES_V1, line.legacyCompatibility?.originalApertureType) ?? 'otro',
    modulaciones: line.modulations.flatMap((modulation) => modulationToV1(modulation, line)),
    perfilesMarco: profilesOf('frame').map(profileV2ToV1),
    perfilesHojaVertical: profilesOf('leaf_vertical').map(profileV2ToV1),
    perfilesAdicionales: profilesOf('additional').map((profile) => ({
      ...cutToV1(profile),
      aplicaPorHoja: countsForEachLeaf(profile.quantityScope),
    })),
    herrajes: line.hardware.map((item) => ({
      id: item.id,
      nombre: item.name,
      cantidadBase: item.baseQuantity ?? 0,
      precio: item.unitPrice ?? 0,
      aplicaPorHoja: countsForEachLeaf(item.quantityScope),
    })),
    perfilesCuadricula: line.gridProfiles.map((profile) => ({
      id: profile.id,
      nombre: profile.name,
      anchoPerfil: profile.widthCm ?? 0,
      precioMetroLineal: profile.pricePerLinearMeter ?? 0,
    })),
    createdAt: line.createdAt,
    updatedAt: line.updatedAt,
  };
}

/** The earlier form has no single leaf. */
function modulationToV1(
  { leafCount, active, leafProfileIds, glassRuleIds }: CustomModulation,
  { profiles, glassRules }: CustomLineDefinitionV2,
): CustomModulationV1[] {
  // A modulation with one leaf is left out of the result, which also narrows `leafCount` to the
  // counts that `hojas` allows.
  if (leafCount === 1) return [];
  // The order follows the ids of the modulation, not the profile list. An id without a profile is
  // skipped, since `flatMap` flattens the empty list away.
  const leafProfiles = leafProfileIds.flatMap((id) => profiles.find((profile) => profile.id === id) ?? []);
  const rules = glassRuleIds.flatMap((id) => glassRules.find((rule) => rule.id === id) ?? []);
  return [
    {
      hojas: leafCount,
      activa: active,
      horizontales: leafProfiles.filter(({ category }) => category === 'leaf_horizontal').map(cutToV1),
      vidrioFija: glassRuleV2ToLegacy(rules.find(({ role }) => role === 'fija')),
      vidrioCorrediza: glassRuleV2ToLegacy(rules.find(({ role }) => role === 'corrediza')),
    },
  ];
}

const profileV2ToV1 = (profile: CustomProfile) => ({ ...cutToV1(profile), posicion: profile.orientation });

const cutToV1 = ({ id, name, formula, baseQuantity }: CustomProfile) => ({
  id,
  nombre: name,
  formula: formulaV2ToV1(formula),
  cantidad: baseQuantity ?? 0,
});

function formulaV2ToV1(formula: CustomProfile['formula']): CustomFormulaV1 {
  // A profile without a formula reads as the plain height, with nothing added or taken off.
  if (!formula) return { variable: 'A', operations: [] };
  // An operation whose value is still open is left out rather than read as 0, which would turn a
  // multiplication into 0. From "- 3, * null" only "- 3" remains.
  const operations = formula.operations.flatMap(({ operator, value }) => (value === null ? [] : { operator, value }));
  return { variable: formula.variable, operations };
}

/**
 * A missing rule and a rule without legacy discounts both give 0, so the pane is as large as its
 * leaf.
 */
const glassRuleV2ToLegacy = (rule: CustomGlassRule | undefined): CustomGlassDiscountV1 => ({
  descuentoAltura: rule?.legacyDiscounts?.heightCm ?? 0,
  descuentoBase: rule?.legacyDiscounts?.widthCm ?? 0,
});

/**
 * Scopes of another type read as counting once for the whole line.
 */
const countsForEachLeaf = ({ type }: CustomQuantityScope): boolean => type === 'all_leaves';

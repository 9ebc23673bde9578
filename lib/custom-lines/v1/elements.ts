/*
 * Translates the profiles, glass, grid profiles and hardware of a stored line into definitions of
 * the newer form. The input is unknown data, so values pass through readers; what can't be read
 * becomes null, a fallback or is left out. The log passed to each function collects codes with the
 * path where something is wrong or open, and it also hands out the ids of the elements.
 */
import { readList, readRecord, readText } from '@/lib/records/stored-values';
import { unconfiguredCustomPricing } from '../bar-parameters';
import type { MigrationLog } from '../migration-log';
import type {
  CustomFormula,
  CustomFormulaOperation,
  CustomGlassDimension,
  CustomGlassRule,
  CustomGridProfile,
  CustomHardwareDefinition,
  CustomProfile,
  CustomProfileCategory,
  CustomQuantityScope,
} from '../types';
import { choiceOf, MOST_OPERATIONS_V1, OPERATORS_V1, POSITIONS_V1, readNumber } from './values';

/** What the earlier form says by the list in which a profile stands. */
interface ListMeaning {
  category: CustomProfileCategory;
  /**
   * Used when the profile's own posicion is not a known one.
   */
  orientation: CustomProfile['orientation'];
  /** Absent: the profile itself says whether it counts for each leaf. */
  scope?: CustomQuantityScope;
}

/**
 * A frame profile is cut once for each unit, as in the earlier calculation, which multiplies it by
 * the quantity alone.
 */
export const FRAME_PROFILES: ListMeaning = { category: 'frame', orientation: 'otro', scope: { type: 'per_unit' } };
export const LEAF_VERTICALS: ListMeaning = {
  category: 'leaf_vertical',
  orientation: 'vertical',
  scope: { type: 'all_leaves' },
};
export const LEAF_HORIZONTALS: ListMeaning = {
  category: 'leaf_horizontal',
  orientation: 'horizontal',
  scope: { type: 'all_leaves' },
};
export const ADDITIONAL_PROFILES: ListMeaning = { category: 'additional', orientation: 'otro' };

/**
 * Gives one profile for each entry and keeps their order. The reports about prices, cut ends and
 * bars come for every profile, because the earlier form has no fields for them; they don't mean
 * that the entry is damaged.
 */
export function migrateProfiles(
  entries: unknown,
  listPath: string,
  meaning: ListMeaning,
  log: MigrationLog,
): CustomProfile[] {
  return readList(entries).map((entry, position) => {
    const path = `${listPath}[${position}]`;
    const profile = readRecord(entry);
    const baseQuantity = readNumber(profile.cantidad);
    // The profile is kept with a null quantity, so a text such as 'dos' is not replaced by a
    // guessed number.
    if (baseQuantity === null) log.report('INVALID_LEGACY_VALUE', `${path}.cantidad`);
    log.report('PROFILE_PRICE_UNCONFIGURED', `${path}.pricing`);
    log.report('CUT_ANGLES_UNCONFIGURED', `${path}.cutEnds`);
    log.report('BAR_PARAMETERS_UNCONFIGURED', `${path}.pricing.bar`);
    // The scope is copied, so that the profiles of a list don't share the object held by the
    // constants above.
    return {
      id: log.elementId(entry, listPath, position),
      name: readText(profile.nombre),
      category: meaning.category,
      orientation: choiceOf(POSITIONS_V1, profile.posicion) ?? meaning.orientation,
      formula: parseFormula(profile.formula, `${path}.formula`, log),
      baseQuantity,
      quantityScope: { ...(meaning.scope ?? leafScope(profile)) },
      cutEnds: null,
      pricing: unconfiguredCustomPricing(),
      barParameters: null,
      finishPrices: [],
    };
  });
}

/** The glass of the fixed or of the sliding leaves of a modulation. */
export function createLegacyGlassRule(
  role: 'fija' | 'corrediza',
  discounts: unknown,
  modulationPath: string,
  log: MigrationLog,
): CustomGlassRule {
  const path = `${modulationPath}.${role === 'fija' ? 'vidrioFija' : 'vidrioCorrediza'}`;
  // Reported for each rule, even when both discounts can be read.
  log.report('LEGACY_GLASS_RULE_AMBIGUOUS', path);
  const { descuentoBase, descuentoAltura } = readRecord(discounts);
  const widthCm = readNumber(descuentoBase);
  const heightCm = readNumber(descuentoAltura);
  // The discounts are also kept as they were read, beside the dimensions built from them, with 0
  // and null still apart.
  return {
    id: log.elementId(discounts, `${path}.rule`, role === 'fija' ? 0 : 1),
    name: `Vidrio hoja ${role} legacy`,
    role,
    width: discountedDimension('width', widthCm),
    height: discountedDimension('height', heightCm),
    legacyDiscounts: { widthCm, heightCm },
  };
}

export function migrateGridProfiles(entries: unknown, log: MigrationLog): CustomGridProfile[] {
  return readList(entries).map((entry, position) => {
    const path = `perfilesCuadricula[${position}]`;
    const profile = readRecord(entry);
    const widthCm = readNumber(profile.anchoPerfil);
    const pricePerLinearMeter = readNumber(profile.precioMetroLineal);
    log.report('BAR_PARAMETERS_UNCONFIGURED', `${path}.bar`);
    log.report('LEGACY_GRID_RULE_INCOMPLETE', path);
    // One report covers the entry even when both numbers are unreadable; each becomes null on its
    // own.
    if (widthCm === null || pricePerLinearMeter === null) log.report('INVALID_LEGACY_VALUE', path);
    return {
      id: log.elementId(entry, 'perfilesCuadricula', position),
      name: readText(profile.nombre),
      widthCm,
      pricePerLinearMeter,
      bar: null,
    };
  });
}

export function migrateHardware(entries: unknown, log: MigrationLog): CustomHardwareDefinition[] {
  return readList(entries).map((entry, position) => {
    const item = readRecord(entry);
    const baseQuantity = readNumber(item.cantidadBase);
    const unitPrice = readNumber(item.precio);
    // The comparison is with null, so a price of 0 is kept and not reported.
    if (baseQuantity === null || unitPrice === null) log.report('INVALID_LEGACY_VALUE', `herrajes[${position}]`);
    return {
      id: log.elementId(entry, 'herrajes', position),
      name: readText(item.nombre),
      unitPrice,
      baseQuantity,
      quantityScope: leafScope(item),
      enabledByDefault: true,
    };
  });
}

/**
 * Gives null without a usable variable, since the measure would have nothing to start from. An
 * unreadable operation is left out and the others stay, so the result can be a shorter formula;
 * the reports tell which places were dropped.
 */
function parseFormula(source: unknown, path: string, log: MigrationLog): CustomFormula | null {
  const { variable, operations } = readRecord(source);
  if (variable !== 'A' && variable !== 'B') {
    log.report('PROFILE_FORMULA_MISSING', path);
    return null;
  }
  // The earlier form had no more; what a damaged record holds beyond them was never calculated.
  const readable = readList(operations)
    .slice(0, MOST_OPERATIONS_V1)
    .flatMap((operation, position) => migrateOperation(operation, `${path}.operations[${position}]`, log) ?? []);
  // One decimal, as the earlier evaluation rounds to the millimetre.
  return { variable, operations: readable, precision: 1 };
}

function migrateOperation(source: unknown, path: string, log: MigrationLog): CustomFormulaOperation | null {
  const operation = readRecord(source);
  const operator = choiceOf(OPERATORS_V1, operation.operator);
  const value = readNumber(operation.value);
  if (operator && value !== null) return { operator, value };
  // An unknown operator is reported at the operation itself, whatever its value; a bad value after
  // a known operator is reported at its own field.
  log.report('INVALID_LEGACY_VALUE', operator ? `${path}.value` : path);
  return null;
}

/**
 * An unreadable discount gives no dimension at all, while 0 gives the plain measure without an
 * operation.
 */
function discountedDimension(axis: 'width' | 'height', discount: number | null): CustomGlassDimension | null {
  if (discount === null) return null;
  return {
    source: { type: 'opening', axis },
    operations: discount === 0 ? [] : [{ operator: '-', value: discount }],
    precision: 1,
  };
}

/**
 * Only a stored true counts for all leaves; the text 'true', the number 1 or a missing field mean
 * once for each unit.
 */
const leafScope = ({ aplicaPorHoja }: Record<string, unknown>): CustomQuantityScope => ({
  type: aplicaPorHoja === true ? 'all_leaves' : 'per_unit',
});

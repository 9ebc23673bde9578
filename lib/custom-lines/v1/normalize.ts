/*
 * Builds a complete line of the earlier form from a value of unknown shape. It first makes the
 * factory line for the index, then lays the stored fields over it: lists go through `readEntries`,
 * which pairs an entry with the default at its place and leaves the fields to a reader for that
 * kind. Modulations are the exception, being matched by leaf count. Unreadable values fall back
 * instead of being reported.
 */
import { readList, readRecord, readText } from '@/lib/records/stored-values';
import {
  createDefaultAdditionalProfile,
  createDefaultCustomLine,
  createDefaultGridProfile,
  createDefaultHardwareItem,
  createDefaultHorizontal,
  createDefaultProfile,
} from './defaults';
import type { CustomFormulaV1, CustomGlassDiscountV1, CustomLineV1, CustomModulationV1 } from './types';
import { APERTURE_TYPES_V1, choiceOf, MOST_OPERATIONS_V1, OPERATORS_V1, POSITIONS_V1, readNumber } from './values';

type Stored = Record<string, unknown>;

/** A complete line out of any value. What is missing comes from the factory line at the same place. */
export function normalizeCustomLine(value: unknown, index = 0): CustomLineV1 {
  const stored = readRecord(value);
  const defaults = createDefaultCustomLine(index);
  return {
    id: filledText(stored.id, defaults.id),
    nombre: text(stored.nombre, defaults.nombre),
    serie: text(stored.serie, ''),
    tipoApertura: choiceOf(APERTURE_TYPES_V1, stored.tipoApertura) ?? defaults.tipoApertura,
    modulaciones: defaults.modulaciones.map((modulation) => readModulation(stored.modulaciones, modulation)),
    perfilesMarco: readEntries(stored.perfilesMarco, defaults.perfilesMarco, createDefaultProfile, readProfile),
    perfilesHojaVertical: readEntries(
      stored.perfilesHojaVertical ?? stored.perfilesHoja,
      defaults.perfilesHojaVertical,
      createDefaultProfile,
      readProfile,
    ),
    perfilesAdicionales: readEntries(
      stored.perfilesAdicionales,
      defaults.perfilesAdicionales,
      createDefaultAdditionalProfile,
      (profile, fallback) => ({ ...readCut(profile, fallback), aplicaPorHoja: Boolean(profile.aplicaPorHoja) }),
    ),
    herrajes: readEntries(stored.herrajes, defaults.herrajes, createDefaultHardwareItem, (item, fallback) => ({
      id: filledText(item.id, fallback.id),
      nombre: text(item.nombre, fallback.nombre),
      cantidadBase: readNumber(item.cantidadBase) ?? fallback.cantidadBase,
      precio: readNumber(item.precio) ?? fallback.precio,
      aplicaPorHoja: typeof item.aplicaPorHoja === 'boolean' ? item.aplicaPorHoja : fallback.aplicaPorHoja,
    })),
    perfilesCuadricula: readEntries(
      stored.perfilesCuadricula ?? stored.gridProfiles,
      defaults.perfilesCuadricula,
      createDefaultGridProfile,
      (profile, fallback) => ({
        id: filledText(profile.id, fallback.id),
        nombre: text(profile.nombre, fallback.nombre),
        anchoPerfil: readNumber(profile.anchoPerfil) ?? fallback.anchoPerfil,
        precioMetroLineal: readNumber(profile.precioMetroLineal) ?? fallback.precioMetroLineal,
      }),
    ),
    createdAt: text(stored.createdAt, defaults.createdAt),
    updatedAt: text(stored.updatedAt, defaults.updatedAt),
  };
}

/** Each entry over the default one at its place; past the defaults, over a new one. */
function readEntries<T>(list: unknown, defaults: T[], create: () => T, read: (entry: Stored, fallback: T) => T): T[] {
  // A missing list takes the defaults, but a stored empty list stays empty, so profiles that were
  // removed don't come back.
  if (!Array.isArray(list)) return defaults;
  // With two defaults, a third entry falls back to what `create` makes. An entry that is null is
  // read as a record without fields and so takes its whole content from the fallback.
  return list.map((entry, position) => read(readRecord(entry), defaults[position] ?? create()));
}

/**
 * The fields that frame, leaf, additional and horizontal profiles have in common, so one reader
 * serves them.
 */
interface Cut {
  id: string;
  nombre: string;
  formula: CustomFormulaV1;
  cantidad: number;
}

/**
 * A stored quantity of 0 stands, as `??` gives way only to null and undefined. `readNumber` also
 * reads null and "" as 0, so the fallback serves a missing field or a text such as "abc".
 */
const readCut = (stored: Stored, fallback: Cut): Cut => ({
  id: filledText(stored.id, fallback.id),
  nombre: text(stored.nombre, fallback.nombre),
  formula: readFormula(stored.formula, fallback.formula),
  cantidad: readNumber(stored.cantidad) ?? fallback.cantidad,
});

const readProfile = (stored: Stored, fallback: CustomLineV1['perfilesMarco'][number]) => ({
  ...readCut(stored, fallback),
  posicion: choiceOf(POSITIONS_V1, stored.posicion) ?? fallback.posicion,
});

function readFormula(value: unknown, fallback: CustomFormulaV1): CustomFormulaV1 {
  const { variable, operations } = readRecord(value);
  // Variable and operations fall back separately: an unknown variable "C" becomes the default one
  // while a stored operations list is still used. Filtering comes before the cut, so an unknown
  // sign doesn't use up one of the four places.
  return {
    variable: choiceOf(['A', 'B'], variable) ?? fallback.variable,
    operations: Array.isArray(operations)
      ? operations.flatMap(readOperation).slice(0, MOST_OPERATIONS_V1)
      : fallback.operations,
  };
}

function readOperation(value: unknown): CustomFormulaV1['operations'] {
  const stored = readRecord(value);
  const operator = choiceOf(OPERATORS_V1, stored.operator);
  // An unknown sign drops the operation, but an unreadable value keeps it with 0.
  return operator ? [{ operator, value: readNumber(stored.value) ?? 0 }] : [];
}

function readModulation(list: unknown, defaults: CustomModulationV1): CustomModulationV1 {
  const { hojas, horizontales, vidrioFija, vidrioCorrediza } = defaults;
  // Matching goes by leaf count, not by place, and the first match wins. A stored count that the
  // factory line lacks is never looked up, so the result has the same counts in the same order as
  // the defaults.
  const entry = readList(list).find((modulation) => readNumber(readRecord(modulation).hojas) === hojas);
  if (!entry) return defaults;
  const stored = readRecord(entry);
  return {
    hojas,
    activa: typeof stored.activa === 'boolean' ? stored.activa : defaults.activa,
    horizontales: readEntries(stored.horizontales, horizontales, () => createDefaultHorizontal(hojas), readCut),
    vidrioFija: readDiscounts(stored.vidrioFija, vidrioFija),
    vidrioCorrediza: readDiscounts(stored.vidrioCorrediza, vidrioCorrediza),
  };
}

/**
 * The two discounts fall back one by one: a record with only a base of 1 keeps the default height.
 */
function readDiscounts(value: unknown, fallback: CustomGlassDiscountV1): CustomGlassDiscountV1 {
  const stored = readRecord(value);
  return {
    descuentoAltura: readNumber(stored.descuentoAltura) ?? fallback.descuentoAltura,
    descuentoBase: readNumber(stored.descuentoBase) ?? fallback.descuentoBase,
  };
}

/**
 * An empty text counts as an answer here and is kept, so a line may have a blank name or series.
 */
const text = (value: unknown, fallback: string): string => (typeof value === 'string' ? value : fallback);

/**
 * For ids, where an empty text must give way to the fallback because other elements refer to them.
 */
const filledText = (value: unknown, fallback: string): string => readText(value) || fallback;

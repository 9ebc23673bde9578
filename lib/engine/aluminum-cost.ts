import { ownValue } from '@/lib/records/own-value';
import { roundTo } from '@/lib/records/rounding';
import { STANDARD_BAR } from '@/lib/settings/profiles';
import type { AppSettings, ProfilePriceTable, ProfilePriceTableKey } from '@/lib/settings/types';
import { TABLE_PROFILE_RULES } from './bars/table-profile-rules';
import { bathCutCost, calcCostoAluminioBano } from './bath-cost';
import type { PieceBasics, PieceOptions } from './piece-choices';
import type { CutLine, LineId, ProductId, ProfileInches } from './types';

/**
 * The profiles of a cut list: each by its row of the price table, by the length used, and by the metre where the
 * table has no price for it.
 */
export function calcCostoAluminio(
  cuts: readonly CutLine[],
  settings: AppSettings,
  line: LineId,
  pulgadas?: ProfileInches,
  finishId = 'blanco',
  product?: ProductId,
): number {
  const profiles = cuts.filter(({ perfil }) => !isPlasticCut(perfil));
  const pricePerMetre = metrePrice(settings, line, pulgadas);
  const table = getPriceTable(settings, line, pulgadas, product);
  if (!table || !hasPrices(table)) {
    if (product === 'cancel_bano') return calcCostoAluminioBano(profiles, settings);
    const length = profiles.reduce((sum, { medida, cantidad }) => sum + medida * cantidad, 0);
    return roundTo((length / 100) * pricePerMetre, 2);
  }
  const cost = profiles.reduce((sum, cut) => {
    const length = cut.medida * cut.cantidad;
    const barPrice = tablePrice(table, cut.perfil, cut.colorAluminio ?? finishId);
    if (barPrice > 0) return sum + (length / STANDARD_BAR) * barPrice;
    return sum + (product === 'cancel_bano' ? bathCutCost(cut, settings) : (length / 100) * pricePerMetre);
  }, 0);
  return roundTo(cost, 2);
}

/**
 * The rows of the price table that lack the price of a cut, though others have one: a finish whose bars nobody priced would
 * cost less than a plain one unnoticed. The frames of lights in a door have price tables of their own.
 */
export function profilesWithoutPrice(
  cuts: readonly CutLine[],
  piece: Pick<PieceBasics & PieceOptions, 'producto' | 'linea' | 'pulgadas' | 'colorAluminio'>,
  settings: AppSettings,
): string[] {
  const table = getPriceTable(settings, piece.linea, piece.pulgadas, piece.producto);
  if (!table || !hasPrices(table)) return [];
  const unpriced = cuts
    .filter(({ perfil, sourceProfileCategory }) => !isPlasticCut(perfil) && !sourceProfileCategory)
    .filter((cut) => tablePrice(table, cut.perfil, cut.colorAluminio ?? piece.colorAluminio) <= 0);
  return [...new Set(unpriced.map(({ perfil }) => tableRow(table, perfil)))];
}

/** The plastic sheets of a bath enclosure stand in its cut list, but they are no profiles. */
export function isPlasticCut(perfil: string): boolean {
  return /pl[áa]stico/i.test(perfil);
}

/** The profile under which price tables, bars and stock know a cut. A label that no rule knows is its own profile. */
export function mapCutProfileToTableProfile(label: string): string {
  return TABLE_PROFILE_RULES.find(([text]) => text.test(label))?.[1] ?? label;
}

const LINE_TABLES: Record<Exclude<LineId, 'linea_nacional' | 'linea_personalizada'>, ProfilePriceTableKey> = {
  serie_4600: 'perfilesSerie4600',
  serie_1400: 'perfilesSerie1400',
  serie_3500: 'perfilesSerie3500',
  serie_4000: 'perfilesSerie4000',
  serie_8500: 'perfilesSerie8500',
  serie_50: 'perfilesSerie50',
  serie_80: 'perfilesSerie80',
};

/**
 * Light doors and bath enclosures have tables of their own, whatever their line. The fixed panels around such a door are
 * made of 3-inch profiles, as stock and purchases take them too.
 */
export function getPriceTable(
  settings: AppSettings,
  line: LineId,
  pulgadas?: ProfileInches,
  product?: ProductId,
): ProfilePriceTable | undefined {
  if (product === 'puerta_abatible') return { ...settings.perfilesAluminio3pulg, ...settings.perfilesPuertaAbatible };
  if (product === 'cancel_bano') return settings.perfilesCancelesBano;
  if (line === 'linea_nacional') {
    return pulgadas === '2_pulgadas' ? settings.perfilesAluminio2pulg : settings.perfilesAluminio3pulg;
  }
  const key = ownValue(LINE_TABLES, line);
  return key && settings[key];
}

/** Series 4600 and 8500 keep the prices of these profiles under other names. */
export const ROWS_UNDER_OTHER_NAMES: Partial<Record<string, string>> = {
  'Hoja Central': 'Tapa Central',
  'Hoja Perimetral': 'Hoja Perimetral Ajunquillable',
  'Unión 4 hojas': 'Unión 4 Hojas',
};

/**
 * Of a whole bar; 0 where the workshop entered none. The 2-inch table has no column for four of the finishes, and no table
 * has one for those that the workshop added: they take the white price, as what a finish costs more is charged beside it.
 */
function tablePrice(table: ProfilePriceTable, label: string, finishId: string): number {
  const row = table[tableRow(table, label)];
  return row?.[finishId] ?? row?.blanco ?? 0;
}

function tableRow(table: ProfilePriceTable, label: string): string {
  const profile = mapCutProfileToTableProfile(label);
  return table[profile] ? profile : (ROWS_UNDER_OTHER_NAMES[profile] ?? profile);
}

function hasPrices(table: ProfilePriceTable): boolean {
  return Object.values(table).some((row) => Object.values(row).some((price) => price > 0));
}

function metrePrice(settings: AppSettings, line: LineId, pulgadas: ProfileInches | undefined): number {
  if (line !== 'linea_nacional') return settings.precioAluminio4600;
  return pulgadas === '2_pulgadas' ? settings.precioAluminio2pulg : settings.precioAluminio3pulg;
}

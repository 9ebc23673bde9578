/*
 * Works out how large the panes of one unit are and how many it needs, starting from the outer
 * width and height. seriesPanes tries the 1400 products first and then the table of the other
 * series, whose entries fix the leaf count or the door flag where the product implies them. The
 * calculations take professional values off the opening or off a leaf computed elsewhere, and hand
 * label, size and count to pane. Only the fixed 3500 glass keeps the full size of the opening.
 */
import { ownValue } from '@/lib/records/own-value';
import { roundTo } from '@/lib/records/rounding';
import { getProfessionalValue } from '@/lib/settings/professional';
import { calcHoja3500Horizontal } from '../cuts/series-3500-cuts';
import { calcHoja8500, calcHojaAbatible } from '../cuts/series-leaf-sizes';
import type { GlassCutDetail, ProductId, SeriesProductId } from '../types';
import { pane } from './pane';

/** The panes of a series product, which are all equal; null for every other product. */
export const seriesPanes = (product: ProductId, width: number, height: number, leaves: number): GlassCutDetail | null =>
  panes1400(width, height, product) ?? ownValue(SERIES_PANES, product)?.(width, height, leaves) ?? null;

/**
 * An entry may take fewer parameters and so ignore the caller's leaf count.
 */
type PanesOfProduct = (width: number, height: number, leaves: number) => GlassCutDetail;

/**
 * The type demands an entry for every series product except those ending in _1400, which panes1400
 * answers before this table is read. A new series product therefore doesn't compile until it has
 * its panes here.
 */
const SERIES_PANES: Record<Exclude<SeriesProductId, `${string}_1400`>, PanesOfProduct> = {
  corrediza_3500: panes3500,
  // The 1 is never used, because the fixed branch returns before it looks at the leaves: 180 × 120
  // gives one pane of 180 × 120 whatever count was passed.
  fijo_tubular_3500: (width, height) => panes3500(width, height, 1, true),
  ventana_1hoja_4000: (width, height) => panes4000(width, height, 1),
  ventana_2hojas_4000: (width, height) => panes4000(width, height, 2),
  puerta_1hoja_4000: (width, height) => panes4000(width, height, 1, true),
  // Cut as a door with one leaf, so 90 × 210 gives one pane of 85.8 × 205.8 even when the caller
  // says 2 leaves.
  puerta_oscilobatiente_4000: (width, height) => panes4000(width, height, 1, true),
  puerta_2hojas_4000: (width, height) => panes4000(width, height, 2, true),
  corrediza_8500: panes8500,
  puerta_1hoja_serie50: (width, height) => panesSerie50(width, height, 1),
  puerta_2hojas_serie50: (width, height) => panesSerie50(width, height, 2),
  corrediza_serie80: panesSerie80,
};

interface Door1400 {
  label: string;
  /**
   * Goes into the names of the settings, so that 'p1' reads s1400.p1_zoclo, and also decides the
   * leaves: only 'p2' has two.
   */
  part: 'p1' | 'p2' | 'pm';
}

/**
 * Partial, because a lookup with any other product has to find nothing; panes1400 and panePlay1400
 * both tell doors from the rest by that.
 */
const DOORS_1400: Partial<Record<ProductId, Door1400>> = {
  puerta_1hoja_1400: { label: 'Vidrio puerta 1 hoja', part: 'p1' },
  puerta_2hojas_1400: { label: 'Vidrio puerta 2 hojas', part: 'p2' },
  puerta_monumental_1400: { label: 'Vidrio puerta monumental', part: 'pm' },
};

/** Leaves. */
const WINDOWS_1400: Partial<Record<ProductId, 1 | 2>> = {
  ventana_abatible_1400: 1,
  proyectante_1400: 1,
  ventana_2hojas_1400: 2,
};

/** Null for a product of another series. */
export function panes1400(width: number, height: number, product: ProductId): GlassCutDetail | null {
  // Doors are asked for before windows, and a product in neither table gives null, which sends
  // seriesPanes on to the other series.
  const door = ownValue(DOORS_1400, product);
  if (door) return doorPanes1400(width, height, door);
  const leaves = ownValue(WINDOWS_1400, product);
  return leaves ? windowPanes1400(width, height, leaves) : null;
}

export function windowPanes1400(width: number, height: number, leaves: 1 | 2): GlassCutDetail {
  const leaf = calcHojaAbatible(leaves === 2 ? 'ventana_2hojas_1400' : 'ventana_abatible_1400', width, height);
  // One value for each leaf count, taken off both width and height. A single leaf in 100 × 120
  // ends as a pane of 87.8 × 107.8, which is 12.2 less each way for leaf and glass together.
  const frame = getProfessionalValue(`s1400.v${leaves}_vidrio`);
  return pane('Vidrio ventana', leaf.width - frame, leaf.height - frame, leaves);
}

/** Their panes are as wide as the bottom rail leaves them. */
function doorPanes1400(width: number, height: number, { label, part }: Door1400): GlassCutDetail {
  const leaves = part === 'p2' ? 2 : 1;
  // The rail deduction belongs to the whole door and comes off before the width is divided; the
  // glass deduction belongs to each pane and comes off afterwards. Changing that order would
  // change the panes of a door with two leaves.
  const rail = (width - getProfessionalValue(`s1400.${part}_zoclo`)) / leaves;
  // Not divided, since the leaves stand side by side at full height.
  const upright = height - getProfessionalValue(`s1400.${part}_hoja_v`);
  return pane(
    label,
    rail - getProfessionalValue(`s1400.${part}_vidrio_ancho`),
    upright - getProfessionalValue(`s1400.${part}_vidrio_alto`),
    leaves,
  );
}

/** How much smaller the pane of a door is than the gap that it stands in. */
export function panePlay1400(product: ProductId): number {
  // Windows and the products of other series have no entry and give 0, so subtracting the result
  // leaves their size as it was.
  const door = ownValue(DOORS_1400, product);
  return door ? getProfessionalValue(`s1400.${door.part}_vidrio_ancho`) : 0;
}

export function panes3500(width: number, height: number, leaves: number, fixed = false): GlassCutDetail {
  // Returns before any deduction, and always as one pane.
  if (fixed) return pane('Vidrio fijo', width, height, 1);
  // The height is reduced twice, first to the leaf and then to its glass: 120 becomes 105.7 with
  // two leaves in 180 × 120.
  const leafHeight = height - getProfessionalValue('s3500.hoja_vertical');
  return pane(
    'Vidrio',
    calcHoja3500Horizontal(width, leaves) - getProfessionalValue('s3500.vidrio_ancho'),
    leafHeight - getProfessionalValue('s3500.vidrio_alto'),
    leaves,
  );
}

/** As large as their leaves. */
export function panes4000(width: number, height: number, leaves: number, door = false): GlassCutDetail {
  // Every count but 1 is taken as 2, and the narrowed number is used both for the leaf and for the
  // quantity, so the two can't disagree.
  const panes = leaves === 1 ? 1 : 2;
  // Without "as const" this would be a plain string, which is no product id to the compiler.
  const product = `${door ? 'puerta' : 'ventana'}_${panes === 1 ? '1hoja' : '2hojas'}_4000` as const;
  const leaf = calcHojaAbatible(product, width, height);
  return pane('Vidrio hoja', leaf.width, leaf.height, panes);
}

export function panes8500(width: number, height: number, leaves: number): GlassCutDetail {
  const leaf = calcHoja8500(width, height, leaves);
  const frame = getProfessionalValue('s8500.vidrio');
  // Measured off the leaf as it was cut.
  return pane('Vidrio hoja', roundTo(leaf.width, 2) - frame, roundTo(leaf.height, 2) - frame, leaves);
}

export function panesSerie50(width: number, height: number, leaves: number): GlassCutDetail {
  const paneWidth = width - getProfessionalValue('s50.vidrio_ancho');
  const paneHeight = height - getProfessionalValue('s50.vidrio_alto');
  return pane('Vidrio hoja', paneWidth, paneHeight, leaves);
}

export function panesSerie80(width: number, height: number, leaves: number): GlassCutDetail {
  // Widths have settings for 2, 3 and 4 shares only, so any other leaf count is measured as two
  // shares.
  const shares = leaves === 3 || leaves === 4 ? leaves : 2;
  // The deduction is per pane and follows the division: 240 in three shares is 80 each, which
  // leaves panes of 70.7.
  const paneWidth = width / shares - getProfessionalValue(`s80.vidrio_ancho_${shares}`);
  const paneHeight = height - getProfessionalValue('s80.vidrio_alto');
  return pane('Vidrio hoja', paneWidth, paneHeight, leaves);
}

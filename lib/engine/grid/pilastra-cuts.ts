/*
 * Computes the pilastras that divide the leaves of doors of series 1400, and the beads that hold
 * the glass. The base lengths come from the product's own leaf size and lower rail; each gridded
 * leaf is then cut either from its drawn bars or from its counts. Beads appear twice: as measured
 * lines that carry the cost, and as one line per leaf that gives their number. The beads at the
 * frame are computed apart, by frameBeads1400, and the caller has to add them.
 */
import { ownValue } from '@/lib/records/own-value';
import { roundTo } from '@/lib/records/rounding';
import { cut, joinEqualCuts } from '../cuts/cut-line';
import { calcCortesPorProducto } from '../cuts/series-cuts';
import { getHojaMedidasPorProducto } from '../cuts/series-leaf-sizes';
import type { CutLine, GridConfig, GridPerSheet, PilastraSystem, ProductId, RegionalBar } from '../types';
import { handDrawnBars } from './grid-layout';
import { buildGridTopology } from './grid-topology';
import type { GridDivision } from './grid-types';
import { withBars } from './leaf-grids';
import { leafTag } from './recercado-cuts';

interface PilastraProfile {
  label: string;
  /** What a pilastra takes from the one that it crosses, in centimetres. */
  face: number;
}

export const PILASTRA_PROFILES: Record<PilastraSystem, PilastraProfile> = {
  pilastra_ventana: { label: 'Pilastra Ventana', face: 1.7 },
  pilastra_puerta: { label: 'Pilastra Puerta', face: 3.6 },
  pilastra_monumental: { label: 'Pilastra Monumental', face: 8.4 },
};

/** What the rails of a door of series 1400 take from the height of its leaf. */
const RAILS: Partial<Record<ProductId, number>> = {
  puerta_1hoja_1400: 16.55,
  puerta_2hojas_1400: 16.55,
  puerta_monumental_1400: 21.5,
};

/**
 * The table of rails also decides which products can have pilastras, so a product added there is
 * supported here at once.
 */
export const supportsPilastraGrid1400 = (product: ProductId): boolean => ownValue(RAILS, product) !== undefined;

interface PilastraBase {
  /** Of a pilastra from side to side. */
  horizontal: number;
  /** Of one from rail to rail. */
  vertical: number;
}

export function getMedidasBasePilastra1400(
  product: ProductId,
  width: number,
  height: number,
  leaves: number,
): PilastraBase | null {
  const rails = ownValue(RAILS, product);
  const leaf = getHojaMedidasPorProducto(product, width, height, leaves);
  // The length from side to side is read off the lower rail in the product's cut list, found by
  // its label. If that label no longer contains "zoclo inferior", the base is null and the door
  // gets neither pilastras nor frame beads.
  const lowerRail = calcCortesPorProducto(product, width, height, leaves).find(({ perfil }) =>
    perfil.toLowerCase().includes('zoclo inferior'),
  );
  if (rails === undefined || !leaf || !lowerRail) return null;
  // A leaf 200 high in a door with rails of 16.55 leaves 183.45 for a vertical. A leaf lower than
  // its rails gives 0, not a negative length.
  return { horizontal: Math.max(0, lowerRail.medida), vertical: roundTo(Math.max(0, leaf.altoHoja - rails), 2) };
}

/** The pilastras of every gridded leaf, with the beads that hold the panes between them. */
export function calcCortesPilastra1400(
  product: ProductId,
  width: number,
  height: number,
  leaves: number,
  gridPerSheet: GridPerSheet,
  system: PilastraSystem,
): CutLine[] {
  const base = getMedidasBasePilastra1400(product, width, height, leaves);
  const profile = ownValue(PILASTRA_PROFILES, system);
  if (!base || !profile) return [];
  // The keys of the record are leaf indexes as strings, hence the Number for the tag.
  return Object.entries(withBars(gridPerSheet)).flatMap(([leaf, grid]) => {
    const bars = handDrawnBars(grid.regionalBars);
    const tag = leafTag(Number(leaf));
    return bars ? drawnPilastras(bars, base, profile, tag) : countedPilastras(grid, base, profile, tag);
  });
}

function drawnPilastras(bars: readonly RegionalBar[], base: PilastraBase, profile: PilastraProfile, tag: string) {
  const { divisions, regions } = buildGridTopology(bars, base.horizontal, base.vertical);
  const cuts = divisions.flatMap((division) =>
    withBeads(profile, division.type === 'H' ? 'horizontal' : 'vertical', tag, drawnLength(division, base, profile), 1),
  );
  // The count is added after the joining, as it goes by the regions that the bars leave and not by
  // the cuts.
  return [...joinEqualCuts(cuts), beadCount(tag, regions.length)];
}

/** Each end that meets another pilastra stops at its face. */
function drawnLength({ type, parentBounds }: GridDivision, base: PilastraBase, { face }: PilastraProfile): number {
  const { left, right, top, bottom } = parentBounds;
  const [start, end, extent] = type === 'H' ? [left, right, base.horizontal] : [top, bottom, base.vertical];
  // The bounds run to the middle of a crossing pilastra, so each such end loses half a face; ends
  // at the edge of the leaf lose nothing. With a face of 3.6, a vertical from a horizontal at 90
  // down to the edge at 180 is 90 - 1.8 = 88.2 long. The tolerance keeps rounding errors at the
  // edge from counting as a crossing.
  const ends = [start > 0.0001, end < extent - 0.0001].filter(Boolean).length;
  return end - start - (ends * face) / 2;
}

function countedPilastras(
  { intermediosH, intermediosV }: GridConfig,
  base: PilastraBase,
  profile: PilastraProfile,
  tag: string,
): CutLine[] {
  const rows = intermediosH + 1;
  // Horizontals run through and verticals are cut between them; firstType has no say here. One
  // horizontal with a face of 3.6 in a height of 183.45 leaves verticals of 179.85 / 2 = 89.925.
  const between = Math.max(0, base.vertical - profile.face * intermediosH) / rows;
  return [
    ...withBeads(profile, 'horizontal', tag, base.horizontal, intermediosH),
    ...withBeads(profile, 'vertical', tag, between, intermediosV * rows),
    beadCount(tag, rows * (intermediosV + 1)),
  ];
}

/** A bead on each side. The cut list names them only once, by their number. */
function withBeads(
  { label }: PilastraProfile,
  direction: 'horizontal' | 'vertical',
  tag: string,
  length: number,
  quantity: number,
): CutLine[] {
  // A length that rounds to 0 gives neither a pilastra nor its beads.
  if (quantity === 0 || roundTo(length, 2) <= 0) return [];
  return [cut(`${label} ${direction} ${tag}`, length, quantity), beads(direction, tag, length, 2 * quantity)];
}

/** What holds the outer panes of a gridded leaf at its frame. The beads along the pilastras come with them. */
export function frameBeads1400(
  product: ProductId,
  width: number,
  height: number,
  leaves: number,
  leafIndex: number,
): CutLine[] {
  const base = getMedidasBasePilastra1400(product, width, height, leaves);
  if (!base) return [];
  const tag = leafTag(leafIndex);
  // The outer beads run the full width and height of the gridded area, two in each direction.
  return [beads('horizontal', tag, base.horizontal, 2), beads('vertical', tag, base.vertical, 2)];
}

const GRID_BEADS = 'Junquillo cuadrícula';

const beads = (direction: 'horizontal' | 'vertical', tag: string, length: number, quantity: number): CutLine => ({
  ...cut(`${GRID_BEADS} ${direction} ${tag}`, length, quantity),
  presentacion: 'solo_costo',
  costoSoloBarrasCompletas: true,
});

/**
 * Four beads for each pane: one horizontal and one vertical make 4 panes and so 16 beads. The
 * number is not the sum of the measured lines, where a bead is as long as its whole pilastra. The
 * length of 0 is intended, so this line must not pass a filter on medida.
 */
const beadCount = (tag: string, panes: number): CutLine => ({
  ...cut(`${GRID_BEADS} ${tag}`, 0, 4 * panes),
  presentacion: 'solo_cantidad',
});

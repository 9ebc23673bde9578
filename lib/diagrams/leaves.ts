/*
 * Decides which leaves a piece has, from left to right, and gives each one its role, motion, track
 * and handle. Fixed and hinged products are tried first; a null from there sends the piece on to
 * the sliding arrangements. Those come from tables by leaf count, chosen by line, and a count or
 * line without a table entry falls back to leaves that meet in the middle. The tables are built
 * once and shared by all pieces, so a leaf's motion must not be changed in place.
 */
import type { LineId, ProductId } from '@/lib/engine/types';
import { isHingedWindow } from '@/lib/quote/hinged-window';
import type { QuotePiece } from '@/lib/quote/types';
import { ownValue } from '@/lib/records/own-value';
import { fixedMotion, hingedMotion, hopperMotion, liftingMotion, projectingMotion, slidingMotion } from './leaf-motion';
import type { LeafMotion, ProductVisualLeaf } from './types';

export type LeavedPiece = Pick<
  QuotePiece,
  'producto' | 'linea' | 'hojas' | 'pulgadas' | 'banoConfig' | 'dosHojasConfig' | 'windowOpening'
>;

/**
 * The index is left out because one entry may stand at several places; resolveLeaves adds it from
 * the position in the list.
 */
type Leaf = Omit<ProductVisualLeaf, 'index'>;

const fixedLeaf: Leaf = { role: 'fixed', motion: fixedMotion(), track: 0 };

/**
 * Without a handle side the key is missing altogether, not present as undefined.
 */
const operableLeaf = (motion: LeafMotion, track = 0, handleSide?: Leaf['handleSide']): Leaf => ({
  role: 'operable',
  motion,
  track,
  ...(handleSide && { handleSide }),
});

/**
 * An omitted travel reaches slidingMotion as undefined and becomes its default of 0.62, while an
 * explicit 0 is kept and lets the leaf stay.
 */
const slides = (direction: 'left' | 'right', track: number, handleSide?: 'left' | 'right', travel?: number) =>
  operableLeaf(slidingMotion(direction, travel), track, handleSide);

/** It can be opened, but the others slide in front of it. */
const stationaryOperableLeaf = (direction: 'left' | 'right', handleSide: 'left' | 'right') =>
  slides(direction, 0, handleSide, 0);

const FIXED_AND_SLIDING = [fixedLeaf, slides('left', 1, 'right')];

/**
 * The two leaves need different tracks, since each slides across the other's place.
 */
const BOTH_SLIDING = [slides('right', 0, 'left'), slides('left', 1, 'right')];

const GUILLOTINE = [fixedLeaf, operableLeaf(liftingMotion(), 1, 'bottom')];

/** By leaf count, from left to right. */
const NATIONAL_LEAVES: Readonly<Record<string, Leaf[]>> = {
  2: BOTH_SLIDING,
  3: [slides('right', 1, 'left'), fixedLeaf, slides('left', 1, 'right')],
  4: [fixedLeaf, slides('left', 1, 'right'), slides('right', 1), fixedLeaf],
  6: [
    fixedLeaf,
    slides('right', 1, 'right'),
    slides('right', 1, 'right'),
    slides('left', 1, 'left'),
    slides('left', 1, 'left'),
    fixedLeaf,
  ],
};

/** On three rails the first leaf stays, the next two gather in front of it. */
const SERIES_LEAVES: Readonly<Record<string, Leaf[]>> = {
  2: BOTH_SLIDING,
  3: [stationaryOperableLeaf('right', 'left'), slides('left', 1), slides('left', 2, 'right', 1.24)],
  4: [slides('right', 0, 'left'), slides('left', 1, 'right'), slides('right', 1), slides('left', 0, 'right')],
  6: [
    stationaryOperableLeaf('right', 'left'),
    slides('left', 1),
    slides('left', 2, 'right', 1.24),
    slides('right', 2, undefined, 1.24),
    slides('right', 1),
    stationaryOperableLeaf('left', 'right'),
  ],
};

const SLIDING_SERIES: readonly LineId[] = ['serie_4600', 'serie_3500', 'serie_8500', 'serie_80'];

const FIXED_PRODUCTS: readonly ProductId[] = ['ventana_fija', 'fijo_tubular_3500'];

/** Which leaves a piece has and how each one opens. */
export function resolveLeaves(piece: LeavedPiece): ProductVisualLeaf[] {
  // The copy is shallow: index is new for each piece, motion is still the table's own object.
  return (hingedLeaves(piece) ?? slidingLeaves(piece)).map((leaf, index) => ({ index, ...leaf }));
}

/** At least 1, whatever an old record says. */
export function leafCount({ hojas }: Pick<QuotePiece, 'hojas'>): number {
  // Text such as '3' is read as a number. Zero, negative and unreadable values fail the comparison
  // and give 1.
  const count = Number(hojas);
  return count > 0 ? count : 1;
}

/** Fixed panes too: nothing in them slides. */
function hingedLeaves(piece: LeavedPiece): Leaf[] | null {
  const { producto } = piece;
  // These products and proyectante_1400 have one leaf, whatever count is stored, so they return
  // before it is read.
  if (FIXED_PRODUCTS.includes(producto)) return [fixedLeaf];
  if (producto === 'proyectante_1400') return [operableLeaf(projectingMotion())];
  const count = leafCount(piece);
  const leaves = (motionOf: (index: number) => LeafMotion) =>
    Array.from({ length: count }, (_, index) => operableLeaf(motionOf(index)));
  // It has to come before the test for puerta_ below, which matches this name too and would make
  // it an ordinary casement.
  if (producto === 'puerta_oscilobatiente_4000') return leaves((index) => hingedMotion(index, count, 'tilt_turn'));
  if (isHingedWindow(producto)) {
    if (piece.windowOpening === 'proyeccion') return leaves(projectingMotion);
    if (piece.windowOpening === 'basista') return leaves(hopperMotion);
    return leaves((index) => hingedMotion(index, count));
  }
  // A product that reaches this point with neither part in its name is taken to slide.
  if (producto.includes('abatible') || producto.startsWith('puerta_')) {
    return leaves((index) => hingedMotion(index, count));
  }
  return null;
}

function slidingLeaves(piece: LeavedPiece): Leaf[] {
  // A bath enclosure has an arrangement of its own; that of windows keeps whatever the quotation held before.
  if (piece.producto === 'cancel_bano') {
    // Decided before the leaf count is read: an enclosure has two leaves here, whatever the piece
    // stores.
    return piece.banoConfig === 'corredizo_corredizo' ? BOTH_SLIDING : FIXED_AND_SLIDING;
  }
  const count = leafCount(piece);
  if (piece.linea === 'linea_nacional') {
    // Only a pair looks at dosHojasConfig. When nationalPair returns null the table's entry for 2
    // takes over, with both leaves sliding; a count such as 5 isn't in the table and gets meeting
    // leaves.
    return (count === 2 && nationalPair(piece)) || (ownValue(NATIONAL_LEAVES, String(count)) ?? meetingLeaves(count));
  }
  // A line outside the list skips the table even for a count that it holds, so its pair shares one
  // rail and doesn't overlap.
  const series = SLIDING_SERIES.includes(piece.linea) ? ownValue(SERIES_LEAVES, String(count)) : undefined;
  return series ?? meetingLeaves(count);
}

/** The guillotine exists in 2 inches only. */
function nationalPair({ dosHojasConfig, pulgadas }: LeavedPiece): Leaf[] | null {
  // With any other thickness a stored guillotina ends in null, and the pair slides sideways.
  if (dosHojasConfig === 'guillotina' && pulgadas === '2_pulgadas') return GUILLOTINE;
  return dosHojasConfig === 'fija_corrediza' ? FIXED_AND_SLIDING : null;
}

/** Both halves slide towards the middle on one rail. */
function meetingLeaves(count: number): Leaf[] {
  // With an odd count the middle leaf belongs to the left half: of 3 leaves, 0 and 1 slide right
  // and 2 slides left. A single leaf slides right.
  return Array.from({ length: count }, (_, index) =>
    index < count / 2 ? slides('right', 0, 'left') : slides('left', 0, 'right'),
  );
}

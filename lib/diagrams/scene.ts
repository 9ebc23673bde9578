/*
 * Gathers the look of a piece into one scene of colours, face widths and flags, without positions.
 * Rails, joints and leaves are resolved first because several fields are derived from them; the
 * other fields come straight from helpers. The piece is only read, and no state is kept.
 */
import { normalizeHorizontalProfiles } from '@/lib/engine/cuts/horizontal-profiles';
import type { QuotePiece } from '@/lib/quote/types';
import type { AluminumFinish } from '@/lib/settings/types';
import { resolveFinish } from './finish-appearance';
import { fillAppearance, type FilledPiece } from './glass-appearance';
import { isDoor, visualMiterRules } from './joints';
import { resolveLayout, visualStyleFamily } from './layout';
import { resolveLeaves, type LeavedPiece } from './leaves';
import { profileAppearance, visualProfileMetrics } from './profile-appearance';
import type { ProductVisualLeaf, ProductVisualScene } from './types';

/** What a piece's look is read from. */
export type VisiblePiece = FilledPiece &
  LeavedPiece &
  Pick<QuotePiece, 'horizontalProfiles' | 'gridSystem1400' | 'compositeConfig' | 'gridConfig' | 'gridPerSheet'>;

/** How a piece of a standard line looks; without a catalogue, in the system's own finishes. */
export function buildProductVisualScene(
  piece: VisiblePiece,
  finishId: string,
  catalog?: readonly AluminumFinish[],
): ProductVisualScene {
  // Resolved once and used for both `horizontalProfiles` and `profiles`, so that the two describe
  // the same rails.
  const rails = normalizeHorizontalProfiles(piece.horizontalProfiles, piece.pulgadas, piece.producto);
  const { frameMiter45, leafJoin } = visualMiterRules(piece);
  // 0, 1 or 2. A mitred top over a butt bottom gives 1, which sets `miter45` but not
  // `leafMiter45`.
  const mitredEnds = [leafJoin.top, leafJoin.bottom].filter((join) => join === 'miter45').length;
  const leaves = resolveLeaves(piece);
  // The spread brings in `glass` and `regionFills`. An empty `panelFillColor` counts as absent, as
  // `||` is used and not `??`.
  return {
    version: 1,
    layout: resolveLayout(piece),
    finish: resolveFinish(finishId, catalog),
    ...fillAppearance(piece, resolveFinish(piece.panelFillColor || 'blanco', catalog)),
    horizontalProfiles: { inferior: profileAppearance(rails.inferior), superior: profileAppearance(rails.superior) },
    profiles: visualProfileMetrics(piece, rails),
    visualStyle: { family: visualStyleFamily(piece), ...visualTracks(leaves) },
    frameType: isDoor(piece) ? 'portal' : 'perimeter',
    miter45: frameMiter45 || mitredEnds > 0,
    frameMiter45,
    leafMiter45: mitredEnds === 2,
    leafJoin,
    leaves,
    composite: { enabled: Boolean(piece.compositeConfig), type: piece.compositeConfig?.tipo },
    grid: visualGrid(piece),
  };
}

/** Leaves on several rails pass each other, so their meeting uprights lie one over the other. */
function visualTracks(leaves: readonly ProductVisualLeaf[]) {
  // The leading 0 matters without leaves: `Math.max()` of nothing is -Infinity, while this gives 1
  // rail.
  const trackCount = Math.max(0, ...leaves.map((leaf) => leaf.track)) + 1;
  return {
    trackCount,
    overlapSlidingMeetings: trackCount > 1 && leaves.some((leaf) => leaf.motion.kind === 'sliding'),
  };
}

/**
 * A configuration counts as enabled by being there, even a `gridPerSheet` without entries.
 * `regional` needs at least one regional bar, in the common grid or in that of any sheet.
 */
function visualGrid({ gridConfig, gridPerSheet }: VisiblePiece): ProductVisualScene['grid'] {
  const grids = [gridConfig, ...Object.values(gridPerSheet ?? {})];
  return {
    enabled: Boolean(gridConfig ?? gridPerSheet),
    perLeaf: Boolean(gridPerSheet),
    regional: grids.some((grid) => Boolean(grid?.regionalBars?.length)),
  };
}

/*
 * Runs pieces through scene and geometry and checks the transforms that their leaves get at a
 * given progress. The numbers are read back out of the SVG strings, so a changed transform format
 * breaks these tests too.
 */
import { expect, test } from 'vitest';
import { createDefaultQuoteState } from '@/lib/quote/default-state';
import type { QuotePiece } from '@/lib/quote/types';
import { buildProductVisualGeometryForPiece } from './geometry';
import { leafPose } from './leaf-pose';
import { buildProductVisualScene } from './scene';

/** The transforms of a piece's leaves. */
function poses(change: Partial<QuotePiece>, progress: number) {
  // Width and height are taken out so that an empty or zero default can be replaced by a size that
  // gives the leaves some area.
  const { ancho, alto, ...state } = createDefaultQuoteState();
  const piece = { ...state, ancho: ancho || 200, alto: alto || 100, ...change } as QuotePiece;
  const geometry = buildProductVisualGeometryForPiece(piece, buildProductVisualScene(piece, 'natural'));
  return {
    ...geometry,
    poses: geometry.leaves.map((leaf) => leafPose(leaf, geometry.activeArea, progress)),
  };
}

test('a leaf that travels farther than its opening stops at the edge', () => {
  const { leaves, activeArea, poses: open } = poses({ linea: 'serie_4600', hojas: 3 }, 1);
  // Only the last leaf's travel of 1.24 is above the 0.8 from which a slide counts as telescopic.
  expect(open.map((pose) => pose.mode)).toEqual(['single', 'single', 'telescopic']);
  const [, , last] = leaves;
  const moved = Number(/translate\((\S+) 0\)/.exec(open[2]?.transform ?? '')?.[1]);
  // Without this the next check would also pass for a leaf that hardly moves.
  expect(moved).toBeLessThan(-50);
  expect((last?.box.x ?? 0) + moved).toBeGreaterThanOrEqual(activeArea.x);

  const halfway = poses({ linea: 'serie_4600', hojas: 3 }, 0.5).poses[2];
  // The stop at the edge is worked out before progress is applied, so half the progress is exactly
  // half the way.
  expect(halfway?.transform).toBe(`translate(${moved / 2} 0)`);
});

test('fixed leaves stay, and the leaf of a guillotine window goes up', () => {
  const { poses: open, leaves } = poses({ dosHojasConfig: 'guillotina', ancho: 80, alto: 140 }, 1);
  expect(open[0]).toEqual({ mode: 'closed' });
  expect(Number(/translate\(0 (\S+)\)/.exec(open[1]?.transform ?? '')?.[1])).toBeCloseTo(
    -0.78 * (leaves[1]?.box.height ?? 0),
  );
});

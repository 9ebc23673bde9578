/*
 * Chooses the fittings of a leaf from the kind of piece and the motion of the leaf. Doors and
 * portals get side hinges and perhaps a lock, other pieces get hinges and a handle if the leaf
 * turns on an edge. The sliding handle is requested for every leaf and comes last in each list, so
 * it is painted on top.
 */
import type { ProductVisualGeometryLeaf } from '@/lib/diagrams/geometry-types';
import { html, type Html } from '../html';
import { doorLockset } from './door-lockset';
import type { PieceDrawingContext } from './drawing-context';
import { leafHinges, type HingeEdge } from './leaf-hinges';
import { slidingHandle } from './sliding-handle';
import { windowHandle } from './window-handle';

/** Hinges, lock and handle of a leaf, which move along with it. */
export function leafHardware(context: PieceDrawingContext, leaf: ProductVisualGeometryLeaf): (Html | null)[] {
  const { scene, geometry } = context;
  const slider = slidingHandle(leaf, html`data-pdf-sliding-handle="${leaf.index}"`);
  if (scene.frameType === 'portal' || scene.layout.startsWith('puerta')) {
    // Every axis but 'right' counts as left here, so door hinges never sit at the top or bottom.
    const edge = leaf.motion.axis === 'right' ? 'right' : 'left';
    // A door of several leaves carries its lock on the first leaf alone.
    const lock = leaf.index === 0 ? doorLockset(leaf, edge, geometry.activeArea) : null;
    return [leafHinges(leaf, edge, geometry.activeArea, 'door'), lock, slider];
  }
  const edge = windowHingeEdge(leaf);
  if (!edge) return [slider];
  return [leafHinges(leaf, edge, geometry.activeArea, 'window'), windowHandle(leaf, edge, geometry.activeArea), slider];
}

/**
 * The kind is asked before the axis: a projecting leaf hangs from the top whatever its axis says.
 * Null means that the leaf does not turn, and so gets neither hinges nor a window handle.
 */
function windowHingeEdge({ motion: { kind, axis } }: ProductVisualGeometryLeaf): HingeEdge | null {
  if (kind === 'fixed' || kind === 'sliding') return null;
  if (kind === 'projecting' || axis === 'top') return 'top';
  if (kind === 'hopper' || axis === 'bottom') return 'bottom';
  return axis === 'right' ? 'right' : 'left';
}

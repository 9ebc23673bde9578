import type { ReactElement } from 'react';
import { G, Rect } from 'react-native-svg';
import type { ProductVisualBox, ProductVisualGeometryLeaf } from '@/lib/diagrams/geometry-types';
import { leafPose, type LeafPose } from '@/lib/diagrams/leaf-pose';
import { clamp } from '@/lib/records/clamp';

interface Opening {
  activeArea: ProductVisualBox;
  /** 0 closed to 1 open. */
  progress: number;
  edgeColour: string;
}

/**
 * A leaf as far open as it is. `sash` is the closed leaf: it is drawn once, and while it moves only the group around it
 * changes.
 */
export function renderLeaf(leaf: ProductVisualGeometryLeaf, sash: ReactElement, opening: Opening) {
  const pose = leafPose(leaf, opening.activeArea, opening.progress);
  return (
    <G key={leaf.index} transform={pose.transform} {...poseMarkers(leaf, pose)}>
      {sash}
      {pose.mode === 'hinged-2-5d' && renderDepthEdge(leaf, opening)}
    </G>
  );
}

function poseMarkers(
  { motion, track }: ProductVisualGeometryLeaf,
  pose: LeafPose,
): Record<string, string | number | undefined> {
  if (pose.mode === 'closed') return { 'data-render-track': track };
  if (!('skew' in pose)) {
    return {
      'data-opening-kind': 'sliding',
      'data-motion-mode': pose.mode,
      'data-motion-direction': motion.direction,
      'data-travel-ratio': motion.travelRatio,
      'data-render-track': track,
      'data-hardware-follows-leaf': 'true',
    };
  }
  return {
    'data-opening-kind': motion.kind,
    'data-hinge-axis': motion.axis,
    'data-perspective-mode': pose.mode,
    'data-hinge-edge-fixed': pose.mode === 'hinged-2-5d' ? 'true' : undefined,
    'data-depth-skew': pose.skew,
    'data-reuses-complete-leaf': 'true',
    'data-hardware-follows-leaf': 'true',
  };
}

/** The thickness of an open leaf, seen at its free edge. */
function renderDepthEdge({ box, motion, profileSize }: ProductVisualGeometryLeaf, { edgeColour, progress }: Opening) {
  const width = clamp(0.2 * profileSize, 1.4, 3.2);
  return (
    <Rect
      x={motion.axis === 'right' ? box.x : box.x + box.width - width}
      y={box.y}
      width={width}
      height={box.height}
      fill={edgeColour}
      opacity={0.32 + 0.4 * progress}
      data-casement-depth-edge="true"
    />
  );
}

import type { ReactElement, ReactNode } from 'react';
import { G, Rect } from 'react-native-svg';
import type { ProductVisualBox, ProductVisualGeometryLeaf } from '@/lib/diagrams/geometry-types';
import { leafPose, type LeafPose } from '@/lib/diagrams/leaf-pose';
import { clamp } from '@/lib/records/clamp';
import { useOpeningProgress } from '../tap-to-open';

export type MovingLeaf = Pick<ProductVisualGeometryLeaf, 'index' | 'track' | 'box' | 'profileSize' | 'motion'>;

/** The closed leaf, or its handle. It is drawn once: while it moves only the group around it changes. */
export interface DrawnLeaf {
  leaf: MovingLeaf;
  drawing: ReactElement | null;
}

interface MovingLeavesProps {
  /** From the back to the front. */
  sashes: readonly DrawnLeaf[];
  /** Above all leaves: one in front would hide them. */
  handles: readonly DrawnLeaf[];
  activeArea: ProductVisualBox;
  edgeColour: string;
  /** Stands still, over the leaves and under their handles; behind leaves that swing out. */
  children?: ReactNode;
}

/** The leaves as far open as they are: the only part of a drawing that is drawn for every frame of the movement. */
export function MovingLeaves({ sashes, handles, activeArea, edgeColour, children }: MovingLeavesProps) {
  const openingProgress = useOpeningProgress();
  const poseOf = ({ leaf }: DrawnLeaf) => leafPose(leaf, activeArea, openingProgress);
  const swingOut = sashes.some((sash) => 'skew' in poseOf(sash));
  return (
    <>
      {swingOut && children}
      {sashes.map((sash) => renderLeaf(sash, poseOf(sash), edgeColour, openingProgress))}
      {!swingOut && children}
      {handles.map((handle) => renderSlidingHandleOverlay(handle, poseOf(handle)))}
    </>
  );
}

function renderLeaf({ leaf, drawing }: DrawnLeaf, pose: LeafPose, edgeColour: string, openingProgress: number) {
  return (
    <G key={leaf.index} transform={pose.transform} {...poseMarkers(leaf, pose)}>
      {drawing}
      {pose.mode === 'hinged-2-5d' && renderDepthEdge(leaf, edgeColour, openingProgress)}
    </G>
  );
}

function renderSlidingHandleOverlay({ leaf, drawing }: DrawnLeaf, pose: LeafPose) {
  return (
    <G key={`handle-${leaf.index}`} transform={pose.transform} data-sliding-handle-overlay={leaf.index}>
      {drawing}
    </G>
  );
}

function poseMarkers({ motion, track }: MovingLeaf, pose: LeafPose): Record<string, string | number | undefined> {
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
function renderDepthEdge({ box, motion, profileSize }: MovingLeaf, colour: string, openingProgress: number) {
  const width = clamp(0.2 * profileSize, 1.4, 3.2);
  return (
    <Rect
      x={motion.axis === 'right' ? box.x : box.x + box.width - width}
      y={box.y}
      width={width}
      height={box.height}
      fill={colour}
      opacity={0.32 + 0.4 * openingProgress}
      data-casement-depth-edge="true"
    />
  );
}

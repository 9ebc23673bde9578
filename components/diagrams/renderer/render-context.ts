import { isLightFinish } from '@/lib/diagrams/finish-appearance';
import type { ProductVisualGeometry } from '@/lib/diagrams/geometry-types';
import type { LeafSize } from '@/lib/diagrams/leaf-size';
import { PROFILE_RELIEFS, type ProfileRelief } from '@/lib/diagrams/profile-relief';
import type { DiagramGridBars, ProductVisualFinish, ProductVisualScene } from '@/lib/diagrams/types';
import type { DoorAccessories } from '@/lib/engine/types';
import { PANE_PAINTS, PROFILE_PAINTS, paintUrl } from './paint-names';

/** What is drawn, whether its leaves are open or closed. */
export interface DrawnPiece {
  geometry: ProductVisualGeometry;
  scene: ProductVisualScene;
  widthCm: number;
  heightCm: number;
  gridPerLeaf?: DiagramGridBars;
  doorAccessories?: DoorAccessories;
  /** Of the muntins; the scene's when absent. */
  gridFinish?: ProductVisualFinish;
  /** Absent: the leaves share the whole piece. */
  leafSize?: LeafSize;
}

/** The piece, and what every part of its drawing asks again and again. */
export interface RenderContext extends DrawnPiece {
  /** Begins the ids of all paints and clips: two drawings on one screen would share them otherwise. */
  prefix: string;
  relief: ProfileRelief;
  white: boolean;
  light: boolean;
  matte: boolean;
  profilePaint: string;
  glassPaint: string;
  leafSize: LeafSize;
}

export function createRenderContext(piece: DrawnPiece, prefix: string): RenderContext {
  const { scene, geometry, widthCm, heightCm } = piece;
  const { finish, glass } = scene;
  const light = isLightFinish(finish.id);
  const plainFace = light || finish.material === 'wood';
  return {
    ...piece,
    prefix,
    relief: PROFILE_RELIEFS[scene.visualStyle.family],
    white: finish.id === 'blanco',
    light,
    matte: finish.material === 'matte',
    profilePaint: plainFace ? finish.fill : paintUrl(prefix, PROFILE_PAINTS[finish.material]),
    glassPaint: paintUrl(prefix, glass.panelMaterial === 'wood' ? 'panel-wood' : PANE_PAINTS[glass.texture]),
    leafSize: piece.leafSize ?? { widthCm: widthCm / Math.max(1, geometry.leaves.length), heightCm },
  };
}

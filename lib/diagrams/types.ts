import type { CustomRenderModel } from '@/lib/custom-lines/piece-types';
import type { CustomGridTemplate } from '@/lib/custom-lines/types';
import type { CompositeKind } from '@/lib/engine/composite';
import type {
  DoorAccessories,
  GlassType,
  GridBarType,
  GridSystem1400,
  HorizontalProfile,
  LeafLayout,
  PanelMaterial,
  PlankOrientation,
  RegionalBar,
} from '@/lib/engine/types';
import type { QuotePiece } from '@/lib/quote/types';
import type { AluminumFinish } from '@/lib/settings/types';
import type { LeafSize } from './leaf-size';

/**
 * How a piece of a standard line looks, without any position. Colours are "#" and six hexadecimal digits, face
 * widths centimetres. Documents draw from the same scene as the screen.
 */
export interface ProductVisualScene {
  version: 1;
  layout: ProductVisualLayout;
  finish: ProductVisualFinish;
  /** Of the panes without a fill of their own. */
  glass: ProductVisualGlassAppearance;
  regionFills: ProductVisualRegionFill[];
  horizontalProfiles: { inferior: HorizontalProfileAppearance; superior: HorizontalProfileAppearance };
  profiles: ProductVisualProfileMetrics;
  visualStyle: {
    family: ProductVisualFamily;
    /** Rails, at least 1. */
    trackCount: number;
    overlapSlidingMeetings: boolean;
  };
  /** A door frame, "portal", has no bottom bar. */
  frameType: ProductVisualFrameType;
  /** Whether the frame or either end of the leaves is mitred. */
  miter45: boolean;
  frameMiter45: boolean;
  /** Both ends. */
  leafMiter45: boolean;
  leafJoin: { top: ProductVisualJoin; bottom: ProductVisualJoin; verticalsContinuous: boolean };
  /** From left to right; the two of a guillotine from top to bottom. */
  leaves: ProductVisualLeaf[];
  composite: { enabled: boolean; type?: CompositeKind };
  grid: { enabled: boolean; perLeaf: boolean; regional: boolean };
}

export type ProductVisualLayout =
  | 'fijo_superior'
  | 'fijo_inferior'
  | 'fijo_ambos_ventana'
  | 'puerta_fijo_sup'
  | 'puerta_fijo_lat'
  | 'puerta_fijo_ambos'
  | 'puerta_fijo_2lat'
  | 'puerta_fijo_2lat_ant'
  | 'cancel_bano'
  | 'ventana_fija'
  | 'puerta_1hoja'
  | 'puerta_2hojas'
  | `ventana_${number}hojas`;

export type ProductVisualFamily =
  | 'serie1400_monumental'
  | 'serie1400'
  | 'custom'
  | 'serie50_door'
  | 'light_door'
  | 'national'
  | 'european'
  | 'standard';

export type ProductVisualFrameType = 'portal' | 'perimeter';

export type ProductVisualJoin = 'butt' | 'miter45';

export type ProductVisualFinishMaterial = 'wood' | 'polished' | 'matte' | 'brushed';

export interface ProductVisualFinish {
  id: string;
  name: string;
  fill: string;
  edge: string;
  highlight: string;
  material: ProductVisualFinishMaterial;
}

export type ProductVisualTexture =
  'clear' | 'tinted' | 'reflective' | 'frosted' | 'acrylic' | 'laminated' | 'duela_single' | 'duela_double';

export interface ProductVisualGlassAppearance {
  type: GlassType;
  label: string;
  fill: string;
  stroke: string;
  /** 0 to 1. */
  opacity: number;
  texture: ProductVisualTexture;
  /** Only for planks, as the next. */
  panelMaterial?: ProductVisualFinishMaterial;
  panelOrientation?: PlankOrientation;
}

/** What fills one section of a gridded leaf. */
export interface ProductVisualRegionFill {
  key: string;
  leafIndex: number;
  layout: LeafLayout;
  material: PanelMaterial;
  appearance: ProductVisualGlassAppearance;
}

export interface HorizontalProfileAppearance {
  name: HorizontalProfile;
  thicknessRatio: number;
  grooves: number;
}

/** Visible face widths in centimetres. */
export interface ProductVisualProfileMetrics {
  frameFaceCm: number;
  leafFaceCm: number;
  leafVerticalFaceCm: number;
  leafTopFaceCm: number;
  leafBottomFaceCm: number;
  gridFaceCm: number;
  scaleClass:
    'serie1400_monumental' | 'serie1400_door' | 'serie1400_window' | 'national_spanish' | 'custom' | 'standard';
}

export interface ProductVisualLeaf {
  /** From 0. */
  index: number;
  role: 'fixed' | 'operable';
  motion: LeafMotion;
  /** Where a sliding leaf has its pull handle. */
  handleSide?: 'left' | 'right' | 'bottom';
  /** 0 is the rearmost rail; leaves in front are drawn later. */
  track: number;
}

/** How a leaf opens. */
export interface LeafMotion {
  kind: 'fixed' | 'sliding' | 'casement' | 'tilt_turn' | 'projecting' | 'hopper';
  /** The way that a leaf slides, or the edge that it hangs on. */
  axis: 'none' | 'horizontal' | 'vertical' | 'left' | 'right' | 'top' | 'bottom';
  direction: 'none' | 'left' | 'right' | 'up' | 'inward' | 'outward';
  /** In leaf widths, or heights for a vertical slide; negative to the left. */
  travelRatio: number;
  openAngleDeg: number;
  canAnimate: boolean;
}

export type GridVisualSystem = GridSystem1400 | 'intermedio_nacional';

/** How the bars of a muntin system are drawn. */
export interface GridVisualProfile {
  system: GridVisualSystem;
  label: string;
  faceCm: number;
  /** Bar thickness in drawing units, in the grid editor and in diagrams. */
  interactiveWidth: number;
  diagramWidth: number;
}

/** One muntin bar of a leaf; a bar of a free layout keeps what its layout says of it. */
export interface DiagramGridBar extends Partial<Omit<RegionalBar, 'type' | 'order'>> {
  type: GridBarType;
  /** Centimetres from the top ("H") or the left ("V") of the leaf. */
  position: number;
  order: number;
}

/** Bars by leaf index. */
export type DiagramGridBars = Record<number, DiagramGridBar[]>;

export interface SmartPieceDiagramProps {
  piece: QuotePiece;
  finishId: string;
  finishCatalog?: AluminumFinish[];
  /** Leaves out the legend; false when absent. */
  compact?: boolean;
  /** Points that the drawing itself may take; it keeps its proportions. */
  maxHeight?: number;
}

/** Sizes are centimetres; absent ones are 0. */
export interface WindowDiagramProps {
  type: ProductVisualLayout;
  ancho: number;
  alto: number;
  altoFijo?: number;
  altoFijoInferior?: number;
  anchoFijo?: number;
  anchoFijoDer?: number;
  /** 2 when absent. */
  hojas?: number;
  /** Absent: the leaves share the whole piece. */
  leafSize?: LeafSize;
  label?: string;
  gridPerLeaf?: DiagramGridBars;
  doorAccessories?: DoorAccessories;
  /** Of the muntins, when it is not the scene's. */
  gridFinish?: ProductVisualFinish;
  visualSystem?: GridVisualSystem;
  /** Absent: a plain one is made from `type` and `hojas`. */
  scene?: ProductVisualScene;
  compact?: boolean;
  maxHeight?: number;
}

export interface CustomLineDiagramProps {
  model: CustomRenderModel;
  /** Gives the colours of aluminium and glass. */
  piece?: QuotePiece;
  /** "natural" when absent. */
  finishId?: string;
  finishCatalog?: AluminumFinish[];
  /** Whether a tap opens and closes the leaves; false when absent. */
  interactive?: boolean;
  /** Points that the drawing itself may take; it keeps its proportions. */
  maxHeight?: number;
}

export interface CustomGridTemplatePreviewProps {
  leafCount: number;
  template?: Pick<CustomGridTemplate, 'baseSpaces' | 'heightSpaces'>;
  /** Colour of the lines between the cells. */
  accent?: string;
  /** Colour of the leaf frames. */
  profileColor?: string;
  compact?: boolean;
  /** Draws one leaf whatever the count. */
  singleLeaf?: boolean;
}

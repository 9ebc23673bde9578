import type { ConfiguredPiece } from '../piece-types';
import type { GridBarType, LeafLayout, PanelFillArea, RegionalBar } from '../types';

/** What a grid needs to know of a piece, whether it is being configured or was saved. */
export type GridPieceInput = Pick<
  ConfiguredPiece,
  | 'producto'
  | 'linea'
  | 'pulgadas'
  | 'hojas'
  | 'ancho'
  | 'alto'
  | 'dosHojasConfig'
  | 'horizontalProfiles'
  | 'compositeConfig'
  | 'gridConfig'
  | 'gridPerSheet'
  | 'gridSections'
  | 'gridSystem1400'
>;

/** Edges in the units of the size that was asked for, from the top left. */
export interface GridBounds {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

/** A part of a leaf between bars. */
export interface GridRegion {
  /** "root" is the whole leaf; the parts of a region are its id with "/0", "/1" and so on. */
  id: string;
  /** Absent for the whole leaf. */
  parentRegionId?: string;
  bounds: GridBounds;
}

/** A bar in its place. */
export interface GridDivision extends RegionalBar {
  /** Of the region that it splits. */
  parentBounds: GridBounds;
  /** Of its centre line. */
  position: number;
}

export interface GridTopology {
  /** Those that no bar splits. */
  regions: GridRegion[];
  allRegions: GridRegion[];
  divisions: GridDivision[];
}

/** An undivided region without the halves of the bars around it. */
export interface ClearGridRegion extends GridRegion {
  clearBounds: GridBounds;
  ancho: number;
  alto: number;
}

/** One counter of the grid editor: how many bars of one direction a region has. */
export interface GridEditorControl {
  region: GridRegion;
  type: GridBarType;
  count: number;
  label: string;
  depth: number;
  role: 'initial' | 'primary' | 'section';
}

export interface GridEditorControlModel {
  topology: GridTopology;
  primaryControls: GridEditorControl[];
  sectionControls: GridEditorControl[];
}

/** What a grid takes from a leaf, in centimetres. */
interface GridSeparators {
  /** Of upright and of lying bars. */
  separatorWidth: number;
  separatorHeight: number;
  /** Added once to the width and once to the height of every pane; negative where it needs play in its gap. */
  glassIncrease: number;
}

/** The opening of a leaf before the border of an inner frame is taken off, in centimetres. */
export interface LeafOpening extends GridSeparators {
  ancho: number;
  alto: number;
  borderWidth: number;
  borderHeight: number;
}

/** The clear opening, in which bars are laid out, and the exterior, from which stored positions count. Centimetres. */
export interface GridLeafOpeningMetrics extends GridSeparators {
  ancho: number;
  alto: number;
  anchoExterior: number;
  altoExterior: number;
}

/** One pane of a gridded leaf. */
export interface GridSectionArea extends PanelFillArea {
  cantidad: number;
  sectionKey: string;
  hojaIndex: number;
  fila: number;
  columna: number;
  material: 'vidrio' | 'duela';
  label: string;
  /** Absent for the whole pane of a leaf without bars. */
  layout?: LeafLayout;
}

export interface GridMaterialSummary {
  hasGridSections: boolean;
  hasGlass: boolean;
  hasDuela: boolean;
  isMixed: boolean;
  glassCount: number;
  duelaCount: number;
}

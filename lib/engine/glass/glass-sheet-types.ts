/** Lengths are centimetres, areas square centimetres; positions count from the sheet's top left corner. */

export interface GlassSheetSize {
  base: number;
  altura: number;
}

/** Equal panes to cut. */
export interface GlassSheetPane extends GlassSheetSize {
  id: string;
  cantidad: number;
}

export interface GlassSheetMaterialPane extends GlassSheetPane {
  /** Names the glass, as "Claro 6 mm"; panes of different glass never share a sheet. */
  materialKey?: string;
}

/** One pane on its sheet, measured as it lies there. */
export interface GlassSheetPlacement extends GlassSheetSize {
  /** The pane's id, "_" and the copy's number from 0. */
  pieceId: string;
  x: number;
  y: number;
  /** Whether the pane was turned by 90 degrees. */
  rotated: boolean;
}

export interface GlassSheetRemnant extends GlassSheetSize {
  x: number;
  y: number;
  area: number;
}

export interface GlassSheetLayout {
  /** From 0. */
  sheetIndex: number;
  sheet: GlassSheetSize;
  pieces: GlassSheetPlacement[];
  sobrantes: GlassSheetRemnant[];
  usedArea: number;
  totalArea: number;
  wasteArea: number;
  /** Percent. */
  efficiency: number;
}

export interface GlassSheetTotals {
  totalSheets: number;
  totalUsedArea: number;
  totalWasteArea: number;
  totalSheetArea: number;
  /** Percent, 0 when no sheet is used. */
  overallEfficiency: number;
  costoDesperdicio: number;
  /** Copies, each for itself. */
  piecesPlaced: number;
  piecesTotal: number;
}

export interface GlassSheetResult extends GlassSheetTotals {
  sheets: GlassSheetLayout[];
}

export interface GlassMaterialOptimization extends GlassSheetTotals {
  groups: { materialKey: string; result: GlassSheetResult }[];
}

/** What one given sheet takes. */
export interface SingleGlassSheetResult {
  result: GlassSheetLayout;
  unplacedPieceIds: string[];
}

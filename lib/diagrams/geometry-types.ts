import type { ProductVisualLeaf, ProductVisualScene } from './types';

/** Where everything lies in a drawing. All numbers are drawing units of the viewport, y grows downwards. */

export interface ProductVisualBox {
  x: number;
  y: number;
  width: number;
  height: number;
}

export interface ProductVisualGeometry {
  version: 1;
  viewport: { width: number; height: number };
  /** The piece's outline. */
  frame: ProductVisualBox;
  /** Drawn width of the frame's profile. */
  frameInset: number;
  pixelsPerCm: number;
  /** What frame and fixed panels leave to the leaves. */
  activeArea: ProductVisualBox;
  /** In the order top, bottom, left, right, as the bars between them and the leaves. */
  fixedRegions: ProductVisualFixedRegion[];
  dividers: ProductVisualBox[];
  /** One for each leaf of the scene, in its order. */
  leaves: ProductVisualGeometryLeaf[];
  /** The lines that give the overall width and height, and their labels. */
  dimensions: {
    width: { x1: number; x2: number; y: number; labelX: number; labelY: number };
    height: { x: number; y1: number; y2: number; labelX: number; labelY: number };
  };
}

export interface ProductVisualFixedRegion {
  id: 'top' | 'bottom' | 'left' | 'right';
  box: ProductVisualBox;
  /** As it is made: its box may be drawn larger or smaller, so that panel and leaves can both be seen. */
  widthCm: number;
  heightCm: number;
}

/** Drawn widths of a leaf's profiles. */
export interface ProductVisualProfileSizes {
  verticalProfileSize: number;
  topProfileSize: number;
  bottomProfileSize: number;
}

export interface ProductVisualGeometryLeaf extends ProductVisualLeaf, ProductVisualProfileSizes {
  box: ProductVisualBox;
  /** The pane inside the profiles. */
  glassBox: ProductVisualBox;
  /** The same as `verticalProfileSize`. */
  profileSize: number;
}

/** A piece to fit into a viewport. Fixed panels are in centimetres. */
export interface ProductVisualGeometryInput {
  widthCm: number;
  heightCm: number;
  scene: ProductVisualScene;
  /** 320 when absent. */
  viewportWidth?: number;
  /** 280 when absent. */
  viewportHeight?: number;
  topFixedCm?: number;
  bottomFixedCm?: number;
  leftFixedCm?: number;
  rightFixedCm?: number;
}

/** The line of a mitred corner, from the outside in. */
export interface ProductVisualMiterCut {
  corner: 'top-left' | 'top-right' | 'bottom-left' | 'bottom-right';
  x1: number;
  y1: number;
  x2: number;
  y2: number;
}

export interface ProductVisualProfileShape {
  side: 'top' | 'bottom' | 'left' | 'right';
  box: ProductVisualBox;
  /** Outline of a mitred bar; absent when the bar is a plain rectangle. */
  clipPoints?: { x: number; y: number }[];
}

export type ProductVisualProfileShapes = Record<ProductVisualProfileShape['side'], ProductVisualProfileShape>;

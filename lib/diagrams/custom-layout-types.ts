import type { CustomLeafRole } from '@/lib/custom-lines/types';
import type { PlankOrientation } from '@/lib/engine/types';
import type { DrawnLine } from './boxes';
import type { ProductVisualBox } from './geometry-types';
import type { ProductVisualFrameType } from './types';

/** The drawing of a custom-line piece as a flat list of shapes, in drawing units. */
export interface CustomRenderLayoutV2 {
  width: number;
  height: number;
  /** The piece's outline. */
  frame: ProductVisualBox;
  /** In the order in which they are drawn. */
  primitives: CustomRenderPrimitive[];
  visualMetrics: {
    pixelsPerCm: number;
    frameProfileWidth: number;
    leafProfileWidth: number;
    gridProfileWidth: number;
  };
  /** One for each leaf of the model, in its order. */
  hardwareSlots: CustomHardwareSlot[];
}

export type CustomRenderPrimitive = CustomShape & {
  /** Absent for what stays where it is when a leaf opens. */
  leaf?: CustomLeafPart;
};

export interface CustomLeafPart {
  index: number;
  part: 'pane' | 'profile' | 'motion' | 'muntin';
}

export type CustomShape =
  | (ProductVisualBox & { kind: 'rect'; fill: string; stroke: string; strokeWidth: number })
  | (DrawnLine & { kind: 'line'; stroke: string; strokeWidth: number })
  /** `points` as an SVG polyline takes them. */
  | { kind: 'polyline'; points: string; stroke: string; strokeWidth: number }
  | {
      kind: 'text';
      x: number;
      y: number;
      text: string;
      fill: string;
      fontSize: number;
      /** "start" when absent. */
      anchor?: 'start' | 'middle';
    };

export type CustomHingedHandlePlacement = 'bottom_center' | 'top_center' | 'right' | 'left';

/** The box of one leaf, and where its hardware goes. */
export interface CustomHardwareSlot extends ProductVisualBox {
  /** The leaf's. */
  id: string;
  role: CustomLeafRole | null;
  index: number;
  /** Width of the leaf's profile. */
  sash: number;
  track: number;
  /** Travel when open, in leaf positions to the right. */
  movementSteps: number;
  handleSide: 'left' | 'right' | null;
  hingedHandlePlacement: CustomHingedHandlePlacement | null;
}

/** Colours, or references to paints, that take the place of the model's own. */
export interface CustomRenderColors {
  frameFill?: string;
  fillFill?: string;
  glassFill?: string;
  gridFill?: string;
}

/** The paints of the drawing as SVG text. */
export interface CustomSvgPaint {
  /** Part of the gradients' ids: it must differ between the drawings of one page. */
  token: string;
  aluminumFill: string;
  aluminumEdge: string;
  aluminumHighlight: string;
  glassFill: string;
  glassStroke: string;
  glassOpacity: number;
  matte: boolean;
  white: boolean;
  softBrushed: boolean;
  flat: boolean;
  frameType: ProductVisualFrameType;
  /** In place of the glass, whose colours are theirs then; `measure` is the leaf's size across them in centimetres. */
  planks?: { run: PlankOrientation; measure: number } | undefined;
}

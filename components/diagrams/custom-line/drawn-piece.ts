import type { CustomRenderModel } from '@/lib/custom-lines/piece-types';
import { buildCustomRenderLayoutV2, customLayoutHeight } from '@/lib/diagrams/custom-layout';
import type { CustomRenderColors, CustomRenderLayoutV2 } from '@/lib/diagrams/custom-layout-types';
import { customLeafMotion } from '@/lib/diagrams/custom-leaf-motion';
import { isPlanks, plainLineLook, type CustomLineLook } from '@/lib/diagrams/custom-line-look';
import { linePaints } from './paints';

const WIDTH = 360;
const MOST_HEIGHT = 270;

/** A custom-line piece as it lies on the screen. */
export interface DrawnPiece {
  model: CustomRenderModel;
  layout: CustomRenderLayoutV2;
  look: CustomLineLook;
  /** Room above the piece for the corners of its open leaves. */
  headroom: number;
}

/** Without a look, in the colours of the line's own profiles. */
export function drawnPiece(
  model: CustomRenderModel,
  look: CustomLineLook | undefined,
  paintPrefix: string,
  sizeText: string,
): DrawnPiece {
  const height = customLayoutHeight(model, WIDTH, MOST_HEIGHT);
  const layout = buildCustomRenderLayoutV2(model, WIDTH, height, look && drawnColours(look, paintPrefix), sizeText);
  return { model, layout, look: look ?? plainLineLook(model), headroom: headroomOver(layout) };
}

function drawnColours(look: CustomLineLook, paintPrefix: string): CustomRenderColors {
  const { aluminum, pane } = linePaints(look, paintPrefix);
  return {
    glassFill: pane,
    fillFill: isPlanks(look.glass) ? pane : look.glass.fill,
    frameFill: aluminum,
    // Upright and lying lines can't take a gradient: it has no extent across them, and they would vanish.
    gridFill: look.finish.fill,
  };
}

/** The free corner of an open leaf rises by almost a tenth of the leaf's width. */
function headroomOver(layout: CustomRenderLayoutV2): number {
  const swinging = layout.hardwareSlots.filter((slot) => customLeafMotion(slot, layout).kind === 'casement');
  return Math.max(0, ...swinging.map(({ width }) => 0.1 * width - layout.frame.y));
}

import { clamp } from '@/lib/records/clamp';
import type { ProductVisualBox, ProductVisualFixedRegion, ProductVisualGeometry } from './geometry-types';
import type { ProductVisualLayout } from './types';

type Side = ProductVisualFixedRegion['id'];

interface FixedPanelsInput {
  /** Inside the frame. */
  opening: ProductVisualBox;
  /** Drawn thickness of the bar between a panel and the leaves. */
  dividerSize: number;
  layout: ProductVisualLayout;
  widthCm: number;
  heightCm: number;
  fixedCm: Partial<Record<Side, number>>;
}

const SIDES_OF_LAYOUT: Readonly<Partial<Record<ProductVisualLayout, Side[]>>> = {
  fijo_superior: ['top'],
  fijo_inferior: ['bottom'],
  fijo_ambos_ventana: ['top', 'bottom'],
  puerta_fijo_sup: ['top'],
  puerta_fijo_lat: ['left'],
  puerta_fijo_ambos: ['top', 'left'],
  puerta_fijo_2lat: ['left', 'right'],
  puerta_fijo_2lat_ant: ['top', 'left', 'right'],
};

/** Cuts the fixed panels off the opening. Their shares are those of the whole one, so that equal panels look equal. */
export function fixedPanels(
  input: FixedPanelsInput,
): Pick<ProductVisualGeometry, 'activeArea' | 'fixedRegions' | 'dividers'> {
  const fixedRegions: ProductVisualFixedRegion[] = [];
  const dividers: ProductVisualBox[] = [];
  let activeArea = input.opening;
  let restCm = { widthCm: input.widthCm, heightCm: input.heightCm };
  for (const side of SIDES_OF_LAYOUT[input.layout] ?? []) {
    const lengthCm = panelLengthCm(side, input);
    const across = standsBeside(side);
    const cut = (across ? cutColumn : cutRow)(activeArea, side, drawnLength(side, lengthCm, input), input.dividerSize);
    const measured = across ? 'widthCm' : 'heightCm';
    fixedRegions.push({ id: side, box: cut.panel, ...restCm, [measured]: lengthCm });
    dividers.push(cut.divider);
    activeArea = cut.rest;
    restCm = { ...restCm, [measured]: restCm[measured] - lengthCm };
  }
  return { activeArea, fixedRegions, dividers };
}

const standsBeside = (side: Side): boolean => side === 'left' || side === 'right';

/** Bounded, so that panel and leaves can both be seen. */
const drawnLength = (side: Side, lengthCm: number, { widthCm, heightCm, opening }: FixedPanelsInput): number =>
  standsBeside(side)
    ? clamp(lengthCm / widthCm, 0.12, 0.42) * opening.width
    : clamp(lengthCm / heightCm, 0.1, 0.45) * opening.height;

/** How far a panel reaches into the opening; older records don't say it of each. */
function panelLengthCm(side: Side, { fixedCm, widthCm, heightCm }: FixedPanelsInput): number {
  switch (side) {
    case 'top':
      return fixedCm.top || heightCm * 0.2;
    case 'bottom':
      return fixedCm.bottom || fixedCm.top || heightCm * 0.2;
    case 'left':
      return fixedCm.left || widthCm * 0.24;
    case 'right':
      return fixedCm.right || fixedCm.left || widthCm * 0.24;
  }
}

interface Cut {
  panel: ProductVisualBox;
  divider: ProductVisualBox;
  rest: ProductVisualBox;
}

/** The bar lies over the edge of the span, half on either side. */
function cutRow(area: ProductVisualBox, side: Side, span: number, bar: number): Cut {
  const panelSize = Math.max(2, span - bar / 2);
  const restSize = Math.max(2, area.height - span - bar / 2);
  const barY = side === 'top' ? area.y + span - bar / 2 : area.y + area.height - span - bar / 2;
  const panelY = side === 'top' ? area.y : barY + bar;
  const restY = side === 'top' ? barY + bar : area.y;
  return {
    panel: { ...area, y: panelY, height: panelSize },
    divider: { ...area, y: barY, height: bar },
    rest: { ...area, y: restY, height: restSize },
  };
}

function cutColumn(area: ProductVisualBox, side: Side, span: number, bar: number): Cut {
  const turned = (box: ProductVisualBox): ProductVisualBox => ({
    x: box.y,
    y: box.x,
    width: box.height,
    height: box.width,
  });
  const { panel, divider, rest } = cutRow(turned(area), side === 'left' ? 'top' : 'bottom', span, bar);
  return { panel: turned(panel), divider: turned(divider), rest: turned(rest) };
}

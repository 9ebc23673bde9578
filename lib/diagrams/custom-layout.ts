import type { CustomRenderLeaf, CustomRenderModel } from '@/lib/custom-lines/piece-types';
import { customSlidingLeafRules } from '@/lib/custom-lines/sliding-patterns';
import type { CustomAssemblyRole, CustomLeafRole } from '@/lib/custom-lines/types';
import { clamp } from '@/lib/records/clamp';
import type {
  CustomHardwareSlot,
  CustomHingedHandlePlacement,
  CustomRenderColors,
  CustomRenderLayoutV2,
  CustomRenderPrimitive,
} from './custom-layout-types';
import type { ProductVisualBox } from './geometry-types';

/** Left and right together. */
const SIDE_MARGINS = 34;
const TOP = 8;
/** With the leaves' labels and the size below them. */
const MARGINS_AND_TEXTS = 45;

const TEXT_COLOUR = '#334155';
const LABEL_COLOUR = '#475569';
const MOTION_COLOUR = '#F97316';

/** Lays a custom-line piece out in a viewport, as shapes and as the places of its hardware. */
export function buildCustomRenderLayoutV2(
  model: CustomRenderModel,
  width = 360,
  height = 240,
  colors: CustomRenderColors = {},
): CustomRenderLayoutV2 {
  const frame = fitFrame(model, width, height);
  const visualMetrics = profileWidths(model, frame);
  // Of an opening without a size there is nothing to draw.
  if (!(frame.width > 0 && frame.height > 0))
    return { width, height, primitives: [], visualMetrics, hardwareSlots: [] };

  const slots = hardwareSlots(model, frame, visualMetrics.leafProfileWidth);
  const frameColour = colors.frameFill ?? profileColour(model, 'frame') ?? TEXT_COLOUR;
  const leafColour = colors.frameFill ?? profileColour(model, 'leaf') ?? frameColour;
  return {
    width,
    height,
    primitives: [
      ...[...slots]
        .sort((a, b) => b.track - a.track)
        .flatMap((slot) =>
          leafShapes(slot, model.leaves[slot.index]?.label ?? '', paneColour(model, slot, colors), leafColour),
        ),
      ...gridDividers(model, slots, visualMetrics.gridProfileWidth, colors.gridFill),
      { kind: 'rect', ...frame, fill: 'none', stroke: frameColour, strokeWidth: visualMetrics.frameProfileWidth },
      {
        kind: 'text',
        x: width / 2,
        y: height - 8,
        text: `${model.widthCm} × ${model.heightCm} cm`,
        fill: TEXT_COLOUR,
        fontSize: 12,
        anchor: 'middle',
      },
    ],
    visualMetrics,
    hardwareSlots: slots,
  };
}

/** Where a hinged leaf has its handle; sliding and fixed ones have none of this kind. */
export function customHingedHandlePlacement(
  role: CustomLeafRole | null,
  index: number,
  leafCount: number,
): CustomHingedHandlePlacement | null {
  switch (role) {
    case 'proyectable':
      return 'bottom_center';
    case 'oscilobatiente':
      return 'top_center';
    case 'abatible':
    case 'plegadiza':
      return leafCount > 1 && index === leafCount - 1 ? 'left' : 'right';
    default:
      return null;
  }
}

function fitFrame({ widthCm, heightCm }: CustomRenderModel, width: number, height: number): ProductVisualBox {
  if (!(widthCm > 0 && heightCm > 0)) return { x: width / 2, y: TOP, width: 0, height: 0 };
  const scale = Math.min((width - SIDE_MARGINS) / widthCm, (height - MARGINS_AND_TEXTS) / heightCm);
  return { x: (width - widthCm * scale) / 2, y: TOP, width: widthCm * scale, height: heightCm * scale };
}

function profileWidths({ widthCm, heightCm }: CustomRenderModel, frame: ProductVisualBox) {
  const pixelsPerCm = Math.min(frame.width / Math.max(1, widthCm), frame.height / Math.max(1, heightCm));
  const side = Math.min(frame.width, frame.height);
  return {
    pixelsPerCm,
    frameProfileWidth: clamp(3.5 * pixelsPerCm, 3, 0.14 * side),
    leafProfileWidth: clamp(5.1 * pixelsPerCm, 3.5, 0.2 * side),
    gridProfileWidth: clamp(3 * pixelsPerCm, 1.8, 0.08 * side),
  };
}

/** Sliding leaves reach a little over their neighbours; together all leaves fill the frame. */
function hardwareSlots(model: CustomRenderModel, frame: ProductVisualBox, sash: number): CustomHardwareSlot[] {
  const rules = customSlidingLeafRules(model.slidingPattern);
  const count = Math.max(1, model.leaves.length);
  const overlap = model.slidingPattern && count > 1 ? Math.min(0.82 * sash, 0.022 * frame.width) : 0;
  const width = (frame.width + overlap * (count - 1)) / count;
  return model.leaves.map(({ id, role }, index) => ({
    id,
    role,
    index,
    x: frame.x + index * (width - overlap),
    y: frame.y,
    width,
    height: frame.height,
    sash,
    track: rules[index]?.track ?? 0,
    movementSteps: rules[index]?.movementSteps ?? 0,
    handleSide: rules[index]?.handleSide ?? (role !== 'corrediza' ? null : index < count / 2 ? 'left' : 'right'),
    hingedHandlePlacement: customHingedHandlePlacement(role, index, count),
  }));
}

const profileColour = (model: CustomRenderModel, role: CustomAssemblyRole): string | undefined =>
  model.profileFinishes.find(({ assemblyRoles }) => assemblyRoles.includes(role))?.renderHex;

function paneColour(
  model: CustomRenderModel,
  { id }: Pick<CustomRenderLeaf, 'id'>,
  colors: CustomRenderColors,
): string {
  const material = model.materials.find(({ leafSlotIds }) => leafSlotIds.includes(id));
  return material?.kind === 'fill' ? (colors.fillFill ?? '#D7A66A') : (colors.glassFill ?? '#D9F1FB');
}

function leafShapes(
  { x, y, width, height, sash, role }: CustomHardwareSlot,
  label: string,
  pane: string,
  profile: string,
): CustomRenderPrimitive[] {
  return [
    {
      kind: 'rect',
      x: x + sash,
      y: y + sash,
      width: Math.max(1, width - 2 * sash),
      height: Math.max(1, height - 2 * sash),
      fill: pane,
      stroke: 'none',
      strokeWidth: 0,
    },
    { kind: 'rect', x, y, width, height, fill: 'none', stroke: profile, strokeWidth: sash },
    ...motionMark({ x, y, width, height }, role),
    {
      kind: 'text',
      x: x + width / 2,
      // Between the frame and the size below it, also where a tall piece takes the whole height.
      y: y + height + 14,
      text: label,
      fill: LABEL_COLOUR,
      fontSize: 10,
      anchor: 'middle',
    },
  ];
}

/** An arrow with two heads on a sliding leaf, a diagonal on a hinged one. */
function motionMark({ x, y, width, height }: ProductVisualBox, role: CustomLeafRole | null): CustomRenderPrimitive[] {
  const ink = { stroke: MOTION_COLOUR, strokeWidth: 2 };
  const right = x + width;
  if (role === 'corrediza') {
    const middle = y + height / 2;
    const head = (tip: number, back: number): CustomRenderPrimitive => ({
      kind: 'polyline',
      points: `${back},${middle - 5} ${tip},${middle} ${back},${middle + 5}`,
      ...ink,
    });
    return [
      { kind: 'line', x1: x + 12, y1: middle, x2: right - 12, y2: middle, ...ink },
      head(x + 12, x + 17),
      head(right - 12, right - 17),
    ];
  }
  if (role === 'fija' || role === null) return [];
  return [{ kind: 'line', x1: x + 7, y1: y + 7, x2: right - 7, y2: y + height - 7, ...ink }];
}

function gridDividers(
  model: CustomRenderModel,
  slots: readonly CustomHardwareSlot[],
  strokeWidth: number,
  colour: string | undefined,
): CustomRenderPrimitive[] {
  return model.grids.flatMap(({ orientation, leafSlotIds, visualElementCount, renderHex }) => {
    const stroke = colour ?? (renderHex || '#64748B');
    const leaves = leafSlotIds.flatMap((id) => slots.find((slot) => slot.id === id) ?? []);
    return leaves.flatMap(({ x, y, width, height, sash }) =>
      Array.from({ length: visualElementCount }, (_, index): CustomRenderPrimitive => {
        const place = (index + 1) / (visualElementCount + 1);
        const ends =
          orientation === 'horizontal'
            ? { x1: x + sash, y1: y + height * place, x2: x + width - sash, y2: y + height * place }
            : { x1: x + width * place, y1: y + sash, x2: x + width * place, y2: y + height - sash };
        return { kind: 'line', ...ends, stroke, strokeWidth };
      }),
    );
  });
}

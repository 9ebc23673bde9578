/*
 * Turns the model of a custom-line piece into a flat list of shapes and one hardware slot for each
 * leaf. The piece is first fitted into the viewport; the profile widths follow from that frame,
 * the slots from both, and the shapes from the slots. The slots keep the model's leaf order, since
 * labels are looked up by their index, while the shapes come in drawing order. A piece without a
 * size ends early with no shapes and no slots.
 */
import type { CustomRenderLeaf, CustomRenderModel } from '@/lib/custom-lines/piece-types';
import { customSlidingLeafRules } from '@/lib/custom-lines/sliding-patterns';
import type { CustomLeafRole } from '@/lib/custom-lines/types';
import { clamp } from '@/lib/records/clamp';
import { roundTo } from '@/lib/records/rounding';
import { insetBox } from './boxes';
import type {
  CustomHardwareSlot,
  CustomHingedHandlePlacement,
  CustomRenderColors,
  CustomRenderLayoutV2,
  CustomRenderPrimitive,
  CustomShape,
} from './custom-layout-types';
import { customProfileColour } from './custom-line-look';
import type { ProductVisualBox } from './geometry-types';

/** What a drawing has around its piece: both sides together; above, and below with its texts. */
const LAYOUT_MARGINS = { width: 34, height: 45 };
/**
 * The other 37 of the height margin lie below the frame and hold the leaf labels and the size
 * text.
 */
const TOP = 8;

/**
 * Also the last resort for the frame's colour, when neither the caller nor the profile finishes
 * give one.
 */
const TEXT_COLOUR = '#334155';
const LABEL_COLOUR = '#475569';
const MOTION_COLOUR = '#F97316';

/** Lays a custom-line piece out in a viewport, as shapes and as the places of its hardware. */
export function buildCustomRenderLayoutV2(
  model: CustomRenderModel,
  width = 360,
  height = 240,
  colors: CustomRenderColors = {},
  // Lengths that were typed in inches have long tails.
  sizeText = `${roundTo(model.widthCm, 3)} × ${roundTo(model.heightCm, 3)} cm`,
): CustomRenderLayoutV2 {
  const frame = fitFrame(model, width, height);
  const visualMetrics = profileWidths(model, frame);
  // Of an opening without a size there is nothing to draw.
  if (!(frame.width > 0 && frame.height > 0))
    return { width, height, frame, primitives: [], visualMetrics, hardwareSlots: [] };

  const slots = hardwareSlots(model, frame, visualMetrics.leafProfileWidth);
  // A frameFill from the caller colours frame and leaves alike. Otherwise the leaves use their own
  // finish, and the frame's colour if they have none.
  const frameColour = colors.frameFill ?? customProfileColour(model, 'frame') ?? TEXT_COLOUR;
  const leafColour = colors.frameFill ?? customProfileColour(model, 'leaf') ?? frameColour;
  // Later shapes cover earlier ones: leaves from the highest track to the lowest, then dividers,
  // then the frame over the leaf edges. The sort works on a copy because hardwareSlots must stay
  // in model order.
  return {
    width,
    height,
    frame,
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
        text: sizeText,
        fill: TEXT_COLOUR,
        fontSize: 12,
        anchor: 'middle',
      },
    ],
    visualMetrics,
    hardwareSlots: slots,
  };
}

/** Of a drawing so wide: a long, low piece would leave the lower part of the full height empty. */
export function customLayoutHeight({ widthCm, heightCm }: CustomRenderModel, width: number, most: number): number {
  const needed = LAYOUT_MARGINS.height + ((width - LAYOUT_MARGINS.width) * heightCm) / widthCm;
  // A piece of 0 × 0 makes needed NaN, and the comparison is then false and yields most; Math.min
  // would pass the NaN on.
  return needed < most ? needed : most;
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
      // The last of several leaves has its handle on the left, so that two leaves meet at their
      // handles. Of three leaves the first two get right and the third left.
      return leafCount > 1 && index === leafCount - 1 ? 'left' : 'right';
    default:
      return null;
  }
}

function fitFrame({ widthCm, heightCm }: CustomRenderModel, width: number, height: number): ProductVisualBox {
  // Written as a negation so that NaN lands here too. The empty frame is what tells the caller to
  // draw nothing.
  if (!(widthCm > 0 && heightCm > 0)) return { x: width / 2, y: TOP, width: 0, height: 0 };
  // The smaller scale lets both sides fit. A viewport no larger than its margins gives a scale of
  // zero or less, which the caller's check on the frame also catches.
  const scale = Math.min((width - LAYOUT_MARGINS.width) / widthCm, (height - LAYOUT_MARGINS.height) / heightCm);
  return { x: (width - widthCm * scale) / 2, y: TOP, width: widthCm * scale, height: heightCm * scale };
}

function profileWidths({ widthCm, heightCm }: CustomRenderModel, frame: ProductVisualBox) {
  // The frame keeps the piece's proportions, so both quotients equal the scale once the sides
  // reach 1 cm. The floor of 1 avoids dividing by zero.
  const pixelsPerCm = Math.min(frame.width / Math.max(1, widthCm), frame.height / Math.max(1, heightCm));
  const side = Math.min(frame.width, frame.height);
  // The lower bounds keep thin profiles visible, the upper ones tie them to the shorter side. At
  // 0.815 pixels per cm a frame profile would be 2.85 wide and is drawn as 3.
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
  // At least 1, because the leaf width is divided by it.
  const count = Math.max(1, model.leaves.length);
  const overlap = model.slidingPattern && count > 1 ? Math.min(0.82 * sash, 0.022 * frame.width) : 0;
  // The overlaps are shared out so that the last leaf ends at the frame's edge. With a frame of
  // 300, three leaves and an overlap of 6, each is 312 / 3 = 104 wide; they start at 0, 98 and
  // 196, and 196 + 104 = 300.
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

function paneColour(
  model: CustomRenderModel,
  { id }: Pick<CustomRenderLeaf, 'id'>,
  colors: CustomRenderColors,
): string {
  // The first material that lists the leaf decides. A leaf that none lists is painted as glass.
  const material = model.materials.find(({ leafSlotIds }) => leafSlotIds.includes(id));
  return material?.kind === 'fill' ? (colors.fillFill ?? '#D7A66A') : (colors.glassFill ?? '#D9F1FB');
}

function leafShapes(slot: CustomHardwareSlot, label: string, pane: string, profile: string): CustomRenderPrimitive[] {
  // The pane, the profile and the motion mark carry the leaf's index so that they can move with
  // it; the label carries none and stays in place.
  const { index, x, y, width, height, sash, role } = slot;
  return [
    {
      kind: 'rect',
      ...insetBox({ x, y, width, height }, sash),
      fill: pane,
      stroke: 'none',
      strokeWidth: 0,
      leaf: { index, part: 'pane' },
    },
    {
      kind: 'rect',
      // The middle of the profile, which reaches from the leaf's edge to the pane.
      ...insetBox({ x, y, width, height }, sash / 2),
      fill: 'none',
      stroke: profile,
      strokeWidth: sash,
      leaf: { index, part: 'profile' },
    },
    ...motionMark(slot, role).map((shape) => ({ ...shape, leaf: { index, part: 'motion' as const } })),
    {
      kind: 'text',
      x: x + width / 2,
      // Between the frame, which a small piece shows broad, and the size below it.
      y: y + height + clamp(10 + sash / 3, 14, 17),
      text: label,
      fill: LABEL_COLOUR,
      fontSize: 10,
      anchor: 'middle',
    },
  ];
}

/** An arrow with two heads on a sliding leaf, a diagonal on a hinged one. */
function motionMark({ x, y, width, height }: ProductVisualBox, role: CustomLeafRole | null): CustomShape[] {
  const ink = { stroke: MOTION_COLOUR, strokeWidth: 2 };
  const right = x + width;
  if (role === 'corrediza') {
    const middle = y + height / 2;
    // The tips lie 12 inside the leaf's edges and the backs 17, so both heads point outwards.
    const head = (tip: number, back: number): CustomShape => ({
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
  // A leaf without a role is treated as a fixed one.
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
    // An empty renderHex falls through to the default as well, hence the || inside.
    const stroke = colour ?? (renderHex || '#64748B');
    // An id without a slot yields an empty list, which flatMap drops.
    const leaves = leafSlotIds.flatMap((id) => slots.find((slot) => slot.id === id) ?? []);
    return leaves.flatMap(({ index: leafIndex, x, y, width, height, sash }) =>
      Array.from({ length: visualElementCount }, (_, index): CustomRenderPrimitive => {
        // Evenly spaced over the whole leaf, profiles included: two bars stand at 1/3 and 2/3 of
        // its height or width. Their ends stop at the pane, one sash in from the edges.
        const place = (index + 1) / (visualElementCount + 1);
        const ends =
          orientation === 'horizontal'
            ? { x1: x + sash, y1: y + height * place, x2: x + width - sash, y2: y + height * place }
            : { x1: x + width * place, y1: y + sash, x2: x + width * place, y2: y + height - sash };
        // The leaf's index, not that of the bar, which shadows it by name in this callback.
        return { kind: 'line', ...ends, stroke, strokeWidth, leaf: { index: leafIndex, part: 'muntin' } };
      }),
    );
  });
}

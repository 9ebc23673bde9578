/*
 * Works out which edge a leaf hangs on and places its hardware from that. Hinges go along the
 * hanging edge, and the lockset or lever goes on the opposite profile. The entry function decides
 * between door and window and bundles the result into one object, which the helpers read. Sizes
 * are shares of the leaf or its profile, held within limits so that they stay legible on small
 * drawings and modest on large ones.
 */
import { Ellipse, G, Line, Rect } from 'react-native-svg';
import { boxAround, lineAlong } from '@/lib/diagrams/boxes';
import type { ProductVisualBox, ProductVisualGeometryLeaf } from '@/lib/diagrams/geometry-types';
import type { ProductVisualScene } from '@/lib/diagrams/types';
import { clamp } from '@/lib/records/clamp';

type Edge = 'top' | 'bottom' | 'left' | 'right';

/** A leaf on hinges, as its hardware sees it. */
interface HingedLeaf {
  door: boolean;
  /**
   * The edge the leaf hangs on; the lockset or lever goes opposite.
   */
  hinges: Edge;
  box: ProductVisualBox;
  profileSize: number;
}

/**
 * Just the parts of the render context that are read here. The leaves are only counted, so their
 * type stays open.
 */
interface HingedPiece {
  scene: Pick<ProductVisualScene, 'frameType' | 'layout'>;
  geometry: { leaves: readonly unknown[] };
}

const HINGED_KINDS = ['casement', 'tilt_turn', 'projecting', 'hopper'];

/** Hinges, and the lockset of a door or the lever of a window; nothing for leaves that don't hang on hinges. */
export function renderHingedHardware(
  { scene, geometry }: HingedPiece,
  leaf: Pick<ProductVisualGeometryLeaf, 'index' | 'motion'>,
  box: ProductVisualBox,
  profileSize: number,
) {
  // Either sign is enough to make it a door, and a door gets hardware whatever its motion is. A
  // window needs one of the listed kinds.
  const door = scene.frameType === 'portal' || scene.layout.startsWith('puerta');
  if (!door && !HINGED_KINDS.includes(leaf.motion.kind)) return null;
  const hinged = { door, hinges: hingeEdge(leaf, door), box, profileSize };
  // In a door of several leaves only the one with index 0 carries the lockset. A single leaf
  // carries it whatever its index.
  const locked = door && (geometry.leaves.length === 1 || leaf.index === 0);
  return (
    <G {...{ [door ? 'data-door-hardware' : 'data-window-hardware']: leaf.index }}>
      {renderHinges(hinged)}
      {locked && renderLockset(hinged)}
      {!door && renderWindowHandle(hinged)}
    </G>
  );
}

/** The leaves of a door hang on a side whatever their motion says. */
function hingeEdge({ motion }: Pick<ProductVisualGeometryLeaf, 'motion'>, door: boolean): Edge {
  // Top is tested before bottom, so a leaf with a top axis hangs there even if its kind is hopper.
  if (!door && (motion.axis === 'top' || motion.kind === 'projecting')) return 'top';
  if (!door && (motion.axis === 'bottom' || motion.kind === 'hopper')) return 'bottom';
  // Everything but a right axis ends up on the left, including a door whose axis is top or bottom.
  return motion.axis === 'right' ? 'right' : 'left';
}

function renderHinges({ door, hinges, box, profileSize }: HingedLeaf) {
  const thickness = clamp(0.38 * profileSize, 1.8, 4.2);
  const onSide = hinges === 'left' || hinges === 'right';
  // Hinges on a side are measured against the height, those on the top or bottom against the
  // width. A window leaf 100 high gets 4.5, while a door of the same height gets 5.5.
  const length = onSide
    ? clamp((door ? 0.055 : 0.045) * box.height, door ? 5 : 4.2, door ? 11 : 8.5)
    : clamp(0.18 * box.width, 10, 22);
  // Gives the centre of a hinge that lies flush inside the edge. For a leaf from 10 to 90 and a
  // thickness of 3, the far end gives 88.5, so the hinge covers 87 to 90.
  const fromEdge = (start: number, size: number, atEnd: boolean) =>
    atEnd ? start + size - thickness / 2 : start + thickness / 2;
  // Doors get three hinges and windows two, at these fractions of the hanging edge.
  return (door ? [0.18, 0.5, 0.82] : [0.24, 0.76]).map((place) => {
    // Thickness and length swap places between the branches, so that the long side follows the
    // edge.
    const hinge = onSide
      ? boxAround(fromEdge(box.x, box.width, hinges === 'right'), box.y + place * box.height, thickness, length)
      : boxAround(box.x + place * box.width, fromEdge(box.y, box.height, hinges === 'bottom'), length, thickness);
    return (
      <G
        key={place}
        {...{ [door ? 'data-door-hinge' : 'data-window-hinge']: hinges }}
        data-window-hinge-edge={onSide ? undefined : hinges}
      >
        <Rect {...hinge} rx={0.34 * thickness} fill="#20242A" stroke="#080A0D" strokeWidth={0.55} />
        <Line {...lineAlong(hinge, onSide, 0.5, 0.16 * length)} stroke="#6B7280" strokeWidth={0.55} opacity={0.72} />
      </G>
    );
  });
}

/** The middle of the profile across from side hinges, and the way from there into the leaf. */
function lockPlace({ hinges, box, profileSize }: HingedLeaf) {
  // A leaf from 0 to 80 with left hinges and a profile of 8 has its lock at 75.68, and the lever
  // runs towards smaller x. Hinges on the top or bottom would be treated like left ones, so the
  // window lever asks for this place only when they are on a side.
  return hinges === 'right'
    ? { x: box.x + 0.54 * profileSize, inwards: 1 }
    : { x: box.x + box.width - 0.54 * profileSize, inwards: -1 };
}

function renderLockset(leaf: HingedLeaf) {
  const { box, profileSize } = leaf;
  const { x, inwards } = lockPlace(leaf);
  const width = clamp(0.58 * profileSize, 3.4, 7.4);
  // A leaf 200 high would give 32 and is held at 31.
  const height = clamp(0.16 * box.height, 17, 31);
  const plate = boxAround(x, box.y + 0.49 * box.height, width, height);
  // The lever, the slot above it and the keyhole below it are placed from the top of the plate, so
  // they keep their arrangement when the plate's height is limited.
  const lever = { y: plate.y + 0.34 * height, length: clamp(0.19 * box.width, 9, 20) };
  return (
    <G data-door-lockset="narrow-black-lever">
      <Rect {...plate} rx={0.48 * width} fill="#111317" stroke="#343A43" strokeWidth={0.65} />
      <Rect
        x={x - 0.19 * width}
        y={plate.y + 0.17 * height}
        width={0.38 * width}
        height={0.12 * height}
        rx={0.8}
        fill="#2A2F36"
      />
      <Line
        x1={x}
        y1={lever.y}
        x2={x + inwards * lever.length}
        y2={lever.y}
        stroke="#0B0D10"
        strokeWidth={clamp(0.34 * width, 1.6, 3.2)}
        strokeLinecap="round"
      />
      <Ellipse
        cx={x}
        cy={plate.y + 0.72 * height}
        rx={0.18 * width}
        ry={0.24 * width}
        fill="#0A0C0F"
        stroke="#747B85"
        strokeWidth={0.45}
      />
    </G>
  );
}

/**
 * On a side the plate stands upright and its lever points into the leaf. With hinges on the top or
 * bottom the plate lies flat in the middle of the opposite profile.
 */
function renderWindowHandle(leaf: HingedLeaf) {
  const { hinges, box, profileSize } = leaf;
  const onSide = hinges === 'left' || hinges === 'right';
  // The zero is a filler: the direction is read only for side hinges.
  const { x, inwards } = onSide ? lockPlace(leaf) : { x: box.x + 0.5 * box.width, inwards: 0 };
  const width = onSide ? clamp(0.42 * profileSize, 2.6, 5.2) : clamp(0.24 * box.width, 12, 28);
  const height = onSide ? clamp(0.1 * box.height, 9, 17) : clamp(0.62 * profileSize, 3.2, 7);
  // A leaf hung from the top has its handle in the bottom profile, and the other way round.
  const y = onSide
    ? box.y + 0.5 * box.height
    : hinges === 'top'
      ? box.y + box.height - 0.62 * profileSize
      : box.y + 0.62 * profileSize;
  // In a leaf 60 wide a side lever is 7.8 long and starts at the plate's centre. The lying one is
  // centred and spans 0.6 of its plate.
  const lever = onSide
    ? { x1: x, x2: x + inwards * clamp(0.13 * box.width, 6, 13) }
    : { x1: x - 0.3 * width, x2: x + 0.3 * width };
  // The plate stands or lies, so the rounding and the lever's thickness follow whichever side is
  // shorter.
  const smaller = Math.min(width, height);
  return (
    <G
      data-window-handle="compact-lever"
      data-handle-side={onSide ? (hinges === 'right' ? 'left' : 'right') : undefined}
      data-handle-position={onSide ? undefined : hinges === 'top' ? 'bottom_center' : 'top_center'}
    >
      <Rect {...boxAround(x, y, width, height)} rx={0.45 * smaller} fill="#171A1F" stroke="#68717C" strokeWidth={0.5} />
      <Line
        {...lever}
        y1={y - 0.02 * height}
        y2={y - 0.02 * height}
        stroke="#0B0D10"
        strokeWidth={clamp(0.42 * smaller, 1.5, 2.8)}
        strokeLinecap="round"
      />
      {onSide && (
        <Ellipse cx={x} cy={y + 0.3 * height} rx={1.1} ry={1.3} fill="#050607" stroke="#8B929C" strokeWidth={0.35} />
      )}
    </G>
  );
}

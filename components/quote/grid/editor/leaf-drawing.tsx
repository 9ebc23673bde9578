/*
 * Draws one window leaf as layered SVG: frame, selected fill, size badges, bars, the held bar and
 * finally the dashed outline. Later shapes cover earlier ones, so this order keeps the held bar
 * above the resting ones and the outline above everything. Shapes are memoized and the position of
 * a drag is passed to the held bar alone, which spares the others a redraw on each movement.
 * Touches are handled by the surrounding view, through the handlers in touchArea, and the results
 * come back as props.
 */
import { memo } from 'react';
import { View } from 'react-native';
import Svg, { Circle, G, Line, Rect, Text as SvgText } from 'react-native-svg';
import { useColors } from '@/components/ui/use-colors';
import { useFormats } from '@/components/ui/use-formats';
import { insetBox, lineAlong } from '@/lib/diagrams/boxes';
import {
  WINDOW_DETAIL_STROKES,
  WINDOW_FRAME_STROKES,
  WINDOW_TECHNICAL_PALETTE,
} from '@/lib/diagrams/technical-drawing';
import type { ClearGridRegion, GridDivision, GridRegion, GridTopology } from '@/lib/engine/grid/grid-types';
import { uiText } from '@/lib/localization/ui-text';
import {
  boxOfBounds,
  drawnGridBar,
  getGridClearDimensionPresentation,
  type GridDrawing,
} from '@/lib/quote-design/regional-grid-drawing';
import type { DraggedBar, TouchArea } from './use-bar-drag';

interface LeafDrawingProps {
  drawing: GridDrawing;
  /**
   * Supplies the bars and regions as they stand apart from the drag; the moving position arrives
   * separately in dragged. Keeping its arrays unchanged during a drag lets the memoized bars and
   * fill skip their redraw.
   */
  topology: GridTopology;
  /** With the measures that they have while a bar is held. */
  spaces: readonly ClearGridRegion[];
  /**
   * May name a space or a larger region that has been divided. The outline handles both, while the
   * fill and the highlighted badge need a space.
   */
  selectedId: string;
  /**
   * Carries the id of the held bar and its current position; null when no bar is held.
   */
  dragged: DraggedBar | null;
  /** Of a bar, in screen units. */
  thickness: number;
  touchArea: TouchArea;
}

/** One leaf with its bars. While a bar is held only that bar and the badges beside it are drawn anew. */
export function LeafDrawing({
  drawing,
  topology,
  spaces,
  selectedId,
  dragged,
  thickness,
  touchArea,
}: LeafDrawingProps) {
  // With nothing dragged the id is undefined and no bar matches. An id that is no longer among the
  // divisions also gives undefined, and then no held bar is drawn.
  const heldBar = topology.divisions.find(({ id }) => id === dragged?.id);
  // Searched in allRegions and not in regions, so that a region picked through its counter can
  // still be outlined after bars have split it.
  const selected = topology.allRegions.find(({ id }) => id === selectedId);
  return (
    <View
      {...touchArea}
      role="img"
      aria-label={uiText('Cuadrícula')}
      className="select-none"
      style={{ width: drawing.width, height: drawing.height }}
    >
      {/* Touches count from the view's corner, so none may end on a shape. */}
      <Svg width={drawing.width} height={drawing.height} pointerEvents="none">
        <Leaf drawing={drawing} />
        <Spaces drawing={drawing} regions={topology.regions} selectedId={selectedId} />
        {spaces.map(({ id, clearBounds, ancho, alto }, place) => {
          // Converts the clear bounds to screen units; the badge then gets their centre. A box at
          // x = 20 with a width of 100 puts the badge at x = 70. The measures ancho and alto are
          // passed on unconverted, as they are text to read and not lengths to draw.
          const { x, y, width, height } = boxOfBounds(drawing, clearBounds);
          return (
            <ClearBadge
              key={id}
              number={place + 1}
              x={x + width / 2}
              y={y + height / 2}
              width={width}
              height={height}
              ancho={ancho}
              alto={alto}
              selected={id === selectedId}
            />
          );
        })}
        <Bars drawing={drawing} divisions={topology.divisions} thickness={thickness} heldId={dragged?.id} />
        {heldBar && dragged ? (
          <HeldBar drawing={drawing} bar={heldBar} position={dragged.position} thickness={thickness} />
        ) : null}
        {selected ? <Outline drawing={drawing} region={selected} /> : null}
      </Svg>
    </View>
  );
}

const { glass, glassSoft, frameOuter, frameLight, frameInner, profileBody, profileEdge, profileHighlight } =
  WINDOW_TECHNICAL_PALETTE;

/**
 * Three nested rectangles give the frame its depth: the outer edge, then insets of 3.5 and 6.5.
 * The second one's glass fill covers the softer fill of the first except along the rim.
 */
const Leaf = memo(function Leaf({ drawing: { leaf } }: { drawing: GridDrawing }) {
  const { outer, depth, inner } = WINDOW_FRAME_STROKES;
  return (
    <>
      <Rect {...leaf} rx={2} fill={glassSoft} stroke={frameOuter} strokeWidth={outer} />
      <Rect {...insetBox(leaf, 3.5)} rx={1} fill={glass} stroke={frameLight} strokeWidth={depth} />
      <Rect {...insetBox(leaf, 6.5)} rx={1} fill="none" stroke={frameInner} strokeWidth={inner} />
    </>
  );
});

interface SpacesProps {
  drawing: GridDrawing;
  regions: readonly GridRegion[];
  selectedId: string;
}

/** Only the selected space has a fill; touches find the others by their bounds. */
const Spaces = memo(function Spaces({ drawing, regions, selectedId }: SpacesProps) {
  const { primary } = useColors();
  // Looks among the spaces alone, so a selected region that has been divided gets no fill and
  // shows just its outline.
  const selected = regions.find(({ id }) => id === selectedId);
  return selected ? <Rect {...insetBox(boxOfBounds(drawing, selected.bounds), 7)} fill={`${primary}22`} /> : null;
});

interface ClearBadgeProps {
  number: number;
  /** Centre and size of the space. */
  x: number;
  y: number;
  /**
   * Size on screen, which decides whether the measures fit; the real size is in ancho and alto.
   */
  width: number;
  height: number;
  ancho: number;
  alto: number;
  selected: boolean;
}

/**
 * Its props are plain numbers and a boolean, which memo compares by value. The spaces array can
 * therefore be rebuilt on each movement of a drag and still the badges whose space kept its size
 * and place are not drawn again.
 */
const ClearBadge = memo(function ClearBadge({ number, x, y, width, height, ancho, alto, selected }: ClearBadgeProps) {
  const { primary, background } = useColors();
  const { measure } = useFormats();
  // The badge's size and its content are decided together from the room available. Where both
  // measures cannot be shown, the badge falls back to the space's number, the same one that the
  // list of clear sizes uses.
  const { badgeWidth, badgeHeight, canShowMeasures } = getGridClearDimensionPresentation(width, height);
  // The primary colour of the dark theme is too bright for white letters.
  const text = { x, fill: selected ? background : '#FFFFFF', fontWeight: 'bold', textAnchor: 'middle' } as const;
  return (
    <G>
      <Rect
        x={x - badgeWidth / 2}
        y={y - badgeHeight / 2}
        width={badgeWidth}
        height={badgeHeight}
        rx={5}
        fill={selected ? primary : frameOuter}
        opacity={0.92}
      />
      {canShowMeasures ? (
        <>
          <SvgText {...text} y={y - 3} fontSize={10}>
            {measure(ancho)}
          </SvgText>
          <SvgText {...text} y={y + 11} fontSize={9}>
            {measure(alto)}
          </SvgText>
        </>
      ) : (
        <SvgText {...text} y={y + 3.5} fontSize={10}>
          {number}
        </SvgText>
      )}
    </G>
  );
});

interface BarsProps {
  drawing: GridDrawing;
  divisions: readonly GridDivision[];
  thickness: number;
  /**
   * Passed as a bare id, not as the dragged object, because the id stays equal throughout a drag
   * while the position changes. With the whole object, each movement would redraw all bars.
   */
  heldId: string | undefined;
}

const Bars = memo(function Bars({ drawing, divisions, thickness, heldId }: BarsProps) {
  // The held bar is filtered out since HeldBar draws it at its moving position; otherwise it would
  // appear twice, once at its old place.
  const { primary } = useColors();
  return divisions
    .filter(({ id }) => id !== heldId)
    .map((bar) => {
      // Gives the bar's rectangle and the centre of its round handle. The highlight runs along the
      // rectangle, so it is told whether the bar is vertical.
      const { box, handle } = drawnGridBar(drawing, bar, bar.position, thickness);
      return (
        <G key={bar.id}>
          <Rect
            {...box}
            rx={0.8}
            fill={profileBody}
            stroke={profileEdge}
            strokeWidth={WINDOW_DETAIL_STROKES.profileEdge}
          />
          <Line
            {...lineAlong(box, bar.type === 'V', 0.3, 2)}
            stroke={profileHighlight}
            strokeWidth={WINDOW_DETAIL_STROKES.profileHighlight}
            opacity={0.85}
          />
          <Circle cx={handle.x} cy={handle.y} r={7} fill={primary} opacity={0.8} />
        </G>
      );
    });
});

interface HeldBarProps {
  drawing: GridDrawing;
  bar: GridDivision;
  /**
   * Used in place of bar.position, which does not follow the finger. The bar itself still supplies
   * the direction and extent for drawnGridBar.
   */
  position: number;
  thickness: number;
}

/**
 * Left without memo, as its position is new on nearly every render of a drag. Its larger handle,
 * radius 9 against 7, and its orange colour set it apart from the resting bars.
 */
function HeldBar({ drawing, bar, position, thickness }: HeldBarProps) {
  const { box, handle } = drawnGridBar(drawing, bar, position, thickness);
  return (
    <>
      <Rect {...box} rx={0.8} fill="#FF6D00" stroke="#D84315" strokeWidth={WINDOW_DETAIL_STROKES.profileEdge} />
      <Circle cx={handle.x} cy={handle.y} r={9} fill="#FF6D00" />
    </>
  );
}

const Outline = memo(function Outline({ drawing, region }: { drawing: GridDrawing; region: GridRegion }) {
  const { primary } = useColors();
  // An inset of 5 keeps the dashes inside the region, and just outside the fill, which is inset by
  // 7.
  const box = insetBox(boxOfBounds(drawing, region.bounds), 5);
  return <Rect {...box} fill="none" stroke={primary} strokeWidth={2} strokeDasharray="6,4" />;
});

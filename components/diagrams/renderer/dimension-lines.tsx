/*
 * Draws two measured lines beside a piece: a horizontal one for its width and an upright one for
 * its height. A line has a cross tick and an arrowhead at both ends, and a label. Positions come
 * from the geometry and the texts arrive ready formatted, so nothing is measured or converted
 * here.
 */
import { G, Line, Polygon, Text } from 'react-native-svg';
import type { ProductVisualGeometry } from '@/lib/diagrams/geometry-types';

const COLOUR = '#E66919';

/** Width and height of the piece, as the user reads lengths. */
export function renderDimensionLines(dimensions: ProductVisualGeometry['dimensions'], width: string, height: string) {
  // An arrowhead has its tip on the end of the line and its base 7 units further in, so with x1 =
  // 20 it covers 20 to 27. A line shorter than 14 units would make its two heads overlap.
  const { x1, x2, y } = dimensions.width;
  const { x, y1, y2 } = dimensions.height;
  return (
    <G stroke={COLOUR} fill={COLOUR} data-external-dimensions="true">
      <Line x1={x1} y1={y} x2={x2} y2={y} strokeWidth={1.15} />
      <Line x1={x1} y1={y - 6} x2={x1} y2={y + 6} strokeWidth={1} />
      <Line x1={x2} y1={y - 6} x2={x2} y2={y + 6} strokeWidth={1} />
      <Polygon points={`${x1},${y} ${x1 + 7},${y - 3} ${x1 + 7},${y + 3}`} />
      <Polygon points={`${x2},${y} ${x2 - 7},${y - 3} ${x2 - 7},${y + 3}`} />
      <DimensionLabel x={dimensions.width.labelX} y={dimensions.width.labelY} text={width} />

      <Line x1={x} y1={y1} x2={x} y2={y2} strokeWidth={1.15} />
      <Line x1={x - 6} y1={y1} x2={x + 6} y2={y1} strokeWidth={1} />
      <Line x1={x - 6} y1={y2} x2={x + 6} y2={y2} strokeWidth={1} />
      <Polygon points={`${x},${y1} ${x - 3},${y1 + 7} ${x + 3},${y1 + 7}`} />
      <Polygon points={`${x},${y2} ${x - 3},${y2 - 7} ${x + 3},${y2 - 7}`} />
      <DimensionLabel x={dimensions.height.labelX} y={dimensions.height.labelY} text={height} upwards />
    </G>
  );
}

/** How far the height's label keeps off its line, which would cross out the digits otherwise. */
const BESIDE_THE_LINE = 3.5;

/**
 * Turned labels rotate about (x, y), so the offset added to y before the turn becomes a shift to
 * the right on screen. The stroke is switched off because the text would otherwise inherit the
 * group's and look bloated.
 */
function DimensionLabel({ x, y, text, upwards }: { x: number; y: number; text: string; upwards?: boolean }) {
  return (
    <Text
      x={x}
      y={upwards ? y + BESIDE_THE_LINE : y}
      transform={upwards ? `rotate(-90 ${x} ${y})` : undefined}
      fill={COLOUR}
      stroke="none"
      fontSize={12}
      fontWeight="800"
      textAnchor="middle"
    >
      {text}
    </Text>
  );
}

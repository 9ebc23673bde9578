import { G, Line, Polygon, Text } from 'react-native-svg';
import { useLocalization } from '@/components/providers/localization-provider';
import type { ProductVisualGeometry } from '@/lib/diagrams/geometry-types';
import { formatMeasurement } from '@/lib/localization/measurement';

const COLOUR = '#E66919';

interface DimensionLinesProps {
  dimensions: ProductVisualGeometry['dimensions'];
  widthCm: number;
  heightCm: number;
}

/** Width and height of the piece, in the user's units. */
export function DimensionLines({ dimensions, widthCm, heightCm }: DimensionLinesProps) {
  const { language, measurementPreferences } = useLocalization();
  if (!(widthCm > 0 && heightCm > 0)) return null;
  const { x1, x2, y } = dimensions.width;
  const { x, y1, y2 } = dimensions.height;
  const label = (centimetres: number) => formatMeasurement(centimetres, measurementPreferences, language);
  return (
    <G stroke={COLOUR} fill={COLOUR} data-external-dimensions="true">
      <Line x1={x1} y1={y} x2={x2} y2={y} strokeWidth={1.15} />
      <Line x1={x1} y1={y - 6} x2={x1} y2={y + 6} strokeWidth={1} />
      <Line x1={x2} y1={y - 6} x2={x2} y2={y + 6} strokeWidth={1} />
      <Polygon points={`${x1},${y} ${x1 + 7},${y - 3} ${x1 + 7},${y + 3}`} />
      <Polygon points={`${x2},${y} ${x2 - 7},${y - 3} ${x2 - 7},${y + 3}`} />
      <DimensionLabel x={dimensions.width.labelX} y={dimensions.width.labelY} text={label(widthCm)} />

      <Line x1={x} y1={y1} x2={x} y2={y2} strokeWidth={1.15} />
      <Line x1={x - 6} y1={y1} x2={x + 6} y2={y1} strokeWidth={1} />
      <Line x1={x - 6} y1={y2} x2={x + 6} y2={y2} strokeWidth={1} />
      <Polygon points={`${x},${y1} ${x - 3},${y1 + 7} ${x + 3},${y1 + 7}`} />
      <Polygon points={`${x},${y2} ${x - 3},${y2 - 7} ${x + 3},${y2 - 7}`} />
      <DimensionLabel x={dimensions.height.labelX} y={dimensions.height.labelY} text={label(heightCm)} upwards />
    </G>
  );
}

function DimensionLabel({ x, y, text, upwards }: { x: number; y: number; text: string; upwards?: boolean }) {
  return (
    <Text
      x={x}
      y={y}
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

import { View } from 'react-native';
import Svg, { Rect } from 'react-native-svg';
import { DrawingBoundary } from '@/components/ui/drawing-boundary';
import { useColors } from '@/components/ui/use-colors';
import type { SmartPieceDiagramProps } from '@/lib/diagrams/types';

const WIDTH = 320;
const HEIGHT = 250;
const MARGIN = 10;

/** A piece of a standard line as its workshop would recognise it. */
export function SmartPieceDiagram(props: SmartPieceDiagramProps) {
  return (
    <DrawingBoundary resetKey={JSON.stringify(props.piece)}>
      <Outline {...props} />
    </DrawingBoundary>
  );
}

/** Frame and leaves in the piece's proportions. */
function Outline({ piece }: SmartPieceDiagramProps) {
  const colors = useColors();
  const width = Math.max(1, piece.ancho);
  const height = Math.max(1, piece.alto);
  const scale = Math.min((WIDTH - 2 * MARGIN) / width, (HEIGHT - 2 * MARGIN) / height);
  const leaves = Math.max(1, piece.hojas);
  const leafWidth = (width * scale) / leaves;
  return (
    <View style={{ width: '100%' }}>
      <Svg width="100%" height={HEIGHT} viewBox={`0 0 ${WIDTH} ${HEIGHT}`}>
        {Array.from({ length: leaves }, (_, leaf) => (
          <Rect
            key={leaf}
            x={(WIDTH - width * scale) / 2 + leaf * leafWidth}
            y={(HEIGHT - height * scale) / 2}
            width={leafWidth}
            height={height * scale}
            fill="#D9F2F7"
            stroke={colors.muted}
            strokeWidth={4}
          />
        ))}
      </Svg>
    </View>
  );
}

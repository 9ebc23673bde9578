import { View } from 'react-native';
import type { QuotePiece } from '@/lib/quote/types';

const HEIGHT = 160;

/** The opening in its proportions; the drawing of frame and leaves takes its place. */
export function PieceDrawing({ piece }: { piece: QuotePiece }) {
  return (
    <View className="items-center">
      <View
        className="border-2 border-primary"
        style={{ height: HEIGHT, aspectRatio: piece.ancho / piece.alto, maxWidth: '100%' }}
      />
    </View>
  );
}

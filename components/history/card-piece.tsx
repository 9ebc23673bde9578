import { View } from 'react-native';
import { CustomLineDiagram } from '@/components/diagrams/custom-line-diagram';
import { SmartPieceDiagram } from '@/components/diagrams/smart-piece-diagram';
import { useApp } from '@/components/providers/app-provider';
import { AppText } from '@/components/ui/app-text';
import { useFormats } from '@/components/ui/use-formats';
import { chosenFinish } from '@/lib/custom-lines/chosen-finish';
import { resolvePieceAluminumColor } from '@/lib/quote/piece-finish';
import type { QuotePiece } from '@/lib/quote/types';

interface CardPieceProps {
  piece: QuotePiece;
  position: number;
  quotationFinish?: string;
}

export function CardPiece({ piece, position, quotationFinish }: CardPieceProps) {
  const { measure } = useFormats();
  const title = `Pieza ${position} · ${measure(piece.ancho)} × ${measure(piece.alto)}`;
  return (
    <View role="group" aria-label={title} className="gap-2 rounded-xl border border-border bg-background p-3">
      <AppText look="label">{title}</AppText>
      <PieceDrawing piece={piece} finishId={resolvePieceAluminumColor(piece, quotationFinish || 'natural')} />
    </View>
  );
}

function PieceDrawing({ piece, finishId }: { piece: QuotePiece; finishId: string }) {
  const { aluminumFinishes } = useApp().settings;
  const bundle = piece.customLineBundle;
  if (!bundle) return <SmartPieceDiagram piece={piece} finishId={finishId} finishCatalog={aluminumFinishes} />;
  const chosen = chosenFinish(bundle.snapshot);
  return (
    <CustomLineDiagram
      model={bundle.render}
      piece={piece}
      finishId={chosen?.id ?? finishId}
      finishCatalog={chosen ? [chosen] : aluminumFinishes}
      interactive
    />
  );
}

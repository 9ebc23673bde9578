/*
 * Draws one piece of a saved quotation in one of two forms. A free-form piece becomes a list of
 * concepts with prices; any other gets a title with its measures and a drawing. The drawing in
 * turn depends on whether the piece carries a custom line bundle, and the finish is settled here
 * before a diagram is chosen.
 */
import { View } from 'react-native';
import { CustomLineDiagram } from '@/components/diagrams/custom-line-diagram';
import { SmartPieceDiagram } from '@/components/diagrams/smart-piece-diagram';
import { useApp } from '@/components/providers/app-provider';
import { AppText } from '@/components/ui/app-text';
import { useFormats } from '@/components/ui/use-formats';
import { chosenFinish } from '@/lib/custom-lines/chosen-finish';
import { conceptLines } from '@/lib/documents/piece-lists';
import { isFreeFormPiece } from '@/lib/quote/free-form-piece';
import { resolvePieceAluminumColor } from '@/lib/quote/piece-finish';
import type { Quotation } from '@/lib/quote/quotation';
import type { QuotePiece } from '@/lib/quote/types';
import { CardLine } from './card-parts';
import { useQuotationMoney } from './use-quotation-money';

interface CardPieceProps {
  quotation: Quotation;
  piece: QuotePiece;
  /**
   * Counts from 1, since it is also shown in the title.
   */
  position: number;
}

export function CardPiece({ quotation, piece, position }: CardPieceProps) {
  const { measure } = useFormats();
  // Tested before the title is built, because a budget concept is drawn without measures or
  // diagram.
  if (isFreeFormPiece(piece)) return <BudgetConcept quotation={quotation} position={position} />;
  const title = `Pieza ${position} · ${measure(piece.ancho)} × ${measure(piece.alto)}`;
  return (
    <View role="group" aria-label={title} className="gap-2 rounded-xl border border-border bg-background p-3">
      <AppText look="label">{title}</AppText>
      <PieceDrawing piece={piece} finishId={resolvePieceAluminumColor(piece, quotation.colorAluminio || 'natural')} />
    </View>
  );
}

/** A line of a free-form budget, as its papers list it. */
function BudgetConcept({ quotation, position }: Omit<CardPieceProps, 'piece'>) {
  // The lists in herrajesPorPieza run parallel to the pieces, so position 3 reads index 2. The
  // description serves as the key and has to be unique within one piece.
  const money = useQuotationMoney(quotation);
  return (
    <View className="rounded-xl border border-border bg-background px-3 py-1">
      {conceptLines(quotation.herrajesPorPieza?.[position - 1]).map(({ description, price }) => (
        <CardLine key={description} label={description} value={money(price)} />
      ))}
    </View>
  );
}

/**
 * finishId is the fallback that CardPiece resolved from the piece and the quotation's colour, or
 * from 'natural' when that colour is empty.
 */
function PieceDrawing({ piece, finishId }: { piece: QuotePiece; finishId: string }) {
  const { aluminumFinishes } = useApp().settings;
  const bundle = piece.customLineBundle;
  if (!bundle) return <SmartPieceDiagram piece={piece} finishId={finishId} finishCatalog={aluminumFinishes} />;
  // A finish found in the saved snapshot wins over finishId and is then the whole catalog, so the
  // drawing doesn't depend on the current settings for it. Without one, finishId is looked up
  // among the finishes of the settings.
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

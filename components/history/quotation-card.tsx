import type { ReactNode } from 'react';
import { View } from 'react-native';
import { DrawingBoundary } from '@/components/ui/drawing-boundary';
import { uiText } from '@/lib/localization/ui-text';
import { CardActions, type QuotationActions } from './card-actions';
import { CardAdjustments } from './card-adjustments';
import { CardDocuments } from './card-documents';
import { CardFigures } from './card-figures';
import { CardHead, type CardHeadProps } from './card-head';
import { CardPiece } from './card-piece';
import type { CardRow } from './card-rows';
import type { SavedDocuments } from './use-saved-documents';

interface QuotationCardRowProps extends Pick<CardHeadProps, 'onToggle'> {
  row: CardRow;
  actions: QuotationActions;
  documents: SavedDocuments;
}

/** One row of a card. A damaged record costs its own card, not the screen. */
export function QuotationCardRow({ row, ...rest }: QuotationCardRowProps) {
  return (
    <DrawingBoundary resetKey={row.quotation} text={uiText('No se pudo mostrar esta cotización.')}>
      {row.part === 'head' ? (
        <CardHead quotation={row.quotation} expanded={row.expanded} onToggle={rest.onToggle} />
      ) : (
        <View
          className={`-mt-px gap-3 border-x border-border bg-surface px-4 pt-4 ${row.part === 'end' ? 'rounded-b-2xl border-b pb-4' : ''}`}
        >
          {bodyOf(row, rest)}
        </View>
      )}
    </DrawingBoundary>
  );
}

function bodyOf(row: CardRow, { actions, documents }: Omit<QuotationCardRowProps, 'row'>): ReactNode {
  const { quotation } = row;
  switch (row.part) {
    case 'figures':
      return <CardFigures quotation={quotation} />;
    case 'piece':
      return <CardPiece piece={row.piece} position={row.position} quotationFinish={quotation.colorAluminio} />;
    case 'end':
      return (
        <>
          <CardAdjustments quotation={quotation} />
          <CardDocuments quotation={quotation} documents={documents} />
          <CardActions quotation={quotation} actions={actions} />
        </>
      );
  }
}

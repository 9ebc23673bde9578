import { useDeferredValue, type ReactNode } from 'react';
import { View } from 'react-native';
import { Button } from '@/components/ui/button';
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
  /** Its place in the list. */
  index: number;
  actions: QuotationActions;
  documents: SavedDocuments;
  onShowAllPieces: () => void;
}

/** Rows overlap a little: at a fraction of a pixel the page would show between them. */
const EDGES = { figures: 'pt-4', piece: '-mt-px', more: '-mt-px', end: '-mt-px rounded-b-2xl border-b' };

/** One row of a card. A damaged record costs its own card, not the screen. */
export function QuotationCardRow({ row, index, ...rest }: QuotationCardRowProps) {
  return (
    <DrawingBoundary resetKey={row.quotation} text={uiText('No se pudo mostrar esta cotización.')}>
      {row.part === 'head' ? (
        <LateBelowFold index={index}>
          <CardHead quotation={row.quotation} expanded={row.expanded} onToggle={rest.onToggle} />
        </LateBelowFold>
      ) : (
        <View className={`gap-3 border-x border-border bg-surface px-4 pb-4 ${EDGES[row.part]}`}>
          {bodyOf(row, rest)}
        </View>
      )}
    </DrawingBoundary>
  );
}

/** More heads than a screen shows under the search. */
const ABOVE_FOLD = 4;

/** Heads further down are empty boxes until the screen has answered the letter or the finger that brought them. */
function LateBelowFold({ index, children }: { index: number; children: ReactNode }) {
  const drawn = useDeferredValue(true, index < ABOVE_FOLD);
  return drawn ? children : <View className="h-[84px]" />;
}

function bodyOf(
  row: CardRow,
  { actions, documents, onShowAllPieces }: Pick<QuotationCardRowProps, 'actions' | 'documents' | 'onShowAllPieces'>,
): ReactNode {
  const { quotation } = row;
  switch (row.part) {
    case 'figures':
      return <CardFigures quotation={quotation} />;
    case 'piece':
      return <CardPiece quotation={quotation} piece={row.piece} position={row.position} />;
    case 'more':
      return <Button kind="secondary" icon="expand-more" label={uiText('Ver más')} onPress={onShowAllPieces} />;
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

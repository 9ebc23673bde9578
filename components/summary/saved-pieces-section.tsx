import { View } from 'react-native';
import { useLocalization } from '@/components/providers/localization-provider';
import { AppText } from '@/components/ui/app-text';
import { Button } from '@/components/ui/button';
import { SectionCard } from '@/components/ui/section-card';
import { useFormats } from '@/components/ui/use-formats';
import { uiText } from '@/lib/localization/ui-text';
import type { SavedPieceData } from '@/lib/quote/types';
import { productLabel } from '@/lib/summary/labels';

type PieceAction = (piece: SavedPieceData, position: number) => unknown;

interface SavedPiecesSectionProps {
  savedPieces: SavedPieceData[];
  piecePositionById: Map<string, number>;
  linePriceById: Map<string, number>;
  current: { id: string; position: number; edited: boolean };
  onEdit: PieceAction;
  onDuplicate: PieceAction;
  onDelete: PieceAction;
}

/** The pieces that were configured before the current one, and its place among them. */
export function SavedPiecesSection(props: SavedPiecesSectionProps) {
  const { savedPieces, piecePositionById, linePriceById, current } = props;
  const { wholeMoney } = useFormats();
  const priceOf = (id: string) => wholeMoney(linePriceById.get(id) ?? 0);
  return (
    <SectionCard title={`${uiText('Piezas en esta cotización (')}${savedPieces.length + 1}${uiText(' total)')}`}>
      {savedPieces.map((piece) => (
        <SavedPiece
          key={piece.pieza.id}
          piece={piece}
          position={piecePositionById.get(piece.pieza.id) ?? 0}
          price={priceOf(piece.pieza.id)}
          {...props}
        />
      ))}
      <View className="flex-row items-center gap-3 border-t border-border pt-3">
        <AppText look="label" className="flex-1">
          {`${current.position}${uiText('. Pieza actual ')}${current.edited ? uiText('(en edición)') : uiText('(abajo)')}`}
        </AppText>
        <AppText look="label" tone="primary">
          {priceOf(current.id)}
        </AppText>
      </View>
    </SectionCard>
  );
}

interface SavedPieceProps extends Pick<SavedPiecesSectionProps, 'onEdit' | 'onDuplicate' | 'onDelete'> {
  piece: SavedPieceData;
  position: number;
  price: string;
}

function SavedPiece({ piece, position, price, onEdit, onDuplicate, onDelete }: SavedPieceProps) {
  const { t } = useLocalization();
  const { measure } = useFormats();
  const { ancho, alto } = piece.pieza;
  return (
    <View className="gap-2">
      <View className="flex-row items-start gap-3">
        <AppText className="flex-1">
          {`${position}. ${productLabel(piece.pieza)} (${measure(ancho)} × ${measure(alto)})`}
        </AppText>
        <AppText look="label">{price}</AppText>
      </View>
      <View className="flex-row gap-2">
        <Button
          kind="secondary"
          icon="edit"
          label={t('common.edit')}
          spokenLabel={`${uiText('Editar pieza')} ${position}`}
          onPress={() => onEdit(piece, position)}
          className="flex-1"
        />
        <Button
          kind="secondary"
          icon="content-copy"
          label={t('common.duplicate')}
          spokenLabel={`${uiText('Duplicar pieza')} ${position}`}
          onPress={() => onDuplicate(piece, position)}
          className="flex-1"
        />
        <Button
          kind="danger"
          icon="delete-outline"
          label={t('common.delete')}
          spokenLabel={`${uiText('Eliminar pieza')} ${position}`}
          onPress={() => onDelete(piece, position)}
          className="flex-1"
        />
      </View>
    </View>
  );
}

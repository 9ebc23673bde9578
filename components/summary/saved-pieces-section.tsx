/*
 * Lists the saved pieces of the quotation with their prices and actions, and closes with a line
 * for the current piece. Positions and prices are looked up by piece id in maps that the parent
 * prepares, so this list neither numbers nor prices anything itself. The three actions of a row
 * are handed down unchanged and called with the piece and its position.
 */
import { View } from 'react-native';
import { useLocalization } from '@/components/providers/localization-provider';
import { AppText } from '@/components/ui/app-text';
import { Icon, type IconName } from '@/components/ui/icon';
import { PressArea } from '@/components/ui/press-area';
import { SectionCard } from '@/components/ui/section-card';
import { useColors } from '@/components/ui/use-colors';
import { useFormats } from '@/components/ui/use-formats';
import { uiText } from '@/lib/localization/ui-text';
import { productLabel } from '@/lib/quote/labels';
import type { SavedPieceData } from '@/lib/quote/types';

/**
 * The `unknown` result lets asynchronous handlers fit as well; whatever they return is not awaited
 * here.
 */
type PieceAction = (piece: SavedPieceData, position: number) => unknown;

interface SavedPiecesSectionProps {
  savedPieces: SavedPieceData[];
  /**
   * Covers the order of the whole quotation and not the index in `savedPieces`: a current piece in
   * second place leaves the saved ones with positions 1 and 3.
   */
  piecePositionById: Map<string, number>;
  linePriceById: Map<string, number>;
  /**
   * Kept apart from the saved pieces because it is still being configured. `edited` selects the
   * wording "(en edición)" over "(abajo)".
   */
  current: { id: string; position: number; edited: boolean };
  onEdit: PieceAction;
  onDuplicate: PieceAction;
  onDelete: PieceAction;
}

/** The pieces that were configured before the current one, and its place among them. */
export function SavedPiecesSection(props: SavedPiecesSectionProps) {
  const { savedPieces, piecePositionById, linePriceById, current } = props;
  const { wholeMoney } = useFormats();
  // Serves saved and current pieces alike; an id without a price is shown as an amount of 0.
  const priceOf = (id: string) => wholeMoney(linePriceById.get(id) ?? 0);
  // The title adds 1 for the current piece, so 3 saved pieces read as 4 in total. Spreading
  // `props` after the named ones is what passes the three handlers on; it overrides nothing as
  // long as the section has no props called `piece`, `position` or `price`.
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
  /**
   * Already formatted by the section, so the row prints it as it is.
   */
  price: string;
}

function SavedPiece({ piece, position, price, onEdit, onDuplicate, onDelete }: SavedPieceProps) {
  const { t } = useLocalization();
  const { measure } = useFormats();
  const { id, ancho, alto } = piece.pieza;
  // The visible labels are the same in all rows, so the spoken ones add the position to tell the
  // pieces apart. Test ids use the piece id instead, which stays the same when positions shift.
  return (
    <View className="gap-2">
      <View className="flex-row items-start gap-3">
        <AppText className="flex-1">
          {`${position}. ${productLabel(piece.pieza)} (${measure(ancho)} × ${measure(alto)})`}
        </AppText>
        <AppText look="label">{price}</AppText>
      </View>
      <View className="flex-row gap-2">
        <RowAction
          icon="edit"
          tone="primary"
          label={t('common.edit')}
          spokenLabel={`${uiText('Editar pieza')} ${position}`}
          testID={`edit-saved-piece-${id}`}
          onPress={() => onEdit(piece, position)}
        />
        <RowAction
          icon="content-copy"
          label={t('common.duplicate')}
          spokenLabel={`${uiText('Duplicar pieza')} ${position}`}
          testID={`duplicate-saved-piece-${id}`}
          onPress={() => onDuplicate(piece, position)}
        />
        <RowAction
          icon="delete-outline"
          tone="error"
          label={t('common.delete')}
          spokenLabel={`${uiText('Eliminar pieza')} ${position}`}
          testID={`delete-saved-piece-${id}`}
          onPress={() => onDelete(piece, position)}
        />
      </View>
    </View>
  );
}

interface RowActionProps {
  icon: IconName;
  label: string;
  spokenLabel: string;
  testID: string;
  /**
   * Names a key of the colour palette as well as a text tone, so a new value has to exist in both.
   */
  tone?: 'foreground' | 'primary' | 'error';
  onPress: () => unknown;
}

/** The icon over its label: three beside each other fit in every language. */
function RowAction({ icon, label, spokenLabel, testID, tone = 'foreground', onPress }: RowActionProps) {
  const colors = useColors();
  // The default tone takes the neutral border colour for its frame, while its icon and label use
  // the foreground colour. The other tones colour frame, icon and label alike.
  return (
    <PressArea
      aria-label={spokenLabel}
      testID={testID}
      onPress={onPress}
      className="min-h-14 flex-1 items-center justify-center gap-0.5 rounded-xl border px-1 py-1.5"
      style={{ borderColor: tone === 'foreground' ? colors.border : colors[tone] }}
    >
      <Icon name={icon} size={20} color={colors[tone]} />
      <AppText look="caption" tone={tone} className="text-center font-bold">
        {label}
      </AppText>
    </PressArea>
  );
}

/*
 * Shows the pieces of one quotation in a bottom sheet and sends each change to the piece manager,
 * which does the work. The sheet keeps no state: the rows come from the quotation, and the
 * manager's busyPieceId tells whether a change is running. Positions count from 1 and are for
 * display and spoken labels, while the manager is given the id of the piece.
 */
import { View } from 'react-native';
import { useLocalization } from '@/components/providers/localization-provider';
import { AppText } from '@/components/ui/app-text';
import { BottomSheet } from '@/components/ui/bottom-sheet';
import { Button } from '@/components/ui/button';
import { IconButton } from '@/components/ui/icon-button';
import { Stepper } from '@/components/ui/stepper';
import { useFormats } from '@/components/ui/use-formats';
import { uiText } from '@/lib/localization/ui-text';
import { isFreeFormPiece, unitsOfSavedPiece } from '@/lib/quote/free-form-piece';
import { productLabel } from '@/lib/quote/labels';
import type { Quotation } from '@/lib/quote/quotation';
import { getQuotationPhysicalPieceCount } from '@/lib/quote/saved-quotation-pieces';
import type { QuotePiece } from '@/lib/quote/types';
import type { PieceManager } from './use-piece-manager';

interface PiecePickerProps {
  quotation: Quotation;
  manager: PieceManager;
}

/** The pieces of a pending quotation, to be edited, counted, removed and joined by another. */
export function PiecePicker({ quotation, manager }: PiecePickerProps) {
  const { t } = useLocalization();
  const { piezas, cliente } = quotation;
  // One busy piece disables adding here and the controls of every row, so a second change can't be
  // started from the sheet until the first is done. Cancelling and closing stay possible.
  const busy = manager.busyPieceId !== null;
  // The wizard would price the concepts of a budget as windows.
  const configurable = !piezas.some(isFreeFormPiece);
  // The subtitle gives two counts that can differ: partidas are the rows below, and piezas come
  // from getQuotationPhysicalPieceCount. A single free-form piece is enough to take away the add
  // button and the edit buttons of all rows; changing quantities and removing remain.
  return (
    <BottomSheet
      visible
      title={uiText('Gestionar piezas')}
      subtitle={[
        `${uiText('Cotización de ')}${cliente?.nombre || uiText('cliente')}`,
        counted(piezas.length, uiText(' partida'), uiText(' partidas')),
        counted(getQuotationPhysicalPieceCount(quotation), uiText(' pieza'), uiText(' piezas')),
      ].join(' · ')}
      closeLabel={uiText('Cerrar selector de piezas')}
      onClose={manager.close}
      outsideCloses
      actions={
        <>
          <Button kind="secondary" label={t('common.cancel')} onPress={manager.close} className="flex-1" />
          {configurable ? (
            <Button
              icon="add"
              label={uiText('Agregar pieza')}
              disabled={busy}
              onPress={() => manager.addQuotationPiece(quotation)}
              className="flex-1"
            />
          ) : null}
        </>
      }
    >
      <AppText look="caption" tone="muted">
        {uiText(
          'Edita la configuración completa, suma piezas iguales o elimina una partida. El costo y total se actualizan al momento.',
        )}
      </AppText>
      {piezas.map((piece, index) => (
        <PieceRow
          key={piece.id}
          piece={piece}
          position={index + 1}
          concept={isFreeFormPiece(piece) ? quotation.herrajesPorPieza?.[index]?.[0]?.nombre : undefined}
          configurable={configurable}
          quotation={quotation}
          manager={manager}
        />
      ))}
    </BottomSheet>
  );
}

/**
 * Only exactly 1 takes the singular: 1 gives "1 pieza", 0 gives "0 piezas". The words bring their
 * own leading space, as nothing is put between number and word.
 */
const counted = (count: number, one: string, many: string): string => `${count}${count === 1 ? one : many}`;

/**
 * Each row gets the whole quotation as well as its piece, because the manager's methods need both
 * the record and the id.
 */
interface PieceRowProps extends PiecePickerProps {
  piece: QuotePiece;
  position: number;
  /** What a line of a budget is for; it has neither product nor size. */
  concept?: string;
  /**
   * Decided for the quotation as a whole and not for this piece, so all rows agree.
   */
  configurable: boolean;
}

/**
 * For a free-form piece the caller takes concept from the first entry of the hardware list at the
 * same index, so those lists must keep the order of the pieces.
 */
function PieceRow({ piece, position, concept, configurable, quotation, manager }: PieceRowProps) {
  const { t } = useLocalization();
  const { measure } = useFormats();
  const { id, ancho, alto, hojas } = piece;
  // Disables this row for a change to any piece; the stepper's saving mark compares the id as
  // well, so it appears only on the row being changed.
  const busy = manager.busyPieceId !== null;
  // The title is also handed to confirmRemovePiece.
  const title = concept ?? productLabel(piece);
  // The stepper can't go below one unit: at 1 decreasing is disabled, and a row is removed only
  // with the delete button, through confirmRemovePiece.
  const quantity = unitsOfSavedPiece(piece);
  // Used as the stepper's spoken value, and as the whole detail line of a concept.
  const spokenQuantity = `${t('common.quantity')}: ${quantity}`;
  // A product with two leaves and three units reads as its measures followed by "2 hojas ·
  // Cantidad: 3"; a concept shows its quantity alone.
  const details = concept
    ? spokenQuantity
    : `${measure(ancho)} × ${measure(alto)} · ${counted(hojas, uiText(' hoja'), uiText(' hojas'))}${uiText(' · Cantidad: ')}${quantity}`;
  return (
    <View className="gap-2 rounded-2xl border border-border bg-surface p-3">
      <View className="flex-row items-center gap-3">
        <View className="h-9 w-9 items-center justify-center rounded-full bg-primary">
          <AppText look="label" tone="onFill">
            {position}
          </AppText>
        </View>
        <View className="flex-1">
          <AppText look="heading" numberOfLines={1}>
            {title}
          </AppText>
          <AppText look="caption" tone="muted">
            {details}
          </AppText>
        </View>
      </View>
      <View className="flex-row flex-wrap items-center justify-between gap-2">
        {configurable ? (
          <Button
            kind="secondary"
            icon="edit"
            label={uiText('Editar')}
            spokenLabel={`${uiText('Editar pieza ')}${position}`}
            disabled={busy}
            onPress={() => manager.editQuotationPiece(quotation, id)}
            // On narrow screens it has its own row.
            className="min-w-[112px] flex-1"
          />
        ) : (
          <View className="flex-1" />
        )}
        <View className="ml-auto flex-row items-center gap-2">
          <Stepper
            value={quantity}
            spokenValue={spokenQuantity}
            labels={{
              decrease: `${uiText('Restar una unidad de pieza ')}${position}`,
              increase: `${uiText('Sumar una unidad de pieza ')}${position}`,
            }}
            canDecrease={!busy && quantity > 1}
            canIncrease={!busy}
            saving={manager.busyPieceId === id}
            onStep={(step) => manager.changePieceQuantity(quotation, id, step)}
          />
          <IconButton
            icon="delete-outline"
            tone="error"
            label={`${uiText('Eliminar pieza ')}${position}`}
            disabled={busy}
            onPress={() => manager.confirmRemovePiece(quotation, id, title)}
          />
        </View>
      </View>
    </View>
  );
}

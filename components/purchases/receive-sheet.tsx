/*
 * Asks for the quantity and location of a delivery for one order line and hands them to the
 * purchases hook. The hook's received state opens and closes the sheet: it holds the purchase id
 * and the line while a receipt is under way, and null otherwise. The draft lives in the editor
 * sheet until it is saved.
 */
import { EditorSheet } from '@/components/ui/editor-sheet';
import { TextField } from '@/components/ui/field';
import { Notice } from '@/components/ui/notice';
import { WORK_BUTTON_FILL } from '@/components/ui/work-colors';
import { parseQuantity } from '@/lib/inventory/positive-number';
import { uiText } from '@/lib/localization/ui-text';
import type { Purchases } from './use-purchases';

/** Takes in what has arrived of one line. */
export function ReceiveSheet({ purchases }: { purchases: Purchases }) {
  // The line is the one stored when the receipt began, so the pending figure doesn't follow
  // changes made to the record while the sheet is open.
  const { received, endReceipt, receive } = purchases;
  if (!received) return null;
  const { purchaseId, line } = received;
  // What is still to come: with 10 ordered and 4 received, the field starts with 6 and its label
  // names 6 too.
  const pending = line.quantity - line.receivedQuantity;
  // The quantity stays text while it is typed and is parsed only on saving, before the hook is
  // called. The location's starting text depends on whether the line goes straight to a work
  // order, but can be overwritten in both cases.
  return (
    <EditorSheet
      visible
      title={uiText('Recibir material')}
      subtitle={line.description}
      saveLabel={uiText('Registrar recepción')}
      saveFill={WORK_BUTTON_FILL}
      onClose={endReceipt}
      value={{
        quantity: String(pending),
        location: line.directToWorkOrder ? 'Asignado a orden' : 'Almacén',
      }}
      onSave={({ quantity, location }) => receive(purchaseId, line.id, parseQuantity(quantity, 'units'), location)}
    >
      {({ quantity, location }, setDraft) => (
        <>
          <Notice
            text={
              line.directToWorkOrder
                ? uiText(
                    'Este material quedará asignado exclusivamente a su orden; si ya está en producción, se consumirá automáticamente.',
                  )
                : uiText('La recepción cubrirá el faltante; sólo el sobrante quedará libre en inventario.')
            }
          />
          <TextField
            label={`${uiText('Cantidad recibida (pendiente ')}${pending})`}
            keyboardType="number-pad"
            value={quantity}
            onChangeText={(typed) => setDraft((draft) => ({ ...draft, quantity: typed }))}
          />
          <TextField
            label={uiText('Ubicación')}
            value={location}
            onChangeText={(typed) => setDraft((draft) => ({ ...draft, location: typed }))}
          />
        </>
      )}
    </EditorSheet>
  );
}

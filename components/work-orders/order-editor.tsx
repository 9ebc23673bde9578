/*
 * Shows the sheet in which the person responsible, the priority and the workshop notes of one
 * order are changed. The three values are taken from the order as the sheet's value; the fields
 * then read and change a draft that the sheet hands to its child function. On saving, onSave gets
 * the three together as one object. The order itself is never changed here: storing is the
 * caller's business.
 */
import { useTextsFollowLanguage } from '@/components/providers/localization-provider';
import { Segments } from '@/components/ui/choices';
import { EditorSheet } from '@/components/ui/editor-sheet';
import { Field, TextField } from '@/components/ui/field';
import { useWorkInks, WORK_BUTTON_FILL } from '@/components/ui/work-colors';
import type { WorkOrder, WorkOrderPriority } from '@/lib/inventory/types';
import { uiText } from '@/lib/localization/ui-text';
import type { OrderDetails } from './use-work-orders';

interface OrderEditorProps {
  /** As it was when its button was pressed. */
  order: WorkOrder;
  onClose: () => void;
  /**
   * Asynchronous, so that a save that fails can reject; what it resolves to is of no interest
   * here.
   */
  onSave: (details: OrderDetails) => Promise<unknown>;
}

/** Who makes the order, how soon, and what the workshop has to know. */
export function OrderEditor({ order, onClose, onSave }: OrderEditorProps) {
  useTextsFollowLanguage();
  const { accent } = useWorkInks();
  const { clientName, responsible, priority, note } = order;
  return (
    <EditorSheet<OrderDetails>
      visible
      title={uiText('Datos de la orden')}
      subtitle={clientName}
      saveFill={WORK_BUTTON_FILL}
      value={{ responsible, priority, note }}
      onClose={onClose}
      onSave={onSave}
    >
      {(draft, setDraft) => {
        // Merges the changed field into the draft as it stands at that moment, not as it was when
        // the fields were drawn. Two changes in quick succession so keep each other: { note: 'x' }
        // followed by { priority: 'urgent' } leaves both in the draft.
        const set = (part: Partial<OrderDetails>) => setDraft((current) => ({ ...current, ...part }));
        return (
          <>
            <TextField
              label={uiText('Responsable')}
              placeholder={uiText('Nombre del responsable')}
              returnKeyType="done"
              value={draft.responsible}
              onChangeText={(text) => set({ responsible: text })}
            />
            <Field label={uiText('Prioridad')}>
              <Segments<WorkOrderPriority>
                label={uiText('Prioridad')}
                options={[
                  { value: 'normal', label: uiText('Normal') },
                  { value: 'urgent', label: uiText('Urgente') },
                ]}
                value={draft.priority}
                onChange={(chosen) => set({ priority: chosen })}
                ink={accent}
              />
            </Field>
            <TextField
              multiline
              label={uiText('Notas de fabricación')}
              placeholder={uiText('Indicaciones para el taller')}
              value={draft.note}
              onChangeText={(text) => set({ note: text })}
            />
          </>
        );
      }}
    </EditorSheet>
  );
}

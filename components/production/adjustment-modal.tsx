/*
 * Shows the form for a correction to an order's material, in one of two directions that `kind`
 * sets. `EditorSheet` holds the entry and passes it to the function that draws the fields; which
 * fields appear depends on the direction, the material and the lot. On saving, `readAdjustment`
 * turns the typed entry into an adjustment, and `onSave` books it. An error from either step goes
 * back to the sheet.
 */
import { useMemo } from 'react';
import { View } from 'react-native';
import { MaterialChoice } from '@/components/inventory/material-choice';
import { useTextsFollowLanguage } from '@/components/providers/localization-provider';
import { Chips } from '@/components/ui/choices';
import { EditorSheet } from '@/components/ui/editor-sheet';
import { Field, TextField } from '@/components/ui/field';
import { useWorkInks, WORK_BUTTON_FILL } from '@/components/ui/work-colors';
import type { InventoryState, ProductionAdjustment, WorkOrder } from '@/lib/inventory/types';
import {
  EMPTY_ADJUSTMENT,
  offeredMaterials,
  readAdjustment,
  type AdjustmentEntry,
  type AdjustmentKind,
} from '@/lib/inventory/work-orders/adjustment-entry';
import { errorWith } from '@/lib/localization/error-text';
import { uiText } from '@/lib/localization/ui-text';
import { lotChoices } from './lot-choices';

interface AdjustmentModalProps {
  record: InventoryState;
  order: WorkOrder;
  kind: AdjustmentKind;
  onClose: () => void;
  /**
   * Must reject when the booking fails: a promise that resolves counts as saved.
   */
  onSave: (adjustment: ProductionAdjustment) => Promise<unknown>;
}

/** Books what the workshop took beyond the plan, as after a wrong cut, or brings back. */
export function AdjustmentModal({ record, order, kind, onClose, onSave }: AdjustmentModalProps) {
  useTextsFollowLanguage();
  const { accent } = useWorkInks();
  // Two things hang on the direction: extra consumption asks for the lot it came from, while a
  // return may ask for the width and height of the piece.
  const extra = kind === 'consume_extra';
  const materials = useMemo(() => offeredMaterials(record, kind, order), [record, kind, order]);
  return (
    <EditorSheet<AdjustmentEntry>
      visible
      title={extra ? uiText('Registrar consumo extra') : uiText('Devolver material')}
      subtitle={`${order.clientName}${uiText(' · la nota es obligatoria')}`}
      saveLabel={uiText('Guardar movimiento')}
      saveFill={WORK_BUTTON_FILL}
      value={EMPTY_ADJUSTMENT}
      onClose={onClose}
      onSave={async (entry) => {
        // Reading the entry stands inside the `try` as well, so an entry that can't be read is
        // reported the same way as a failed save.
        try {
          await onSave(readAdjustment(record, order.id, kind, entry));
        } catch (error) {
          throw errorWith(error, 'No fue posible guardar el ajuste.');
        }
      }}
    >
      {(entry, setEntry) => {
        // Merges into the current entry, not the one drawn last, so two changes in quick
        // succession don't undo each other.
        const set = (part: Partial<AdjustmentEntry>) => setEntry((current) => ({ ...current, ...part }));
        // What is typed stays text until saving, so a half-written number such as "12." isn't
        // changed under the user's fingers.
        const typed = (field: keyof AdjustmentEntry) => ({
          value: entry[field],
          onChangeText: (text: string) => set({ [field]: text }),
        });
        // Adds the decimal keyboard and an even share of the row to what `typed` gives.
        const measured = (field: keyof AdjustmentEntry) => ({
          ...typed(field),
          className: 'flex-1',
          keyboardType: 'decimal-pad' as const,
          returnKeyType: 'done' as const,
        });
        // Undefined while the entry's material isn't among those offered; the size fields that
        // depend on the mode then stay away.
        const mode = materials.find(({ id }) => id === entry.materialId)?.trackingMode;
        // A lot belongs to one material, so choosing another material also clears `lotId`;
        // otherwise the entry could name a lot that is no longer in this list.
        const lots = record.lots.filter(({ materialId }) => materialId === entry.materialId);
        // Asks for a length where the chosen lot has one, whatever the tracking mode. A lot whose
        // length is missing or 0 doesn't count.
        const hasLength = lots.some(({ id, lengthCm }) => id === entry.lotId && lengthCm);
        return (
          <>
            <Field label={uiText('Material')}>
              <MaterialChoice
                items={materials}
                value={entry.materialId}
                onChange={(materialId) => set({ materialId, lotId: '' })}
              />
            </Field>
            {extra && entry.materialId ? (
              <Field label={uiText('Lote utilizado')}>
                <Chips
                  label={uiText('Lote utilizado')}
                  options={lotChoices(lots)}
                  value={entry.lotId}
                  onChange={(lotId) => set({ lotId })}
                  ink={accent}
                />
              </Field>
            ) : null}
            <View className="flex-row items-end gap-3">
              <TextField label={uiText('Cantidad')} {...measured('quantity')} />
              {/* An extra length counts whatever is chosen after it, so it stays in sight. */}
              {mode === 'linear_lots' || hasLength || (extra && entry.length.trim()) ? (
                <TextField label={uiText('Longitud usada/devuelta (cm)')} {...measured('length')} />
              ) : null}
            </View>
            {!extra && mode === 'rectangular_lots' ? (
              <View className="flex-row gap-3">
                <TextField label={uiText('Ancho (cm)')} {...measured('width')} />
                <TextField label={uiText('Alto (cm)')} {...measured('height')} />
              </View>
            ) : null}
            <TextField
              multiline
              label={uiText('Motivo / nota')}
              placeholder={uiText('Describe el cambio, error de corte o devolución')}
              {...typed('note')}
            />
          </>
        );
      }}
    </EditorSheet>
  );
}

/*
 * Shows the form for new stock of one material. The sheet holds the typed entry, and
 * readStockEntry turns it into the stock to save, both for the check that blocks saving and for
 * the save itself. The material's tracking mode, fixed while the form is open, decides which
 * fields appear: a length for bars, width and height for sheets, neither for pieces.
 */
import { View } from 'react-native';
import { useTextsFollowLanguage } from '@/components/providers/localization-provider';
import { Segments } from '@/components/ui/choices';
import { EditorSheet } from '@/components/ui/editor-sheet';
import { TextField } from '@/components/ui/field';
import { missingLine } from '@/components/ui/missing-line';
import { useWorkInks, WORK_BUTTON_FILL } from '@/components/ui/work-colors';
import {
  emptyStockEntry,
  readStockEntry,
  STOCK_KINDS,
  type EnteredStock,
  type StockEntry,
} from '@/lib/inventory/stock-entry';
import type { InventoryItem, InventoryLotKind } from '@/lib/inventory/types';
import { uiText } from '@/lib/localization/ui-text';
import { STANDARD_BAR } from '@/lib/settings/profiles';

/**
 * A function and not a constant, so the texts are looked up at each render. The Record type asks
 * for a label for every kind of lot, so a new kind won't compile until it has one.
 */
const kindLabels = (): Record<InventoryLotKind, string> => ({
  full_bar: uiText('Barra completa'),
  remnant: uiText('Retazo'),
  sheet: uiText('Hoja completa'),
  glass_remnant: uiText('Tramo'),
  units: uiText('Piezas'),
});

interface StockModalProps {
  item: InventoryItem;
  onClose: () => void;
  /**
   * Receives the stock as read from the entry, not the typed texts.
   */
  onSave: (stock: EnteredStock) => Promise<unknown>;
}

/** Takes in bars, sheets or pieces of a material. */
export function StockModal({ item, onClose, onSave }: StockModalProps) {
  useTextsFollowLanguage();
  const { accent } = useWorkInks();
  const { trackingMode } = item;
  const labels = kindLabels();
  return (
    <EditorSheet<StockEntry>
      visible
      title={uiText('Agregar existencia')}
      subtitle={item.canonicalName}
      saveFill={WORK_BUTTON_FILL}
      onClose={onClose}
      value={emptyStockEntry(item)}
      blocker={(entry) => {
        // The same reading that onSave uses, so what is checked here is what gets saved.
        const { quantity, lengthCm, widthCm, heightCm } = readStockEntry(item, entry);
        // Only a 0 marks a field as missing. A measure that doesn't apply to the material must
        // therefore be read as something else: undefined passes the test, whereas a 0 length on
        // pieces would block saving over a field that isn't on the form.
        return missingLine([
          [uiText('Cantidad'), quantity !== 0],
          [uiText('Longitud (cm)'), lengthCm !== 0],
          [uiText('Ancho (cm)'), widthCm !== 0],
          [uiText('Alto (cm)'), heightCm !== 0],
        ]);
      }}
      onSave={(entry) => onSave(readStockEntry(item, entry))}
    >
      {(entry, setEntry) => {
        // Makes the value and the change handler of a text field from its key, to be spread into
        // it. The key is checked against StockEntry, so a misspelt one doesn't compile.
        const typed = (field: keyof StockEntry) => ({
          value: entry[field],
          // Starts from the current entry, so a change to another field that is still waiting to
          // be rendered isn't undone.
          onChangeText: (text: string) => setEntry((current) => ({ ...current, [field]: text })),
        });
        // Pieces get no choice of kind, so theirs stays as the empty entry set it. The length
        // placeholder is a hint and doesn't fill the entry: a default of 610 shows "610", and only
        // null or undefined falls back to the standard bar.
        return (
          <>
            {trackingMode === 'units' ? null : (
              <Segments
                label={uiText('Tipo de existencia')}
                options={STOCK_KINDS[trackingMode].map((kind) => ({ value: kind, label: labels[kind] }))}
                value={entry.kind}
                onChange={(kind: InventoryLotKind) => setEntry((current) => ({ ...current, kind }))}
                ink={accent}
              />
            )}
            <TextField label={uiText('Cantidad')} keyboardType="decimal-pad" {...typed('quantity')} />
            {trackingMode === 'linear_lots' ? (
              <TextField
                label={uiText('Longitud (cm)')}
                keyboardType="decimal-pad"
                placeholder={String(item.defaultLengthCm ?? STANDARD_BAR)}
                {...typed('length')}
              />
            ) : null}
            {trackingMode === 'rectangular_lots' ? (
              <View className="flex-row gap-3">
                <TextField
                  className="flex-1"
                  label={uiText('Ancho (cm)')}
                  keyboardType="decimal-pad"
                  {...typed('width')}
                />
                <TextField
                  className="flex-1"
                  label={uiText('Alto (cm)')}
                  keyboardType="decimal-pad"
                  {...typed('height')}
                />
              </View>
            ) : null}
            <TextField label={uiText('Ubicación')} placeholder={uiText('Ej. Rack A')} {...typed('location')} />
            <TextField
              multiline
              label={uiText('Nota')}
              placeholder={uiText('Entrada, proveedor o referencia')}
              {...typed('note')}
            />
          </>
        );
      }}
    </EditorSheet>
  );
}

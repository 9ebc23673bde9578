/*
 * Shows the form for a material entered by hand and passes the finished entry to the caller. The
 * sheet owns the entry: it starts from a constant, hands the current value and a setter to the
 * render function, and calls onSave at the end. Each control changes one field through a small
 * merging helper. The tracking mode also decides whether the length field is shown.
 */
import { useTextsFollowLanguage } from '@/components/providers/localization-provider';
import { Chips } from '@/components/ui/choices';
import { EditorSheet } from '@/components/ui/editor-sheet';
import { Field, TextField } from '@/components/ui/field';
import { missingLine } from '@/components/ui/missing-line';
import { useWorkInks, WORK_BUTTON_FILL } from '@/components/ui/work-colors';
import type { InventoryCategory, InventoryTrackingMode } from '@/lib/inventory/types';
import { uiText } from '@/lib/localization/ui-text';
import { STANDARD_BAR } from '@/lib/settings/profiles';
import { CATEGORIES } from './categories';

/**
 * The form's raw content, exported so that whoever receives onSave can share the type. Turning the
 * length into a number is left to that receiver.
 */
export interface MaterialEntry {
  name: string;
  category: InventoryCategory;
  trackingMode: InventoryTrackingMode;
  /** As typed; only bars have one. */
  usualLength: string;
}

/**
 * Bars aren't the starting mode, yet the length is filled in already, so the field has a value as
 * soon as bars are chosen. It stays in the entry when the field is hidden, so a receiver must go
 * by trackingMode and not by whether a length is there.
 */
const EMPTY: MaterialEntry = {
  name: '',
  category: 'other',
  trackingMode: 'units',
  usualLength: String(STANDARD_BAR),
};

interface ManualMaterialModalProps {
  onClose: () => void;
  /**
   * The promise lets the sheet wait for the outcome; its result is of no interest here, hence
   * unknown.
   */
  onSave: (entry: MaterialEntry) => Promise<unknown>;
}

/** Adds a material that the settings don't know. */
export function ManualMaterialModal({ onClose, onSave }: ManualMaterialModalProps) {
  useTextsFollowLanguage();
  const { accent } = useWorkInks();
  // The blocker looks at the name only, and trims it so that spaces alone count as missing. The
  // trim serves this test and doesn't change the entry.
  return (
    <EditorSheet
      visible
      title={uiText('Nuevo material manual')}
      subtitle={uiText('No se descontará automáticamente hasta vincularlo.')}
      saveLabel={uiText('Crear')}
      saveFill={WORK_BUTTON_FILL}
      onClose={onClose}
      value={EMPTY}
      blocker={({ name }) => missingLine([[uiText('Nombre'), name.trim()]])}
      onSave={onSave}
    >
      {(entry, setEntry) => {
        // Merges into the current entry, not the one of this render, so two changes in a row both
        // last: { name: 'X' } and then { category } leave the entry with the new name and the new
        // category.
        const set = (part: Partial<MaterialEntry>) => setEntry((current) => ({ ...current, ...part }));
        // The categories come from the list that also feeds the filter chips. There 'all' is a
        // choice, but a material can't be stored under it, so flatMap returns an empty array for
        // it and one element for the others.
        return (
          <>
            <TextField
              label={uiText('Nombre')}
              placeholder={uiText('Nombre usado por el negocio')}
              value={entry.name}
              onChangeText={(name) => set({ name })}
            />
            <Field label={uiText('Categoría')}>
              <Chips
                label={uiText('Categoría')}
                options={CATEGORIES.flatMap(({ value, label }) => (value === 'all' ? [] : [{ value, label }]))}
                value={entry.category}
                onChange={(category) => set({ category })}
                ink={accent}
              />
            </Field>
            <Field label={uiText('Control de existencia')}>
              <Chips<InventoryTrackingMode>
                label={uiText('Control de existencia')}
                options={[
                  { value: 'linear_lots', label: uiText('Barras y retazos') },
                  { value: 'rectangular_lots', label: uiText('Hojas y tramos') },
                  { value: 'units', label: uiText('Piezas') },
                ]}
                value={entry.trackingMode}
                onChange={(trackingMode) => set({ trackingMode })}
                ink={accent}
              />
            </Field>
            {entry.trackingMode === 'linear_lots' ? (
              <TextField
                label={uiText('Longitud habitual (cm)')}
                keyboardType="decimal-pad"
                value={entry.usualLength}
                onChangeText={(usualLength) => set({ usualLength })}
              />
            ) : null}
          </>
        );
      }}
    </EditorSheet>
  );
}

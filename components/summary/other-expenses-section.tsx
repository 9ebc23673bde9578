/*
 * Edits one extra amount with its concept and shows what it comes to per square metre. The amount
 * lives in the terms as the text the user typed and is read as a number for display. The card
 * opens a sheet that edits both fields in one draft, and saving hands them back together through
 * `onChange`. Nothing is distributed among the pieces here; the card shows the rate alone.
 */
import { useState } from 'react';
import { useApp } from '@/components/providers/app-provider';
import { AmountField } from '@/components/ui/amount-field';
import { AppText } from '@/components/ui/app-text';
import { CostLine } from '@/components/ui/cost-line';
import { EditorSheet } from '@/components/ui/editor-sheet';
import { TextField } from '@/components/ui/field';
import { SectionCard } from '@/components/ui/section-card';
import { useFormats } from '@/components/ui/use-formats';
import { uiText } from '@/lib/localization/ui-text';
import type { CommercialTerms } from '@/lib/quote/types';
import { readNumber } from '@/lib/records/read-number';
import { EditorLauncher } from './editor-launcher';

/**
 * The two fields travel as a pair: they are shown, drafted and saved as one object.
 */
type OtherExpenses = Pick<CommercialTerms, 'otherExpensesText' | 'otherExpensesConcept'>;

interface OtherExpensesSectionProps {
  terms: OtherExpenses;
  /** Of all pieces, in square metres. */
  totalArea: number;
  /**
   * Called with both fields on saving, also when the user changed just one of them.
   */
  onChange: (expenses: OtherExpenses) => void;
}

/** One amount that the pieces share by their area. */
export function OtherExpensesSection({ terms, totalArea, onChange }: OtherExpensesSectionProps) {
  const { money } = useFormats();
  const [editing, setEditing] = useState(false);
  // Derived on each render, so the terms hold no second copy of the amount that could drift from
  // the text. An amount that is not above zero shows "Sin monto" and hides the lines per square
  // metre.
  const amount = readNumber(terms.otherExpensesText);
  // An amount of 500 over 20 m² shows 25 per m². The area is raised to at least 0.01 for the
  // division, so a total area of 0 gives a finite figure (500 / 0.01 = 50,000) and not Infinity.
  // The line with the total area still shows the real value.
  return (
    <SectionCard
      title={uiText('Otros Gastos y Maniobras')}
      description={uiText('El monto se distribuirá proporcionalmente por m² entre las piezas en el PDF del cliente.')}
      aside={
        <AppText look="label" tone={amount > 0 ? 'primary' : 'muted'}>
          {amount > 0 ? money(amount) : uiText('Sin monto')}
        </AppText>
      }
    >
      <EditorLauncher
        label={uiText('Editar otros gastos y maniobras')}
        text={terms.otherExpensesConcept}
        placeholder={uiText('Agregar concepto')}
        detail={uiText('Toca para editar concepto e importe en una ventana visible sobre el teclado.')}
        onPress={() => setEditing(true)}
        testID="open-other-expenses-editor"
      />
      {amount > 0 ? (
        <>
          <CostLine label={uiText('m² totales: ')} amount={`${totalArea.toFixed(2)} m²`} />
          <CostLine label={uiText('Costo por m²: ')} amount={`${money(amount / Math.max(totalArea, 0.01))}/m²`} />
        </>
      ) : null}
      <OtherExpensesEditor terms={terms} visible={editing} onClose={() => setEditing(false)} onSave={onChange} />
    </SectionCard>
  );
}

interface OtherExpensesEditorProps {
  terms: OtherExpenses;
  visible: boolean;
  onClose: () => void;
  onSave: (expenses: OtherExpenses) => void;
}

/**
 * Keeps no state of its own: the sheet supplies `draft` and `setDraft`, and the parent decides on
 * visibility.
 */
function OtherExpensesEditor({ terms, visible, onClose, onSave }: OtherExpensesEditorProps) {
  // Used for the label of the amount field alone; no amount is converted.
  const { currencyCode } = useApp().settings.regionalConfig;
  const { otherExpensesText, otherExpensesConcept } = terms;
  // Both fields change the draft through an updater that spreads the held value first. Without
  // that spread, typing a concept would drop the amount, and two changes in quick succession could
  // overwrite one another.
  return (
    <EditorSheet
      title={uiText('Otros gastos y maniobras')}
      subtitle={uiText('El importe confirmado se distribuirá entre las piezas por m².')}
      closeLabel={uiText('Cerrar editor de otros gastos')}
      saveLabel={uiText('Guardar gastos')}
      saveTestID="save-other-expenses"
      visible={visible}
      onClose={onClose}
      value={{ otherExpensesText, otherExpensesConcept }}
      onSave={onSave}
    >
      {(draft, setDraft) => (
        <>
          <TextField
            autoFocus
            label={uiText('Concepto')}
            placeholder={uiText('Ej: Maniobras e instalación')}
            returnKeyType="next"
            value={draft.otherExpensesConcept}
            onChangeText={(text) => setDraft((held) => ({ ...held, otherExpensesConcept: text }))}
            testID="other-expenses-concept-floating-input"
          />
          <AmountField
            label={`${uiText('Monto total (')}${currencyCode})`}
            value={draft.otherExpensesText}
            onChangeText={(text) => setDraft((held) => ({ ...held, otherExpensesText: text }))}
            testID="other-expenses-amount-floating-input"
          />
        </>
      )}
    </EditorSheet>
  );
}

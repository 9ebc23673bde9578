/*
 * Draws one profile of a line as a card in which its name, formula and quantity are edited and the
 * resulting cut length is shown. The card keeps no state: every control builds an edit, a function
 * from the latest profile to the next, and sends it up through onChange with the profile's id. The
 * new profile comes back as a prop, and Result evaluates its formula for the given opening. As the
 * card is memoised, it is drawn again only when one of its props changes, so the parent must keep
 * both callbacks and the other profiles the same objects.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { AddButton } from '@/components/ui/add-button';
import { AppText } from '@/components/ui/app-text';
import { Segments } from '@/components/ui/choices';
import { DecimalField } from '@/components/ui/field';
import { IconButton } from '@/components/ui/icon-button';
import { INPUT_TEXT, InputFrame } from '@/components/ui/input-frame';
import { useColors } from '@/components/ui/use-colors';
import {
  addProfileOperation,
  editProfileOperation,
  removeProfileOperation,
  updateProfileFormula,
  type FormulaProfileV1,
  type ProfileEdit,
} from '@/lib/custom-lines/v1/edits';
import { evaluateFormula, formatFormula } from '@/lib/custom-lines/v1/formulas';
import type { FormulaOpening } from '@/lib/custom-lines/v1/typed-numbers';
import type { CustomFormulaV1 } from '@/lib/custom-lines/v1/types';
import { MOST_OPERATIONS_V1 } from '@/lib/custom-lines/v1/values';
import { uiText } from '@/lib/localization/ui-text';
import { EditableQuantityInput } from './editable-quantity-input';
import { ElementCard } from './element-card';
import { PerLeafToggle } from './per-leaf-toggle';
import type { ProfileUse } from './profile-uses';

interface FormulaProfileCardProps {
  profile: FormulaProfileV1;
  /**
   * The texts and rules for this kind of profile: labels, placeholders and whether its list may
   * become empty.
   */
  use: ProfileUse;
  /** For which the result is shown. */
  opening: FormulaOpening;
  /**
   * Takes away the remove button, unless use.canLeaveNone allows an empty list.
   */
  isOnly: boolean;
  /** Both the same function for ever. */
  onChange: (id: string, edit: ProfileEdit) => void;
  onRemove: (id: string) => void;
}

/** A profile with the formula that gives its cut length, and how many of it are cut. */
export const FormulaProfileCard = memo(function FormulaProfileCard({
  profile,
  use,
  opening,
  isOnly,
  onChange,
  onRemove,
}: FormulaProfileCardProps) {
  // aplicaPorHoja has three cases: undefined means the profile has no such choice and the toggle
  // is left out, while true and false both show it.
  const { id, nombre, formula, cantidad, aplicaPorHoja } = profile;
  // Adds the id to each edit. Edits work on the profile they are handed and not on the one drawn
  // here, so two edits made before the next render do not undo each other.
  const change = (edit: ProfileEdit) => onChange(id, edit);
  return (
    <ElementCard
      name={nombre}
      placeholder={use.namePlaceholder}
      onRename={(typed) => change((latest) => ({ ...latest, nombre: typed }))}
      onRemove={isOnly && !use.canLeaveNone ? undefined : () => onRemove(id)}
    >
      <VariableChoice
        variable={formula.variable}
        labels={use.variables}
        onChange={(variable) => change(updateProfileFormula((latest) => ({ ...latest, variable })))}
      />
      {formula.operations.map((operation, place) => (
        // By its place: buttons end the editing first, so a value being typed still goes with its row.
        <OperationRow
          key={place}
          operation={operation}
          placeholder={use.valuePlaceholder}
          onChange={(changes) => change(editProfileOperation(place, changes))}
          onRemove={() => change(removeProfileOperation(place))}
        />
      ))}
      {formula.operations.length < MOST_OPERATIONS_V1 ? (
        <AddButton
          label={use.addOperation}
          withIcon={!use.addOperation.startsWith('+')}
          onPress={() => change(addProfileOperation)}
        />
      ) : null}
      <View className="flex-row items-center gap-2">
        <AppText look="label" tone="muted" className="flex-1">
          {use.quantityLabel}
        </AppText>
        <View className="w-20">
          <InputFrame>
            <EditableQuantityInput
              aria-label={use.quantityLabel}
              value={cantidad}
              onValueChange={(quantity) => change((latest) => ({ ...latest, cantidad: quantity }))}
              className={INPUT_TEXT}
            />
          </InputFrame>
        </View>
        {aplicaPorHoja === undefined ? null : (
          <PerLeafToggle
            checked={aplicaPorHoja}
            onToggle={() => change((latest) => ({ ...latest, aplicaPorHoja: !latest.aplicaPorHoja }))}
          />
        )}
      </View>
      <Result formula={formula} opening={opening} />
    </ElementCard>
  );
});

interface VariableChoiceProps {
  variable: CustomFormulaV1['variable'];
  labels: ProfileUse['variables'];
  onChange: (variable: CustomFormulaV1['variable']) => void;
}

/**
 * Only the labels for A and B vary with the kind of profile; the stored value is the letter
 * itself.
 */
function VariableChoice({ variable, labels, onChange }: VariableChoiceProps) {
  const { primary } = useColors();
  return (
    <View className="flex-row items-center gap-2">
      <AppText look="label" tone="muted">
        Variable:
      </AppText>
      <View className="flex-1">
        <Segments
          label="Variable:"
          options={[
            { value: 'A', label: labels.A },
            { value: 'B', label: labels.B },
          ]}
          value={variable}
          onChange={onChange}
          ink={primary}
        />
      </View>
    </View>
  );
}

/**
 * Derived from the formula type, so the rows and the operator list follow any change to it.
 */
type Operation = CustomFormulaV1['operations'][number];

/**
 * The value is what the formula stores, the label what the user sees: '*' is shown as × and '/' as
 * ÷.
 */
const OPERATORS: readonly { value: Operation['operator']; label: string }[] = [
  { value: '+', label: '+' },
  { value: '-', label: '-' },
  { value: '*', label: '×' },
  { value: '/', label: '÷' },
];

interface OperationRowProps {
  operation: Operation;
  placeholder: string | undefined;
  /**
   * Carries only the field that changed, so setting the operator leaves the value alone and the
   * other way round.
   */
  onChange: (changes: Partial<Operation>) => void;
  onRemove: () => void;
}

/**
 * One step of the formula. The row does not know its place; the card binds that into both
 * callbacks. A field that reports no number is passed on as 0, which keeps the stored value a
 * number.
 */
function OperationRow({ operation, placeholder, onChange, onRemove }: OperationRowProps) {
  const { primary } = useColors();
  return (
    <View role="group" aria-label={uiText('Operación')} className="gap-1 rounded-xl border border-border p-2">
      <Segments
        label={uiText('Operación')}
        options={OPERATORS}
        value={operation.operator}
        onChange={(operator) => onChange({ operator })}
        ink={primary}
      />
      <View className="flex-row items-center gap-1">
        <DecimalField
          label=""
          aria-label="Valor"
          placeholder={placeholder}
          value={operation.value}
          onValueChange={(value) => onChange({ value: value ?? 0 })}
          className="flex-1"
        />
        <IconButton icon="remove-circle" tone="error" label={uiText('Eliminar operación')} onPress={onRemove} />
      </View>
    </View>
  );
}

function Result({ formula, opening }: { formula: CustomFormulaV1; opening: FormulaOpening }) {
  // The two digits put after the colour below are its opacity in hex: 12 is 18 of 255, about 7
  // percent. This works only while the theme colour is written with six hex digits.
  const { primary } = useColors();
  // The height goes in before the base; both are numbers, so the compiler would not notice a swap.
  // Only the text is rounded, to one decimal: a length of 47.5 reads '47.5 cm' and 50 reads '50.0
  // cm'.
  const length = evaluateFormula(formula, opening.height, opening.base);
  return (
    <View className="rounded-xl px-3 py-2" style={{ backgroundColor: `${primary}12` }}>
      <AppText
        tone="primary"
        className="font-semibold"
      >{`${formatFormula(formula)} = ${length.toFixed(1)} cm`}</AppText>
    </View>
  );
}

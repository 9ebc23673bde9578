/*
 * Edits one operation of a formula: its operator, its number or named parameter, its place and its
 * removal. Edits work on two levels: those of the operation itself pass through change, while
 * moving and deleting act on the formula's list and go straight to onChange. A named parameter
 * takes precedence over a number in the display, so the number field is locked as long as one is
 * chosen.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { Chips, Segments } from '@/components/ui/choices';
import { DecimalField } from '@/components/ui/field';
import { IconButton } from '@/components/ui/icon-button';
import { useColors } from '@/components/ui/use-colors';
import type { Change } from '@/lib/custom-lines/builder/edits';
import { editOperation, enterValue, moveOperation, removeOperation } from '@/lib/custom-lines/builder/formula-edits';
import type { CustomFormula, CustomFormulaOperation } from '@/lib/custom-lines/types';
import { uiText } from '@/lib/localization/ui-text';

interface OperationCardProps {
  /**
   * Counted from 0 in the formula's list. Edits find the operation by it, so it must match the
   * present order; the accessible label shows it plus 1.
   */
  index: number;
  isLast: boolean;
  operation: CustomFormulaOperation;
  parameterNames: readonly string[];
  /** Changes the formula that the operation belongs to. */
  onChange: Change<CustomFormula>;
}

/** One step of a formula: what is done with the measure so far, and with how much. */
export const OperationCard = memo(function OperationCard({
  index,
  isLast,
  operation,
  parameterNames,
  onChange,
}: OperationCardProps) {
  const { operator, value, parameterKey } = operation;
  // Turns an edit of this operation into an edit of the whole formula. The edits receive the
  // latest operation, so changing the operator keeps a value entered just before.
  const change: Change<CustomFormulaOperation> = (edit) => onChange(editOperation(index, edit));
  // With the parameter H the field gets null and shows {H} as its placeholder; without one it
  // shows the value. Moves go one place up or down, and the buttons are disabled at both ends, so
  // the target index stays within the list. A lone operation has both of them disabled.
  return (
    <View role="group" aria-label={`Operación ${index + 1}`} className="gap-1 rounded-xl border border-border p-2">
      {/* On a narrow phone the value goes to a line of its own: beside the operators it would show three characters. */}
      <View className="flex-row flex-wrap items-center gap-2">
        <Segments
          label="Operador"
          options={OPERATORS}
          value={operator}
          onChange={(chosen) => change((latest) => ({ ...latest, operator: chosen }))}
        />
        <DecimalField
          label=""
          aria-label="Valor"
          placeholder={parameterKey ? `{${parameterKey}}` : 'Valor'}
          editable={!parameterKey}
          value={parameterKey ? null : value}
          onValueChange={(entered) => change(enterValue(entered))}
          className="min-w-24 flex-1"
        />
      </View>
      {parameterNames.length > 0 ? (
        <ParameterChoice names={parameterNames} chosen={parameterKey} onChange={change} />
      ) : null}
      <View className="flex-row justify-end">
        <IconButton
          icon="arrow-upward"
          label={uiText('Mover operación hacia arriba')}
          disabled={index === 0}
          onPress={() => onChange(moveOperation(index, index - 1))}
        />
        <IconButton
          icon="arrow-downward"
          label={uiText('Mover operación hacia abajo')}
          disabled={isLast}
          onPress={() => onChange(moveOperation(index, index + 1))}
        />
        <IconButton
          icon="delete-outline"
          tone="error"
          label={uiText('Eliminar operación')}
          onPress={() => onChange(removeOperation(index))}
        />
      </View>
    </View>
  );
});

/**
 * Three labels are typographic signs that differ from the stored characters: a minus is stored as
 * '-' and shown as '−'. Code that compares operators must use the value.
 */
const OPERATORS = [
  { value: '+', label: '+' },
  { value: '-', label: '−' },
  { value: '*', label: '×' },
  { value: '/', label: '÷' },
] as const;

interface ParameterChoiceProps {
  names: readonly string[];
  chosen: string | null | undefined;
  onChange: Change<CustomFormulaOperation>;
}

/** A number of its own, or one that has a name. */
function ParameterChoice({ names, chosen, onChange }: ParameterChoiceProps) {
  const { primary } = useColors();
  const fixed = uiText('Valor fijo');
  // Choosing H sets parameterKey to H and clears the number, so the two are not held together.
  // Going back to the fixed value clears parameterKey alone: the earlier number does not return,
  // and the field is empty until one is typed.
  return (
    <Chips
      label={fixed}
      options={[{ value: '', label: fixed }, ...names.map((name) => ({ value: name, label: name }))]}
      value={chosen ?? ''}
      onChange={(name) =>
        onChange((latest) =>
          name ? { ...latest, value: null, parameterKey: name } : { ...latest, parameterKey: null },
        )
      }
      ink={primary}
    />
  );
}

/*
 * Edits one formula: the opening measure it starts from and the operations applied to it, with the
 * result underneath. Controls report a function from the latest formula to the next one, so the
 * caller owns the formula and nothing is stored here. The operation cards share that same onChange
 * and address their operation by its index. The result is drawn from the same formula, so it
 * follows each edit once the caller passes the new one.
 */
import { memo, useMemo } from 'react';
import { View } from 'react-native';
import { AddButton } from '@/components/ui/add-button';
import { AppText } from '@/components/ui/app-text';
import { Segments } from '@/components/ui/choices';
import { Field } from '@/components/ui/field';
import { Icon, type IconName } from '@/components/ui/icon';
import { useColors } from '@/components/ui/use-colors';
import type { Change } from '@/lib/custom-lines/builder/edits';
import { addOperation } from '@/lib/custom-lines/builder/formula-edits';
import type { CustomFormula } from '@/lib/custom-lines/types';
import { uiText } from '@/lib/localization/ui-text';
import { FormulaResult, type TestOpening } from './formula-result';
import { OperationCard } from './operation-card';

interface CustomFormulaBuilderProps {
  formula: CustomFormula;
  /** The opening for which the result is shown. */
  measures?: TestOpening;
  /** Numbers that an operation can take by their name. */
  parameters?: Readonly<Record<string, number>>;
  /** The variable follows the piece's direction. */
  lockVariable?: boolean;
  onChange: Change<CustomFormula>;
}

/**
 * One shared object as the default. A literal in the signature would be new at each render:
 * parameterNames would then be computed again, and its new array would make all the memoized
 * operation cards render too.
 */
const NO_PARAMETERS = {};

/** How long a piece is: the opening's base or height, and what is taken from it, step by step. */
export const CustomFormulaBuilder = memo(function CustomFormulaBuilder({
  formula,
  measures,
  parameters = NO_PARAMETERS,
  lockVariable = false,
  onChange,
}: CustomFormulaBuilderProps) {
  const { primary } = useColors();
  const { operations, variable } = formula;
  // Names that are blank after trimming get no choice in the cards: { H: 4, ' ': 2 } gives ['H'].
  // FormulaResult still receives the parameters unfiltered. When no name is left, the cards leave
  // out the choice of parameter altogether.
  const parameterNames = useMemo(() => Object.keys(parameters).filter((name) => name.trim() !== ''), [parameters]);
  // With lockVariable the segments give way to a plain display, so the variable cannot be changed
  // from here; the operations stay editable.
  return (
    <View className="gap-3">
      <Field label="Variable">
        {lockVariable ? (
          <LockedVariable variable={variable} />
        ) : (
          <Segments
            label="Variable"
            options={VARIABLES}
            value={variable}
            onChange={(chosen) => onChange((latest) => ({ ...latest, variable: chosen }))}
            ink={primary}
          />
        )}
      </Field>
      <View className="gap-2">
        <AppText look="label" tone="muted">
          Operaciones
        </AppText>
        {operations.length === 0 ? (
          <AppText look="caption" tone="muted">
            {uiText('Sin descuentos ni factores. La medida será igual a la variable.')}
          </AppText>
        ) : null}
        {operations.map((operation, index) => (
          // By its place: the kit's buttons end the editing first, so a value being typed still goes with its row.
          <OperationCard
            key={index}
            index={index}
            isLast={index === operations.length - 1}
            operation={operation}
            parameterNames={parameterNames}
            onChange={onChange}
          />
        ))}
        <AddButton label={uiText('Agregar operación')} onPress={() => onChange(addOperation)} />
      </View>
      <FormulaResult formula={formula} measures={measures} parameters={parameters} />
    </View>
  );
});

/**
 * Declared below its user, which works because it is read at render time, after the module has
 * loaded. as const keeps 'B' and 'A' as literal types, so a chosen value fits the formula's
 * variable.
 */
const VARIABLES = [
  { value: 'B', label: 'BASE' },
  { value: 'A', label: 'ALTURA' },
] as const;

function LockedVariable({ variable }: Pick<CustomFormula, 'variable'>) {
  const { primary } = useColors();
  // Whatever is not 'B' is shown as ALTURA. The tuple type has the icon checked against IconName.
  const [icon, name]: [IconName, string] = variable === 'B' ? ['horizontal-rule', 'BASE'] : ['height', 'ALTURA'];
  return (
    <View
      className="flex-row items-center gap-2 rounded-xl border border-primary px-3 py-2"
      style={{ backgroundColor: `${primary}12` }}
    >
      <Icon name={icon} size={20} color={primary} />
      <AppText look="label" tone="primary" className="flex-1">
        {`${uiText('Se calcula desde ')}${name}`}
      </AppText>
    </View>
  );
}

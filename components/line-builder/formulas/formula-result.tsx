/*
 * Shows a formula as text and, given a test opening, the length that it yields. The text needs
 * nothing but the formula, so it appears without measures too, with a hint in place of the result.
 * Evaluation happens during render and nothing is cached, so the number cannot lag behind the
 * formula shown.
 */
import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { useColors } from '@/components/ui/use-colors';
import { evaluateCustomFormula, formatCustomFormula } from '@/lib/custom-lines/formulas';
import type { CustomFormula } from '@/lib/custom-lines/types';
import { uiText } from '@/lib/localization/ui-text';

/** In centimetres. */
export interface TestOpening {
  base: number;
  height: number;
}

interface FormulaResultProps {
  formula: CustomFormula;
  measures: TestOpening | undefined;
  parameters: Readonly<Record<string, number>>;
}

/** The formula in one line, and what it gives for the test opening. */
export function FormulaResult({ formula, measures, parameters }: FormulaResultProps) {
  const { primary } = useColors();
  // The suffix works only on a six-digit hex colour, where it adds an alpha of hex 12: 18 of 255,
  // about 7%.
  return (
    <View className="gap-1 rounded-xl p-3" style={{ backgroundColor: `${primary}12` }}>
      <AppText look="caption" tone="muted" className="font-semibold uppercase">
        {uiText('Expresión acumulativa')}
      </AppText>
      <AppText className="font-semibold">{formatCustomFormula(formula)}</AppText>
      {measures ? (
        <Result formula={formula} measures={measures} parameters={parameters} />
      ) : (
        <AppText look="label" tone="muted">
          {uiText('Ingresa BASE y ALTURA de prueba para ver el resultado.')}
        </AppText>
      )}
    </View>
  );
}

function Result({ formula, measures, parameters }: FormulaResultProps & { measures: TestOpening }) {
  // A formula that cannot be evaluated gives a message, shown in the error tone instead of a
  // number. Rounding is for display alone: with a precision of 1, 57.26 reads "57.3 cm". toFixed
  // throws for a precision outside 0 to 100.
  const result = evaluateCustomFormula(formula, measures, parameters);
  return (
    <AppText look="label" tone={result.ok ? 'success' : 'error'}>
      {result.ok ? `Resultado: ${result.value.toFixed(formula.precision)} cm` : result.message}
    </AppText>
  );
}

/*
 * Chooses the buttons below a calculator step from its place in the list of steps. The last step
 * offers a new start at the measures or the end, and the others offer the way back and forward.
 * The calculator passed in holds all the state.
 */
import { View } from 'react-native';
import { useLocalization } from '@/components/providers/localization-provider';
import { Button } from '@/components/ui/button';
import { uiText } from '@/lib/localization/ui-text';
import type { LineCalculatorState } from './use-line-calculator';

/** The way back and the way on; the step before the result calculates it. */
export function CalculatorFooter({ calculator }: { calculator: LineCalculatorState }) {
  const { t } = useLocalization();
  const { steps, step, openStep, handleCalculate, finish } = calculator;
  // Reading past either end of the list gives undefined, and the code relies on it: at place 0
  // steps[-1] is missing, so there is no back button, and at the last place next is missing.
  const place = steps.indexOf(step);
  const previous = steps[place - 1];
  const next = steps[place + 1];

  if (!next) {
    return (
      <View className="flex-row gap-3">
        <Button
          kind="secondary"
          icon="refresh"
          label={uiText('Recalcular')}
          onPress={() => openStep('medidas')}
          className="flex-1"
        />
        <Button icon="check" label={uiText('Listo')} onPress={finish} className="flex-1" />
      </View>
    );
  }
  // The result is not opened with openStep like the other steps: its button calls handleCalculate
  // instead.
  return (
    <View className="flex-row gap-3">
      {previous ? (
        <Button
          kind="secondary"
          icon="arrow-back"
          label={t('common.back')}
          onPress={() => openStep(previous)}
          className="flex-1"
        />
      ) : null}
      {next === 'resultado' ? (
        <Button
          trailingIcon={step === 'cuadricula' ? 'calculate' : 'arrow-forward'}
          label={uiText('Calcular')}
          onPress={handleCalculate}
          className="flex-1"
        />
      ) : (
        <Button
          trailingIcon="arrow-forward"
          label={t('common.next')}
          onPress={() => openStep(next)}
          className="flex-1"
        />
      )}
    </View>
  );
}

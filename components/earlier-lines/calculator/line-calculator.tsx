/*
 * Shows the screen that takes one piece of a saved line from its entries to its result.
 * useLineCalculator owns the line, the current step, the entry and the calculated piece; the
 * components here only draw that state and pass it on. Until the hook has a line, a loading view
 * stands in. After that StepContent picks the form or the result for the current step,
 * ProgressDots shows how far along it is, and CalculatorFooter gets the whole calculator object.
 */
import { Fragment, type ComponentType } from 'react';
import { View } from 'react-native';
import { useTextsFollowLanguage } from '@/components/providers/localization-provider';
import { useQuote } from '@/components/providers/quote-provider';
import { LoadingState } from '@/components/ui/loading-state';
import { ScreenContainer } from '@/components/ui/screen-container';
import { ScreenHeader } from '@/components/ui/screen-header';
import { ScrollPage } from '@/components/ui/scroll-page';
import type { CustomLineV1 } from '@/lib/custom-lines/v1/types';
import { uiText } from '@/lib/localization/ui-text';
import { CalculatorFooter } from './calculator-footer';
import { GlassStep, GridStep, MeasuresStep, ModulationStep, type EntryStepProps } from './entry-steps';
import { PieceResult } from './piece-result';
import { useLineCalculator, type CalculatorStep, type LineCalculatorState } from './use-line-calculator';

/** Calculates one piece of a line of the earlier form. */
export function LineCalculator({ id }: { id: string }) {
  useTextsFollowLanguage();
  const calculator = useLineCalculator(id);
  const { openingReference } = useQuote().state;
  const { line } = calculator;
  // The hook leaves line null until the list has been read and holds this id, so everything below
  // can count on a line.
  if (!line) {
    return (
      <ScreenContainer>
        <ScreenHeader title={uiText('Cotizar Línea')} />
        <LoadingState text={uiText('Cargando línea...')} />
      </ScreenContainer>
    );
  }
  return (
    <ScrollPage
      title={`${uiText('Cotizar: ')}${line.nombre}`}
      intro={<ProgressDots steps={calculator.steps} current={calculator.step} />}
      footer={<CalculatorFooter calculator={calculator} />}
      floatingButton={openingReference !== null}
    >
      <StepContent line={line} calculator={calculator} />
    </ScrollPage>
  );
}

/**
 * Excluding 'resultado' makes the compiler ask for a form for every other step, so a new
 * CalculatorStep cannot be added without one.
 */
const ENTRY_STEPS: Record<Exclude<CalculatorStep, 'resultado'>, ComponentType<EntryStepProps>> = {
  modulacion: ModulationStep,
  medidas: MeasuresStep,
  vidrio: GlassStep,
  cuadricula: GridStep,
};

function StepContent({ line, calculator }: { line: CustomLineV1; calculator: LineCalculatorState }) {
  const { step, entry, change, piece } = calculator;
  // The result needs a piece. handleCalculate sets the piece together with this step, and null
  // covers the step being opened without one.
  if (step === 'resultado') return piece ? <PieceResult line={line} entry={entry} piece={piece} /> : null;
  const Step = ENTRY_STEPS[step];
  return <Step line={line} entry={entry} onChange={change} />;
}

function ProgressDots({ steps, current }: { steps: readonly CalculatorStep[]; current: CalculatorStep }) {
  // Counted from 0, while the progress bar counts from 1. With four steps and 'vidrio' current,
  // place is 2: the bar reports 3 of 4, and three dots and the two links between them are filled.
  const place = steps.indexOf(current);
  return (
    <View
      role="progressbar"
      aria-label={uiText('Avance')}
      aria-valuemin={1}
      aria-valuemax={steps.length}
      aria-valuenow={place + 1}
      className="flex-row items-center justify-center"
    >
      {steps.map((step, index) => (
        <Fragment key={step}>
          {index > 0 ? <View className={`h-0.5 w-8 ${index <= place ? 'bg-primary' : 'bg-border'}`} /> : null}
          <View className={`h-3 w-3 rounded-full ${index <= place ? 'bg-primary' : 'bg-border'}`} />
        </Fragment>
      ))}
    </View>
  );
}

/*
 * Holds the state behind the calculator screen: the line, the step, the entry and the calculated
 * piece. Each time the screen gains focus the saved lines are read again and the one with the
 * given id is put in place, along with its starting number of leaves. The steps then edit the
 * entry through change, handleCalculate turns line and entry into a piece and opens the result,
 * and finish tells the user and goes back.
 */
import { useFocusEffect } from 'expo-router';
import { useCallback, useState } from 'react';
import { useQuote } from '@/components/providers/quote-provider';
import { useGoBack } from '@/components/ui/use-go-back';
import { calculateEntry, EMPTY_ENTRY, type CalculatorEntry } from '@/lib/custom-lines/v1/calculator';
import { activeModulations } from '@/lib/custom-lines/v1/edits';
import { loadCustomLines } from '@/lib/custom-lines/v1/store';
import type { CustomLineV1, CustomPieceV1 } from '@/lib/custom-lines/v1/types';
import { uiText } from '@/lib/localization/ui-text';
import { alerts } from '@/lib/platform/alert';

export type CalculatorStep = 'modulacion' | 'medidas' | 'vidrio' | 'cuadricula' | 'resultado';

/**
 * The order here is the order of the progress dots.
 */
const STEPS: readonly CalculatorStep[] = ['modulacion', 'medidas', 'vidrio', 'cuadricula', 'resultado'];

/** One piece of a line of the earlier form, from its number of leaves to its cuts. Nothing of it is stored. */
export function useLineCalculator(id: string) {
  const goBack = useGoBack();
  const { setCustomLineId } = useQuote();
  const [line, setLine] = useState<CustomLineV1 | null>(null);
  const [step, setStep] = useState<CalculatorStep>('modulacion');
  const [entry, setEntry] = useState<CalculatorEntry>(EMPTY_ENTRY);
  const [piece, setPiece] = useState<CustomPieceV1 | null>(null);
  // Merges into the latest entry, so two changes in a row both survive. It keeps its identity,
  // which the focus effect below relies on: a new function on each render would make the effect
  // read the lines again.
  const change = useCallback(
    (changes: Partial<CalculatorEntry>) => setEntry((latest) => ({ ...latest, ...changes })),
    [],
  );

  useFocusEffect(
    useCallback(() => {
      // Belongs to one visit. The cleanup clears it on leaving, so a read that ends late is
      // dropped.
      let isInFront = true;
      const show = (lines: CustomLineV1[]) => {
        const found = lines.find((one) => one.id === id);
        // A quotation that was gone on with meanwhile would lose its choices to this line.
        if (!found || !isInFront) return;
        setLine(found);
        setCustomLineId(found.id);
        const [first] = activeModulations(found);
        if (first) change({ leaves: first.hojas });
      };
      // The second argument handles a failed read only; the line then stays as it was.
      loadCustomLines().then(show, (error: unknown) =>
        console.error('Could not read the line for its calculator:', error),
      );
      return () => {
        isInFront = false;
      };
    }, [id, setCustomLineId, change]),
  );

  // Without grid profiles the grid step is dropped, leaving four. The same holds while line is
  // still null.
  const steps = line?.perfilesCuadricula.length ? STEPS : STEPS.filter((one) => one !== 'cuadricula');

  return {
    line,
    steps,
    step,
    openStep: setStep,
    entry,
    change,
    piece,
    handleCalculate: () => {
      // Falsy without a line as well as for an entry that gives no piece; either way the alert is
      // shown, and the step and any earlier piece stay.
      const calculated = line && calculateEntry(line, entry);
      if (!calculated) {
        alerts.show(uiText('Error'), uiText('Ingresa medidas válidas (base y altura > 0).'));
        return;
      }
      setPiece(calculated);
      setStep('resultado');
    },
    finish: () => {
      alerts.show(
        uiText('Cotización'),
        uiText('La pieza se ha calculado. Puedes agregar más piezas o guardar en historial desde el resumen.'),
      );
      goBack();
    },
  };
}

export type LineCalculatorState = ReturnType<typeof useLineCalculator>;

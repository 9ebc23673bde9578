/*
 * Holds the line being edited, loads it when the screen comes to the front, and saves or resets it
 * on request. Edits go through updateLine into a ref and into state together: the ref gives later
 * edits and store answers the newest line at once, the state draws it. A second ref remembers what
 * the store holds, for the question on leaving. The sample opening for formulas lives beside the
 * line and is not saved with it.
 */
import { useFocusEffect } from 'expo-router';
import { useCallback, useMemo, useRef, useState } from 'react';
import { useAskFirst } from '@/components/ui/use-ask-first';
import { useLeaveQuestion } from '@/components/ui/use-leave-question';
import type { LineEdit } from '@/lib/custom-lines/v1/edits';
import { loadCustomLines, resetCustomLineToFactory, saveCustomLine } from '@/lib/custom-lines/v1/store';
import { DEFAULT_TEST_OPENING, readTestOpening } from '@/lib/custom-lines/v1/typed-numbers';
import type { CustomLineV1 } from '@/lib/custom-lines/v1/types';
import { uiText } from '@/lib/localization/ui-text';
import { alerts } from '@/lib/platform/alert';
import { sameJson } from '@/lib/records/same-json';

export type LoadStatus = 'loading' | 'ready' | 'missing' | 'failed';

/** The line that the earlier editor changes. Nothing of it is stored but by its two buttons. */
export function useCustomLineEditor(id: string) {
  const askFirst = useAskFirst();
  const [line, setLine] = useState<CustomLineV1 | null>(null);
  const [loadStatus, setLoadStatus] = useState<LoadStatus>('loading');
  const [hasUnsavedChanges, setHasUnsavedChanges] = useState(false);
  // Late reports of fields and answers of the store go on from the newest line, drawn or not.
  const newest = useRef<{ line: CustomLineV1 | null; isChanged: boolean }>({ line: null, isChanged: false });
  // Compared by content on leaving, whereas hasUnsavedChanges just tells that an edit has run
  // since.
  const saved = useRef<CustomLineV1 | null>(null);

  // Sets refs and state in one place so they can't disagree. Passing isChanged as false also
  // declares next to be what the store holds.
  const hold = useCallback((next: CustomLineV1 | null, isChanged: boolean) => {
    newest.current = { line: next, isChanged };
    if (!isChanged) saved.current = next;
    setLine(next);
    setHasUnsavedChanges(isChanged);
  }, []);

  // isWanted is asked after the wait, since the screen may have lost focus meanwhile. Without an
  // id the store isn't read and the status becomes missing.
  const load = useCallback(
    async (isWanted: () => boolean = () => true) => {
      try {
        const stored = id ? (await loadCustomLines()).find((one) => one.id === id) : undefined;
        // What was typed before another screen lay over this one is still wanted.
        if (!isWanted() || newest.current.isChanged) return;
        hold(stored ?? null, false);
        setLoadStatus(stored ? 'ready' : 'missing');
      } catch (error) {
        console.error('Could not read the line for its editor:', error);
        if (isWanted()) setLoadStatus('failed');
      }
    },
    [id, hold],
  );

  // Runs at each return to the screen, so a line changed elsewhere is read afresh unless edits are
  // pending. The cleanup makes a slow answer for a screen no longer in front go unused.
  useFocusEffect(
    useCallback(() => {
      let isInFront = true;
      void load(() => isInFront);
      return () => {
        isInFront = false;
      };
    }, [load]),
  );

  const updateLine = useCallback(
    (edit: LineEdit) => {
      // Read from the ref and not from line, so two edits before a redraw build on each other.
      // Before loading there is nothing to edit and the call does nothing.
      const latest = newest.current.line;
      if (latest) hold({ ...latest, ...edit(latest) }, true);
    },
    [hold],
  );

  const saveEditedLine = async () => {
    // Kept for the whole save, as the newest line may change during the wait. Each edit makes a
    // new object, so comparing identity afterwards shows whether one came in between; if so, the
    // unsaved mark stays.
    const sent = newest.current.line;
    if (!sent) return;
    try {
      await saveCustomLine(sent);
    } catch (error) {
      console.error('Could not save the line of the earlier editor:', error);
      alerts.show(
        uiText('No se pudo guardar'),
        uiText(
          'La configuración no pudo guardarse en el dispositivo. Tus cambios siguen visibles para que puedas reintentar.',
        ),
      );
      return;
    }
    saved.current = sent;
    // What was typed meanwhile is still to be saved.
    if (newest.current.line === sent) hold(sent, false);
    alerts.show('Guardado', `"${sent.nombre}" guardada correctamente.`);
  };

  const reset = async () => {
    try {
      // The held line is replaced after the reset has succeeded; if it throws, the edits remain.
      hold(await resetCustomLineToFactory(id), false);
      alerts.show('Listo', uiText('Línea restablecida a valores de fábrica.'));
    } catch (error) {
      console.error('Could not reset a line to factory values:', error);
      alerts.show(
        uiText('No se pudo restablecer'),
        uiText('La configuración actual no fue reemplazada. Inténtalo nuevamente.'),
      );
    }
  };

  // A field that was only visited reports its number as a change.
  const askToLeave = useLeaveQuestion(() => !sameJson(newest.current.line, saved.current));

  return {
    askToLeave,
    line,
    loadStatus,
    hasUnsavedChanges,
    // Wrapped so that a press event given by a button can't land in isWanted.
    load: () => load(),
    updateLine,
    saveEditedLine,
    confirmFactoryReset: () =>
      askFirst({
        title: 'Restablecer',
        message: uiText('¿Restablecer esta línea a valores de fábrica? Se perderá toda la configuración actual.'),
        button: 'Restablecer',
        onAgree: () => void reset(),
      }),
    formulaTest: useFormulaTest(),
  };
}

/** The opening for which all formulas of the editor show their result. */
function useFormulaTest() {
  // Kept as text so that a half-typed number such as "12." isn't rewritten under the user's
  // fingers.
  const [formulaTestBase, setFormulaTestBase] = useState(String(DEFAULT_TEST_OPENING.base));
  const [formulaTestHeight, setFormulaTestHeight] = useState(String(DEFAULT_TEST_OPENING.height));
  // Keeps the same opening object until one of the texts changes, so drawing for another reason
  // doesn't give the cards a new prop.
  return useMemo(
    () => ({
      formulaTestBase,
      setFormulaTestBase,
      formulaTestHeight,
      setFormulaTestHeight,
      opening: readTestOpening(formulaTestBase, formulaTestHeight),
    }),
    [formulaTestBase, formulaTestHeight],
  );
}

export type FormulaTest = ReturnType<typeof useFormulaTest>;

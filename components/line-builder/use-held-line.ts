import { useFocusEffect } from 'expo-router';
import { useCallback, useRef, useState } from 'react';
import { useStoreInTime } from '@/components/ui/use-store-in-time';
import {
  asDraft,
  isUnsaved,
  withoutZeroCounts,
  withSavedLine,
  withStoredLine,
  type HeldLine,
  type LineEdit,
} from '@/lib/custom-lines/builder/held-line';
import { isCustomLineQuoteReady } from '@/lib/custom-lines/readiness';
import { signature } from '@/lib/custom-lines/signature';
import { customLinesSettled, loadCustomLineDefinitionV2, saveCustomLineDefinitionV2 } from '@/lib/custom-lines/store';
import type { CustomLineDefinitionV2 } from '@/lib/custom-lines/types';
import { uiText } from '@/lib/localization/ui-text';
import { alerts } from '@/lib/platform/alert';
import { serialChain } from '@/lib/storage/serial-chain';
import type { ChangeLine } from './builder-step';

const asItIs: LineEdit = (line) => line;

/** The line that the builder edits: read at each focus, as the settings store its costs meanwhile. */
export function useHeldLine(id: string) {
  const [held, setHeld] = useState<HeldLine | null>(null);
  const [loading, setLoading] = useState(true);
  const [saving, setSaving] = useState(false);
  // Presses, late reports of fields and answers of the store all go on from the newest line, drawn or not.
  const newest = useRef<HeldLine | null>(null);
  const inFront = useRef(false);
  const [inTurn] = useState(serialChain);

  const hold = useCallback((next: HeldLine | null) => {
    newest.current = next;
    setHeld(next);
  }, []);

  const load = useCallback(async () => {
    try {
      // Costs can still be on their way: the settings may be left while they save.
      await customLinesSettled();
      const stored = id ? await loadCustomLineDefinitionV2(id) : null;
      hold(withStoredLine(newest.current, stored));
    } catch (error) {
      console.error('Could not read the line for the builder:', error);
      if (inFront.current && !newest.current) {
        alerts.show(uiText('No se pudo abrir'), uiText('El borrador no pudo recuperarse del dispositivo.'));
      }
    }
    setLoading(false);
  }, [id, hold]);

  useFocusEffect(
    useCallback(() => {
      inFront.current = true;
      void inTurn(load);
      return () => {
        inFront.current = false;
      };
    }, [inTurn, load]),
  );

  const edit = useCallback(
    (change: LineEdit): CustomLineDefinitionV2 | null => {
      if (!newest.current) return null;
      const line = change(newest.current.line);
      if (line !== newest.current.line) hold({ ...newest.current, line });
      return line;
    },
    [hold],
  );

  /** The app may end without a word: its next start is to find what was typed. The user still has to save. */
  const storeDraft = async () => {
    const latest = newest.current;
    // An enabled line would leave quoting without a word.
    if (!latest || !isUnsaved(latest) || isCustomLineQuoteReady(latest.saved)) return;
    hold({ ...latest, isDraftStored: true });
    try {
      await saveCustomLineDefinitionV2(withoutZeroCounts(latest.line));
      const isTypedBack = signature(latest.line) === signature(latest.saved);
      if (isTypedBack) hold({ ...(newest.current ?? latest), isDraftStored: false });
    } catch (error) {
      console.error('Could not store the unsaved line of the builder:', error);
    }
  };
  useStoreInTime(held?.line, () => void inTurn(storeDraft));

  /** Null: it couldn't be stored, and the user knows. */
  const store = async (line: CustomLineDefinitionV2): Promise<CustomLineDefinitionV2 | null> => {
    setSaving(true);
    try {
      return await saveCustomLineDefinitionV2(line);
    } catch (error) {
      console.error('Could not save the line of the builder:', error);
      alerts.show(uiText('No se pudo guardar'), uiText('Tus cambios siguen visibles. Intenta guardarlos nuevamente.'));
      return null;
    } finally {
      setSaving(false);
    }
  };

  /** Stores the line with a last edit, which is held only once it is stored. */
  const persist = (change: LineEdit = asItIs): Promise<CustomLineDefinitionV2 | null> =>
    inTurn(async () => {
      if (!newest.current) return null;
      const sent = newest.current.line;
      const stored = await store(withoutZeroCounts(change(sent)));
      if (stored) hold(withSavedLine(newest.current, sent, change, stored));
      return stored;
    });

  /** For whoever leaves without saving: the store is to hold what was saved last. Answers whether it does. */
  const dropChanges = (): Promise<boolean> =>
    inTurn(async () => {
      const latest = newest.current;
      if (!latest) return true;
      if (latest.isDraftStored && !(await store(latest.saved))) return false;
      // The screen closes in a moment, and would store them again.
      newest.current = withSavedLine(latest, latest.line, asItIs, latest.saved);
      return true;
    });

  const hasUnsaved = () => newest.current !== null && isUnsaved(newest.current);

  return {
    line: held?.line ?? null,
    unsaved: held !== null && isUnsaved(held),
    loading,
    saving,
    edit,
    /** An edit by the user. */
    change: useCallback<ChangeLine>(
      (change) => {
        edit((line) => {
          const changed = change(line);
          return changed === line ? line : asDraft(changed);
        });
      },
      [edit],
    ),
    persist,
    hasUnsaved,
    dropChanges,
    /** Before the screen is left: also what is typed while it saves. */
    persistAll: async (): Promise<boolean> => {
      while (hasUnsaved()) {
        if (!(await persist())) return false;
      }
      return true;
    },
    /** A save can end after the user has left, when the builder has no say any more in what is shown. */
    isInFront: () => inFront.current,
  };
}

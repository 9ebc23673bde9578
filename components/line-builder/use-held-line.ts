import { useFocusEffect } from 'expo-router';
import { useCallback, useRef, useState } from 'react';
import { useAskToReplace } from '@/components/ui/use-ask-to-replace';
import { useStoreInTime } from '@/components/ui/use-store-in-time';
import { holdLine, type LineEdit } from '@/lib/custom-lines/builder/held-line';
import { asDraft } from '@/lib/custom-lines/builder/steps';
import type { CustomLineDefinitionV2 } from '@/lib/custom-lines/types';
import { uiText } from '@/lib/localization/ui-text';
import { alerts } from '@/lib/platform/alert';

/** The line that the builder edits: read at each focus, as the settings store its costs meanwhile. */
export function useHeldLine(id: string) {
  const [line, setLine] = useState<CustomLineDefinitionV2 | null>(null);
  const [unsaved, setUnsaved] = useState(false);
  const [loading, setLoading] = useState(true);
  const [saving, setSaving] = useState(false);
  const saveOrAsk = useAskToReplace();
  const inFront = useRef(false);
  const [held] = useState(() =>
    holdLine(id, (newest, hasUnsaved) => {
      setLine(newest);
      setUnsaved(hasUnsaved);
    }),
  );

  const load = useCallback(async () => {
    try {
      await held.readAgain();
    } catch (error) {
      console.error('Could not read the line for the builder:', error);
      if (inFront.current && !held.current()) {
        alerts.show(uiText('No se pudo abrir'), uiText('El borrador no pudo recuperarse del dispositivo.'));
      }
    }
    setLoading(false);
  }, [held]);

  useFocusEffect(
    useCallback(() => {
      inFront.current = true;
      void load();
      return () => {
        inFront.current = false;
      };
    }, [load]),
  );

  useStoreInTime(line, () => {
    held.storeDraft().catch((error) => console.error('Could not store the unsaved line of the builder:', error));
  });

  const { edit } = held;
  /** An edit by the user. */
  const change = useCallback(
    (lineEdit: LineEdit) =>
      edit((latest) => {
        const changed = lineEdit(latest);
        return changed === latest ? latest : asDraft(changed);
      }),
    [edit],
  );

  /** Null: it isn't stored, and the user knows. */
  const orTell = async <Result>(save: () => Promise<Result>): Promise<Result | null> => {
    setSaving(true);
    try {
      return await saveOrAsk(save, held);
    } catch (error) {
      console.error('Could not save the line of the builder:', error);
      alerts.show(uiText('No se pudo guardar'), uiText('Tus cambios siguen visibles. Intenta guardarlos nuevamente.'));
      return null;
    } finally {
      setSaving(false);
    }
  };

  return {
    line,
    unsaved,
    loading,
    saving,
    edit,
    change,
    current: held.current,
    hasUnsaved: held.hasUnsaved,
    /** Stores the line with a last edit, which is held only once it is stored. */
    persist: (lastEdit: LineEdit = (latest) => latest) =>
      orTell(() => held.store((latest) => latest && lastEdit(latest))),
    /** Before the screen is left: also what is typed while it saves. Answers whether all is stored. */
    persistAll: async () => (await orTell(held.storeChanges)) !== null,
    /** For whoever leaves without saving. Answers whether the store holds what was saved last. */
    dropChanges: async () => (await orTell(held.dropDraft)) !== null,
    /** A save can end after the user has left, when the builder has no say any more in what is shown. */
    isInFront: () => inFront.current,
  };
}

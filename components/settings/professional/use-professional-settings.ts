/*
 * Keeps the edits of the professional settings apart from the stored ones until they are saved. A
 * keystroke lands in the draft as text, leaving the field turns the texts into values, and saving
 * merges those values into the latest settings. Restoring factory values goes through the same
 * draft.
 */
import { useState } from 'react';
import { useApp } from '@/components/providers/app-provider';
import { useAskFirst } from '@/components/ui/use-ask-first';
import { useLeaveQuestion } from '@/components/ui/use-leave-question';
import { alerts } from '@/lib/platform/alert';
import { changedFields } from '@/lib/records/changed-fields';
import { sameJson } from '@/lib/records/same-json';
import { restoreProfessionalSection } from '@/lib/settings/professional';
import { PROFESSIONAL_DEFAULTS } from '@/lib/settings/professional-defaults';
import { NOTHING_TYPED, toRaw, typedAdjustments } from '@/lib/settings/professional-draft';
import type { ProfessionalSettings } from '@/lib/settings/types';

/** The cut adjustments as they are being edited. Only `save` stores them. */
export function useProfessionalSettings() {
  const { settings, updateSettings } = useApp();
  const askFirst = useAskFirst();
  const [draft, setDraft] = useState(NOTHING_TYPED);
  const [saving, setSaving] = useState(false);
  const stored = settings.professionalSettings;
  // Typed values lie over the stored ones, so a field nobody touched follows the store.
  const shown = { ...stored, ...typedAdjustments(draft) };

  /** What is the stored value again wasn't changed: it follows what another tab saves. */
  const changeValues = (change: (typed: ProfessionalSettings) => ProfessionalSettings) =>
    setDraft((current) => ({
      values: changedFields(stored, change(typedAdjustments(current))) as ProfessionalSettings,
      texts: {},
    }));

  const save = async () => {
    // Taken before the draft is emptied; the update below merges this copy.
    const typed = typedAdjustments(draft);
    // Before the save and not after it: meanwhile something may be typed.
    setDraft(NOTHING_TYPED);
    setSaving(true);
    try {
      const isStored = await updateSettings(
        (latest) => ({ professionalSettings: { ...latest.professionalSettings, ...typed } }),
        { tellEachFailure: true },
      );
      if (isStored) {
        alerts.show('Configuración guardada', 'Los nuevos valores se aplicarán a piezas nuevas o recalculadas.');
      }
    } finally {
      // In `finally`, so that a save that throws doesn't leave the screen marked as saving.
      setSaving(false);
    }
  };

  const resetSection = (id: string, title: string) =>
    askFirst({
      title: 'Restaurar esta línea',
      message: `¿Restaurar los valores de fábrica de ${title}?`,
      button: 'Restaurar',
      // Works on the draft as it is when the user agrees, not as it was when the question opened.
      onAgree: () => changeValues((typed) => restoreProfessionalSection(typed, id)),
    });

  const resetAll = () =>
    askFirst({
      title: 'Restaurar valores de fábrica',
      message:
        'Se reemplazarán todos los descuentos, holguras y adicionales profesionales. Esta acción todavía deberá guardarse para aplicarse.',
      button: 'Restaurar todo',
      // Factory values that equal the stored ones drop out in `changeValues`, so only real
      // differences wait for the save.
      onAgree: () => changeValues(() => PROFESSIONAL_DEFAULTS),
    });

  // Compares results and not keystrokes: a value typed back to the stored one raises no question.
  const askToLeave = useLeaveQuestion(() => !sameJson(shown, stored));

  return {
    askToLeave,
    texts: { ...toRaw(shown), ...draft.texts },
    saving,
    type: (key: string, text: string) =>
      setDraft((current) => ({ ...current, texts: { ...current.texts, [key]: text } })),
    // Changes no value, but the pass through `changeValues` empties the raw texts, so the fields
    // show the values as `toRaw` writes them.
    commit: () => changeValues((typed) => typed),
    save,
    resetSection,
    resetAll,
  };
}

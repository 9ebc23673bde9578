import { useState } from 'react';
import { useApp } from '@/components/providers/app-provider';
import { useAskFirst } from '@/components/ui/use-ask-first';
import { useLeaveQuestion } from '@/components/ui/use-leave-question';
import { alerts } from '@/lib/platform/alert';
import { sameJson } from '@/lib/records/same-json';
import { normalizeProfessionalSettings, restoreProfessionalSection } from '@/lib/settings/professional';
import { PROFESSIONAL_DEFAULTS } from '@/lib/settings/professional-defaults';
import {
  commitProfessionalValue,
  professionalDraft,
  typedProfessionalValues,
  typeProfessionalValue,
  withStoredMeanwhile,
} from '@/lib/settings/professional-draft';

/** The cut adjustments as they are being edited. Only `save` stores them. */
export function useProfessionalSettings() {
  const { settings, updateSettings } = useApp();
  const askFirst = useAskFirst();
  const [draft, setDraft] = useState(() =>
    professionalDraft(normalizeProfessionalSettings(settings.professionalSettings)),
  );
  const [saving, setSaving] = useState(false);
  const stored = settings.professionalSettings;
  const [known, setKnown] = useState(stored);
  if (stored !== known) {
    setKnown(stored);
    setDraft((current) => withStoredMeanwhile(current, known, stored));
  }

  const save = async () => {
    const professionalSettings = typedProfessionalValues(draft);
    // Before the save and not after it: meanwhile something may be typed.
    setDraft(professionalDraft(professionalSettings));
    setSaving(true);
    try {
      const isStored = await updateSettings({ professionalSettings }, { tellEachFailure: true });
      if (isStored) {
        alerts.show('Configuración guardada', 'Los nuevos valores se aplicarán a piezas nuevas o recalculadas.');
      }
    } finally {
      setSaving(false);
    }
  };

  const resetSection = (id: string, title: string) =>
    askFirst({
      title: 'Restaurar esta línea',
      message: `¿Restaurar los valores de fábrica de ${title}?`,
      button: 'Restaurar',
      onAgree: () =>
        setDraft((current) => professionalDraft(restoreProfessionalSection(typedProfessionalValues(current), id))),
    });

  const resetAll = () =>
    askFirst({
      title: 'Restaurar valores de fábrica',
      message:
        'Se reemplazarán todos los descuentos, holguras y adicionales profesionales. Esta acción todavía deberá guardarse para aplicarse.',
      button: 'Restaurar todo',
      onAgree: () => setDraft(professionalDraft({ ...PROFESSIONAL_DEFAULTS })),
    });

  const askToLeave = useLeaveQuestion(
    () => !sameJson(typedProfessionalValues(draft), normalizeProfessionalSettings(settings.professionalSettings)),
  );

  return {
    askToLeave,
    texts: draft.texts,
    saving,
    type: (key: string, text: string) => setDraft((current) => typeProfessionalValue(current, key, text)),
    commit: (key: string) => setDraft((current) => commitProfessionalValue(current, key)),
    save,
    resetSection,
    resetAll,
  };
}

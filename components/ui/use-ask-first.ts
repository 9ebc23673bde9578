import { useCallback } from 'react';
import { useLocalization } from '@/components/providers/localization-provider';
import { alerts } from '@/lib/platform/alert';

interface Question {
  title: string;
  message: string;
  /** What the button says that agrees, unless it is "Eliminar". */
  button?: string;
  /** The button isn't red: nothing gets lost. */
  harmless?: boolean;
  onAgree: () => void;
}

/** For what can't be taken back: it happens once the user has agreed. */
export function useAskFirst(): (question: Question) => void {
  const { t } = useLocalization();
  return useCallback(
    ({ title, message, button = t('common.delete'), harmless = false, onAgree }) =>
      alerts.show(title, message, [
        { text: t('common.cancel'), style: 'cancel' },
        { text: button, style: harmless ? 'default' : 'destructive', onPress: onAgree },
      ]),
    [t],
  );
}

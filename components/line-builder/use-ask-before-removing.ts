import { useLocalization } from '@/components/providers/localization-provider';
import { alerts } from '@/lib/platform/alert';

interface Question {
  title: string;
  message: string;
  /** What the button says that removes, unless it is "Eliminar". */
  button?: string;
  onRemove: () => void;
}

/** For what takes the user's work along with it. */
export function useAskBeforeRemoving(): (question: Question) => void {
  const { t } = useLocalization();
  return ({ title, message, button = t('common.delete'), onRemove }) =>
    alerts.show(title, message, [
      { text: t('common.cancel'), style: 'cancel' },
      { text: button, style: 'destructive', onPress: onRemove },
    ]);
}

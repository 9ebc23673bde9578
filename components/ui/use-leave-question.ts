import { uiText } from '@/lib/localization/ui-text';
import { alerts } from '@/lib/platform/alert';
import { useBackButton } from './use-back-button';
import { useGoBack } from './use-go-back';

interface LeaveQuestion {
  /** Says more, at the moment of the question. */
  hint?: () => string;
  /** What was typed is given up: the screen closes. */
  onGiveUp?: () => void;
}

/**
 * Asks before a screen goes with what was typed in it. It hears Android's back button itself; what it gives is for the
 * `onBack` of `ScrollPage`.
 */
export function useLeaveQuestion(hasUnsaved: () => boolean, { hint, onGiveUp }: LeaveQuestion = {}): () => boolean {
  const goBack = useGoBack();
  const leave = () => {
    onGiveUp?.();
    goBack();
  };
  const ask = (): boolean => {
    if (!hasUnsaved()) return false;
    const message = [uiText('Si sales sin guardar, se perderá lo que cambiaste.'), hint?.()].filter(Boolean).join(' ');
    alerts.show(uiText('Cambios sin guardar'), message, [
      { text: uiText('Seguir aquí'), style: 'cancel' },
      { text: uiText('Salir sin guardar'), style: 'destructive', onPress: leave },
    ]);
    return true;
  };
  useBackButton(ask);
  return ask;
}

import { uiText } from '@/lib/localization/ui-text';
import { alerts } from '@/lib/platform/alert';
import { useBackButton } from './use-back-button';
import { useGoBack } from './use-go-back';

/**
 * Asks before a screen goes with what was typed in it. It hears Android's back button itself; what it gives is for the
 * `onBack` of `ScrollPage`. `hint` says more, at the moment of the question.
 */
export function useLeaveQuestion(hasUnsaved: () => boolean, hint?: () => string): () => boolean {
  const goBack = useGoBack();
  const ask = (): boolean => {
    if (!hasUnsaved()) return false;
    const message = [uiText('Si sales sin guardar, se perderá lo que cambiaste.'), hint?.()].filter(Boolean).join(' ');
    alerts.show(uiText('Cambios sin guardar'), message, [
      { text: uiText('Seguir aquí'), style: 'cancel' },
      { text: uiText('Salir sin guardar'), style: 'destructive', onPress: goBack },
    ]);
    return true;
  };
  useBackButton(ask);
  return ask;
}

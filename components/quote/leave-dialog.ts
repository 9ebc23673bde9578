import { useRouter } from 'expo-router';
import { useQuote } from '@/components/providers/quote-provider';
import { useLocalization } from '@/components/providers/localization-provider';
import { uiText } from '@/lib/localization/ui-text';
import { alerts } from '@/lib/platform/alert';
import type { AlertButton } from '@/lib/platform/alert/types';

/** Asks before a quotation is left that holds pieces. With `save` it can also be stored first. */
export function useLeaveDialog(save?: () => void): () => void {
  const router = useRouter();
  const { reset } = useQuote();
  useLocalization();

  const leave = () => {
    reset();
    router.dismissTo('/');
  };
  return () => {
    const buttons: AlertButton[] = [
      { text: uiText('Seguir aquí'), style: 'cancel' },
      { text: uiText('Salir sin guardar'), style: 'destructive', onPress: leave },
    ];
    if (save) buttons.push({ text: uiText('Guardar y salir'), onPress: save });
    alerts.show(
      uiText('Salir de la cotización'),
      uiText(
        'Puedes guardar el conjunto antes de volver al escritorio. Si sales sin guardar, se descartarán la pieza actual y las piezas acumuladas en esta cotización.',
      ),
      buttons,
    );
  };
}

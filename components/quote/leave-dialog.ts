/*
 * Gives a screen the function that leaves the quotation. Work that is saved is left at once;
 * otherwise a dialog offers to stay, to discard, and at times a third way out.
 */
import { useRouter } from 'expo-router';
import { useQuote } from '@/components/providers/quote-provider';
import { useTextsFollowLanguage } from '@/components/providers/localization-provider';
import { uiText } from '@/lib/localization/ui-text';
import { alerts } from '@/lib/platform/alert';
import type { AlertButton } from '@/lib/platform/alert/types';
import { isFurtherPiece } from '@/lib/quote/unfinished-quotation';
import { useReturnToSummary } from './use-go-on';

interface Saving {
  save: () => void;
  /**
   * Asked when the user leaves, not at render, so it has to answer for that moment.
   */
  isSaved: () => boolean;
}

/**
 * Asks before a quotation is left that holds pieces, unless it is saved already. With `saving` it can be stored first;
 * elsewhere the summary can.
 */
export function useLeaveDialog(saving?: Saving): () => void {
  const router = useRouter();
  const { state, reset } = useQuote();
  const returnToSummary = useReturnToSummary();
  useTextsFollowLanguage();

  // Drops the whole quotation and then goes back to the start route.
  const leave = () => {
    reset();
    router.dismissTo('/');
  };
  return () => {
    if (saving?.isSaved()) return leave();
    // Two buttons are fixed, and the branches below exclude each other, so there are never more
    // than three. Saving comes before the way back to the summary.
    const buttons: AlertButton[] = [
      { text: uiText('Seguir aquí'), style: 'cancel' },
      { text: uiText('Salir sin guardar'), style: 'destructive', onPress: leave },
    ];
    // Android shows three buttons at most.
    if (saving) buttons.push({ text: uiText('Guardar y salir'), onPress: saving.save });
    else if (isFurtherPiece(state)) buttons.push({ text: uiText('Volver al resumen'), onPress: returnToSummary });
    alerts.show(
      uiText('Salir de la cotización'),
      uiText(
        'Puedes guardar el conjunto antes de volver al escritorio. Si sales sin guardar, se descartarán la pieza actual y las piezas acumuladas en esta cotización.',
      ),
      buttons,
    );
  };
}

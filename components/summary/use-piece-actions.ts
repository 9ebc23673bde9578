/*
 * Builds the handlers that the summary's piece buttons call. Handlers that leave for a new piece
 * first pass the calculation check and then go through `useNextPiece`; the others change the
 * quotation through the quote provider. Editing, deleting and copying the current piece wait for
 * the user's consent, while copying a saved piece happens at once and is only reported.
 */
import { useRouter } from 'expo-router';
import { useLocalization } from '@/components/providers/localization-provider';
import { useQuote } from '@/components/providers/quote-provider';
import { canMeasureAgain } from '@/components/quote/can-measure-again';
import { useAskFirst } from '@/components/ui/use-ask-first';
import { useFormats } from '@/components/ui/use-formats';
import { uiText } from '@/lib/localization/ui-text';
import { alerts } from '@/lib/platform/alert';
import { getQuotePieceEditRoute, QUOTE_ROUTES } from '@/lib/quote/edit-route';
import { productLabel } from '@/lib/quote/labels';
import { copyPieceAs, getNextSavedPieceId } from '@/lib/quote/pieces';
import type { SavedPieceData } from '@/lib/quote/types';
import { useNextPiece } from './use-next-piece';
import type { Summary } from './use-summary';

/** Edits, copies and removes pieces of the quotation, and goes on to further ones. */
export function usePieceActions({ state, currentPieceData, logicalPieces, ensureCustomCalculation }: Summary) {
  const router = useRouter();
  const quote = useQuote();
  const { t } = useLocalization();
  const { measure } = useFormats();
  const goToNextPiece = useNextPiece();
  const askFirst = useAskFirst();

  // Used in questions to the user: position 2 gives "2: " and then the product label.
  const named = (position: number, { pieza }: SavedPieceData) => `${position}: ${productLabel(pieza)}`;

  return {
    handleNewPiece: () => {
      if (ensureCustomCalculation()) goToNextPiece(currentPieceData, QUOTE_ROUTES.line);
    },

    handleAddSurveyOpening: () => {
      // The check comes first, so the user hears of a missing calculation; a quotation without a
      // project simply does nothing.
      if (!ensureCustomCalculation() || !state.projectId) return;
      goToNextPiece(currentPieceData, { pathname: '/project-openings', params: { id: state.projectId } });
    },

    handleDuplicateCurrentPiece: () =>
      askFirst({
        title: uiText('Duplicar pieza actual'),
        message: uiText('Se agregará una copia independiente con la misma configuración y un nuevo ID.'),
        button: t('common.duplicate'),
        harmless: true,
        onAgree: () => {
          // The new id is derived from `logicalPieces`, and the copy goes in among the saved
          // pieces, so the current piece stays current.
          quote.savePieceData(copyPieceAs(getNextSavedPieceId(logicalPieces), currentPieceData));
          alerts.show(uiText('Pieza duplicada'), uiText('La copia se agregó a esta cotización.'));
        },
      }),

    handleEditSavedPiece: async (piece: SavedPieceData, position: number) => {
      // Settled before the question is asked, so a piece that is refused here never brings up the
      // dialog.
      if (!(await canMeasureAgain(piece.pieza))) return;
      askFirst({
        title: uiText('Editar pieza'),
        message: `${uiText('La pieza ')}${named(position, piece)}${uiText(' se abrirá con toda su configuración. La pieza actual quedará guardada en su lugar.')}`,
        button: t('common.edit'),
        harmless: true,
        onAgree: () => {
          // The current piece is handed over in the same call, because the piece being opened
          // takes its place as the one in work.
          quote.beginEditingSavedPiece(piece.pieza.id, currentPieceData);
          // Going back to the root first removes the summary from the stack, so that going back
          // from the editor does not lead to it.
          router.dismissTo('/');
          router.push(getQuotePieceEditRoute(piece.pieza));
        },
      });
    },

    handleDuplicateSavedPiece: (piece: SavedPieceData, position: number) => {
      // The saved piece is found by its id; `position` serves only the message.
      quote.duplicateSavedPiece(piece.pieza.id, currentPieceData);
      alerts.show(uiText('Pieza duplicada'), `${uiText('Se creó una copia independiente de la pieza ')}${position}.`);
    },

    handleDeleteSavedPiece: (piece: SavedPieceData, position: number) =>
      askFirst({
        title: uiText('Eliminar pieza'),
        message: `${uiText('¿Eliminar la pieza ')}${named(position, piece)}${uiText(' de ')}${measure(piece.pieza.ancho)} × ${measure(piece.pieza.alto)}${uiText('? La pieza actual y las demás piezas no cambiarán.')}`,
        // Removal goes by id, so it does not depend on the position that the question showed.
        onAgree: () => quote.removeSavedPiece(piece.pieza.id),
      }),
  };
}

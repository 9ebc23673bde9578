import { loadQuotedLine } from '@/lib/custom-lines/quoted-line';
import { NO_LINE } from '@/lib/engine/quoted-lines';
import { isCustomLineQuoteReady } from '@/lib/custom-lines/readiness';
import { uiText } from '@/lib/localization/ui-text';
import { alerts } from '@/lib/platform/alert';
import { customLineIdOf } from '@/lib/quote/edit-piece';
import type { QuotePiece, QuoteState } from '@/lib/quote/types';

/**
 * Whether a stored piece can be opened in its measures step; if not, the user is told. Without its line a piece of the
 * workshop's own can't be measured, and from there the only way leads out of the quotation.
 */
export async function canMeasureAgain(piece: QuotePiece | QuoteState): Promise<boolean> {
  if (piece.producto !== 'custom_line') return true;
  const { customLine, earlierLine } = await loadQuotedLine(customLineIdOf(piece) ?? '').catch((error: unknown) => {
    console.error('Could not read the custom line:', error);
    return NO_LINE;
  });
  if (customLine ? isCustomLineQuoteReady(customLine) : earlierLine) return true;
  const reason = customLine
    ? uiText('Completa la revisión técnica antes de cotizar esta línea.')
    : uiText('La definición no existe o no pudo recuperarse. No se utilizará una línea estándar como sustituto.');
  alerts.show(uiText('Línea no disponible'), reason);
  return false;
}

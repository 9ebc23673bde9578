import { sumOfLines } from '@/lib/quote/piece-lines';
import { allocateOtherExpensesByArea, calculateQuoteTotals, readNumber } from '@/lib/quote/totals';
import type { CommercialTerms, PieceLineData, QuoteState, QuoteTotals } from '@/lib/quote/types';
import type { AppSettings } from '@/lib/settings/types';

export const OTHER_EXPENSES_CONCEPT = 'Otros gastos y maniobras';

/** A reopened quotation starts from its own terms; whether it bears tax isn't asked of the settings again. */
export function initialTerms(
  { quoteEditing, ivaActivo }: Pick<QuoteState, 'quoteEditing' | 'ivaActivo'>,
  { ivaDefault }: Pick<AppSettings, 'ivaDefault'>,
): CommercialTerms {
  return {
    otherExpensesText: amountText(quoteEditing?.costosAdicionales),
    otherExpensesConcept: OTHER_EXPENSES_CONCEPT,
    conceptRows: (quoteEditing?.conceptosAdicionales ?? []).map(({ concepto, monto }) => ({
      concepto,
      monto: String(monto),
    })),
    discountKind: quoteEditing?.descuentoTipo ?? 'porcentaje',
    discountText: amountText(quoteEditing?.descuentoValor),
    clientNotes: quoteEditing?.notasCliente ?? '',
    summaryIvaActivo: quoteEditing ? ivaActivo : ivaActivo || ivaDefault,
  };
}

const amountText = (amount: number | undefined): string => (amount ? String(amount) : '');

/** From the rolled-up pieces to what the client pays. */
export const totalsOfQuotation = (
  rolledUpPieces: PieceLineData[],
  terms: CommercialTerms,
  taxPercent: number,
): QuoteTotals =>
  calculateQuoteTotals({
    baseAmount: sumOfLines(rolledUpPieces, 'precioRecomendado'),
    additionalConcepts: terms.conceptRows,
    otherExpenses: terms.otherExpensesText,
    discountType: terms.discountKind,
    discountValue: terms.discountText,
    taxActive: terms.summaryIvaActivo,
    taxPercent,
  });

/** By piece id: the price of the whole line with its share of the other expenses. */
export function linePriceById(rolledUpPieces: PieceLineData[], otherExpensesText: string): Map<string, number> {
  const shares = allocateOtherExpensesByArea(
    rolledUpPieces.map(({ pieza }) => pieza),
    readNumber(otherExpensesText),
  );
  return new Map(
    rolledUpPieces.map(({ pieza, precioRecomendado }, index) => [
      pieza.id,
      precioRecomendado + (shares[index]?.amount ?? 0),
    ]),
  );
}

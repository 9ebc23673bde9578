import { sumOfLines } from '@/lib/quote/piece-lines';
import { allocateOtherExpensesByArea, calculateQuoteTotals } from '@/lib/quote/totals';
import type { CommercialTerms, PieceLineData, QuoteState, QuoteTotals } from '@/lib/quote/types';
import { readNumber } from '@/lib/records/read-number';
import type { AppSettings } from '@/lib/settings/types';

export const OTHER_EXPENSES_CONCEPT = 'Otros gastos y maniobras';

/**
 * What was agreed. A reopened quotation starts from its own terms, its tax included. Who switches that off and on gets
 * today's.
 */
export function termsOfQuotation(
  { quoteEditing, ivaActivo, terms }: Pick<QuoteState, 'quoteEditing' | 'ivaActivo' | 'terms'>,
  { ivaDefault, porcentajeIva }: Pick<AppSettings, 'ivaDefault' | 'porcentajeIva'>,
): CommercialTerms {
  const savedTax = ivaActivo && terms.summaryIvaActivo === undefined ? quoteEditing?.porcentajeIva : undefined;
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
    taxPercent: savedTax ?? porcentajeIva,
    ...terms,
  };
}

const amountText = (amount: number | undefined): string => (amount ? String(amount) : '');

/** From the rolled-up pieces to what the client pays. */
export const totalsOfQuotation = (rolledUpPieces: PieceLineData[], terms: CommercialTerms): QuoteTotals =>
  calculateQuoteTotals({
    baseAmount: sumOfLines(rolledUpPieces, 'precioRecomendado'),
    additionalConcepts: terms.conceptRows,
    otherExpenses: terms.otherExpensesText,
    discountType: terms.discountKind,
    discountValue: terms.discountText,
    taxActive: terms.summaryIvaActivo,
    taxPercent: terms.taxPercent,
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

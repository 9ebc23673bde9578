import { agreedDeposit, depositAmount } from '@/lib/quote/deposit';
import type { Quotation } from '@/lib/quote/quotation';
import type { QuotationStatus } from '@/lib/quote/types';
import { amountOrZero } from '@/lib/records/amount';
import { roundMoney } from '@/lib/records/rounding';

/** What the client pays. */
export const getQuoteTotal = ({ ivaActivo, precioConIva, precioRecomendado }: Quotation): number =>
  amountOrZero(ivaActivo ? precioConIva : precioRecomendado);

/** The deposit and what is left to pay after it, to the cent as the contract has them. */
export function getQuotePayments(quotation: Quotation): { deposit: number; balance: number } {
  const total = getQuoteTotal(quotation);
  const deposit = depositAmount(agreedDeposit(quotation), total);
  return { deposit, balance: roundMoney(total - deposit) };
}

/** Stored quotations come from other versions too, so the text may be none of the known ones. */
export const getQuoteStatus = ({ status }: Quotation): QuotationStatus => status || 'pendiente';

const ACCEPTED: readonly QuotationStatus[] = ['aprobado', 'en_proceso', 'entregado'];

/** Whether the client has taken the offer, however far it is made. */
export const isAccepted = (quotation: Quotation): boolean => ACCEPTED.includes(getQuoteStatus(quotation));

export const getQuoteMargin = (quotation: Quotation): number =>
  Math.max(0, getQuoteTotal(quotation) - amountOrZero(quotation.costoTotal));

/** The end of the folio tells the quotations of a workshop apart. */
export const getShortFolio = ({ id }: Quotation): string => String(id).slice(-6).toUpperCase();

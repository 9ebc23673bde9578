import { amountOrZero } from '@/lib/records/amount';
import type { Quotation, QuotationStatus } from './types';

/** What the contract of a saved quotation asks for before the work begins. */
export const DEPOSIT_PERCENT = 70;

/** What the client pays. */
export const getQuoteTotal = ({ ivaActivo, precioConIva, precioRecomendado }: Quotation): number =>
  amountOrZero(ivaActivo ? precioConIva : precioRecomendado);

/** Stored quotations come from other versions too, so the text may be none of the known ones. */
export const getQuoteStatus = ({ status }: Quotation): QuotationStatus => status || 'pendiente';

export const getQuoteMargin = (quotation: Quotation): number =>
  Math.max(0, getQuoteTotal(quotation) - amountOrZero(quotation.costoTotal));

/** The end of the folio tells the quotations of a workshop apart. */
export const getShortFolio = ({ id }: Quotation): string => String(id).slice(-6).toUpperCase();

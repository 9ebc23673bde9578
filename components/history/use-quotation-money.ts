import { useApp } from '@/components/providers/app-provider';
import { formatMoney } from '@/lib/localization/region';
import type { Quotation } from '@/lib/quote/quotation';

/** Writes the amounts of a quotation: it keeps the currency in which it was saved. */
export function useQuotationMoney({ regionalConfig }: Quotation): (amount: number | undefined) => string {
  const { settings } = useApp();
  return (amount) => formatMoney(amount, regionalConfig ?? settings.regionalConfig);
}

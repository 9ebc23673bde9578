/*
 * Hands the reset and the move to the client step to `useReplaceQuotation` as one callback, so
 * neither happens while the user still has an unfinished quotation to decide on.
 */
import { useRouter } from 'expo-router';
import { useQuote } from '@/components/providers/quote-provider';
import { QUOTE_ROUTES } from '@/lib/quote/edit-route';
import { useReplaceQuotation } from './use-replace-quotation';

/** Begins an empty quotation with its client. */
export function useNewQuotation(): () => Promise<void> {
  const router = useRouter();
  const { reset } = useQuote();
  const replaceQuotation = useReplaceQuotation();
  return () =>
    replaceQuotation(() => {
      reset();
      router.push(QUOTE_ROUTES.client);
    });
}

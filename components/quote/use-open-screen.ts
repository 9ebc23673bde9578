import { useRouter, type Href } from 'expo-router';
import { useQuote } from '@/components/providers/quote-provider';
import { QUOTE_ROUTES } from '@/lib/quote/edit-route';
import { useReplaceQuotation } from './use-replace-quotation';

/** Opens any screen. A quotation's first step begins a new one; the others leave the one under way as it is. */
export function useOpenScreen(): (path: Href) => void {
  const router = useRouter();
  const { reset } = useQuote();
  const replaceQuotation = useReplaceQuotation();
  return (path) => {
    if (path !== QUOTE_ROUTES.client) return router.push(path);
    void replaceQuotation(() => {
      reset();
      router.push(path);
    });
  };
}

import { createContext, type ReactNode, use, useMemo, useState } from 'react';
import { createQuoteActions, type QuoteActions } from '@/lib/quote/actions';
import { createDefaultQuoteState } from '@/lib/quote/default-state';
import type { QuoteState } from '@/lib/quote/types';

export interface QuoteContextValue extends QuoteActions {
  state: QuoteState;
}

export const QuoteContext = createContext<QuoteContextValue>({
  state: createDefaultQuoteState(),
  ...createQuoteActions(() => undefined),
});

/** Holds the quotation under construction for as long as the app runs; only the summary stores it. */
export function QuoteProvider({ children }: { children: ReactNode }) {
  const [state, setState] = useState(createDefaultQuoteState);
  // Made once: screens list the actions among what their effects depend on.
  const [actions] = useState(() => createQuoteActions(setState));
  const value = useMemo(() => ({ state, ...actions }), [state, actions]);
  return <QuoteContext.Provider value={value}>{children}</QuoteContext.Provider>;
}

/** What a screen of the stack reads: while it is covered, the quotation as it last showed it. */
export const QuoteInFrontContext = createContext<QuoteContextValue | null>(null);

/**
 * What a part of a screen goes on drawing while the rest changes. A context of its own: React renders the readers of the
 * screen's again whenever that one changes, even under a nearer provider of the same context that didn't.
 */
export const DrawnQuoteContext = createContext<QuoteContextValue | null>(null);

/** The quotation under construction and its actions. Outside the provider: the defaults, and actions that do nothing. */
export const useQuote = (): QuoteContextValue =>
  use(DrawnQuoteContext) ?? use(QuoteInFrontContext) ?? use(QuoteContext);

import { useIsFocused } from 'expo-router';
import { use, useState, type PropsWithChildren } from 'react';
import { QuoteContext, QuoteInFrontContext } from './quote-provider';

/**
 * The steps of the wizard lie over one another. A covered one keeps the quotation that it last showed, so that a press
 * redraws the step in front and not all of them.
 */
export function QuoteInFront({ children }: PropsWithChildren) {
  const newest = use(QuoteContext);
  const inFront = useIsFocused();
  const [shown, setShown] = useState(newest);
  if (inFront && shown !== newest) setShown(newest);
  return <QuoteInFrontContext value={inFront ? newest : shown}>{children}</QuoteInFrontContext>;
}

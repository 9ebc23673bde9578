import { useState } from 'react';
import { useQuote } from '@/components/providers/quote-provider';

/** Width and height of the opening in centimetres, null until they are entered. They start as the quotation has them. */
export function useOpeningSize() {
  const { state } = useQuote();
  const [width, setWidth] = useState(state.ancho > 0 ? state.ancho : null);
  const [height, setHeight] = useState(state.alto > 0 ? state.alto : null);
  return { width, height, setWidth, setHeight };
}

export type OpeningSize = ReturnType<typeof useOpeningSize>;

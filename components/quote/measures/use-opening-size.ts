import { useState } from 'react';
import { useQuote } from '@/components/providers/quote-provider';

/** Width and height of the opening in centimetres, null until they are entered. */
export interface OpeningSize {
  width: number | null;
  height: number | null;
  setWidth: (length: number | null) => void;
  setHeight: (length: number | null) => void;
}

/** It starts as the quotation has it. */
export function useOpeningSize(): OpeningSize {
  const { state } = useQuote();
  const [width, setWidth] = useState(state.ancho > 0 ? state.ancho : null);
  const [height, setHeight] = useState(state.alto > 0 ? state.alto : null);
  return { width, height, setWidth, setHeight };
}

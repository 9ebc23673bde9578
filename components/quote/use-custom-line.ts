import { useFocusEffect } from 'expo-router';
import { useCallback, useState } from 'react';
import { loadQuotedLine } from '@/lib/custom-lines/quoted-line';
import type { LoadedCustomLine } from '@/lib/engine/piece-types';

export const NO_LINE: LoadedCustomLine = { customLine: null, earlierLine: null };

/** The custom line of a piece in the form that it was made in, read at each focus: it can be changed meanwhile. */
export function useCustomLine(id: string | null): { line: LoadedCustomLine; loading: boolean } {
  const [held, setHeld] = useState<{ id: string; line: LoadedCustomLine } | null>(null);
  useFocusEffect(
    useCallback(() => {
      if (!id) return;
      let awaited = true;
      loadQuotedLine(id).then(
        (line) => {
          if (awaited) setHeld({ id, line });
        },
        (error: unknown) => {
          console.error('Could not read the custom line:', error);
          // A line that was read before still serves.
          if (awaited) setHeld((earlier) => (earlier?.id === id ? earlier : { id, line: NO_LINE }));
        },
      );
      return () => {
        awaited = false;
      };
    }, [id]),
  );
  const current = held?.id === id ? held : null;
  return { line: current?.line ?? NO_LINE, loading: id !== null && !current };
}

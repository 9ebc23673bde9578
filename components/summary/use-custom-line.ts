import { useEffect, useState } from 'react';
import { loadQuotedLine } from '@/lib/custom-lines/quoted-line';
import type { LoadedCustomLine } from '@/lib/engine/piece-types';

const NO_LINE: LoadedCustomLine = { customLine: null, earlierLine: null };

/** The custom line of the piece in the form that it was made in. */
export function useCustomLine(id: string | null): LoadedCustomLine {
  const [loaded, setLoaded] = useState({ id, line: NO_LINE });
  useEffect(() => {
    if (!id) return;
    let awaited = true;
    loadQuotedLine(id).then(
      (line) => {
        if (awaited) setLoaded({ id, line });
      },
      // The summary says that the line is still missing.
      (error) => console.error('Could not read the custom line:', error),
    );
    return () => {
      awaited = false;
    };
  }, [id]);
  return loaded.id === id ? loaded.line : NO_LINE;
}

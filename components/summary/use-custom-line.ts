import { useEffect, useState } from 'react';
import { loadCustomLineDefinitionV2 } from '@/lib/custom-lines/store';
import { loadCustomLines } from '@/lib/custom-lines/v1-store';
import type { LoadedCustomLine } from '@/lib/engine/piece-types';

const NO_LINE: LoadedCustomLine = { customLine: null, earlierLine: null };

/** The custom line of the piece in the form that it was made in. */
export function useCustomLine(id: string | null): LoadedCustomLine {
  const [loaded, setLoaded] = useState({ id, line: NO_LINE });
  useEffect(() => {
    if (!id) return;
    let awaited = true;
    loadLine(id).then(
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

async function loadLine(id: string): Promise<LoadedCustomLine> {
  const line = await loadCustomLineDefinitionV2(id);
  if (line?.builder?.origin === 'v2_builder') return { customLine: line, earlierLine: null };
  const earlierLines = await loadCustomLines();
  return { customLine: null, earlierLine: earlierLines.find((earlier) => earlier.id === id) ?? null };
}

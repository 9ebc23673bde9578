import { useFocusEffect } from 'expo-router';
import { useCallback, useState } from 'react';
import { loadQuotedLine } from '@/lib/custom-lines/quoted-line';
import type { LoadedCustomLine } from '@/lib/engine/piece-types';
import { NO_LINE, type QuotedLines } from '@/lib/engine/quoted-lines';

/** The custom line of a piece in the form that it was made in, read at each focus: it can be changed meanwhile. */
export function useCustomLine(id: string | null): { line: LoadedCustomLine; loading: boolean } {
  const line = useCustomLines(id ? [id] : [])[id ?? ''];
  return { line: line ?? NO_LINE, loading: id !== null && !line };
}

/** Those of several pieces by their id; one that is being read is missing. The record is the same until one was read. */
export function useCustomLines(ids: readonly string[]): QuotedLines {
  const [lines, setLines] = useState<QuotedLines>({});
  // A list is another one at each drawing.
  const wanted = JSON.stringify([...new Set(ids)]);
  useFocusEffect(
    useCallback(() => {
      let awaited = true;
      const read = (JSON.parse(wanted) as string[]).map(async (id) => [id, await readLine(id)] as const);
      void Promise.all(read).then((entries) => {
        if (!awaited || entries.length === 0) return;
        // A line that was read before still serves.
        setLines((earlier) => Object.fromEntries(entries.map(([id, line]) => [id, line ?? earlier[id] ?? NO_LINE])));
      });
      return () => {
        awaited = false;
      };
    }, [wanted]),
  );
  return lines;
}

/** Null where it can't be read. */
const readLine = (id: string): Promise<LoadedCustomLine | null> =>
  loadQuotedLine(id).catch((error: unknown) => {
    console.error('Could not read the custom line:', error);
    return null;
  });

import { useFocusEffect } from 'expo-router';
import { useCallback, useState } from 'react';

/**
 * A custom line, read at each focus: it can be changed meanwhile. Where `read` fails or answers undefined, the page goes
 * on with the line that it has.
 */
export function useLineAtFocus<Line>(
  id: string | null,
  read: (id: string) => Promise<Line | undefined>,
): { loading: boolean; line: Line | null } {
  const [loading, setLoading] = useState(true);
  const [held, setHeld] = useState<{ id: string; line: Line } | null>(null);

  useFocusEffect(
    useCallback(() => {
      let active = true;
      const load = async (lineId: string) => {
        const line = await read(lineId);
        if (active && line !== undefined) setHeld({ id: lineId, line });
      };
      setLoading(true);
      (id ? load(id) : Promise.resolve())
        .catch((error: unknown) => console.error('Could not read the custom line:', error))
        .finally(() => {
          if (active) setLoading(false);
        });
      return () => {
        active = false;
      };
    }, [id, read]),
  );

  return { loading, line: held && held.id === id ? held.line : null };
}

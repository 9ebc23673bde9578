import { useCallback, useEffect, useRef, useState } from 'react';
import { usePinning } from '@/components/ui/use-pinning';

/**
 * A press leaves the field before it reaches the button: the page may only move once it has arrived, and with it those that
 * follow.
 */
const PRESS_MS = 1500;

/**
 * The live drawing while a measure is typed. Frozen, as its height would change with each digit. Where it is pinned it
 * folds too, to make room; where it scrolls with the page, the field would move away with it.
 */
export type Editing = 'folded' | 'frozen';

/** What the drawing does, null while nothing is typed. The fields report it. */
export function useEditing(): [Editing | null, (isEditing: boolean) => void] {
  const pins = usePinning();
  const [editing, setEditing] = useState<Editing | null>(null);
  const ending = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(ending.current), []);
  const report = useCallback(
    (isEditing: boolean) => {
      clearTimeout(ending.current);
      // Settled by the first field: in a phone's browser the keyboard makes the window lower.
      if (isEditing) setEditing((held) => held ?? (pins ? 'folded' : 'frozen'));
      else ending.current = setTimeout(() => setEditing(null), PRESS_MS);
    },
    [pins],
  );
  return [editing, report];
}

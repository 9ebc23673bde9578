import { useCallback, useEffect, useRef, useState } from 'react';

/** A press leaves the field before it reaches the button: the page may only move once it has arrived. */
const PRESS_MS = 250;

/** Whether a measure is being typed. The fields report it; the drawing stays folded meanwhile. */
export function useEditing(): [boolean, (editing: boolean) => void] {
  const [editing, setEditing] = useState(false);
  const ending = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(ending.current), []);
  const report = useCallback((isEditing: boolean) => {
    clearTimeout(ending.current);
    if (isEditing) setEditing(true);
    else ending.current = setTimeout(() => setEditing(false), PRESS_MS);
  }, []);
  return [editing, report];
}

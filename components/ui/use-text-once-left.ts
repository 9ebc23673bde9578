import { useEffect, useEffectEvent, useRef, useState } from 'react';

/**
 * A text that counts once its field is left: `take` gets what was typed. A field that was only visited goes on showing
 * `stored`. What this gives is for the field.
 */
export function useTextOnceLeft(stored: string, take: (typed: string) => void) {
  const [typed, setTyped] = useState<string | null>(null);
  // Android can hand over the last letter and the loss of the focus before the field is drawn again.
  const newest = useRef<string | null>(null);

  const type = (text: string | null) => {
    newest.current = text;
    setTyped(text);
  };
  const leave = () => {
    const text = newest.current;
    if (text === null) return;
    type(null);
    take(text);
  };

  // The browser's back button takes the field away without its being left.
  const leaveLast = useEffectEvent(leave);
  useEffect(() => () => leaveLast(), []);

  return { value: typed ?? stored, onChangeText: type, onBlur: leave };
}

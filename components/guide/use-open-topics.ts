import { useState } from 'react';

/** Which topics of a guide are open: at each visit the first alone. Any number can be. */
export function useOpenTopics(first: string) {
  const [open, setOpen] = useState<Readonly<Record<string, boolean>>>({ [first]: true });
  return {
    isOpen: (id: string) => open[id] ?? false,
    toggle: (id: string) => setOpen((latest) => ({ ...latest, [id]: !latest[id] })),
  };
}

import { useState } from 'react';

interface Named {
  id: string;
  name: string;
}

/** A row with a name is deleted once the user has confirmed it; only one asks at a time. A blank one just goes. */
export function useDeletion(remove: (id: string) => void) {
  const [pendingId, setPendingId] = useState<string | null>(null);
  const cancel = () => setPendingId(null);
  const confirm = (id: string) => {
    cancel();
    remove(id);
  };
  return {
    pendingId,
    cancel,
    confirm,
    ask: ({ id, name }: Named) => (name.trim() === '' ? confirm(id) : setPendingId(id)),
  };
}

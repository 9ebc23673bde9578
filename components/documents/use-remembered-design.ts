import { useEffect, useState } from 'react';
import { readDesignPreference, storeDesignPreference } from '@/lib/documents/design-preference';
import type { PdfDesignId } from '@/lib/documents/types';

/**
 * Starts the page with the design chosen last and remembers each later one. `onChange` must keep its identity, as a
 * state setter does: another one reads the preference again.
 */
export function useRememberedDesign(value: PdfDesignId, onChange: (design: PdfDesignId) => void) {
  const [remember, setRemember] = useState(true);
  // A preference that could not be read may still be there: only a choice of the user replaces it.
  const [mayStore, setMayStore] = useState(false);

  useEffect(() => {
    let shown = true;
    readDesignPreference()
      .then((stored) => {
        if (!shown) return;
        setRemember(stored.remember);
        if (stored.design) onChange(stored.design);
        setMayStore(true);
      })
      .catch((error) => console.error('PDF design read error:', error));
    return () => {
      shown = false;
    };
  }, [onChange]);

  useEffect(() => {
    if (!mayStore) return;
    storeDesignPreference({ remember, design: value }).catch((error) => console.error('PDF design error:', error));
  }, [mayStore, remember, value]);

  return {
    remember,
    chooseDesign: (design: PdfDesignId) => {
      setMayStore(true);
      onChange(design);
    },
    chooseRemember: (on: boolean) => {
      setMayStore(true);
      setRemember(on);
    },
  };
}

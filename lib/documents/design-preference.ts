/*
 * Keeps the chosen PDF design and whether to remember it under two keys of the key-value store.
 * Reading and storing queue on the same chain, so that a read doesn't see one key already written
 * and the other still old.
 */
import { keyValueStore } from '@/lib/platform/key-value';
import { serialChain } from '@/lib/storage/serial-chain';
import { isPdfDesignId } from './themes';
import type { PdfDesignId } from './types';

const PDF_DESIGN_STORAGE_KEY = '@tolvarinesca_pdf_design_preference';
const PDF_DESIGN_REMEMBER_KEY = '@tolvarinesca_pdf_design_remember';

export interface DesignPreference {
  remember: boolean;
  /** Null when none is remembered. */
  design: PdfDesignId | null;
}

const inTurn = serialChain();

/** Remembering is on until the user turns it off. Rejects when the preference can't be read. */
export const readDesignPreference = (): Promise<DesignPreference> =>
  inTurn(async () => {
    const remember = (await keyValueStore.get(PDF_DESIGN_REMEMBER_KEY)) !== 'false';
    const design = await keyValueStore.get(PDF_DESIGN_STORAGE_KEY);
    // An id that no design has any more counts as none.
    return { remember, design: remember && isPdfDesignId(design) ? design : null };
  });

export const storeDesignPreference = ({ remember, design }: DesignPreference): Promise<void> =>
  inTurn(async () => {
    await keyValueStore.set(PDF_DESIGN_REMEMBER_KEY, String(remember));
    // The id goes too when remembering is off, so turning it on later doesn't bring back an old
    // design.
    if (remember && design) await keyValueStore.set(PDF_DESIGN_STORAGE_KEY, design);
    else await keyValueStore.remove(PDF_DESIGN_STORAGE_KEY);
  });

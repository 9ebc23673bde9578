import { keyValueStore } from '@/lib/platform/key-value';
import { locks } from '@/lib/platform/locks';
import { isRecord } from '@/lib/records/is-record';
import { parseJson } from '@/lib/storage/parse-json';
import { serialChain } from '@/lib/storage/serial-chain';
import { newContract } from './contract';
import { createDefaultQuoteState } from './default-state';
import { hasPiece } from './pieces';
import type { QuoteState } from './types';

const KEY = '@tolvarinesca_unfinished_quotation_v1';

const inTurn = serialChain();

/**
 * Of several tabs only the first: the others would ask for what is open there, and write over it. Failures are logged:
 * the work itself goes on in memory.
 */
const inFirstTab = <T>(task: () => Promise<T>): Promise<T | null> =>
  inTurn(async () => {
    try {
      return (await locks.keep(KEY)) ? await task() : null;
    } catch (error) {
      console.error('Error keeping the unfinished quotation:', error);
      return null;
    }
  });

/** For the next start of the app, should this one end before the quotation is saved. */
export const storeUnfinished = (quote: QuoteState): Promise<void | null> =>
  // Photos have megabytes, and this runs after every typed word.
  inFirstTab(() =>
    keyValueStore.set(KEY, JSON.stringify({ ...quote, contract: { ...quote.contract, projectPhotos: [] } })),
  );

export const forgetUnfinished = (): Promise<void | null> => inFirstTab(() => keyValueStore.remove(KEY));

/** The quotation in whose midst the app ended the last time. What an earlier version didn't store is as in a new one. */
export const readUnfinished = (): Promise<QuoteState | null> =>
  inFirstTab(async () => {
    const stored = parseJson(await keyValueStore.get(KEY));
    if (!isRecord(stored)) return null;
    const quote: QuoteState = { ...createDefaultQuoteState(), ...stored };
    return hasPiece(quote) ? { ...quote, contract: { ...newContract(), ...quote.contract } } : null;
  });

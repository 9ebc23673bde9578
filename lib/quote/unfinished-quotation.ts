import { unfinishedWork } from '@/lib/storage/unfinished-work';
import { NO_CLIENT } from './client';
import { newContract } from './contract';
import { createDefaultQuoteState } from './default-state';
import { hasPiece } from './pieces';
import type { QuoteState } from './types';

const unfinished = unfinishedWork('@tolvarinesca_unfinished_quotation_v1');

/** Of the quotation that was last seen complete, but not saved. */
let unsaved: QuoteState['identity'] | null = null;

/** For the next start of the app, should this one end before the quotation is saved. */
export function storeUnfinished(quote: QuoteState): Promise<void> {
  unsaved = quote.identity;
  // Photos have megabytes, and this runs after every typed word.
  return unfinished.store({ ...quote, contract: { ...quote.contract, projectPhotos: [] } });
}

export function forgetUnfinished(): Promise<void> {
  unsaved = null;
  return unfinished.forget();
}

/** Whether the summary showed what the history doesn't hold: whoever leaves the quotation loses it. */
export const isUnfinished = ({ identity }: QuoteState): boolean => identity === unsaved;

/** The quotation in whose midst the app ended the last time. What isn't stored, or damaged, is as in a new one. */
export async function readUnfinished(): Promise<QuoteState | null> {
  const stored = Object.entries((await unfinished.read()) ?? {}).filter(([, value]) => value !== null);
  const quote: QuoteState = { ...createDefaultQuoteState(), ...Object.fromEntries(stored) };
  const { cliente, contract } = quote;
  return hasPiece(quote)
    ? { ...quote, cliente: { ...NO_CLIENT, ...cliente }, contract: { ...newContract(), ...contract } }
    : null;
}

/*
 * Follows an unfinished quotation through storing, reading and forgetting, with a store and locks
 * that live in memory. What the next start reads comes from the store, while `lastShown` answers
 * from a variable of the module. The two part ways once another tab holds the lock, which the
 * tests imitate with a flag.
 */
import { beforeEach, expect, test } from 'vitest';
import { memoryKeyValue } from '@/lib/platform/key-value/index.memory';
import { memoryLocks } from '@/lib/platform/locks/index.memory';
import { newContract } from './contract';
import { createDefaultQuoteState } from './default-state';
import { sampleUnit } from './quotation-fixture';
import type { QuoteState } from './types';
import { forgetUnfinished, lastShown, readUnfinished, storeUnfinished } from './unfinished-quotation';

/**
 * Copies made by spreading keep the same `identity` object, and by that `lastShown` knows the
 * quotation again.
 */
const quote: QuoteState = {
  ...createDefaultQuoteState(),
  ancho: 150,
  alto: 120,
  savedPieces: [sampleUnit()],
  terms: { discountText: '10' },
  contract: { ...newContract(), depositPercentText: '50', projectPhotos: ['data:image/jpeg;base64,AAAA'] },
};
const currentPiece = sampleUnit({ id: '2' });

// The quotation that the module itself holds isn't reset here, so a test has to store its own
// before it asks for it.
beforeEach(() => {
  memoryKeyValue.reset();
  memoryLocks.otherTabIsFirst = false;
});

test('the next start finds the pieces and what was agreed, but no photos, until the quotation is let go of', async () => {
  await storeUnfinished({ quote, currentPiece });
  const found = await readUnfinished();
  expect(found).toEqual({ quote: { ...quote, contract: { ...quote.contract, projectPhotos: [] } }, currentPiece });
  // In the quotation itself the calculation would be stored with each of its pieces.
  expect(found?.quote).not.toHaveProperty('currentPiece');
  await forgetUnfinished();
  expect(await readUnfinished()).toBeNull();
});

// Reading drops null entries before it lays the rest over a default state, so they can't replace
// its values.
test.each([null, undefined])('what is not stored is as in a new quotation, %s', async (nothing) => {
  const older = { ...quote, cliente: nothing, terms: nothing, contract: nothing } as never as QuoteState;
  await storeUnfinished({ quote: older, currentPiece: nothing as never });
  const found = { quote: { ...quote, terms: {}, contract: newContract() }, currentPiece: null };
  expect(await readUnfinished()).toEqual(found);
});

test('a piece of an older quotation, as an earlier version marked it, keeps the hardware that it was sold with', async () => {
  const marked = { ...sampleUnit(), hasSharedCosts: true };
  // The mark sits on two levels, as reading converts the sold form inside a piece too.
  const changed = { ...marked, soldAs: marked };
  await storeUnfinished({
    quote: { ...quote, savedPieces: [marked], activePieceBefore: changed },
    currentPiece: marked,
  });
  const sold = { ...sampleUnit(), savedPrice: null };
  expect(await readUnfinished()).toMatchObject({
    quote: { savedPieces: [sold], activePieceBefore: { ...sold, soldAs: sold } },
    currentPiece: sold,
  });
});

test('a second tab neither asks for what is open in the first nor writes over it', async () => {
  await storeUnfinished({ quote, currentPiece });
  memoryLocks.otherTabIsFirst = true;
  expect(await readUnfinished()).toBeNull();
  // This reaches the module's variable, but not the stored record, which keeps its width of 150.
  await storeUnfinished({ quote: { ...quote, ancho: 90 }, currentPiece });
  // Its own quotation it can go on with all the same.
  expect(lastShown(quote)).toMatchObject({ quote: { ancho: 90 } });
  // A default state brings an `identity` of its own, so it doesn't match.
  expect(lastShown(createDefaultQuoteState())).toBeNull();
  await forgetUnfinished();
  expect(lastShown(quote)).toBeNull();
  memoryLocks.otherTabIsFirst = false;
  // Forgetting in the second tab has left the first tab's record in place.
  expect(await readUnfinished()).toMatchObject({ quote: { ancho: 150 } });
});

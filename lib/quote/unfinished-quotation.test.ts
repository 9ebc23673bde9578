import { beforeEach, expect, test } from 'vitest';
import { memoryKeyValue } from '@/lib/platform/key-value/index.memory';
import { memoryLocks } from '@/lib/platform/locks/index.memory';
import { newContract } from './contract';
import { createDefaultQuoteState } from './default-state';
import { sampleUnit } from './quotation-fixture';
import type { QuoteState } from './types';
import { forgetUnfinished, readUnfinished, storeUnfinished } from './unfinished-quotation';

const quote: QuoteState = {
  ...createDefaultQuoteState(),
  ancho: 150,
  alto: 120,
  savedPieces: [sampleUnit()],
  terms: { discountText: '10' },
  contract: { ...newContract(), depositPercentText: '50', projectPhotos: ['data:image/jpeg;base64,AAAA'] },
};

beforeEach(() => {
  memoryKeyValue.reset();
  memoryLocks.otherTabIsFirst = false;
});

test('the next start finds the pieces and what was agreed, but no photos, until the quotation is let go of', async () => {
  await storeUnfinished(quote);
  expect(await readUnfinished()).toEqual({ ...quote, contract: { ...quote.contract, projectPhotos: [] } });
  await forgetUnfinished();
  expect(await readUnfinished()).toBeNull();
});

test.each([null, undefined])('what is not stored is as in a new quotation, %s', async (nothing) => {
  await storeUnfinished({ ...quote, cliente: nothing, terms: nothing, contract: nothing } as never as QuoteState);
  expect(await readUnfinished()).toEqual({ ...quote, terms: {}, contract: newContract() });
});

test('a second tab neither asks for what is open in the first nor writes over it', async () => {
  await storeUnfinished(quote);
  memoryLocks.otherTabIsFirst = true;
  expect(await readUnfinished()).toBeNull();
  await storeUnfinished({ ...quote, ancho: 90 });
  await forgetUnfinished();
  memoryLocks.otherTabIsFirst = false;
  expect(await readUnfinished()).toMatchObject({ ancho: 150 });
});

/*
 * Checks that serial chains made for the same record take turns with each other, not just within
 * themselves.
 */
import { expect, test } from 'vitest';
import { serialChain } from './serial-chain';

test('changes of one record lose nothing, be they made in one tab or in two, and one that fails stops no other', async () => {
  let stored = 0;
  const add = async () => {
    const read = stored;
    // Lets tasks that overlap read the same value, which would lose an addition.
    await new Promise((resolve) => setTimeout(resolve));
    stored = read + 1;
  };
  const [tab, otherTab] = [serialChain('record'), serialChain('record')];
  const failing = expect(tab(() => Promise.reject(new Error('full')))).rejects.toThrow('full');
  await Promise.all([failing, tab(add), otherTab(add), tab(add), otherTab(add)]);
  expect(stored).toBe(4);
});

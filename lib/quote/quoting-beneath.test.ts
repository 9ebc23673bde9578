/*
 * Checks that wizard steps count as waiting only above the last home screen in the stack.
 */
import { expect, test } from 'vitest';
import { isQuotingBeneath } from './quoting-beneath';

// The last name is the screen on top.
test.each([
  [true, ['(tabs)', 'quote/client-data', 'quote/select-line', 'custom-lines', 'custom-line-builder']],
  [false, ['(tabs)', 'custom-lines', 'custom-line-builder']],
  [false, ['(tabs)', 'quote/client-data', 'quote/select-line', 'custom-lines', '(tabs)', 'custom-line-builder']],
])('a quotation waits under the builder: %s for %j', (waits, names) => {
  expect(isQuotingBeneath(names.map((name) => ({ name })))).toBe(waits);
});

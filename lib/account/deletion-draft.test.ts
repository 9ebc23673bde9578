/*
 * Checks when a deletion counts as confirmed, and that a draft never passes from one account to
 * another.
 */
import { expect, test } from 'vitest';
import { ANA } from '@/e2e/server/state';
import { draftFor, EMPTY_DELETION_DRAFT, isConfirmed } from './deletion-draft';

// Case and outer spaces are forgiven, but a doubled inner space is not, and the box must be ticked
// too.
test.each([
  [' eliminar mi cuenta ', true, true],
  ['ELIMINAR MI CUENTA', false, false],
  ['ELIMINAR  MI CUENTA', true, false],
  ['ELIMINAR MI', true, false],
])('%j with the box %j confirms: %j', (phrase, understood, confirmed) => {
  expect(isConfirmed({ ...EMPTY_DELETION_DRAFT, phrase, understood })).toBe(confirmed);
});

test('what was entered holds for one account only', () => {
  const entered = { ...draftFor(ANA, EMPTY_DELETION_DRAFT), phrase: 'ELIMINAR MI CUENTA', understood: true };
  // While the account is read again nobody may seem signed in.
  expect(draftFor({ ...ANA, name: 'Ana T.' }, draftFor(null, entered))).toEqual(entered);
  // Another id empties the phrase and the box, and the error names the account now open.
  const taken = draftFor({ ...ANA, id: 8, email: 'luis@taller.example' }, entered);
  expect(taken).toMatchObject({ accountId: 8, phrase: '', understood: false });
  expect(taken.error).toContain('luis@taller.example');
});

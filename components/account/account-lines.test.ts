/*
 * Compares the values of `accountLines` in property order: initial, name, email, method. A field
 * that a case omits comes from `ANA`, as `loginMethod` does in the second.
 */
import { expect, test } from 'vitest';
import { ANA } from '@/e2e/server/state';
import { accountLines } from './account-lines';

test.each([
  [{ name: 'álvaro', email: 'x@y.mx', loginMethod: 'google' }, ['Á', 'álvaro', 'x@y.mx', 'GOOGLE']],
  [{ name: '', email: 'luis@taller.mx' }, ['L', 'Cuenta verificada', 'luis@taller.mx', 'GOOGLE']],
  [{ name: null, email: null, loginMethod: '' }, ['C', 'Cuenta verificada', 'Identidad OAuth verificada', 'OAUTH']],
])('%j reads %j', (user, lines) => {
  expect(Object.values(accountLines({ ...ANA, ...user }))).toEqual(lines);
});

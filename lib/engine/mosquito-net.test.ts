/*
 * Checks that 1.5 × 1.2 metres at 250 cost 450 each.
 */
import { expect, test } from 'vitest';
import { calcMosquitero } from './mosquito-net';

test('insect screens are charged by the square metre, each', () => {
  expect(calcMosquitero(150, 120, 2, 250)).toMatchObject({ cantidad: 2, precioUnitario: 450, precioTotal: 900 });
});

import { expect, test } from 'vitest';
import { twoLeafConfigOf } from './product-choices';

const national = { producto: 'ventana_corrediza', linea: 'linea_nacional', pulgadas: '2_pulgadas' } as const;

// A sash window that was chosen before stays chosen on the screen, whatever the piece becomes.
test.each([
  [national, 2, 'guillotina'],
  [national, 3, 'fija_corrediza'],
  [{ ...national, pulgadas: '3_pulgadas' } as const, 2, 'fija_corrediza'],
  [{ ...national, linea: 'serie_4600' } as const, 2, 'fija_corrediza'],
])('%o with %i leaves, last a sash window, becomes %s', (product, leaves, config) => {
  expect(twoLeafConfigOf(product, leaves, 'guillotina')).toBe(config);
});

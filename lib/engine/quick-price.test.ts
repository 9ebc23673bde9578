import { expect, test } from 'vitest';
import { DEFAULT_SETTINGS } from '@/lib/settings/defaults';
import { calcCotizacionRapida } from './quick-price';
import type { LineId, ProductId } from './types';

const estimate = (product: ProductId, line: LineId) =>
  calcCotizacionRapida(150, 120, 2, product, line, '3_pulgadas', 'claro', 'fijo_corredizo', DEFAULT_SETTINGS);

test.each<[ProductId, LineId, number]>([
  // Aluminium or frames, glass or plastic, hardware.
  ['ventana_corrediza', 'linea_nacional', 1391.28 + 540 + 463],
  ['ventana_corrediza', 'serie_4600', 1666.5 + 540 + 579],
  ['cancel_bano', 'linea_nacional', 817.89 + 780 + 404],
])('%s of %s is estimated at %d', (product, line, cost) => {
  expect(estimate(product, line).costoEstimado).toBeCloseTo(cost, 2);
});

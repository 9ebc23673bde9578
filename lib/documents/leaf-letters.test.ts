/*
 * Checks which letter getLeafLabels gives each leaf, from the product, line, number of leaves and
 * optional layouts.
 */
import { expect, test } from 'vitest';
import { getLeafLabels } from './leaf-letters';

// The expected letters come first and name the test. The cancel_bano row passes two differing
// layouts and expects the fourth argument's.
test.each([
  ['FCCF', getLeafLabels('ventana_corrediza', 'linea_nacional', 4)],
  ['CCCCC', getLeafLabels('ventana_corrediza', 'linea_nacional', 5)],
  ['CC', getLeafLabels('ventana_corrediza', 'linea_nacional', 2, undefined, 'dos_corredizas')],
  ['CFC', getLeafLabels('corrediza_3500', 'serie_3500', 3)],
  ['CCCC', getLeafLabels('corrediza_8500', 'serie_8500', 4)],
  ['FC', getLeafLabels('cancel_bano', 'linea_nacional', 2, 'fijo_corredizo', 'dos_corredizas')],
  ['FF', getLeafLabels('fijo_tubular_3500', 'serie_3500', 2)],
  ['O', getLeafLabels('puerta_oscilobatiente_4000', 'serie_4000', 1)],
  ['AA', getLeafLabels('puerta_2hojas_1400', 'serie_1400', 2)],
])('%s', (letters, leaves) => expect(leaves.join('')).toBe(letters));

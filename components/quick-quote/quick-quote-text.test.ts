/*
 * Checks the wording of the shared message and the correction of the leaves when a line or product
 * changes.
 */
import { expect, test } from 'vitest';
import { FIRST_CHOICE, withChanges } from './quick-choices';
import { quickQuoteText } from './quick-quote-text';

/**
 * Measures and price are texts already, as the message does no formatting.
 */
const written = { width: '150 cm', height: '120 cm', price: '$1,160.00' };

test('the message names what the price is for', () => {
  expect(quickQuoteText({ ...written, choice: FIRST_CHOICE, taxed: true })).toBe(
    `*Cotización Rápida - Tolvarinesca ORBE*
Producto: Ventana / Cancel Corredizo
Medidas: 150 cm × 120 cm
Hojas: 2
Vidrio: Claro

*Precio estimado: $1,160.00 (IVA incluido)*`,
  );
  // For a bath the configuration takes the place of leaves and glass, with the blank line kept
  // before the price.
  const bath = quickQuoteText({ ...written, choice: { ...FIRST_CHOICE, product: 'cancel_bano' }, taxed: false });
  expect(bath).toContain('\nConfig: Fijo + Corredizo\n\n*Precio estimado: $1,160.00*');
  expect(bath).not.toMatch(/Hojas|Vidrio/);
});

test('a line that makes no six leaves is estimated with two, as is a window after a door of one', () => {
  const six = withChanges(FIRST_CHOICE, { line: 'serie_4600', leaves: 6 });
  expect(withChanges(six, { line: 'linea_nacional' }).leaves).toBe(2);
  // Four leaves are made in both lines, so the number has to survive the change.
  expect(withChanges({ ...six, leaves: 4 }, { line: 'linea_nacional' }).leaves).toBe(4);
  const door = withChanges(FIRST_CHOICE, { product: 'puerta_abatible', leaves: 1 });
  expect(door.leaves).toBe(1);
  expect(withChanges(door, { product: 'ventana_corrediza' }).leaves).toBe(2);
});

import { expect, test } from 'vitest';
import { FIRST_CHOICE, withLine } from './quick-choices';
import { quickQuoteText } from './quick-quote-text';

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
  const bath = quickQuoteText({ ...written, choice: { ...FIRST_CHOICE, product: 'cancel_bano' }, taxed: false });
  expect(bath).toContain('\nConfig: Fijo + Corredizo\n\n*Precio estimado: $1,160.00*');
  expect(bath).not.toMatch(/Hojas|Vidrio/);
});

test('a line that makes no six leaves is estimated with two', () => {
  const six = { ...withLine(FIRST_CHOICE, 'serie_4600'), leaves: 6 };
  expect(withLine(six, 'linea_nacional').leaves).toBe(2);
  expect(withLine({ ...six, leaves: 4 }, 'linea_nacional').leaves).toBe(4);
});

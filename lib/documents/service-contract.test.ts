/*
 * Checks that the contract's figures, its terms and its signatures agree with each other. Most
 * cases vary only the deposit, and look for it both in the totals and in the wording of the terms.
 */
import { expect, test } from 'vitest';
import { NO_CLIENT } from '@/lib/quote/client';
import { fixtureData, fixturePiece, textsOf } from './document-fixture';
import { buildContractHtml } from './service-contract';
import type { PdfData } from './types';

/**
 * Each case starts from a total of 10,000 and may override any field, as its data is spread last.
 */
const contract = (data: Partial<PdfData> = {}) =>
  buildContractHtml(fixtureData([fixturePiece()], { precioRecomendado: 10_000, ...data }));

// A deposit above the total isn't cut down: 10,000 − 12,000 gives a balance of −2,000. With a
// deposit of zero both rows are gone, so the terms follow the total directly.
test.each([
  [
    'a part of the total',
    { anticipoPorcentaje: 50 },
    '|Anticipo (50%):|$5,000.00|Saldo restante:|$5,000.00|',
    'Anticipo del 50% antes',
  ],
  [
    'an amount',
    { anticipoMonto: 2500 },
    '|Anticipo:|$2,500.00|Saldo restante:|$7,500.00|',
    'Anticipo de $2,500.00 antes',
  ],
  [
    'more than the total',
    { anticipoMonto: 12_000 },
    '|Anticipo:|$12,000.00|Saldo restante:|-$2,000.00|',
    'Anticipo de $12,000.00 antes',
  ],
  ['nothing', { anticipoMonto: 0 }, '|TOTAL:|$10,000.00|Terminos y Condiciones|', 'Sin anticipo 3.-'],
])('the client pays %s in advance, and the terms say the same', (_, deposit, expected, inTerms) => {
  expect(textsOf(contract(deposit))).toContain(expected);
  expect(textsOf(contract(deposit))).toContain(
    `|Gracias por la Preferencia!!! 1.- Duracion de la Oferta 15 dias 2.- ${inTerms}`,
  );
});

// Only the sentence after the number is replaced, so "2.- " stays in front of it.
test.each([
  [{ anticipoPorcentaje: 50 }, '2.- 50% in advance before production'],
  [{ anticipoMonto: 2500 }, '2.- $2,500.00 in advance before production'],
  [{ anticipoMonto: 0 }, '2.- No deposit'],
])('terms that the workshop took over in another language say %j too', (deposit, line) => {
  const pdfCondiciones = '2.- 70% in advance before production';
  expect(textsOf(contract({ pdfCondiciones, ...deposit }))).toContain(`|${line}|`);
});

// These words begin like the app's sentence but don't contain all of it, so the 70% stands
// although 50% was agreed.
test('the deposit in terms that the workshop wrote itself stays', () => {
  const pdfCondiciones = 'Anticipo del 70%, sin excepción.';
  expect(textsOf(contract({ pdfCondiciones, anticipoPorcentaje: 50 }))).toContain(`|${pdfCondiciones}|`);
});

// A missing name is a dash in the client's card, but a caption under the signature line.
test('both parties find their names, the terms and the photos above their signatures, in Spanish', () => {
  const photo = 'data:image/jpeg;base64,AAAA';
  const page = contract({ cliente: NO_CLIENT, language: 'en', brandName: 'Vidrios <Sol>', fotosProyecto: [photo] });
  const texts = textsOf(page);
  expect(texts).toContain('|CONTRATO DE SERVICIO|Datos del Cliente|Nombre:|-|');
  expect(texts).toMatch(/\|Gracias por la Preferencia!!! 1\.- .*\|Evidencia Fotografica del Proyecto\|/);
  expect(texts).toContain('|Prestador del Servicio|Vidrios &lt;Sol&gt;|Cliente|Nombre del cliente|');
  expect(page).toContain(`<img src="${photo}"`);
  expect(textsOf(contract())).not.toContain('Evidencia');
});

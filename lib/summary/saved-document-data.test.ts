/*
 * Builds the papers of a stored quotation and its cutting order, and checks them against figures
 * that can be worked out by hand. One record serves all tests, and each takes away or replaces
 * what an older or different quotation would have. The quotation's papers must keep to the time of
 * the sale, while the cutting order follows the workshop of now.
 */
import { expect, test } from 'vitest';
import { setCustomBuilderBarLength } from '@/lib/custom-lines/builder/profiles';
import { fixtureLine } from '@/lib/custom-lines/line-fixture';
import { fixtureBundle } from '@/lib/custom-lines/piece/bundle-fixture';
import { getCommercialTotals } from '@/lib/documents/commercial-blocks';
import type { Quotation } from '@/lib/quote/quotation';
import { samplePiece, sampleQuotation } from '@/lib/quote/quotation-fixture';
import { DEFAULT_SETTINGS } from '@/lib/settings/defaults';
import { buildSavedCuttingOrder, buildSavedQuotationPdfData } from './saved-document-data';

/**
 * Differs from `then` in both language and unit, so that a result shows which of them was used.
 */
const now = { language: 'en', measurementPreferences: { unit: 'in', inchPrecision: 16 } } as const;
const then = { language: 'es', measurementPreferences: { unit: 'cm', inchPrecision: 16 } } as const;

/**
 * The figures agree with each other: 1000 + 200 = 1200, less 10 percent is 1080, plus 16 percent
 * tax is 1252.8. The four panes belong to both units of the first piece.
 */
const saved = sampleQuotation({
  piezas: [samplePiece({ cantidad: 2 }), samplePiece({ id: '2' })],
  cortesPorPieza: [[{ perfil: 'Riel', medida: 150, cantidad: 2 }]],
  panelFillAreas: [{ ancho: 70, alto: 110, cantidad: 4, material: 'vidrio', piezaId: '1' }],
  precioBase: 1000,
  costosAdicionales: 200,
  descuentoTipo: 'porcentaje',
  descuentoValor: 10,
  precioRecomendado: 1080,
  precioConIva: 1252.8,
  ivaActivo: true,
  porcentajeIva: 16,
  presentationSnapshot: then,
});

test('the papers come to the saved total, in the saved language and units', () => {
  const data = buildSavedQuotationPdfData(saved, DEFAULT_SETTINGS, now);
  // Worked out again from the terms, so a wrong base price or tax rate would show here.
  expect(getCommercialTotals(data).total).toBe(1252.8);
  // Without a price for each piece both get the same share, though the first stands for two units.
  expect(data).toMatchObject({ ...then, preciosPorPieza: [500, 500], preciosConIvaPorPieza: [626.4, 626.4] });
  expect(
    buildSavedQuotationPdfData({ ...saved, presentationSnapshot: undefined }, DEFAULT_SETTINGS, now),
  ).toMatchObject(now);
});

test('the papers of an older quotation, which holds only its price after the terms, come to that price', () => {
  // The base has to be found backwards: 1080 / 0.9 = 1200, less 200 is 1000.
  const silent = { precioBase: null, porcentajeIva: null, cortesPorPieza: undefined, herrajesPorPieza: undefined };
  const older = { ...saved, ...silent } as unknown as Quotation;
  const data = buildSavedQuotationPdfData(older, DEFAULT_SETTINGS, now);
  expect(getCommercialTotals(data).total).toBe(1252.8);
  expect(data).toMatchObject({ precioRecomendado: 1000, cortesPorPieza: [], herrajesPorPieza: [] });
  // One more concept goes the same way: 1530 / 0.9 = 1700, less 200 and 500 is 1000 again.
  const concepts = { precioRecomendado: 1530, conceptosAdicionales: [{ concepto: 'Andamio', monto: 500 }] };
  expect(buildSavedQuotationPdfData({ ...older, ...concepts }, DEFAULT_SETTINGS, now).precioRecomendado).toBe(1000);
  // Without its type the discount of 10 is an amount, so a base of 890 leads to the same 1080.
  const asAmount = buildSavedQuotationPdfData({ ...older, descuentoTipo: undefined }, DEFAULT_SETTINGS, now);
  expect(getCommercialTotals(asAmount).total).toBe(1252.8);
});

test('the cutting order is written as the workshop reads now, with the panes of one unit', () => {
  const order = buildSavedCuttingOrder(saved, DEFAULT_SETTINGS, now);
  expect(order).toMatchObject({ ...now, colorAluminio: 'blanco' });
  expect(order.vidriosPorPieza[0]?.vidrios).toMatchObject([{ ancho: 70, alto: 110, cantidad: 2 }]);
  // Two cuts of 150 for each of two units.
  expect(order.barrasSummary?.totalUtilizadoCm).toBe(600);

  // A piece without a quantity counts as one unit, which gets all four panes.
  const uncounted = { ...saved, piezas: [samplePiece({ cantidad: undefined })] };
  const [glass] = buildSavedCuttingOrder(uncounted, DEFAULT_SETTINGS, now).vidriosPorPieza;
  expect(glass?.vidrios).toMatchObject([{ cantidad: 4 }]);
});

test("a saved quotation is cut from the bars that its line has now, or had when it can't be quoted any more", () => {
  const line = fixtureLine();
  // Two cuts of 290 find room on a bar of 600, but not on one of 580.
  const customLineBundle = fixtureBundle({ line, baseCm: 290 });
  const sold = { ...saved, piezas: [samplePiece({ producto: 'custom_line', customLineBundle })] };
  // Called without a line, it offers none, and the bars that the piece was saved with count.
  const framesOf = (...offered: (typeof line)[]) =>
    buildSavedCuttingOrder(sold, DEFAULT_SETTINGS, now, offered).barrasSummary?.grupos[0]?.cantidadBarras;
  expect([framesOf(setCustomBuilderBarLength(line, 580)), framesOf()]).toEqual([2, 1]);
});

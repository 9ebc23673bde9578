/*
 * Checks that summary, cutting order and stock requirements come to the same number of plank bars
 * for a quotation, and that the order names the right way of charging. Each case is a list of
 * pieces that goes through all three calculations.
 */
import { expect, test } from 'vitest';
import { buildAlumineroHtml } from '@/lib/documents/cutting-order/cutting-order';
import { textsOf } from '@/lib/documents/document-fixture';
import { stockOf } from '@/lib/inventory/inventory-fixture';
import { buildQuotationInventoryRequirements } from '@/lib/inventory/requirements/requirements';
import { samplePiece, sampleQuotation } from '@/lib/quote/quotation-fixture';
import type { QuoteState } from '@/lib/quote/types';
import { DEFAULT_SETTINGS as settings } from '@/lib/settings/defaults';
import { buildSavedCuttingOrder } from './saved-document-data';
import { quotationOf } from './summary-fixture';

/**
 * The changes are spread last, so that a case can replace the linear charge.
 */
const door = (ancho: number, changes: Partial<QuoteState> = {}): Partial<QuoteState> => ({
  producto: 'puerta_abatible',
  hojas: 1,
  ancho,
  alto: 210,
  panelFillType: 'duela_sencilla',
  panelFillChargeMethod: 'linear',
  ...changes,
});
const byBars = { panelFillChargeMethod: 'bars' } as const;
const OWN = 'método propio de cada pieza';

// The last column lists the charges as the page prints them, the whole quotation first and then
// its groups. Two doors of one finish make one group, which is as mixed as the whole; in two
// finishes only the whole is mixed.
test.each<[string, Partial<QuoteState>[], number, string[]]>([
  ['charged in both ways', [door(90), door(75, byBars)], 4, [OWN, OWN]],
  [
    'each finish in its own way',
    [door(90), door(75, { ...byBars, panelFillColor: 'nogal' })],
    5,
    [OWN, 'metros usados', 'barras completas'],
  ],
  // The piece that was edited last names the quotation's own way.
  [
    'beside pieces without planks',
    [
      door(90, byBars),
      door(75, {
        gridPerSheet: { 0: { firstType: 'V', intermediosH: 0, intermediosV: 1 } },
        gridSections: { '0-0-0': { tipo: 'vidrio' } },
      }),
      { ancho: 150, alto: 120, panelFillChargeMethod: 'linear' },
    ],
    3,
    ['barras completas', 'barras completas'],
  ],
])('summary, cutting order and stock count the same bars of planks: %s', (_, pieces, bars, charges) => {
  const { quotation, planksToCut } = quotationOf(pieces);
  const planned = buildQuotationInventoryRequirements(quotation, stockOf()).flatMap((need) =>
    need.category === 'duela' && 'plannedBars' in need ? need.plannedBars : [],
  );
  const page = textsOf(buildAlumineroHtml(buildSavedCuttingOrder(quotation, settings, settings)));
  expect([planksToCut.totalBars, planned.length]).toEqual([bars, bars]);
  // Planks and metres may be any number here, only the bars are fixed.
  expect(page).toMatch(new RegExp(`OPTIMIZACIÓN GLOBAL\\|\\d+ duelas · [\\d.]+ m · ${bars} barras\\|`));
  // Comparing the full list also fails on a group too many.
  expect([...page.matchAll(/· Cobro: ([^|]*)/g)].map(([, charge]) => charge)).toEqual(charges);
});

// `toMatchObject` compares the length of arrays too, so exactly one group is expected, with the
// method given to the quotation.
test('planks of an older piece are charged as its quotation says', () => {
  const piezas = [samplePiece({ panelFillType: 'duela_sencilla' })];
  const quotation = sampleQuotation({ piezas, panelFillChargeMethod: 'bars' });
  const { panelFillSummary } = buildSavedCuttingOrder(quotation, settings, settings);
  expect(panelFillSummary).toMatchObject({ method: 'bars', mixedMethods: false, groups: [{ method: 'bars' }] });
});

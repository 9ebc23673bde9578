/*
 * Follows quotations from the summary to the record, to paper and back into the editor, and checks
 * that the figures survive each step. Most tests save with the prices of one day and reopen with
 * those of a later one, in which margin, glass, tax, language and region have changed. A saved
 * price has to hold until the user changes the piece or asks for the price of today. Bars that
 * pieces share are the hard case, because one piece can move the cost of another.
 */
import { expect, test } from 'vitest';
import { buildAlumineroHtml } from '@/lib/documents/cutting-order/cutting-order';
import { textsOf } from '@/lib/documents/document-fixture';
import { buildContractHtml } from '@/lib/documents/service-contract';
import { buildHtml } from '@/lib/documents/workshop-quotation';
import { createEmptyDoorAccessories } from '@/lib/engine/door-accessories';
import { cleanImportedQuotation } from '@/lib/history/import-quotation';
import { type ContractExtras, newContract } from '@/lib/quote/contract';
import { beginEditingSavedPieceState } from '@/lib/quote/edit-piece';
import { sanitizeHardwarePreferences } from '@/lib/quote/edited-hardware';
import { sumOfLines } from '@/lib/quote/piece-lines';
import type { Quotation } from '@/lib/quote/quotation';
import { duplicateSavedPieceState } from '@/lib/quote/pieces';
import { beginAddingQuotationPieceState, beginEditingQuotationPieceState } from '@/lib/quote/reopen-quotation';
import { removeQuotationPiece, updateQuotationPieceQuantity } from '@/lib/quote/saved-quotation-pieces';
import { withPriceOfToday } from '@/lib/quote/sold-form';
import type { QuoteState } from '@/lib/quote/types';
import { withNewPlacement } from '@/lib/quote-design/door-accessory-edits';
import { doorAccessoriesToEdit } from '@/lib/quote-design/door-accessory-prices';
import { withoutElement } from '@/lib/quote-design/door-elements';
import { DEFAULT_SETTINGS as settings } from '@/lib/settings/defaults';
import { isOldPrice } from './price-of-today';
import { buildSavedCuttingOrder, buildSavedQuotationPdfData } from './saved-document-data';
import { isSameQuotation } from './same-quotation';
import { quotationOf, summaryOf, TODAY } from './summary-fixture';

/**
 * The moment at which saved quotations are opened again, mostly together with `LATER_PRICES`.
 */
const LATER = new Date(2026, 2, 9, 13);
/** What the workshop may have changed since. */
const LATER_PRICES: typeof TODAY = {
  settings: {
    ...settings,
    porcentajeUtilidad: 50,
    precioClaro: 360,
    porcentajeIva: 8,
    language: 'en',
    measurementPreferences: { unit: 'in', inchPrecision: 16 },
    regionalConfig: { countryCode: 'US', locale: 'en-US', currencyCode: 'MXN' },
  },
  customLine: {
    ...TODAY.customLine,
    hardware: TODAY.customLine.hardware.map((item) => ({ ...item, unitPrice: 17.5 })),
  },
};
/**
 * The spread is shallow: this one price replaces whatever else `solera_lisa` had.
 */
const BAR_PRICES = { ...settings.doorAccessoryPrices, solera_lisa: { aluminio_brillante: 300 } };
/**
 * Nothing is enabled in it, so the doors below say only what they add.
 */
const accessories = createEmptyDoorAccessories();

/** Doors that share plank bars but not their sill bar, windows with nets, and pieces of a workshop's own line. */
const PIECES: Partial<QuoteState>[] = [
  {
    producto: 'puerta_abatible',
    hojas: 1,
    ancho: 95.5,
    alto: 212.5,
    cantidad: 3,
    colorAluminio: 'nogal',
    panelFillType: 'duela_sencilla',
    panelFillChargeMethod: 'bars',
    doorAccessories: {
      ...accessories,
      solera: { ...accessories.solera, enabled: true, barQuantity: 2, unitPricePerBar: 350 },
    },
  },
  { ancho: 150.5, alto: 120.3, cantidad: 7, mosquiteroCantidad: 1 },
  {
    producto: 'custom_line',
    linea: 'linea_personalizada',
    ancho: 177.7,
    alto: 122.2,
    cantidad: 2,
    customLineId: 'line',
    customVariantId: 'window',
    customFinishId: 'natural',
    customProfileFinishSelections: { marco: 'natural', hoja: 'natural' },
  },
];

/**
 * The texts of quotation, contract and cutting order, in this order, which the slice in the first
 * test depends on. The settings also serve as the current presentation, since they have its two
 * fields.
 */
function papersOf(quotation: Quotation): string[] {
  const document = buildSavedQuotationPdfData(quotation, settings, settings);
  const order = buildSavedCuttingOrder(quotation, settings, settings);
  return [buildHtml(document), buildContractHtml(document), buildAlumineroHtml(order)].map(textsOf);
}

// By percentage, by amount, and by amount with none typed.
test.each<Partial<ContractExtras>>([
  { depositPercentText: '50' },
  { depositMode: 'monto', depositAmountText: '5000' },
  { depositMode: 'monto' },
])('a saved quotation prints and reopens with the figures that the summary showed, deposit %o', (deposit) => {
  // Fractions and cents in the terms bring out any rounding that differs between the summary and
  // the record.
  const terms = {
    summaryIvaActivo: true,
    discountText: '7.5',
    otherExpensesText: '1234.56',
    conceptRows: [{ concepto: 'Andamio', monto: '800' }],
    clientNotes: 'Sin pintura',
  };
  const { document, quotation, quoteTotals, rollUp } = quotationOf(PIECES, {
    terms,
    contract: { ...newContract(), ...deposit },
  });
  // The costs have to be the sums of the lines, so that the record agrees with the pieces it
  // lists.
  expect(quotation).toMatchObject({
    precioConIva: quoteTotals.total,
    porcentajeIva: settings.porcentajeIva,
    descuentoMonto: quoteTotals.discountAmount,
    costoTotal: sumOfLines(rollUp.rolledUpPieces, 'costoTotal'),
    precioMinimo: sumOfLines(rollUp.rolledUpPieces, 'precioMinimo'),
  });
  const papers = papersOf(quotation);
  // Only these two can be compared with the live document. The cutting order is checked below,
  // against that of each reopened quotation.
  expect(papers.slice(0, 2)).toEqual([textsOf(buildHtml(document)), textsOf(buildContractHtml(document))]);
  // The opened piece goes through the editor and the others stay as saved, so each has to be
  // opened once.
  for (const { id } of quotation.piezas) {
    const reopened = summaryOf(beginEditingQuotationPieceState(quotation, 'edit', id));
    expect(papersOf(reopened.quotation)).toEqual(papers);
  }
  // Text and back, as through a file: keys with an undefined value are gone afterwards.
  const restored = cleanImportedQuotation(JSON.parse(JSON.stringify(quotation)));
  // Older pieces don't name these. That a window has a net then follows only from its cost in the
  // snapshot.
  const silent = { windowOpening: undefined, mosquiteroCantidad: undefined };
  const older = { ...quotation, piezas: quotation.piezas.map((piece) => ({ ...piece, ...silent })) };
  for (const stored of [quotation, ...restored, older]) expectSameWhenOpened(stored);
});

/**
 * Opens each piece under later prices, does what looking around in the editor does, and expects
 * the same quotation. Costs may differ, as `isSameQuotation` leaves them out, but what the client
 * was told may not.
 */
function expectSameWhenOpened(quotation: Quotation) {
  for (const { id } of quotation.piezas) {
    const opened = beginEditingQuotationPieceState(quotation, 'edit', id);
    // The door's step leaves the price in it at which a first bar would be sold now, also after a plate was taken back.
    const door = doorAccessoriesToEdit(opened.doorAccessories, opened.hojas, BAR_PRICES);
    // Hangs a plate and takes it back, which must not count as a change.
    const doorAccessories = withoutElement(withNewPlacement(door, 'adaptador', 'a'), { kind: 'adaptador', id: 'a' });
    // A grid that was only tapped leaves the finish of its muntins.
    const customProfileFinishSelections = { ...opened.customProfileFinishSelections, muntin: 'natural' };
    const lookedAt = summaryOf({ ...opened, doorAccessories, customProfileFinishSelections }, LATER, LATER_PRICES);
    // The region of now writes the date its own way.
    expect(isSameQuotation({ ...lookedAt.quotation, fecha: '3/9/2026' }, quotation)).toBe(true);
    // `isSameQuotation` doesn't compare the tax rate, so it is checked here. The later settings
    // say 8, and a quotation with tax has to keep its own.
    if (quotation.ivaActivo) expect(lookedAt.quotation.porcentajeIva).toBe(quotation.porcentajeIva);
  }
}

test('one piece more or less leaves the prices of the others, also of those that share bars', () => {
  // One unit and no sill bar, so that planks are all that the two doors share.
  const door = { ...PIECES[0], cantidad: 1, doorAccessories: accessories };
  // Has no planks, so its number can't change what the doors need.
  const window = { producto: 'ventana_fija', ancho: 40, alto: 40 } as const;
  const { quotation } = quotationOf([door, { ...door, ancho: 100 }, window]);
  const [first, second, third = 0] = quotation.preciosPorPieza ?? [];
  const more = updateQuotationPieceQuantity(quotation, '3', 2);
  // Exactly twice the price, and not a cent of difference for the doors.
  expect(more.preciosPorPieza).toEqual([first, second, 2 * third]);
  // Going up and back down has to be without trace on all three papers.
  expect(papersOf(updateQuotationPieceQuantity(more, '3', 1))).toEqual(papersOf(quotation));
  const fewer = removeQuotationPiece(quotation, '3');
  expect(fewer?.preciosPorPieza).toEqual([first, second]);
  // The planks belong to the doors, so removing the window leaves their cost alone.
  expect(fewer?.costoPanelRelleno).toBe(quotation.costoPanelRelleno);
  for (const changed of [more, ...(fewer ? [fewer] : [])]) expectSameWhenOpened(changed);
  // The total cost falls by the window's share in the price: if it made up a tenth of the base
  // price, nine tenths of the cost remain.
  expect((fewer?.costoTotal ?? 0) / quotation.costoTotal).toBeCloseTo(1 - third / (quotation.precioBase ?? 0), 4);
});

// Opening a piece is the only way to the notes and the discount of a saved quotation.
test('a piece that was only opened costs what it was sold for, until the user takes the price of today', () => {
  const { quotation } = quotationOf([
    { ancho: 150, alto: 120 },
    { ancho: 200, alto: 150 },
  ]);
  const opened = beginEditingQuotationPieceState(quotation, 'edit', '2');
  // Every total below is that of a later day, so a price that is recalculated by mistake shows at
  // once.
  const later = (state: QuoteState) => summaryOf(state, LATER, LATER_PRICES);
  expect(later(opened)).toMatchObject({ quoteTotals: { total: 8548.51 }, priceOfToday: 5725.68 });
  // Taking the price of today adds 847.79 to the 8548.51 of the sale.
  expect(later(withPriceOfToday(opened)).quoteTotals.total).toBe(9396.3);
  // One more of each, marked as typed, as only a typed number is a decision of the user.
  const herrajesEditados = opened.herrajesEditados.map((line) => ({
    ...line,
    cantidad: line.cantidad + 1,
    typed: ['cantidad' as const],
  }));
  // A changed piece is no longer the one that was sold. It must cost at least what the unchanged
  // one does today, or a dearer choice would come cheaper than none.
  for (const change of [{ templado: true }, { herrajesEditados }]) {
    expect(later({ ...opened, ...change }).quoteTotals.total).toBeGreaterThanOrEqual(9396.3);
  }
  // Saved in the editor without a change: the same hardware, said in full.
  const asShown = { ...opened, herrajesEditados: sanitizeHardwarePreferences(opened.herrajesEditados) };
  // The full form of the hardware may not pass for an edit.
  expect(isSameQuotation(later(asShown).quotation, quotation)).toBe(true);
  // Its line has got hardware since.
  const calculationSnapshot = quotation.calculationSnapshot?.map((unit) => ({ ...unit, herrajes: [] }));
  // The piece keeps its empty list and its price, though its line would bring hardware today.
  const without = later(beginEditingQuotationPieceState({ ...quotation, calculationSnapshot }, 'edit', '2'));
  expect([without.quoteTotals.total, without.pieceHardware]).toEqual([8548.51, []]);

  // Compares the first piece as displayed with its price of today.
  const isOld = (saved: Quotation, prices = TODAY) => {
    const first = summaryOf(beginEditingQuotationPieceState(saved, 'edit', '1'), LATER, prices);
    return isOldPrice(first.displayedPiece, first.priceOfToday);
  };
  // Three times the rounded price is a cent away from the rounded price of three.
  expect(isOld(updateQuotationPieceQuantity(quotation, '1', 3))).toBe(false);
  // With the later prices the same piece does count as old.
  expect(isOld(quotation, LATER_PRICES)).toBe(true);
});

test('a copied piece of a reopened quotation costs what the first does, but for the whole bars that it needs', () => {
  const planks = { alto: 60, panelFillType: 'duela_sencilla', panelFillChargeMethod: 'bars' } as const;
  // Two pieces pay for whole bars of planks and one by the metre, which is the difference that the
  // copies below turn on.
  const [long, short, byMetre] = [
    { ...planks, ancho: 170 },
    { ...planks, ancho: 140 },
    { ...planks, ancho: 100, panelFillChargeMethod: 'linear' as const },
  ];
  const { quotation } = quotationOf([long, short, byMetre]);
  // The second piece is in the editor while another is copied, so its current data has to be
  // calculated first and handed over.
  const withCopyOf = (id: string) => {
    const state = beginEditingQuotationPieceState(quotation, 'edit', '2');
    return duplicateSavedPieceState(state, id, summaryOf(state).currentPieceData);
  };
  const { currentPieceData, quoteTotals } = summaryOf(withCopyOf('1'));
  // The copy shares bars with the others and pays for those that it adds, so the total is that of
  // quoting all four at once.
  expect(quoteTotals.total).toBe(quotationOf([long, short, byMetre, long]).quoteTotals.total);
  // The copy is the fourth piece, and opening it must not turn it into one with a price of its
  // own.
  const openedCopy = beginEditingSavedPieceState(withCopyOf('1'), '4', currentPieceData);
  expect(summaryOf(openedCopy).quoteTotals.total).toBe(quoteTotals.total);
  // Without whole bars the copy follows the saved price, even on a day when everything has become
  // dearer.
  const [, , price, ofCopy] = summaryOf(withCopyOf('3'), LATER, LATER_PRICES).quotation.preciosPorPieza ?? [];
  expect([price, ofCopy]).toEqual([quotation.preciosPorPieza?.[2], price]);
});

test('a reopened quotation keeps the price of each unit that it was saved with, also of one more', () => {
  const { quotation } = quotationOf([
    { ancho: 150, alto: 120, cantidad: 3 },
    { ancho: 120, alto: 120 },
  ]);
  const [first, second = 0] = quotation.preciosPorPieza ?? [];
  // Made-up prices that add up to the base, so that they can't be confused with calculated ones.
  const cheaper = { ...quotation, precioBase: 6000, preciosPorPieza: [5000, 1000] };
  const twoOfSecond = { ...beginEditingQuotationPieceState(cheaper, 'edit', '2'), cantidad: 2 };
  const saved = summaryOf(twoOfSecond).quotation;
  // The second piece gets 1000 for each of its two units. The first has three units for 5000,
  // which only comes back if the price of one isn't rounded on the way: 3 × 1666.67 would be
  // 5000.01.
  expect(saved.preciosPorPieza).toEqual([5000, 2 * 1000]);
  const next = { ...beginAddingQuotationPieceState(saved), ancho: 120, alto: 120 };
  // The added piece has the size of the second but nobody has bought it yet, so it costs the
  // calculated price and not 1000.
  expect(summaryOf(next).quotation.preciosPorPieza).toEqual([5000, 2 * 1000, second]);
  // Prices that don't add up belong to something else.
  const unclear = beginEditingQuotationPieceState({ ...saved, precioBase: 6001 }, 'edit', '2');
  // The lines add up to 7000 and not to 6001, so all of them fall back to the price of today.
  expect(summaryOf(unclear).quotation.preciosPorPieza).toEqual([first, 2 * second]);
});

test('a quotation that was saved without calculations costs what it does today, whichever piece is reopened', () => {
  // Nets, a second unit and a darker finish each add a cost that the record alone doesn't state
  // for one unit.
  const nets = { cantidad: 2, mosquiteroCantidad: 1, colorAluminio: 'nogal' };
  const bath = { producto: 'cancel_bano', ancho: 130, alto: 180, panelFillType: 'plastico' } as const;
  const pieces = [PIECES[0] ?? {}, { ancho: 200, alto: 150 }, { ancho: 60, alto: 60, ...nets }, bath];
  // Without snapshots there are no unit costs to start from, and each piece has to be calculated
  // from its choices.
  const older = { ...quotationOf(pieces).quotation, calculationSnapshot: undefined };
  // Another price for all of this hardware shows that the settings of the day are used.
  const herrajes2Pulg = settings.herrajes2Pulg.map((item) => ({ ...item, precioDefault: 100 }));
  for (const prices of [TODAY, { ...TODAY, settings: { ...settings, herrajes2Pulg } }]) {
    // The yardstick is the same set of pieces, quoted afresh at the same prices.
    const { quotation, quoteTotals } = quotationOf(pieces, {}, prices);
    for (const { id } of older.piezas) {
      const reopened = summaryOf(beginEditingQuotationPieceState(older, 'edit', id), LATER, prices);
      expect(reopened.quoteTotals.total).toBe(quoteTotals.total);
      // Piece by piece as well, since differences that cancel out would leave the total right.
      expect(reopened.quotation.preciosPorPieza).toEqual(quotation.preciosPorPieza);
    }
  }
});

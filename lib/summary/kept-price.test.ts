/*
 * Checks when a piece reopened from a saved quotation keeps the price and hardware of its sale,
 * and when it gets those of today. The tests quote pieces, reopen one, change its state and
 * summarise it again, mostly with other settings, then compare with the sold amounts or with a
 * quotation made anew. Moving to another piece needs the `currentPieceData` of a summary of that
 * very state, so summaries and steps alternate.
 */
import { expect, test } from 'vitest';
import { getDefaultHorizontalProfiles } from '@/lib/engine/cuts/horizontal-profiles';
import { createEmptyDoorAccessories, normalizeDoorAccessories } from '@/lib/engine/door-accessories';
import { beginEditingSavedPieceState } from '@/lib/quote/edit-piece';
import { editedHardware } from '@/lib/quote/edited-hardware';
import { hardwareConfigurationKey } from '@/lib/quote/hardware-configuration';
import { prepareNextPieceState } from '@/lib/quote/next-piece';
import { copyPieceAs, duplicateSavedPieceState } from '@/lib/quote/pieces';
import { beginAddingQuotationPieceState, beginEditingQuotationPieceState } from '@/lib/quote/reopen-quotation';
import type { Quotation } from '@/lib/quote/quotation';
import { removeQuotationPiece, updateQuotationPieceQuantity } from '@/lib/quote/saved-quotation-pieces';
import { withPriceOfToday } from '@/lib/quote/sold-form';
import type { QuoteState } from '@/lib/quote/types';
import { recordOf } from '@/lib/records/record-of';
import { DEFAULT_SETTINGS } from '@/lib/settings/defaults';
import type { AppSettings, HardwareTemplate } from '@/lib/settings/types';
import { calculatePieceInFront } from './piece-in-front';
import { isOldPrice } from './price-of-today';
import { quotationOf, summaryOf, TODAY } from './summary-fixture';

/**
 * Settings are replaced field by field and not merged deeper, so a list has to be given in full,
 * as `withRollers` does.
 */
const withSettings = (settings: Partial<AppSettings>) => ({ ...TODAY, settings: { ...DEFAULT_SETTINGS, ...settings } });
const withRollers = (values: Partial<HardwareTemplate>) =>
  withSettings({
    herrajes2Pulg: DEFAULT_SETTINGS.herrajes2Pulg.map((item) =>
      item.nombre === 'Carretilla' ? { ...item, ...values } : item,
    ),
  });
/**
 * Only the profit differs, so a kept price and a new one can be told apart while costs stay the
 * same.
 */
const DEARER = withSettings({ porcentajeUtilidad: 55 });

const summaryAt = (state: QuoteState, prices: typeof TODAY) => summaryOf(state, undefined, prices);
const totalAt = (state: QuoteState, prices: typeof TODAY) => summaryAt(state, prices).quoteTotals.total;

/**
 * Mostly the second piece, there so that `throughAnotherPiece` has one to open.
 */
const SMALL = { ancho: 100, alto: 100 };
const WINDOW: Partial<QuoteState> = {
  ancho: 150,
  alto: 120,
  horizontalProfiles: { inferior: 'Zoclo-Cabezal', superior: 'Zoclo-Cabezal' },
};
/**
 * Two grids made with different ids are the same in everything else, just as when someone removes
 * a muntin and adds it again.
 */
const gridWith = (id: string): Partial<QuoteState> => ({
  gridConfig: {
    intermediosH: 1,
    intermediosV: 1,
    firstType: 'H',
    regionalBars: [
      { id: `H-auto-${id}`, type: 'H', positionRatio: 0.5, order: 1 },
      { id: `V-auto-${id}`, type: 'V', positionRatio: 0.5, order: 2 },
    ],
  },
});
const LIGHT_DOOR = {
  producto: 'puerta_abatible',
  pulgadas: '3_pulgadas',
  horizontalProfiles: getDefaultHorizontalProfiles('3_pulgadas', 'puerta_abatible'),
  hojas: 1,
  ancho: 60,
  alto: 210,
} as const;
const PLANK_DOOR = { ...LIGHT_DOOR, panelFillType: 'duela_sencilla', panelFillChargeMethod: 'bars' } as const;
/**
 * Here too, only the ids of handle and frame tell two such doors apart.
 */
const doorWith = (id: string): Partial<QuoteState> => ({
  doorAccessories: normalizeDoorAccessories({ handles: [{ id, unitPrice: 90 }], internalFrames: [{ id }] }),
});
const OF_1400 = { ...WINDOW, producto: 'ventana_abatible_1400', linea: 'serie_1400', hojas: 1 } as const;

/** Puts the piece in front back among the others and opens it again. */
function throughAnotherPiece(state: QuoteState, prices: typeof TODAY): QuoteState {
  // Piece 1 has to be in front and piece 2 among the saved ones. The second summary is taken of
  // `besideIt`, since by then piece 2 is the one to be put back.
  const besideIt = beginEditingSavedPieceState(state, '2', summaryAt(state, prices).currentPieceData);
  return beginEditingSavedPieceState(besideIt, '1', summaryAt(besideIt, prices).currentPieceData);
}

// Who makes a muntin or a handle again gets another one, with an id of its own.
test.each<[string, Partial<QuoteState>, Partial<QuoteState>, number, number]>([
  ['muntins', { ...WINDOW, ...gridWith('old') }, gridWith('new'), 4173.16, 5100.53],
  ['a handle and a framed light', { ...LIGHT_DOOR, ...doorWith('old') }, doorWith('new'), 4192.47, 5124.13],
  ['a kind of muntin without any', OF_1400, { gridSystem1400: 'barrotillo_recercado' }, 6387.35, 7806.76],
  ['one unit more', WINDOW, { cantidad: 2 }, 3670.62, 4486.31],
])('a sold piece keeps its price when it is the same again: %s', (_, piece, again, sold, today) => {
  const opened = beginEditingQuotationPieceState(quotationOf([piece, SMALL]).quotation, 'edit', '1');
  const touched = { ...opened, ...again };
  // The price in the quotation is for all units of the piece. Dividing it lets the case with 2
  // units be compared with the price of the one that was sold.
  const priceOf = (state: QuoteState) =>
    (summaryAt(state, DEARER).quotation.preciosPorPieza?.[0] ?? 0) / state.cantidad;
  // The same state is priced twice with the dearer settings: first it keeps the sale, then it
  // gives it up. In each row today's price is about 1.222 times the sold one, as 3670.62 becomes
  // 4486.31.
  expect([priceOf(touched), priceOf(withPriceOfToday(touched))]).toEqual([sold, today]);
  const { displayedPiece, priceOfToday } = summaryAt(touched, DEARER);
  expect(isOldPrice(displayedPiece, priceOfToday)).toBe(true);

  // At 10 cm more it isn't the sold piece any longer and pays today's price for its larger size.
  const wider = throughAnotherPiece({ ...opened, ancho: opened.ancho + 10 }, DEARER);
  expect(priceOf(wider)).toBeGreaterThan(today);
  // The old width brings the sold price back, even though the wider piece was stored in between.
  // So the sale has to be remembered beside the current price and not be overwritten by it.
  const correctedBack = { ...wider, ...again, ancho: opened.ancho };
  expect(priceOf(correctedBack)).toBe(sold);
  expect(priceOf(throughAnotherPiece(correctedBack, DEARER))).toBe(sold);
});

test('a sold piece of the same price bears the whole bars that it needs since', () => {
  const { preciosDuelaSencilla } = DEFAULT_SETTINGS;
  const finishes = Object.keys(preciosDuelaSencilla);
  // With the same price for every finish, a change of finish can't alter the total by its rate,
  // only by the bars that it needs.
  const onePrice = withSettings({ preciosDuelaSencilla: recordOf(finishes, () => 600) });
  const { quotation } = quotationOf([PLANK_DOOR, PLANK_DOOR], {}, onePrice);
  const opened = beginEditingQuotationPieceState(quotation, 'edit', '1');
  const inWalnut = { ...opened, panelFillColor: 'nogal' };
  // Two doors of one finish share bars. In walnut the first one can't use those of the other, and
  // the total rises by 1090.90.
  expect([opened, inWalnut].map((state) => totalAt(state, onePrice))).toEqual([9592.22, 10683.12]);
});

const { solera, ...otherAccessories } = createEmptyDoorAccessories();
/**
 * The sill is charged by the bar, so its cost doesn't simply grow with the number of doors.
 */
const SILL_DOOR = {
  ...LIGHT_DOOR,
  doorAccessories: { ...otherAccessories, solera: { ...solera, enabled: true, barQuantity: 1, unitPricePerBar: 350 } },
};
const GRID_DOOR: Partial<QuoteState> = {
  producto: 'puerta_1hoja_1400',
  linea: 'serie_1400',
  hojas: 1,
  ancho: 90,
  alto: 210,
  gridSystem1400: 'pilastra_puerta',
  gridPerSheet: { 0: { intermediosH: 1, intermediosV: 0, firstType: 'H' } },
};

/**
 * A quotation of this one piece alone, so that its `precioConIva` is what that number of doors
 * costs.
 */
const quoted = (door: Partial<QuoteState>, cantidad: number, prices = TODAY) =>
  quotationOf([{ ...door, cantidad }], {}, prices).quotation;
/**
 * Changes the number only after reopening, so the state still knows the sale with the former
 * number.
 */
const openedWith = (cantidad: number, quotation: Quotation): QuoteState => ({
  ...beginEditingQuotationPieceState(quotation, 'edit', '1'),
  cantidad,
});

test.each<[string, Partial<QuoteState>]>([
  ['beads', GRID_DOOR],
  ['planks', PLANK_DOOR],
  ['a sill', SILL_DOOR],
])(
  'another number of doors that share %s costs what it would have at the sale, but never more than today',
  (_, door) => {
    const cheaper = withSettings({ porcentajeUtilidad: 40 });
    // Goes both ways, as one door more can use what is left of a bar and one less has to bear it
    // alone.
    for (const [sold, asked] of [
      [1, 2],
      [2, 1],
    ] as const) {
      const opened = openedWith(asked, quoted(door, sold));
      // A precision of 1 allows a difference below 0.05, for cents lost in rounding a price per
      // unit.
      expect(totalAt(opened, DEARER)).toBeCloseTo(quoted(door, asked).precioConIva, 1);
      // With less profit today's price is the lower one and has to win, to the cent.
      expect(totalAt(opened, cheaper)).toBe(quoted(door, asked, cheaper).precioConIva);
    }
    // The history adds a unit at the full price of the first.
    const more = updateQuotationPieceQuantity(quoted(door, 1), '1', 2);
    // Raising the number in the history must not change what one door costs when the number is put
    // back.
    expect(totalAt(openedWith(1, more), TODAY)).toBe(quoted(door, 1).precioConIva);
    // What is left was cheap because it shared its bars.
    const alone = removeQuotationPiece(quotationOf([door, door]).quotation, '2');
    // One door is left in two ways: by removing the second piece, or by lowering the number from 2
    // to 1. Reopened with 2, either has to cost what two doors did that shared their bars.
    const less = updateQuotationPieceQuantity(quoted(door, 2), '1', 1);
    for (const left of [alone ?? less, less]) {
      expect(totalAt(openedWith(2, left), DEARER)).toBeCloseTo(quoted(door, 2).precioConIva, 1);
    }
  },
);

test('a copy of sold doors costs what they do with their sill, but pays for whole bars of planks of its own', () => {
  // Sells one door, reopens it as two and puts a copy beside it. The result holds the price of the
  // sold doors first and that of the copy second.
  const pricesWithCopy = (door: Partial<QuoteState>) => {
    const opened = openedWith(2, quoted(door, 1));
    const copy = copyPieceAs('2', summaryAt(opened, DEARER).currentPieceData);
    return summaryAt({ ...opened, savedPieces: [copy] }, DEARER).quotation.preciosPorPieza ?? [];
  };
  const [ofDoor, ofCopy] = pricesWithCopy(SILL_DOOR);
  expect(ofDoor).toBeCloseTo(quoted(SILL_DOOR, 2).precioConIva, 1);
  // For the sill, the copy costs exactly what the sold doors do.
  expect(ofCopy).toBe(ofDoor);
  // For planks the copy is compared with the second of two equal pieces quoted anew at the dearer
  // settings, so nothing of the sale may be left in its price.
  const twice = [1, 2].map(() => ({ ...PLANK_DOOR, cantidad: 2 }));
  expect(pricesWithCopy(PLANK_DOOR)[1]).toBe(quotationOf(twice, {}, DEARER).quotation.preciosPorPieza?.[1]);
});

test('a copy that takes the price of today leaves the sold doors that share its bars', () => {
  // Both doors are sold, with planks of one finish, so their bars are shared.
  const { quotation } = quotationOf([80, 95].map((ancho) => ({ ...PLANK_DOOR, ancho })));
  const opened = beginEditingQuotationPieceState(quotation, 'edit', '1');
  // Piece 1 stays in front while piece 2 is copied; the copy is then opened as piece 3.
  const copied = duplicateSavedPieceState(opened, '2', summaryAt(opened, TODAY).currentPieceData);
  const copy = beginEditingSavedPieceState(copied, '3', summaryAt(copied, TODAY).currentPieceData);
  // Sale and today use the same settings. If the totals differed, the choice made for the copy
  // would have changed what the sold doors pay.
  expect(totalAt(withPriceOfToday(copy), TODAY)).toBe(totalAt(copy, TODAY));
});

test('a window that opens otherwise for a while keeps its hardware', () => {
  const { quotation } = quotationOf([{ ...OF_1400, windowOpening: 'proyeccion' }, SMALL]);
  const opened = beginEditingQuotationPieceState(quotation, 'edit', '1');
  // The other way of opening is really stored, by going through another piece, before the sold one
  // is chosen again.
  const otherwise = throughAnotherPiece({ ...opened, windowOpening: 'abatible' }, DEARER);
  const { herrajesPorPieza } = summaryAt({ ...otherwise, windowOpening: 'proyeccion' }, DEARER).quotation;
  // Compares the hardware of both pieces, so the small window must not have changed either.
  expect(herrajesPorPieza).toEqual(quotation.herrajesPorPieza);
});

test('who takes the price of today gets that of a piece quoted now, also beside further ones that share its bars', () => {
  const doorOf = (ancho: number) => ({ ...PLANK_DOOR, ancho });
  const { quotation } = quotationOf([doorOf(108), doorOf(63)]);
  const later = withSettings({ porcentajeUtilidad: 50 });
  // The third door is new and in front, with the two sold ones saved behind it.
  const third = { ...beginAddingQuotationPieceState(quotation), ...doorOf(91) };
  // Opening piece 1 puts the third door among the saved ones, so it is there when today's price is
  // taken.
  const first = beginEditingSavedPieceState(third, '1', summaryAt(third, later).currentPieceData);
  const taken = summaryAt(withPriceOfToday(first), later).currentPieceData;
  // The fourth door is added after that choice, so the price taken has to follow when the bars are
  // shared anew.
  const fourth = { ...prepareNextPieceState(first, taken), ...doorOf(76) };
  const { quoteTotals, quotation: together } = summaryAt(fourth, later);
  // The widths stand in the order of the pieces, so index 0 is the door of 108 in both quotations.
  const anew = quotationOf([108, 63, 91, 76].map(doorOf), {}, later).quotation;
  expect([quoteTotals.total, together.preciosPorPieza?.[0]]).toEqual([23678.96, anew.preciosPorPieza?.[0]]);
});

test('a piece of a quotation without a price for each keeps its hardware, until its price of today is taken', () => {
  const { quotation } = quotationOf([{ ancho: 150, alto: 120 }, SMALL]);
  // Without a price for each piece there is none to keep, only the hardware.
  const opened = beginEditingQuotationPieceState({ ...quotation, preciosPorPieza: undefined }, 'edit', '1');
  // The sale counted 2 rollers, so 4 shows that the template of today was used.
  const fourRollers = withRollers({ cantidadBase: 4 });
  const rollersAndTotal = (state: QuoteState) => {
    const { pieceHardware, quoteTotals } = summaryAt(state, fourRollers);
    return [pieceHardware[0]?.cantidad, quoteTotals.total];
  };
  expect(rollersAndTotal(opened)).toEqual([2, 6439.42]);
  // Two rollers more raise the total by 90.91.
  expect(rollersAndTotal(withPriceOfToday(opened))).toEqual([4, 6530.33]);
});

test('a sold window keeps its rollers and its price only with the number that it was sold with', () => {
  const opened = beginEditingQuotationPieceState(quotationOf([WINDOW, SMALL]).quotation, 'edit', '1');
  const fourRollers = withRollers({ cantidadBase: 4 });
  // Does what the hardware editor would: takes the lines shown, changes the number of rollers and
  // lets `editedHardware` compare them with the calculated ones. The key ties the edit to the
  // configuration it was made for.
  const typing = (state: QuoteState, cantidad: number): QuoteState => {
    const { pieceHardware: shown, calculatedHardware: calculated } = summaryAt(state, fourRollers);
    const draft = shown.map((line) => (line.nombre === 'Carretilla' ? { ...line, cantidad } : line));
    const herrajesEditados = editedHardware(draft, { shown, calculated, isSold: true });
    return { ...state, herrajesEditados, herrajesEditadosScope: hardwareConfigurationKey(state) };
  };
  // Gives the number of rollers, which are expected on the first line, and whether the sold price
  // is still kept.
  const rollersOf = (state: QuoteState, prices = fourRollers) => {
    const { pieceHardware, currentPieceData } = summaryAt(state, prices);
    return [pieceHardware[0]?.cantidad, currentPieceData.savedPrice !== undefined];
  };
  // Sold with 2 rollers, the window loses its price at 3 and gets it back when 2 is typed again.
  // The 4 that today's template asks for isn't the sold number either.
  const three = typing(opened, 3);
  expect([three, typing(three, 2), typing(three, 4)].map((state) => rollersOf(state))).toEqual([
    [3, false],
    [2, true],
    [4, false],
  ]);
  // A new width takes the 4 rollers of today; the old one below brings back the 2 of the sale,
  // with its price.
  const wider = throughAnotherPiece({ ...opened, ancho: 160 }, fourRollers);
  expect(rollersOf(wider)).toEqual([4, false]);
  expect(rollersOf({ ...wider, ancho: 150 })).toEqual([2, true]);
  // Of the same price, as rollers cost nothing here.
  expect(rollersOf({ ...opened, dosHojasConfig: 'dos_corredizas' }, withRollers({ precioDefault: 0 }))).toEqual([
    4,
    false,
  ]);
});

test("a changed piece of a workshop's own line isn't the sold one while the line is being read", () => {
  const ofOwnLine = {
    ...WINDOW,
    producto: 'custom_line',
    linea: 'linea_personalizada',
    customLineId: 'line',
    customVariantId: 'window',
    customFinishId: 'natural',
  } as const;
  const opened = beginEditingQuotationPieceState(quotationOf([ofOwnLine]).quotation, 'edit', '1');
  // The empty `lines` stand for a line whose definition hasn't arrived yet.
  const context = { settings: DEFAULT_SETTINGS, lines: {}, capturedAt: '' };
  const keptPriceOf = (state: QuoteState) => calculatePieceInFront(state, context).currentPieceData.savedPrice;
  expect(keptPriceOf(opened)).toBeGreaterThan(0);
  // A piece that changed must not pass for the sold one just because it can't be calculated yet.
  expect(keptPriceOf({ ...opened, ancho: 200 })).toBeUndefined();
});

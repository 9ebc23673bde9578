/*
 * Checks how the figures of a quotation respond when settings change after its pieces were entered
 * or sold. The fixture builds a quotation under one set of prices, then summaryOf reads the same
 * state under another, and the outcome is often held against the same pieces entered anew. A state
 * taken straight from quotationOf is still being made and follows the settings, while one reopened
 * from a quotation keeps its sold prices until something that counts is changed. Professional
 * settings are shared module state, so whether a quotation is built before or after they are set
 * decides its cuts.
 */
import { afterEach, expect, test } from 'vitest';
import { fixtureLine, usageOf } from '@/lib/custom-lines/line-fixture';
import { beginEditingSavedPieceState } from '@/lib/quote/edit-piece';
import { editedHardware, withEditedHardware } from '@/lib/quote/edited-hardware';
import { hardwareConfigurationKey } from '@/lib/quote/hardware-configuration';
import { takeUpPiece } from '@/lib/quote/left-pieces';
import { beginCustomLineQuoteState } from '@/lib/quote/next-piece';
import { duplicateSavedPieceState } from '@/lib/quote/pieces';
import type { Quotation } from '@/lib/quote/quotation';
import { beginAddingQuotationPieceState, beginEditingQuotationPieceState } from '@/lib/quote/reopen-quotation';
import { withPriceOfToday } from '@/lib/quote/sold-form';
import type { QuoteState } from '@/lib/quote/types';
import { roundMoney } from '@/lib/records/rounding';
import { DEFAULT_SETTINGS } from '@/lib/settings/defaults';
import { normalizeSettingsProfiles } from '@/lib/settings/normalize';
import { resetActiveProfessionalSettings, setActiveProfessionalSettings } from '@/lib/settings/professional';
import type { AppSettings, HardwareCatalogKey, HardwareTemplate } from '@/lib/settings/types';
import { isOldPrice } from './price-of-today';
import { isSameQuotation } from './same-quotation';
import { quotationOf, summaryOf, TODAY } from './summary-fixture';

const SIZE = { ancho: 150, alto: 120 };
const OF_8500 = { ...SIZE, producto: 'corrediza_8500', linea: 'serie_8500' } as const;
const OF_4000 = { ...SIZE, producto: 'ventana_2hojas_4000', linea: 'serie_4000' } as const;
const OF_OWN_LINE: Partial<QuoteState> = {
  ...SIZE,
  producto: 'custom_line',
  linea: 'linea_personalizada',
  customLineId: 'line',
  customVariantId: 'window',
  customFinishId: 'natural',
  customProfileFinishSelections: { marco: 'natural', hoja: 'natural' },
};

/**
 * The merge is shallow: a hardware catalog given here replaces the default list whole, which is
 * why withHardware copies the rows that aren't named too. The custom line of TODAY stays in place
 * beside the changed settings.
 */
const withSettings = (settings: Partial<AppSettings>) => ({ ...TODAY, settings: { ...DEFAULT_SETTINGS, ...settings } });

/** A hardware catalog with other values in the rows that are named. */
const withHardware = (catalog: HardwareCatalogKey, rows: Record<string, Partial<HardwareTemplate>>) => ({
  [catalog]: DEFAULT_SETTINGS[catalog].map((item) => ({ ...item, ...rows[item.nombre] })),
});

const totalOf = (state: QuoteState, prices = TODAY) => summaryOf(state, undefined, prices).quoteTotals.total;

/** The user changes a price in the hardware editor of the piece in front. Gives the quotation, and the settings after it. */
function withTypedPrice(state: QuoteState, name: string, precio: number) {
  // Both lists are read under the prices of TODAY, so a typed price is told apart from what the
  // default settings gave, not from what a test applies later.
  const { pieceHardware: shown, calculatedHardware: calculated } = summaryOf(state);
  const draft = shown.map((line) => (line.nombre === name ? { ...line, precio } : line));
  const herrajesEditados = editedHardware(draft, { shown, calculated });
  // One key serves twice: as the scope that ties the edited list to this configuration, and as the
  // name under which the settings remember it. Different keys would leave the piece and the
  // settings disagreeing about which hardware was edited.
  const key = hardwareConfigurationKey(state);
  const hardwarePreferences = withEditedHardware({}, key, herrajesEditados, { shown, calculated });
  return { typed: { ...state, herrajesEditados, herrajesEditadosScope: key }, hardwarePreferences };
}

// The corrected cuts live outside the summary, in state shared by the tests of this module.
// Without the reset, a 'n2.marco_vertical' of 3.6 would carry over into later tests and their
// expected amounts.
afterEach(resetActiveProfessionalSettings);

test('a price or a cut that is corrected in the middle of a quotation counts for all its pieces', () => {
  const pieces = [SIZE, OF_8500, { ...SIZE, producto: 'ventana_fija' as const }];
  const dearer = withSettings({
    precioClaro: 420,
    ...withHardware('herrajes8500', { Multipunto: { precioDefault: 700 } }),
  });
  const { state, quoteTotals } = quotationOf(pieces);
  // The same state is summed twice, first as quoted and then with the new glass price and
  // Multipunto at 700. The rise of 2450.91 has to come from the settings, since no piece was
  // touched.
  expect([quoteTotals.total, totalOf(state, dearer)]).toEqual([15368.84, 17819.75]);

  // The piece of the own line goes first, so the checks at index 0 below concern a piece that is
  // no longer in front, as the last one entered is.
  const withOwn = [OF_OWN_LINE, ...pieces];
  // Has to be built before the professional setting is changed, so that it carries the old cuts
  // and the comparison with the quotation entered anew has something to correct.
  const before = quotationOf(withOwn).state;
  setActiveProfessionalSettings({ 'n2.marco_vertical': 3.6 });
  const hardware = TODAY.customLine.hardware.map((item) => ({ ...item, unitPrice: 20 }));
  const prices = { ...dearer, customLine: { ...TODAY.customLine, hardware } };
  // The first is the old state read under the new prices, the second the same pieces entered under
  // them. Equal cuts and prices mean that the pieces beside the one in front were calculated again
  // too.
  const [corrected, anew] = [summaryOf(before, undefined, prices), quotationOf(withOwn, {}, prices)];
  expect(corrected.quotation.cortesPorPieza).toEqual(anew.quotation.cortesPorPieza);
  expect(corrected.quotation.preciosPorPieza).toEqual(anew.quotation.preciosPorPieza);
  // The line lacked a profile.
  const usages = prices.customLine.variants?.[0]?.profileUsages ?? [];
  const withSill = fixtureLine({ profileUsages: [...usages, usageOf('muntin')] });
  const cutsWithSill = summaryOf(before, undefined, { ...prices, customLine: withSill }).quotation.cortesPorPieza;
  // The added profile yields a cut of 150, the width in SIZE, although the piece was entered when
  // the line had no such usage.
  expect(cutsWithSill?.[0]).toContainEqual(expect.objectContaining({ perfil: 'Perfil muntin · Natural', medida: 150 }));
  // A piece that its line can't make any more stays as it was.
  const gone = { ...prices, customLine: { ...prices.customLine, variants: [] } };
  // With no variants left the piece can't be calculated, so savedPieceOfToday hands back the unit
  // it was given, and its cost remains in the sum instead of dropping to zero.
  expect(summaryOf(before, undefined, gone).rollUp.rolledUpPieces[0]?.costoTotal).toBeGreaterThan(0);
});

test('hardware follows the settings, but for what somebody typed', () => {
  const cheap = withTypedPrice(quotationOf([SIZE]).state, 'Carretilla', 40);
  const fourRollers = withHardware('herrajes2Pulg', { Carretilla: { cantidadBase: 4 } });
  // Carries both the remembered price of 40 and a catalog where the rollers have a base count of
  // 4, so the two sources must be combined field by field: the price from the user, the count from
  // the settings.
  const later = withSettings({ hardwarePreferences: cheap.hardwarePreferences, ...fourRollers });
  const next = quotationOf([SIZE], {}, later);
  expect(next.quoteTotals.total).toBe(3870.62);
  // The piece edited before the catalog changed arrives at the total of a window begun afterwards,
  // so an edited list doesn't freeze the fields that nobody typed.
  expect(totalOf(cheap.typed, later)).toBe(3870.62);

  // Typed for the second of two equal windows, it leaves the first as it is.
  const second = withTypedPrice(quotationOf([SIZE, SIZE]).state, 'Carretilla', 40);
  const remembered = withSettings({ hardwarePreferences: second.hardwarePreferences });
  // The settings now remember 40 for this configuration, and both windows share it. The first must
  // still cost what an untouched window does, so a remembered list may not reach back into pieces
  // already entered.
  const [first, changed] = summaryOf(second.typed, undefined, remembered).quotation.preciosPorPieza ?? [];
  expect([first, changed]).toEqual([quotationOf([SIZE]).quoteTotals.total, totalOf(cheap.typed)]);
});

test('a corrected cut counts for all pieces of a saved quotation that is opened, and their prices stay', () => {
  // Saved under the default cuts, hence ahead of the change of the professional setting. The cuts
  // expected of the opened quotation are then taken from an equal one made after it.
  const { quotation } = quotationOf([SIZE, SIZE]);
  setActiveProfessionalSettings({ 'n2.marco_vertical': 3.6 });
  const cutsOfToday = quotationOf([SIZE, SIZE]).quotation.cortesPorPieza;
  // Guards the checks below: if the setting didn't alter these cuts, old and new would be equal
  // and the test would prove nothing.
  expect(cutsOfToday).not.toEqual(quotation.cortesPorPieza);
  const lookedAt = (saved: Quotation) => summaryOf(beginEditingQuotationPieceState(saved, 'edit', '1')).quotation;
  expect(lookedAt(quotation).cortesPorPieza).toEqual(cutsOfToday);
  expect(lookedAt(quotation).preciosPorPieza).toEqual(quotation.preciosPorPieza);
  // Without the snapshot the corrected cuts must still come out for both windows. Prices are left
  // out of this check.
  expect(lookedAt({ ...quotation, calculationSnapshot: undefined }).cortesPorPieza).toEqual(cutsOfToday);
});

test('the price of today counts the hardware of today, and who takes it gets that', () => {
  const two = { ...SIZE, cantidad: 2 };
  const later = withSettings(withHardware('herrajes2Pulg', { Carretilla: { cantidadBase: 4, precioDefault: 50 } }));
  const opened = beginEditingQuotationPieceState(quotationOf([two]).quotation, 'edit', '1');
  const { priceOfToday, pieceHardware } = summaryOf(opened, undefined, later);
  const { quotation: anew } = quotationOf([two], {}, later);
  // Opening the piece shows two things at once: the price of today counts the rollers at their new
  // count and price, while the hardware list on display still has the 2 that were sold.
  expect(priceOfToday).toBe(anew.precioConIva);
  expect(pieceHardware).toContainEqual(expect.objectContaining({ nombre: 'Carretilla', cantidad: 2 }));

  // Taking the price of today moves the hardware along with it. Price, hardware cost and lists
  // must all match the quotation made anew, or the piece would be charged for rollers that its
  // list doesn't show.
  const taken = summaryOf(withPriceOfToday(opened), undefined, later);
  expect(taken.quotation).toMatchObject({
    precioConIva: anew.precioConIva,
    costoHerrajes: anew.costoHerrajes,
    herrajesPorPieza: anew.herrajesPorPieza,
  });
  // Once taken, the displayed price is that of today, so it must no longer count as old.
  expect(isOldPrice(taken.displayedPiece, taken.priceOfToday)).toBe(false);
});

test('a saved piece keeps its price, and offers that of today, until it is changed', () => {
  const { quotation } = quotationOf([OF_8500]);
  const opened = beginEditingQuotationPieceState(quotation, 'edit', '1');
  const prices = {
    Multipunto: { precioDefault: 490 },
    Cremona: { precioDefault: 260 },
    Carretilla: { precioDefault: 95 },
  };
  const later = withSettings({ porcentajeUtilidad: 47, ...withHardware('herrajes8500', prices) });
  const { priceOfToday, quoteTotals, quotation: lookedAt } = summaryOf(opened, undefined, later);
  // The first amount is what was sold, the second what the same piece costs with a percentage of
  // 47 and the three dearer items: 1402.50 more, offered beside the total but not put into it.
  expect([quoteTotals.total, priceOfToday]).toEqual([9166.29, 10568.79]);
  // Merely looking at a saved piece under other settings may not make the quotation count as
  // changed.
  expect(isSameQuotation(lookedAt, quotation)).toBe(true);

  // An item whose row was deleted since goes with a change of the piece, not with a note to the job.
  const withoutStop = withSettings({
    herrajes8500: DEFAULT_SETTINGS.herrajes8500.filter(({ nombre }) => nombre !== 'Tope'),
  });
  const namesOf = (state: QuoteState) =>
    summaryOf(state, undefined, withoutStop).pieceHardware.map(({ nombre }) => nombre);
  expect(namesOf(opened)).toContain('Tope');
  // One unit more in width is enough to make it a changed piece, whose hardware is then taken from
  // the catalog of today, where 'Tope' has no row.
  expect(namesOf({ ...opened, ancho: 151 })).not.toContain('Tope');

  const window = beginEditingQuotationPieceState(quotationOf([OF_4000]).quotation, 'edit', '1');
  const herrajes4000Ventana = DEFAULT_SETTINGS.herrajes4000Ventana.map((item) => ({
    ...item,
    precioDefault: item.precioDefault * 1.4,
  }));
  // A change of width from 150 to 160 ends the hold on the sold price, so the total takes in the
  // hardware prices raised by the factor 1.4.
  expect(totalOf({ ...window, ancho: 160 }, withSettings({ herrajes4000Ventana }))).toBe(10231.29);
});

const PLANK_DOOR = {
  producto: 'puerta_abatible',
  hojas: 1,
  ancho: 90,
  alto: 210,
  panelFillType: 'duela_sencilla',
  panelFillChargeMethod: 'bars',
} as const;

test('a sold piece keeps its price after another fill or a line of the workshop was tapped by mistake', () => {
  const later = withSettings({ porcentajeUtilidad: 50 });
  const { quotation } = summaryOf(withTypedPrice(quotationOf([SIZE]).state, 'Carretilla', 40).typed);
  const window = beginEditingQuotationPieceState(quotation, 'edit', '1');
  const { linea, lineCategory } = window;
  // The detour: the sold window is turned into a piece of the own line, then taken up again with a
  // test that refuses 'custom_line'. The line and its category are put back by hand from the
  // opened window before the summary is read.
  const again = takeUpPiece(beginCustomLineQuoteState(window, 'line'), ({ producto }) => producto !== 'custom_line');
  const { precioConIva, herrajesPorPieza } = quotation;
  const lookedAt = summaryOf({ ...again, linea, lineCategory }, undefined, later).quotation;
  expect(lookedAt).toMatchObject({ precioConIva, herrajesPorPieza });
  // This piece was entered without planks, so a plank colour is no part of what it is made of and
  // the sold price holds even at a percentage of 50.
  expect(totalOf({ ...window, panelFillColor: 'nogal' }, later)).toBe(quotation.precioConIva);

  const { quotation: ofPlanks } = quotationOf([PLANK_DOOR]);
  const door = beginEditingQuotationPieceState(ofPlanks, 'edit', '1');
  // The reverse case: the door is filled with planks, so another glass changes nothing in it and
  // keeps the price. The plank colour on the next line does matter, and there the price must move.
  expect(totalOf({ ...door, tipoVidrio: 'tintex', templado: true }, later)).toBe(ofPlanks.precioConIva);
  expect(totalOf({ ...door, panelFillColor: 'nogal' }, later)).not.toBe(ofPlanks.precioConIva);
});

test('sold pieces bear what a new one adds to the bars that they share, not what has become dearer since', () => {
  const { quotation } = quotationOf([PLANK_DOOR, { ...PLANK_DOOR, ancho: 75 }]);
  const pricesAt = (porcentajeUtilidad: number) => {
    // The spread order counts: PLANK_DOOR brings a width of 90, which the 70 at the end replaces.
    const next = { ...beginAddingQuotationPieceState(quotation), ...PLANK_DOOR, ancho: 70 };
    return summaryOf(next, undefined, withSettings({ porcentajeUtilidad })).quotation.preciosPorPieza;
  };
  expect(quotation.preciosPorPieza).toEqual([5170.62, 4636.95]);
  // At 50 the first door rises by 168.46 and the second by 135.82. That is a share in the bars,
  // not a new price: taken at today's price beside the second door alone, the first would rise by
  // 517.06, as a later test shows. At 35 both sold prices stay to the cent.
  expect(pricesAt(50)).toEqual([5339.08, 4772.77, 5029.9]);
  expect(pricesAt(35)).toEqual([5170.62, 4636.95, 3869.15]);
});

test('a corrected piece shares its bars with sold ones as if it had been sold so, whatever planks cost now', () => {
  const { quotation } = quotationOf([PLANK_DOOR, { ...PLANK_DOOR, ancho: 75 }]);
  const corrected = { ...beginEditingQuotationPieceState(quotation, 'edit', '2'), alto: 230 };
  const { currentPieceData, quotation: inFront } = summaryOf(corrected);
  // Correcting the second door to a height of 230 also moves the first, from 5170.62 to 5615,
  // because they share bars. Those 444.38 are the measure for the check with dearer planks at the
  // end.
  expect(inFront.preciosPorPieza).toEqual([5615, 5399.84]);
  // The history keeps the piece only as it is now.
  expect(inFront.calculationSnapshot?.[1]).not.toHaveProperty('soldAs');
  // Puts the first door in front, which saves the corrected one beside it, and then duplicates
  // that one. The result must equal three doors entered from the start, so neither step may lose
  // how the door was sold or corrected.
  const besideCopy = duplicateSavedPieceState(
    beginEditingSavedPieceState(corrected, '1', currentPieceData),
    '2',
    currentPieceData,
  );
  const anew = [PLANK_DOOR, ...[1, 2].map(() => ({ ...PLANK_DOOR, ancho: 75, alto: 230 }))];
  expect(summaryOf(besideCopy).quotation.preciosPorPieza).toEqual(quotationOf(anew).quotation.preciosPorPieza);

  const { blanco = 0 } = DEFAULT_SETTINGS.preciosDuelaSencilla;
  const dearPlanks = withSettings({
    preciosDuelaSencilla: { ...DEFAULT_SETTINGS.preciosDuelaSencilla, blanco: 2 * blanco },
  });
  // With planks at double price the increase doubles but the sold amount doesn't: 5170.62 + 888.76
  // = 6059.38. One digit of precision allows for 444.38 being itself a rounded amount.
  expect(summaryOf(corrected, undefined, dearPlanks).quotation.preciosPorPieza?.[0]).toBeCloseTo(
    5170.62 + 2 * 444.38,
    1,
  );
});

test('the price of today of one piece leaves those that share its bars', () => {
  const { quotation, quoteTotals } = quotationOf([PLANK_DOOR, { ...PLANK_DOOR, ancho: 75 }]);
  const opened = beginEditingQuotationPieceState(quotation, 'edit', '1');
  const later = withSettings({ porcentajeUtilidad: 50 });
  const { displayedPiece, priceOfToday } = summaryOf(opened, undefined, later);
  expect([quoteTotals.total, roundMoney(priceOfToday - displayedPiece.precioRecomendado)]).toEqual([9807.57, 517.06]);
  // The 9807.57 of both doors plus the 517.06 of the first gives 10324.63, so the second door adds
  // nothing to the difference although it shares the bars.
  expect(totalOf(withPriceOfToday(opened), later)).toBe(10324.63);
  const dearPlanks = withSettings({ preciosDuelaSencilla: { ...DEFAULT_SETTINGS.preciosDuelaSencilla, blanco: 900 } });
  const anew = quotationOf([PLANK_DOOR, { ...PLANK_DOOR, ancho: 75 }], {}, dearPlanks).quotation.preciosPorPieza;
  const openedEach = ['1', '2'].map((id) => beginEditingQuotationPieceState(quotation, 'edit', id));
  // Each door is opened on its own, yet its price of today equals its price in a quotation made
  // anew. The other door must therefore count at today's plank price too when the shared bars are
  // divided.
  expect(openedEach.map((state) => summaryOf(state, undefined, dearPlanks).priceOfToday)).toEqual(anew);
});

test("a corrected number of hardware of a workshop's own line changes the saved quotation, a new price doesn't", () => {
  const { quotation } = quotationOf([OF_OWN_LINE, OF_OWN_LINE]);
  const opened = beginEditingQuotationPieceState(quotation, 'edit', '1');
  const isSameWith = (customLine: typeof TODAY.customLine) =>
    isSameQuotation(summaryOf(opened, undefined, { ...TODAY, customLine }).quotation, quotation);
  const { customLine } = TODAY;
  const hardware = customLine.hardware.map((item) => ({ ...item, unitPrice: 20 }));
  expect(isSameWith({ ...customLine, hardware })).toBe(true);
  const threeRollers = [
    { id: 'use-carretilla', hardwareId: 'carretilla', quantity: 3, scope: { type: 'all_leaves' } },
  ] as const;
  // The copy turns the readonly tuple that 'as const' makes into an ordinary array, which the
  // fixture can take.
  const corrected = fixtureLine({ hardwareUsages: [...threeRollers] });
  expect(isSameWith(corrected)).toBe(false);
  // Also of the piece that isn't in front.
  const { herrajesPorPieza } = summaryOf(opened, undefined, { ...TODAY, customLine: corrected }).quotation;
  // The two pieces are alike, so equal lists show that the corrected count reached the second one
  // as well.
  expect(herrajesPorPieza[1]).toEqual(herrajesPorPieza[0]);
});

// Their lists don't say what was typed. Where the settings remember a list for such a piece, that one tells the typed prices.
test('a piece of an earlier version keeps its price, and what was typed for it once it is changed', () => {
  // A reviver that returns undefined removes the property, so 'typed' disappears at any depth
  // while the rest of the record comes through as plain JSON data.
  const asEarlier = (record: object) =>
    JSON.parse(JSON.stringify(record), (field, value) => (field === 'typed' ? undefined : value));
  const { typed, hardwarePreferences } = withTypedPrice(quotationOf([OF_8500]).state, 'Escuadra Hoja', 40);
  const quotation = asEarlier(summaryOf(typed).quotation);
  const opened = beginEditingQuotationPieceState(quotation, 'edit', '1');
  const prices = withHardware('herrajes8500', { Carretilla: { precioDefault: 95 } });
  const remembered = normalizeSettingsProfiles(asEarlier({ hardwarePreferences }));
  // The same change has two outcomes: with no remembered list the corner goes to 8, with one it
  // keeps the typed 40. In the second case the prices are spread last, so that their catalog wins
  // over any that the normalized settings bring.
  for (const [later, ofCorner] of [
    [withSettings(prices), 8],
    [withSettings({ ...remembered, ...prices }), 40],
  ] as const) {
    const { quoteTotals, quotation: lookedAt } = summaryOf(opened, undefined, later);
    expect([quoteTotals.total, isSameQuotation(lookedAt, quotation)]).toEqual([quotation.precioConIva, true]);
    const { pieceHardware } = summaryOf({ ...opened, ancho: 151 }, undefined, later);
    expect(pieceHardware).toContainEqual(expect.objectContaining({ nombre: 'Carretilla', precio: 95 }));
    expect(pieceHardware).toContainEqual(expect.objectContaining({ nombre: 'Escuadra Hoja', precio: ofCorner }));
  }
});

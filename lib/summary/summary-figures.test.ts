/*
 * Checks what a summary calculates again and what it keeps between draws, and how edited hardware
 * and shared planks come out in it. Tests of a running screen go through openSummary, where
 * actions replace the state and draw reads it with one lasting figures function. The others build
 * whole quotations with the fixture and sum them up directly. Calls of the piece calculation are
 * counted by a spy, which has to be cleared after the preparation and before the step being
 * measured.
 */
import { expect, test, vi } from 'vitest';
import { fixtureLine } from '@/lib/custom-lines/line-fixture';
import { calculateCurrentPiece } from '@/lib/engine/current-piece';
import { getDefaultHorizontalProfiles } from '@/lib/engine/cuts/horizontal-profiles';
import { createQuoteActions } from '@/lib/quote/actions';
import { createDefaultQuoteState } from '@/lib/quote/default-state';
import { beginEditingSavedPieceState } from '@/lib/quote/edit-piece';
import { hardwareConfigurationKey } from '@/lib/quote/hardware-configuration';
import { prepareNextPieceState } from '@/lib/quote/next-piece';
import { beginEditingQuotationPieceState } from '@/lib/quote/reopen-quotation';
import type { QuoteState } from '@/lib/quote/types';
import { DEFAULT_SETTINGS } from '@/lib/settings/defaults';
import type { AppSettings } from '@/lib/settings/types';
import { createSummaryFigures } from './summary-figures';
import { quotationOf, summaryOf } from './summary-fixture';

// With 'spy' the real calculation still runs and its calls are recorded, so amounts stay genuine
// while they are counted.
vi.mock('@/lib/engine/current-piece', { spy: true });

/** A summary as its screen runs it. */
function openSummary(settings: AppSettings = DEFAULT_SETTINGS, piece: Partial<QuoteState> = {}) {
  let state: QuoteState = { ...createDefaultQuoteState(), ancho: 150, alto: 120, ...piece };
  const actions = createQuoteActions((step) => (state = step(state)));
  // Created once for each opened summary, outside draw, so that whatever it keeps from one draw is
  // there for the next. The clock is fixed to make draws repeatable.
  const figuresOf = createSummaryFigures(() => new Date(0));
  const lines = { line: { customLine: fixtureLine(), earlierLine: null } };
  const draw = () => figuresOf({ state, settings, lines });
  // A first draw, as on a screen already open, so that tests start from figures that exist.
  draw();
  return { identity: state.identity, actions, draw };
}

const OWN_LINE_PIECE: Partial<QuoteState> = {
  producto: 'custom_line',
  linea: 'linea_personalizada',
  customLineId: 'line',
  customVariantId: 'window',
  customProfileFinishSelections: { marco: 'natural', hoja: 'natural' },
};

test.each([
  ['a standard piece', {}],
  ["a piece of a workshop's own line", OWN_LINE_PIECE],
])('%s is calculated again only for what it is made of', (_, piece) => {
  const { identity, actions, draw } = openSummary(DEFAULT_SETTINGS, piece);
  const { quoteTotals } = draw();
  vi.mocked(calculateCurrentPiece).mockClear();
  actions.changeTerms({ otherExpensesText: '12' });
  actions.changeContract(identity, (contract) => ({ ...contract, depositPercentText: '50' }));
  // An expense of 12 raises the total by 12 without a new calculation of the piece. The tax switch
  // that follows is held to the same rule.
  expect(draw().quoteTotals.total).toBeCloseTo(quoteTotals.total + 12);
  actions.setIva(true);
  draw();
  expect(calculateCurrentPiece).not.toHaveBeenCalled();
  actions.setMedidas(200, 120);
  expect(draw().quoteTotals.total).toBeGreaterThan(quoteTotals.total);
  // A new width does change the piece, and a single draw may calculate it just once.
  expect(calculateCurrentPiece).toHaveBeenCalledTimes(1);
});

test('edited hardware stays with its configuration, and another one starts from what was last chosen for it', () => {
  const threeLeaves = hardwareConfigurationKey({ ...createDefaultQuoteState(), hojas: 3 });
  const { pieceHardware: calculated } = openSummary().draw();
  const typed = ['precio' as const, 'incluido' as const];
  const chosen = calculated.map((line) => ({ ...line, precio: 7, incluido: false, typed }));
  const { actions, draw } = openSummary({ ...DEFAULT_SETTINGS, hardwarePreferences: { [threeLeaves]: chosen } });

  const edited = calculated.map((line) => ({ ...line, cantidad: 9, typed: ['cantidad' as const] }));
  // The scope comes from a default state without the measures 150 and 120, and still fits after
  // the width becomes 200, so size is no part of the configuration.
  actions.setHerrajesEditados(edited, hardwareConfigurationKey(createDefaultQuoteState()));
  actions.setMedidas(200, 120);
  expect(draw().pieceHardware).toEqual(edited);

  actions.setHojas(3);
  const { pieceHardware, displayedPiece } = draw();
  // Needed because the next comparison would also hold for an empty list.
  expect(pieceHardware.length).toBeGreaterThan(0);
  // Comparing the list with itself, price and inclusion overwritten, proves those two fields on
  // every line and leaves the others free, as three leaves may need other quantities.
  expect(pieceHardware).toEqual(pieceHardware.map((line) => ({ ...line, precio: 7, incluido: false })));
  expect(pieceHardware).not.toContainEqual(expect.objectContaining({ cantidad: 9 }));
  expect(displayedPiece.costoHerrajes).toBe(0);
  // Made while its line was being read.
  actions.setHerrajesEditados([], threeLeaves);
  // An empty edited list under the current key must not wipe the hardware, so the remembered
  // choices still show.
  expect(draw().pieceHardware).toEqual(pieceHardware);
});

test('edited hardware outlasts a corrected measure of a piece with fixed panels', () => {
  const panelOn = (anchoTotal: number) =>
    ({ tipo: 'travesano_superior', anchoTotal, altoTotal: 120, altoFijo: 30 }) as const;
  const { actions, draw } = openSummary();
  actions.setCompositeConfig(panelOn(150));
  const edited = draw().pieceHardware.map((line) => ({ ...line, precio: 95, typed: ['precio' as const] }));
  // The scope is made with a total width of 150, yet the list must survive when measure and panel
  // both go to 160.
  actions.setHerrajesEditados(
    edited,
    hardwareConfigurationKey({ ...createDefaultQuoteState(), compositeConfig: panelOn(150) }),
  );
  actions.setMedidas(160, 120);
  actions.setCompositeConfig(panelOn(160));
  expect(draw().pieceHardware).toEqual(edited);
});

// Each of the other pieces keeps its own way.
test('the planks cost what the chosen way to charge the piece in front was shown with', () => {
  const planks = { panelFillType: 'duela_sencilla', cantidad: 2 } as const;
  const { state, plankCosts } = quotationOf([
    { ...planks, ancho: 150, alto: 120, panelFillChargeMethod: 'bars' },
    { ...planks, ancho: 90, alto: 70, panelFillChargeMethod: 'linear' },
    { ...planks, ancho: 110, alto: 60, panelFillChargeMethod: 'bars' },
  ]);
  // Makes the loop below meaningful: with equal costs it couldn't tell which way of charging was
  // used.
  expect(plankCosts.bars).toBeLessThan(plankCosts.linear);
  for (const panelFillChargeMethod of ['linear', 'bars'] as const) {
    // Replaces the method of the last piece, the one in front. The first stays on 'bars' and the
    // second on 'linear', and the summed plank cost must match the figure shown for the chosen
    // method.
    const { rollUp } = summaryOf({ ...state, panelFillChargeMethod });
    const cost = rollUp.rolledUpPieces.reduce((sum, { costoPanelRelleno = 0 }) => sum + costoPanelRelleno, 0);
    expect(plankCosts[panelFillChargeMethod]).toBeCloseTo(cost, 1);
  }
});

test('planks of a further piece are charged as those before, also after a window was opened', () => {
  const door = {
    producto: 'puerta_abatible',
    pulgadas: '3_pulgadas',
    horizontalProfiles: getDefaultHorizontalProfiles('3_pulgadas', 'puerta_abatible'),
    hojas: 1,
    alto: 210,
    panelFillType: 'duela_sencilla',
  } as const;
  const { state, currentPieceData } = quotationOf([
    { ancho: 150, alto: 120 },
    { ...door, ancho: 90, panelFillChargeMethod: 'bars' },
  ]);
  const window = beginEditingSavedPieceState(state, '1', currentPieceData);
  const next = prepareNextPieceState(window, summaryOf(window).currentPieceData);
  // The fields of 'door' name no way of charging, so the 'bars' of the earlier door has to come
  // through on its own, even though the window without planks was opened in between.
  expect(summaryOf({ ...next, ...door, ancho: 80 }).quoteTotals.total).toBe(15744.65);
});

test('pieces of a reopened quotation that nobody touched are calculated once', () => {
  const size = { ancho: 150, alto: 120 };
  const { quotation } = quotationOf([size, size, { ...size, ...OWN_LINE_PIECE }]);
  const opened = beginEditingQuotationPieceState(quotation, 'edit', '2');
  // Cleared after building and reopening, which may calculate pieces too. What remains is one call
  // for each of the three pieces.
  vi.mocked(calculateCurrentPiece).mockClear();
  summaryOf(opened);
  expect(calculateCurrentPiece).toHaveBeenCalledTimes(3);
});

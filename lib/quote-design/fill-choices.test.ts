/*
 * Checks which choices of glass, planks and laminated layers a quote opens with, how they change,
 * and what is stored of them. fillChoicesOf turns a quote into choices and confirmedGlass turns
 * them back into stored fields, so some tests go the whole round and open the result again.
 * fillBlocker names the question that is still unanswered, and it needs the summary of the grid
 * because the sections decide whether glass is asked for at all.
 */
import { expect, test } from 'vitest';
import { summarizeGridMaterials } from '@/lib/engine/grid/grid-materials';
import type { GridSections, PanelFillType } from '@/lib/engine/types';
import { createDefaultQuoteState } from '@/lib/quote/default-state';
import type { QuoteState } from '@/lib/quote/types';
import { DEFAULT_SETTINGS } from '@/lib/settings/defaults';
import type { AppSettings } from '@/lib/settings/types';
import { confirmedGlass, fillBlocker, fillChoicesOf, fillDraft, gridMaterials, shownFills } from './fill-choices';
import {
  chooseInterior,
  chooseThickness,
  chooseTone,
  switchInsulated,
  switchTempered,
  temperPanes,
  type GlassChoices,
} from './glass-choices';
import {
  changeComposition,
  changeLayer,
  combosToRemember,
  nextThickness,
  type LaminatedChoices,
} from './laminated-choices';

const noGrid = summarizeGridMaterials(null);
/**
 * Starts from a new default quote at each call, so a test may assign to the choices it gets.
 */
const open = (quote: Partial<QuoteState> = {}, settings: AppSettings = DEFAULT_SETTINGS) =>
  fillChoicesOf({ ...createDefaultQuoteState(), ...quote }, settings);

test('tempering moves to the panes of insulated glass and back, and its supply is asked anew', () => {
  const steps: [(glass: GlassChoices) => GlassChoices, ReturnType<typeof fillBlocker>][] = [
    [(glass) => switchTempered(glass, true), 'templado'],
    [(glass) => ({ ...glass, temperedSupply: 'cut_in_shop' }), null],
    [(glass) => switchInsulated(glass, true), 'insulado'],
    [(glass) => ({ ...glass, insulatedSupply: 'assembled_in_shop' }), null],
    [(glass) => temperPanes(glass, { exteriorTempered: false }), null],
    [(glass) => switchInsulated(glass, false), 'templado'],
    [(glass) => switchTempered(glass, false), null],
    [(glass) => switchTempered(glass, true), 'templado'],
  ];
  let { glass } = open();
  // Each step works on the glass that the one before left. Once the exterior pane is untempered
  // the interior one still is tempered, so leaving insulated glass leads back to 'templado',
  // although a supply had been chosen before.
  for (const [step, blocker] of steps) {
    glass = step(glass);
    expect(fillBlocker({ panelType: 'vidrio', glass }, noGrid)).toBe(blocker);
  }
  const oneTempered = temperPanes(switchInsulated(glass, true), { exteriorTempered: true, interiorTempered: false });
  // Which pane is tempered survives switching insulation off and on; a plain "tempered" for both
  // would lose it.
  expect(switchInsulated(switchInsulated(oneTempered, false), true)).toMatchObject({ interiorTempered: false });
  const untempered = temperPanes(oneTempered, { exteriorTempered: false });
  expect(switchInsulated(untempered, false).tempered).toBe(false);
});

test('the interior pane follows the exterior one until it is chosen itself, also after the way back', () => {
  let { glass } = open();
  glass = chooseThickness(chooseTone(glass, 'tintex'), 4);
  expect(glass).toMatchObject({ interiorTone: 'tintex', interiorThickness: 4 });
  glass = chooseInterior({ ...glass, insulated: true }, { interiorTone: 'claro' });
  // Choosing the interior tone alone also frees the thickness: the exterior pane goes to 9, the
  // interior one keeps its 4.
  expect(chooseThickness(glass, 9)).toMatchObject({ thickness: 9, interiorThickness: 4 });

  const { insulatedGlassConfig, ...stored } = confirmedGlass({ ...open(), glass }, DEFAULT_SETTINGS);
  const again = open({ ...stored, insulatedGlassConfig });
  expect(chooseTone(again.glass, 'filtrasol')).toMatchObject({ tone: 'filtrasol', interiorTone: 'claro' });
});

test('the sections of a grid settle which finishes are asked', () => {
  // The materials are stacked in leaf 0: 'vidrio' and 'duela' become the keys 0-0-0 and 0-1-0.
  const sections = (...materials: ('vidrio' | 'duela')[]): GridSections =>
    Object.fromEntries(materials.map((tipo, row) => [`0-${row}-0`, { tipo }]));
  const tempered = switchTempered(open().glass, true);

  const planks = sections('duela', 'duela');
  const { panelType } = open({ gridSections: planks });
  expect(panelType).toBe('duela_sencilla');
  expect(shownFills(panelType, summarizeGridMaterials(planks))).toEqual({ glass: false, planks: true });

  const mixed = summarizeGridMaterials(sections('vidrio', 'duela'));
  // One section of glass is enough to ask for glass, even with planks as the main fill.
  expect(shownFills('duela_doble_vista', mixed)).toEqual({ glass: true, planks: true });

  const blocker = (glass: GlassChoices, fill: PanelFillType, grid = noGrid) =>
    fillBlocker({ panelType: fill, glass }, grid);
  expect(blocker(tempered, 'duela_doble_vista', mixed)).toBe('templado');
  // The question how tempered glass is supplied isn't on the screen there.
  expect(blocker(tempered, 'vidrio', summarizeGridMaterials(planks))).toBeNull();
  expect(blocker(tempered, 'duela_sencilla')).toBeNull();
  // Tempering is still switched on without a supply here, but laminated glass has its own per
  // layer, so nothing is left to ask.
  expect(blocker({ ...tempered, laminated: true }, 'vidrio')).toBeNull();
});

test('leaves without bars are asked for their glass, though every section of the grid is planks', () => {
  const window = { ...createDefaultQuoteState(), ancho: 200, alto: 150 };
  const grid = { intermediosH: 1, intermediosV: 0, firstType: 'H' } as const;
  const planks = (...keys: string[]): GridSections => Object.fromEntries(keys.map((key) => [key, { tipo: 'duela' }]));
  const oneLeaf = { ...window, gridPerSheet: { 0: grid }, gridSections: planks('0-0-0', '0-1-0') };
  // One horizontal bar divides leaf 0 into two sections, both of planks, hence the count of 0. The
  // other leaf has no bars and no sections, so a count alone would miss its glass.
  expect(gridMaterials(oneLeaf)).toMatchObject({ hasGlass: true, glassCount: 0 });
  const gridSections = planks('0-0-0', '0-1-0', '1-0-0', '1-1-0');
  expect(gridMaterials({ ...window, gridPerSheet: { 0: grid, 1: grid }, gridSections }).hasGlass).toBe(false);
});

test('laminated glass takes its processes layer by layer; the drawing keeps no earlier composition', () => {
  const choices = open();
  choices.glass = { ...switchTempered(choices.glass, true), frosted: true, laminated: true };
  // 3 picks the composition of three layers, and 1 its middle layer, counted from 0.
  choices.laminated = changeLayer(choices.laminated, 3, 1, () => ({ templado: true }));
  const glass = confirmedGlass(choices, DEFAULT_SETTINGS);
  expect(glass).toMatchObject({
    esmerilado: false,
    templado: false,
    laminadoConfig: { comboId: 'lam3', precioM2: 500 },
  });
  expect(glass.laminadoConfig?.capas.map(({ templado }) => templado)).toEqual([false, true, false]);

  choices.glass = { ...choices.glass, laminated: false };
  // The draft must carry null itself; a key that is merely absent fails here.
  expect(fillDraft(choices, DEFAULT_SETTINGS)).toHaveProperty('laminadoConfig', null);
});

test('a tempered pane of insulated glass is charged again once laminated glass is given up', () => {
  const choices = open();
  const insulated = temperPanes(switchInsulated(choices.glass, true), { interiorTempered: true });
  const saved = confirmedGlass({ ...choices, glass: { ...insulated, laminated: true } }, DEFAULT_SETTINGS);
  // Opens from the stored fields alone, so the tempered interior pane must have been saved even
  // while laminated glass was chosen. One tempered pane of the two is enough to make templado true
  // for the whole.
  const again = open(saved);
  again.glass = { ...again.glass, laminated: false };
  expect(confirmedGlass(again, DEFAULT_SETTINGS)).toMatchObject({
    templado: true,
    insulatedGlassConfig: { exterior: { templado: false }, interior: { templado: true } },
  });
});

test('a composition opened again keeps its layers and price, the other size starts from the settings', () => {
  const settings = {
    ...DEFAULT_SETTINGS,
    laminadoCombos: [
      { id: 'first', capas: [6, 6], precio: 700 },
      { id: 'second', capas: [4, 4], precio: 600 },
    ],
  };
  const capas = [5, 3, 5].map((espesor) => ({ espesor, esmerilado: true, templado: false }));
  const laminadoConfig = { comboId: 'lam3', capas, precioM2: 812.5 };
  const { laminated } = open({ laminado: true, laminadoConfig }, settings);
  expect(laminated.selected).toBe(3);
  // Two compositions in the settings have two layers, and the first one counts. The one with three
  // comes from the saved piece, of whose layers the thicknesses are remembered but not the
  // frosting.
  expect(combosToRemember(laminated, settings)).toEqual([
    { id: 'first', capas: [6, 6], precio: 700 },
    { id: 'lam3', capas: [5, 3, 5], precio: 812.5 },
  ]);

  // The price of a saved piece is that of its day, also for other layers. One that is typed there is today's.
  const ofNextPiece = (choices: LaminatedChoices) => combosToRemember(choices, settings, laminadoConfig)[1];
  const thicker = changeLayer(laminated, 3, 1, () => ({ espesor: 6 }));
  // No price was typed, so neither the 812.5 nor the layers of the saved piece go along, and the
  // next one starts from three layers of 3 at 500.
  expect(ofNextPiece(thicker)).toEqual({ id: 'lam3', capas: [3, 3, 3], precio: 500 });
  const priced = changeComposition(thicker, 3, { priceText: '900' });
  // With a typed price the whole composition goes along, including the 6 set in the middle before.
  expect(ofNextPiece(priced)).toEqual({ id: 'lam3', capas: [5, 6, 5], precio: 900 });
});

test.each([
  ['420,5', 420.5],
  [' 420.5 ', 420.5],
  ['', 0],
  ['1,234.5', 350],
  ['-20', 350],
  ['caro', 350],
])('the price "%s" of a composition counts as %d', (priceText, price) => {
  // A comma or a point marks the decimals, spaces around the number are ignored, and an emptied
  // field means 0. Text with both signs, a negative number or a word gives 350, not a number read
  // halfway.
  const laminated = changeComposition(open().laminated, 2, { priceText });
  expect(combosToRemember(laminated, DEFAULT_SETTINGS)[0]).toEqual({ id: 'lam2', capas: [3, 3], precio: price });
});

// The steps run in a circle, from 12 up to 3 and from 3 down to 12. A thickness off the list
// doesn't go to its neighbours: 7 leads up to 3, not 8, and down to 10, not 6.
test.each([
  [12, 1, 3],
  [3, -1, 12],
  [6, 1, 8],
  // No longer sold.
  [7, 1, 3],
  [7, -1, 10],
] as const)('from %d mm the step %d leads to %d mm', (thickness, step, next) =>
  expect(nextThickness(thickness, step)).toBe(next),
);

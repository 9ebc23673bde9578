/*
 * Checks the whole calculation of a piece, from its input to its costs, drawing and snapshot,
 * through the one public builder. Small helpers change the fixture line or the input, then return
 * the raw result, a bundle that must succeed, or a compact list of issues. The expected figures
 * start from a window of 150 × 120 with two leaves, so a change to the shared fixture moves many
 * of them together.
 */
import { expect, test } from 'vitest';
import { buildCustomPieceBundle } from './bundle';
import { fixtureBundle, fixturePieceInput } from './bundle-fixture';
import { fixtureLine, fixtureMuntins, formulaOf, slotsOf, usageOf } from '../line-fixture';
import type { CustomGlassSelection, CustomPieceInput, CustomPlankSelection } from '../piece-types';
import type { CustomFillUsage, CustomQuantityScope, CustomVariant } from '../types';

type Given = [variant?: Partial<CustomVariant>, input?: Partial<CustomPieceInput>];

/**
 * The input is spread last, so a line given there replaces the one made from the variant changes.
 */
const build = (...[variant, input]: Given) =>
  buildCustomPieceBundle(fixturePieceInput({ line: fixtureLine(variant), ...input }));

const bundleOf = (...[variant, input]: Given) => fixtureBundle({ line: fixtureLine(variant), ...input });

/**
 * Messages are left out: their wording can change without breaking a test, but codes, paths and
 * their order cannot.
 */
function issuesOf(...given: Given) {
  const result = build(...given);
  return result.ok ? [] : result.issues.map(({ code, path }) => `${code} ${path}`);
}

const glass: CustomGlassSelection = {
  type: 'vidrio',
  glassType: 'claro',
  thicknessMm: 6,
  esmerilado: false,
  templado: false,
  laminado: false,
  insulado: false,
};
const planks: CustomPlankSelection = { type: 'duela_sencilla', color: 'natural', chargeMethod: 'linear' };

test('a window costs its profiles by length, its panes by area and its hardware by pieces', () => {
  // The total uses the proportional costs: 450 + 464 = 914 for profiles, 1.65 m² at 500 = 825 for
  // glass and 50 for hardware give 1789. The 1500 for whole bars is reported apart and does not
  // enter that sum.
  const { profiles, glass: panes, costs, optimization, snapshot } = bundleOf();
  expect(profiles.map(({ lengthCm, quantity, proportionalCost }) => [lengthCm, quantity, proportionalCost])).toEqual([
    [150, 2, 450],
    [116, 4, 464],
  ]);
  expect(panes).toMatchObject([{ label: 'claro 6 mm', widthCm: 75, heightCm: 110, quantity: 2, areaM2: 1.65 }]);
  expect(costs).toEqual({ profiles: 914, glass: 825, fills: 0, hardware: 50, total: 1789 });
  expect(optimization.totalPurchaseCost).toBe(1500);
  expect(snapshot).toMatchObject({ sourceId: 'line', selectedVariantId: 'window' });
  expect(bundleOf({}, { units: 3 }).costs.total).toBe(3 * 1789);
});

test('an untempered pane that was chosen for the piece wins over the tempered one of the line', () => {
  // The area stays at 1.65 m² and only the price falls, from 500 to 300. The untempered flag must
  // replace the line's, not be merged with it.
  const { costs, snapshot } = bundleOf({}, { panelSelection: glass });
  expect(costs.glass).toBe(495);
  expect(snapshot.selectedPanelCost).toEqual({ unit: 'm2', unitPrice: 300, totalCost: 495 });
});

test('planks take the place of the panes', () => {
  // The panes vanish but their two areas of 75 × 110 remain, since the planks are counted from
  // them. Eighteen planks of 75 make 1350 cm, and 1350 / 610 × 620 is 1372.13.
  const { glass: panes, panelAreas, fills, costs, snapshot } = bundleOf({}, { panelSelection: planks });
  expect(panes).toEqual([]);
  expect(panelAreas).toMatchObject([{ ancho: 75, alto: 110, cantidad: 2, material: 'duela', sectionKey: 'panes' }]);
  // Nine planks of 75 in each leaf, of bars of 610 for 620.
  expect(fills).toMatchObject([{ name: 'Duela sencilla', physicalQuantity: 18, totalCost: 1372.13 }]);
  expect(costs).toMatchObject({ glass: 0, fills: 1372.13 });
  expect(snapshot.selectedPanelCost).toMatchObject({ unit: 'bar', unitPrice: 620, totalCost: 1372.13 });
});

// The last column holds a quantity when the scope is valid and an issue code when it is not. A
// repeated leaf counts once, but one unknown leaf or region refuses the whole scope, even beside a
// valid one.
test.each<[string, CustomQuantityScope, number | string]>([
  ['every leaf', { type: 'all_leaves' }, 4],
  ['sliding leaves', { type: 'leaf_role', role: 'corrediza' }, 2],
  ['no leaf of that kind', { type: 'leaf_role', role: 'abatible' }, 'SCOPE_INVALID'],
  ['a leaf listed twice', { type: 'leaf_slots', slotIds: ['leaf-0', 'leaf-0'] }, 2],
  ['a leaf that is gone', { type: 'leaf_slots', slotIds: ['leaf-0', 'leaf-7'] }, 'SCOPE_INVALID'],
  ['one region of two leaves', { type: 'regions', regionIds: ['below'] }, 2],
  ['a region that is gone', { type: 'regions', regionIds: ['below', 'above'] }, 'SCOPE_INVALID'],
])('two pieces for %s', (_name, scope, expected) => {
  // Both leaves share one region, which tells counting regions (two pieces) from counting leaves
  // (four).
  const leafSlots = slotsOf('fija', 'corrediza').map((slot) => ({ ...slot, regionId: 'below' }));
  const result = build({ leafSlots, profileUsages: [usageOf('marco', { scope })] });
  expect(result.ok ? result.profiles[0]?.quantity : result.issues[0]?.code).toBe(expected);
});

test('a grid is cut as it is drawn, also when the chosen design is gone', () => {
  // An unknown design falls back to the variant's own, here "three". Two horizontal bars in two
  // leaves give the quantity of 4.
  const { profiles, render, selectedGridTemplateId } = bundleOf(fixtureMuntins, { selectedGridTemplateId: 'gone' });
  expect(selectedGridTemplateId).toBe('three');
  expect(profiles.at(-1)).toMatchObject({ source: 'grid', functionName: 'Cuadrícula', lengthCm: 75, quantity: 4 });
  // Three columns as well, but nobody cuts or charges bars between them.
  expect(render.grids).toMatchObject([
    { id: 'muntins', orientation: 'horizontal', visualElementCount: 2, finishId: 'natural' },
  ]);

  // Switching the grid off must remove it from the cuts, the drawing and the selected id together;
  // two profile entries are left, the frame's and the leaves'.
  const without = bundleOf(fixtureMuntins, { includeConfiguredGrid: false });
  expect(without.profiles).toHaveLength(2);
  expect(without).toMatchObject({ selectedGridTemplateId: null, render: { grids: [], selectedGridTemplate: null } });
});

/**
 * For the window of 150 × 120 the sides are 150 - 50 = 100 and 120 - 39.5 = 80.5. Rounding up
 * makes the second 81 for the area, hence 0.81 m², while the reported side stays 80.5.
 */
const fill = (changes: Partial<CustomFillUsage>): CustomFillUsage => ({
  id: 'use-tela',
  fillId: 'tela',
  leafSlotIds: ['leaf-0'],
  measureFormula: formulaOf('B', { operator: '-', value: 50 }),
  quantityFormula: formulaOf('A', { operator: '-', value: 39.5 }),
  rounding: 'ceil',
  ...changes,
});

test('a fill by area has both formulas for its sides, and parameters of its own', () => {
  expect(bundleOf({ fillUsages: [fill({})] }).fills).toMatchObject([
    { measureCm: 100, secondaryMeasureCm: 80.5, physicalQuantity: 0.81, totalCost: 81 },
  ]);
  // With no fixed value the operand comes from the fill's parameters: "margen" adds 20 to the base
  // of 150. "holgura" is not among them and is refused by name.
  const margin = (parameterKey: string) => formulaOf('B', { operator: '+', value: null, parameterKey });
  expect(bundleOf({ fillUsages: [fill({ measureFormula: margin('margen') })] }).fills[0]?.measureCm).toBe(170);
  expect(issuesOf({ fillUsages: [fill({ measureFormula: margin('holgura') })] })).toEqual([
    'FILL_PARAMETER_MISSING variants.window.fillUsages.use-tela.measureFormula',
  ]);
});

test('hardware that the configuration does not use is passed over, even without a price', () => {
  // A quantity of zero has to be passed over before the hardware is looked up, or the unknown id
  // would refuse the piece.
  const unused = { id: 'none', hardwareId: 'gone', quantity: 0, scope: { type: 'modulation_total' } } as const;
  expect(bundleOf({ hardwareUsages: [unused] }).hardware).toEqual([]);
});

test('everything that is missing is said at once, in the order of the lists', () => {
  const draft = fixtureLine();
  draft.review.status = 'requires_review';
  // These faults belong to the input itself and come back before any part is built.
  expect(issuesOf({}, { line: draft, baseCm: 0, variantId: 'gone' })).toEqual([
    'LINE_NOT_READY line',
    'INVALID_MEASURES measures',
    'VARIANT_NOT_FOUND variantId',
  ]);
  // A height of 3 leaves nothing for the leaf profile (3 - 4) or the pane (3 - 10), and both are
  // reported along with the frame's unknown finish. Issues of profiles come before those of glass.
  expect(issuesOf({}, { heightCm: 3, profileFinishSelections: { marco: 'cobre' } })).toEqual([
    'PROFILE_FINISH_INVALID profileFinishSelections.marco',
    'FORMULA_INVALID variants.window.profileUsages.use-hoja.formula',
    'FORMULA_INVALID variants.window.glassUsages.panes.heightFormula',
  ]);
  expect(issuesOf({}, { profileFinishSelections: { hoja: 'nogal' } })).toEqual([
    'PROFILE_FINISH_MISSING profileFinishSelections.marco',
    'PROFILE_PRICE_MISSING profiles.hoja.finishPrices.nogal',
  ]);
  // The formulas accept 700, so the piece fails only once its cuts are laid on bars. Each of the
  // two overlong cuts brings its own issue, which is why the same path appears twice.
  expect(issuesOf({}, { baseCm: 700 })).toEqual([
    'OPTIMIZATION_IMPOSSIBLE profiles.marco.barLengthCm',
    'OPTIMIZATION_IMPOSSIBLE profiles.marco.barLengthCm',
  ]);
});

test('the quotation keeps the line with the quoted configuration only', () => {
  const line = fixtureLine();
  const [fixedWindow] =
    fixtureLine({
      id: 'fixed',
      apertureType: 'fija',
      leafCount: 1,
      leafSlots: slotsOf('fija').map((slot) => ({ ...slot, id: 'only' })),
      profileUsages: [usageOf('marco', { id: 'frame' })],
      glassUsages: [],
      hardwareUsages: [],
    }).variants ?? [];
  // The line now holds two variants, so the snapshot has something to drop.
  if (fixedWindow) line.variants?.push(fixedWindow);
  expect(bundleOf({}, { line, variantId: 'fixed' }).snapshot.definition.variants).toMatchObject([{ id: 'fixed' }]);
});

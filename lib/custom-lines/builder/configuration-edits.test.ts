/*
 * Checks the edits that the configuration step applies to formulas, cuts, panels, grids and
 * hardware. An edit is a function from the latest value to the next one, so small edits nest
 * inside larger ones: a change of quantity inside one of a cut, and that inside one of the line.
 * Two rules run through the tests: a shared frame cut changes in all variants together, and an
 * edit that brings nothing new returns the object it was given.
 */
import { expect, test } from 'vitest';
import { incompleteVariants, validateCustomBuilderStep } from './checks';
import { createEmptyCustomLineDraft } from './draft';
import type { Edit } from './edits';
import { addOperation, editOperation, enterValue, moveOperation, removeOperation } from './formula-edits';
import { addGridTemplate, createTemplateGridUsage, removeGridTemplate } from './grid-edits';
import { createEmptyCustomProfileForGroup } from './profiles';
import { moveToBuilderStep } from './step-moves';
import { enterTestMeasure } from './test-measures';
import { editCut, editCutFormula, enterQuantity, shownFormula, turnGridUsage } from './usage-edits';
import { createSimplifiedPanelUsage } from './usages';
import {
  addFrameUsage,
  addProfileUsage,
  addUsage,
  editFrameUsage,
  editUsage,
  editVariant,
  enterHardwareQuantity,
  hardwareQuantity,
  removeFrameUsage,
} from './variant-edits';
import { setVariantEnabled } from './variants';
import { formatCustomFormula } from '../formulas';
import { createCustomGridTemplate } from '../grid-templates';
import { fixtureLine, formulaOf, usageOf } from '../line-fixture';
import type { CustomFormula, CustomLineDefinitionV2, CustomProfile, CustomProfileUsage, CustomVariant } from '../types';

const TIME = '2026-03-01T09:00:00.000Z';

/** A fixed pane and a sliding window, with one profile for the frame. */
function draft(): { line: CustomLineDefinitionV2; frame: CustomProfile; variant: CustomVariant } {
  // The profile is made but no cut is, so the tests add frames and panels themselves. The variant
  // handed out is the sliding window, which was enabled first.
  const empty = createEmptyCustomLineDraft(0, TIME);
  const frame = { ...createEmptyCustomProfileForGroup(empty, 'frame', TIME), name: 'Marco' };
  const line = setVariantEnabled(
    setVariantEnabled({ ...empty, profiles: [frame] }, 'corrediza', 2, true),
    'fija',
    1,
    true,
  );
  const [variant] = line.variants ?? [];
  if (!variant) throw new Error('the draft lacks its variants');
  return { line, frame, variant };
}

/**
 * Each edit gets the result of the one before it, never the start value again.
 */
const inTurn = <Value>(start: Value, ...edits: Edit<Value>[]): Value =>
  edits.reduce((latest, edit) => edit(latest), start);

test('a formula is built and put in another order step by step; a number that was there already changes nothing', () => {
  const built = inTurn<CustomFormula>(
    formulaOf('B'),
    addOperation,
    editOperation(0, enterValue(3)),
    addOperation,
    editOperation(1, (operation) => ({ ...operation, operator: '/' })),
    editOperation(1, enterValue(2)),
  );
  // The first operation keeps the operator it was added with, which reads as a minus.
  expect(formatCustomFormula(built)).toBe('((BASE - 3 cm) ÷ 2)');
  // The order counts: from a base of 120 cm, taking 3 and then halving gives 58.5, while halving
  // first gives 57.
  expect(formatCustomFormula(moveOperation(1, 0)(built))).toBe('((BASE ÷ 2) - 3 cm)');
  expect(formatCustomFormula(removeOperation(0)(built))).toBe('(BASE ÷ 2)');
  expect(editOperation(1, enterValue(2))(built)).toBe(built);
});

test('a piece that is stood up is measured from the height, with the same operations', () => {
  const lying = usageOf('marco', { formula: formulaOf('B', { operator: '-', value: 3 }) });
  // Only the orientation is edited here; editCut itself moves the formula from the base to the
  // height.
  const standing = editCut<typeof lying>((cut) => ({ ...cut, orientation: 'vertical' }))(lying);
  expect(formatCustomFormula(standing.formula)).toBe('(ALTURA - 3 cm)');
});

test('a cut whose stored formula contradicts its direction is stored as it was shown, but not for a mere visit', () => {
  // The cut lies horizontally but its formula starts from the height. The screen shows the base
  // instead, and the stored formula follows as soon as a real change is made.
  const cut = usageOf('marco', { orientation: 'horizontal', formula: formulaOf('A'), quantity: 2 });
  expect(shownFormula(cut).variable).toBe('B');
  // Entering the 2 that is already there returns the same cut, contradiction included.
  expect(editCut<CustomProfileUsage>(enterQuantity(2))(cut)).toBe(cut);
  expect(editCut<CustomProfileUsage>(enterQuantity(4))(cut)).toMatchObject({ quantity: 4, formula: { variable: 'B' } });
  expect(editCutFormula(addOperation)(cut).formula?.variable).toBe('B');

  // Going on to the review confirms what was shown; only then is an enabled line a draft again.
  const line = fixtureLine({ profileUsages: [cut] });
  const confirmed = moveToBuilderStep(line, 'review');
  expect(confirmed.variants?.[0]?.profileUsages[0]?.formula?.variable).toBe('B');
  expect(confirmed.builder?.status).toBe('draft');
  // Here the stored formulas agree with what is shown, so going to the review leaves the status
  // alone.
  expect(moveToBuilderStep(fixtureLine(), 'review').builder?.status).toBe('configuration_complete');
});

test('one frame cut is edited and removed in all configurations', () => {
  const { line, frame, variant } = draft();
  // One variant is named, yet both receive the cut, and an edit by the id found in the first
  // reaches both.
  const framed = addFrameUsage(variant.id, frame)(line);
  const frameId = framed.variants?.[0]?.profileUsages[0]?.id ?? '';
  const quantities = ({ variants = [] }: CustomLineDefinitionV2) =>
    variants.map(({ profileUsages }) => profileUsages.map(({ quantity }) => quantity));
  expect(quantities(framed)).toEqual([[1], [1]]);
  expect(quantities(editFrameUsage(frameId, enterQuantity(2))(framed))).toEqual([[2], [2]]);
  expect(quantities(removeFrameUsage(frameId)(framed))).toEqual([[], []]);

  // The earlier builder gave each configuration a frame of its own.
  const ownFrames = {
    ...framed,
    variants: framed.variants?.map((one) => ({
      ...one,
      profileUsages: one.profileUsages.map(({ configurationKey: _key, ...usage }) => usage),
    })),
  };
  // Without the shared key the id finds just the first cut, and the other variant keeps its 1.
  expect(quantities(editFrameUsage(frameId, enterQuantity(2))(ownFrames))).toEqual([[2], [1]]);
});

test('what the sections add makes the step complete', () => {
  const { line, frame, variant } = draft();
  // The function form receives the variant and the line as they are when the edit runs, so the
  // panel is made from the result of the edits before it.
  const withPanel = (variantId: string) =>
    editVariant(variantId, (one, latest) => addUsage('glassUsages', createSimplifiedPanelUsage(latest, one))(one));
  const [, other] = line.variants ?? [];
  // Both variants have the frame by now, so the absent panel of the second is all that keeps the
  // step open.
  const missingPanel = inTurn(line, addFrameUsage(variant.id, frame), withPanel(variant.id));
  expect(validateCustomBuilderStep(missingPanel, 'configuration').valid).toBe(false);
  expect(incompleteVariants(missingPanel)).toEqual([missingPanel.variants?.[1]]);
  // The extra cut for the first variant must be complete as it is added, or the step would stay
  // open.
  const complete = inTurn(missingPanel, withPanel(other?.id ?? ''), addProfileUsage(variant.id, frame));
  expect(validateCustomBuilderStep(complete, 'configuration').valid).toBe(true);
});

test('a grid design: its cuts follow its dividers, and go with it', () => {
  const { line, frame, variant } = draft();
  const template = createCustomGridTemplate(variant, 4, 6);
  const designed = addGridTemplate(template)(variant);
  // Adding the same design twice must not list it twice.
  expect(addGridTemplate(template)(designed)).toBe(designed);

  const usage = createTemplateGridUsage(line, designed, template, frame.id, 'horizontal');
  // Dividers are one fewer than the sections they part: 5 lying ones for 6 sections, and 3
  // standing ones for 4 once the cut is turned. Turning also moves the formula from base to
  // height.
  expect(usage).toMatchObject({ visualElementCount: 5, formula: { variable: 'B' } });
  expect(usage.leafSlotIds).toHaveLength(2);
  expect(turnGridUsage(template, 'vertical')(usage)).toMatchObject({
    visualElementCount: 3,
    formula: { variable: 'A' },
  });

  // A grid cut belongs to its design, so removing the design empties both lists.
  const removed = removeGridTemplate(template.id)(addUsage('gridUsages', usage)(designed));
  expect([removed.gridTemplates, removed.gridUsages]).toEqual([[], []]);
});

test('hardware that a configuration does not use yet gets its quantity; an emptied field means none', () => {
  const { line, variant } = draft();
  const quantityIn = ({ variants = [] }: CustomLineDefinitionV2) =>
    variants.map(({ hardwareUsages }) => hardwareQuantity(hardwareUsages, 'carretilla'));
  const entered = enterHardwareQuantity(variant.id, 'carretilla', 4)(line);
  // A variant without this hardware reads as 0, so the field has a number to show before there is
  // any usage.
  expect(quantityIn(entered)).toEqual([4, 0]);
  expect(quantityIn(enterHardwareQuantity(variant.id, 'carretilla', 0)(entered))).toEqual([0, 0]);
});

// Each field reports its number again when it is left. A new record would take the line out of quoting.
test.each<[string, Edit<CustomLineDefinitionV2>]>([
  ['a quantity', editVariant('window', editUsage('profileUsages', 'use-marco', editCut(enterQuantity(2))))],
  ['a quantity of panels', editVariant('window', editUsage('glassUsages', 'panes', enterQuantity(2)))],
  ['a frame quantity', editFrameUsage('use-marco', editCut(enterQuantity(2)))],
  ['a number in a formula', editFrameUsage('use-marco', editCutFormula(editOperation(0, enterValue(5))))],
  ['a parameter in a formula', editFrameUsage('use-marco', editCutFormula(editOperation(1, enterValue(null))))],
  ['hardware', enterHardwareQuantity('window', 'carretilla', 2)],
  ['unused hardware', enterHardwareQuantity('window', 'jaladera', 0)],
  ['a test measure', enterTestMeasure('baseCm', 120)],
])('visiting %s leaves the line as it is', (_field, visit) => {
  // The visit to this operation reports null, because its number comes from a parameter. The
  // stored 8 must survive that.
  const named = { operator: '+', value: 8, parameterKey: 'holgura' } as const;
  // The 5 equals the number that the row for formulas enters again; with another value here that
  // row would be a real change.
  const formula = formulaOf('B', { operator: '-', value: 5 }, named);
  const line = fixtureLine({ profileUsages: [usageOf('marco', { formula })] });
  // An equal copy wouldn't do: toBe asks for the same object, which is what keeps the line in
  // quoting.
  expect(visit(line)).toBe(line);
});

/*
 * Takes a line definition through the builder's functions and checks what they leave behind: which
 * steps count as complete, how cuts and profiles follow the variants, and how a draft of the
 * earlier builder is converted. Most tests start from configuredLine, which enables two variants,
 * shares one frame cut between them and gives both a panel. The functions return a line and leave
 * their input as it was, so one start serves several expectations. Where toBe compares a result
 * with its input, the very same object must come back, because nothing had to change.
 */
import { expect, test } from 'vitest';
import { unusedElements, validateCustomBuilderStep } from './checks';
import { createEmptyCustomLineDraft } from './draft';
import { commonFrameUsages, removeCommonFrameUsage, upsertCommonFrameUsage } from './frame-usages';
import { createEmptyHardwareDefinition } from './hardware';
import {
  createEmptyCustomProfileForGroup,
  pruneUnusedEmptyCustomProfiles,
  removeCustomProfile,
  setCustomBuilderBarLength,
} from './profiles';
import { moveToBuilderStep } from './step-moves';
import {
  ensureSimplifiedVariantScaffold,
  markCustomBuilderReadyForQuote,
  normalizeCustomBuilderForSimplifiedUx,
  setBuilderStep,
} from './steps';
import { createSimplifiedPanelUsage, createSimplifiedProfileUsage } from './usages';
import {
  setVariantEnabled,
  updateCustomVariant,
  updateSupportedApertures,
  updateSupportedLeafCounts,
} from './variants';
import { CUSTOM_BUILDER_STEPS } from '../choices';
import { setCustomProfileFinishPrice } from '../commercial-state';
import { fixtureLine } from '../line-fixture';
import { isCustomLineQuoteReady } from '../readiness';
import type { CustomInventoryGroup, CustomLineDefinitionV2 } from '../types';
import { validateCustomLineDefinitionV2 } from '../validate-definition';

const TIME = '2026-03-01T09:00:00.000Z';

/**
 * Supporting an opening and a leaf count enables no variant yet; setVariantEnabled has to switch
 * on each combination.
 */
const draft = (): CustomLineDefinitionV2 => ({
  ...createEmptyCustomLineDraft(0, TIME),
  name: 'Corrediza 70',
  series: 'S70',
  supportedApertures: ['corrediza', 'fija'],
  supportedLeafCounts: [1, 2],
});

function withProfile(line: CustomLineDefinitionV2, group: CustomInventoryGroup, name: string): CustomLineDefinitionV2 {
  // The profile is made from the line as it stands, so calls must be nested or chained for the
  // second to know the first. It comes without a name, and a blank unused row would be pruned.
  const profile = createEmptyCustomProfileForGroup(line, group, TIME);
  return { ...line, profiles: [...line.profiles, { ...profile, name }] };
}

/** A sliding window and a fixed pane, the frame shared, each with its panel. */
function configuredLine(): CustomLineDefinitionV2 {
  let line = withProfile(withProfile(draft(), 'frame', 'Marco'), 'leaf', 'Cerco');
  line = { ...line, hardware: [{ ...createEmptyHardwareDefinition(line, TIME), name: 'Carretilla' }] };
  line = setVariantEnabled(setVariantEnabled(line, 'corrediza', 2, true), 'fija', 1, true);
  line = ensureSimplifiedVariantScaffold(line);
  const [frame] = line.profiles;
  const [sliding] = line.variants ?? [];
  if (!frame || !sliding) throw new Error('the draft lacks its frame or variant');
  // The cut is made for the sliding window, but the upsert puts it into the fixed pane as well.
  line = upsertCommonFrameUsage(line, createSimplifiedProfileUsage(line, sliding, frame, 'horizontal'));
  // The loop runs over the variants as they were once the frame cut was in. Spreading them before
  // that step would write them back without the cut.
  for (const variant of line.variants ?? []) {
    const panel = createSimplifiedPanelUsage(line, variant);
    line = updateCustomVariant(line, { ...variant, glassUsages: [panel] });
  }
  return line;
}

test('a line goes from the empty draft to quotations once every step and price is there', () => {
  const configured = configuredLine();
  // Only the review is open, and the next line shows that it waits for a price, not for an earlier
  // step: checkReview looks at the other steps first.
  expect(CUSTOM_BUILDER_STEPS.filter((step) => !validateCustomBuilderStep(configured, step).valid)).toEqual(['review']);
  expect(validateCustomBuilderStep(configured, 'review').message).toMatch('al menos un acabado común');
  expect(markCustomBuilderReadyForQuote(configured)).toBe(configured);
  // Only Marco has a cut. An unused profile or hardware is reported here but keeps no step from
  // being complete.
  expect(unusedElements(configured).map(({ name }) => name)).toEqual(['Cerco', 'Carretilla']);
  // A frame that only some of the sliding windows have is missing in the others.
  const wider = setVariantEnabled(configured, 'corrediza', 3, true);
  // The sliding window with two leaves has Marco and the new one with three doesn't, so that one
  // is listed. The fixed pane plays no part in this, as openings are compared with their own kind.
  expect(unusedElements(wider)[0]).toMatchObject({ name: 'Marco', missingIn: [{ leafCount: 3 }] });

  // Pricing Marco is enough, since the prices asked for are those of the profiles in use.
  const priced = setCustomProfileFinishPrice(configured, configured.profiles[0]?.id ?? '', 'natural', 850);
  const ready = markCustomBuilderReadyForQuote(priced);
  expect(isCustomLineQuoteReady(ready)).toBe(true);
  expect(validateCustomLineDefinitionV2(ready)).toEqual([]);
});

test('leaves of a new variant get the roles of their pattern, else of the opening; enabled again it has the same ids', () => {
  const line = configuredLine();
  expect(line.variants?.map(({ leafSlots }) => leafSlots.map(({ role }) => role))).toEqual([
    ['fija', 'corrediza'],
    ['fija'],
  ]);
  // Panels and grids name their leaves by slot id, so an id that changed on the way would leave
  // such a list pointing at no leaf.
  const again = setVariantEnabled(setVariantEnabled(line, 'fija', 1, false), 'fija', 1, true);
  expect(again.variants?.[1]?.leafSlots[0]?.id).toBe(line.variants?.[1]?.leafSlots[0]?.id);
  expect(setVariantEnabled(line, 'fija', 1, true)).toBe(line);
  expect(updateSupportedApertures(line, ['fija']).variants).toHaveLength(1);
});

test('a frame cut is one for the user and one in each variant, also when an earlier builder gave it no key', () => {
  const line = configuredLine();
  // One inner list for each variant, so [[2], [2]] also proves that the old cut was replaced and
  // not kept beside the new one.
  const frameCuts = ({ variants = [] }: CustomLineDefinitionV2) =>
    variants.map(({ profileUsages }) => profileUsages.map(({ quantity }) => quantity));
  const [usage] = commonFrameUsages(line);
  if (!usage) throw new Error('the line lacks its frame');
  expect(frameCuts(upsertCommonFrameUsage(line, { ...usage, quantity: 2 }))).toEqual([[2], [2]]);
  expect(frameCuts(removeCommonFrameUsage(line, usage.configurationKey ?? ''))).toEqual([[], []]);

  const { configurationKey: _key, ...keyless } = usage;
  // Only the first variant holds the cut, and it has no key. Saving it must still replace it there
  // and fill the second variant; removing it goes by the id instead of the key.
  const earlier: CustomLineDefinitionV2 = {
    ...line,
    variants: line.variants?.map((variant, index) => ({ ...variant, profileUsages: index === 0 ? [keyless] : [] })),
  };
  expect(frameCuts(upsertCommonFrameUsage(earlier, { ...keyless, quantity: 2 }))).toEqual([[2], [2]]);
  expect(frameCuts(removeCommonFrameUsage(earlier, keyless.id))).toEqual([[], []]);
});

test('a configuration that is switched on later gets the frame of the others, but never copies of an earlier frame', () => {
  const extended = setVariantEnabled(configuredLine(), 'corrediza', 1, true);
  const frames = (line: CustomLineDefinitionV2) => line.variants?.map(({ profileUsages }) => profileUsages.length);
  expect(frames(extended)).toEqual([1, 1, 0]);
  // It can go with all configurations that have it before the new one is filled in.
  expect(frames(setVariantEnabled(extended, 'fija', 1, false))).toEqual([1, 1]);
  // Dropping the sliding openings or leaf counts may take away variants that hold the frame, so
  // the new one receives it first. With leaf count 1 alone, the sliding window of two goes, and
  // the fixed pane and the new window keep a cut each. Where no variant goes, as with 1, 2 and 3,
  // the new one stays empty.
  expect(frames(updateSupportedApertures(extended, ['corrediza']))).toEqual([1, 1]);
  expect(frames(updateSupportedLeafCounts(extended, [1]))).toEqual([1, 1]);
  expect(frames(updateSupportedLeafCounts(extended, [1, 2, 3]))).toEqual([1, 1, 0]);
  const moved = moveToBuilderStep(extended, 'configuration');
  expect(frames(moved)).toEqual([1, 1, 1]);
  // A second visit must not add the frame again.
  expect(moveToBuilderStep(moved, 'configuration').variants).toEqual(moved.variants);

  // Without keys nothing tells that the two cuts are one shared frame, so the third variant gets
  // no copy.
  const keyless = {
    ...extended,
    variants: extended.variants?.map((variant) => ({
      ...variant,
      profileUsages: variant.profileUsages.map(({ configurationKey: _key, ...usage }) => usage),
    })),
  };
  expect(frames(moveToBuilderStep(keyless, 'configuration'))).toEqual([1, 1, 0]);
});

test('profiles: blank rows go, a used one takes its cuts along, one bar length counts for all, ids never repeat', () => {
  const line = configuredLine();
  // Cerco has no cut either, but its name keeps it: a row goes when it is both blank and unused.
  expect(pruneUnusedEmptyCustomProfiles(line)).toBe(line);
  expect(pruneUnusedEmptyCustomProfiles(withProfile(line, 'grid', ' ')).profiles).toHaveLength(2);

  const [frame, leaf] = line.profiles;
  const without = removeCustomProfile(line, frame?.id ?? '');
  expect(without.variants?.map(({ profileUsages }) => profileUsages.length)).toEqual([0, 0]);
  // The new profile is made at the same TIME and beside one other profile, just as Cerco was. An
  // id built from those two facts alone would repeat.
  expect(withProfile(without, 'frame', 'Marco nuevo').profiles[1]?.id).not.toBe(leaf?.id);

  expect(setCustomBuilderBarLength(line, 0)).toBe(line);
  const { builder, profiles } = setCustomBuilderBarLength(line, 650);
  expect([builder?.barLengthCm, ...profiles.map(({ barParameters }) => barParameters?.barLengthCm)]).toEqual([
    650, 650, 650,
  ]);
});

test('going on completes a step, going back none; a draft of the earlier builder opens on the step that took its place', () => {
  // Leaving a step forwards completes it; going back from hardware to profiles must not add
  // hardware.
  const onProfiles = setBuilderStep(setBuilderStep(draft(), 'profiles'), 'hardware');
  expect(onProfiles.builder?.completedSteps).toEqual(['identity', 'profiles']);
  expect(setBuilderStep(onProfiles, 'profiles').builder?.completedSteps).toEqual(['identity', 'profiles']);

  const earlier = normalizeCustomBuilderForSimplifiedUx({
    ...configuredLine(),
    builder: {
      origin: 'v2_builder',
      status: 'draft',
      currentStep: 'grid',
      completedSteps: ['identity', 'variants', 'commercial'],
    },
  });
  // The step "variants" turns into "configuration" and "commercial" leaves no entry. The builder
  // state above has neither bar length nor test measures, so these are filled in.
  expect(earlier.builder).toMatchObject({
    currentStep: 'configuration',
    completedSteps: ['identity', 'configuration'],
    barLengthCm: 610,
    testMeasures: { baseCm: 120, heightCm: 150 },
  });
});

test('what the earlier builder counted for each of two leaves is shown as one piece takes it', () => {
  const [variant] = normalizeCustomBuilderForSimplifiedUx(fixtureLine()).variants ?? [];
  const counts = [...(variant?.profileUsages ?? []), ...(variant?.hardwareUsages ?? [])];
  expect(counts.map(({ quantity, scope }) => [quantity, scope.type])).toEqual([
    [2, 'per_unit'],
    [4, 'per_unit'],
    [4, 'per_unit'],
  ]);
});

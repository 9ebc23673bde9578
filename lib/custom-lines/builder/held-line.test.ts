import { expect, test } from 'vitest';
import { fixtureLine } from '../line-fixture';
import { signature } from '../signature';
import type { CustomLineDefinitionV2 } from '../types';
import { validateCustomLineDefinitionV2 } from '../validate-definition';
import { asDraft, isUnsaved, withoutZeroCounts, withSavedLine, withStoredLine, type HeldLine } from './held-line';
import { moveToBuilderStep } from './step-moves';
import { createEmptyGridUsage, createSimplifiedPanelUsage } from './usages';

const held = (line: CustomLineDefinitionV2): HeldLine => ({ line, saved: line, savedSignature: signature(line) });

const withName = (line: CustomLineDefinitionV2, name: string) => asDraft({ ...line, name });

function withPrice(line: CustomLineDefinitionV2, unitPrice: number): CustomLineDefinitionV2 {
  return { ...line, hardware: line.hardware.map((item) => ({ ...item, unitPrice })) };
}

test('what is typed while a save runs stays, moves to the new step as well, and is still to be saved', () => {
  const toProfiles = (line: CustomLineDefinitionV2) => moveToBuilderStep(line, 'profiles');
  const sent = fixtureLine();
  const stored = { ...toProfiles(sent), revision: 2 };
  expect(withSavedLine(held(sent), sent, toProfiles, stored)).toEqual(held(stored));

  const after = withSavedLine({ ...held(sent), line: withName(sent, 'Typed') }, sent, toProfiles, stored);
  expect(after.line).toMatchObject({ name: 'Typed', builder: { currentStep: 'profiles' } });
  expect(isUnsaved(after)).toBe(true);
});

test('back from the settings the builder has their costs, and its own unsaved changes', () => {
  const line = fixtureLine();
  const priced = withPrice(line, 99);
  const untouched = withStoredLine(held(line), priced);
  expect([untouched?.line.hardware[0]?.unitPrice, untouched?.savedSignature]).toEqual([99, signature(priced)]);

  const renamed = withStoredLine({ ...held(line), line: withName(line, 'Typed') }, priced);
  expect(renamed?.line).toMatchObject({ name: 'Typed', hardware: [{ unitPrice: 99 }] });
  expect(renamed && isUnsaved(renamed)).toBe(true);

  // What was typed may be in the store already, in case the app ends: typed back, it is no change.
  const typed = withName(line, 'Typed');
  const kept = withStoredLine({ ...held(line), line: typed, isDraftStored: true }, typed);
  expect(kept && isUnsaved({ ...kept, line, isDraftStored: false })).toBe(false);
});

test('a count of 0 in a grid or a panel keeps no line from being stored', () => {
  const line = fixtureLine();
  const [variant] = line.variants ?? [];
  if (!variant) throw new Error('the fixture lacks its variant');
  const grid = createEmptyGridUsage(line, variant);
  const panel = createSimplifiedPanelUsage(line, variant);
  const withZeros = fixtureLine({
    gridUsages: [{ ...grid, quantity: 0, visualElementCount: 0 }],
    glassUsages: [{ ...panel, quantity: 0 }],
  });
  expect(validateCustomLineDefinitionV2(withZeros)).not.toEqual([]);
  expect(validateCustomLineDefinitionV2(withoutZeroCounts(withZeros))).toEqual([]);
});

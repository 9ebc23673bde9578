/*
 * Runs the held line against stores in memory, to pin down when an edit is saved and what is taken
 * over from the stored line. The tests open a fixture line, edit the working copy, and compare it
 * with what the store then gives back. A save made directly to the store plays the part of the
 * settings or of another tab.
 */
import { beforeEach, expect, test } from 'vitest';
import { memoryFiles } from '@/lib/platform/files/index.memory';
import { memoryKeyValue } from '@/lib/platform/key-value/index.memory';
import { StoredElsewhereError } from '@/lib/storage/stored-elsewhere';
import { fixtureLine } from '../line-fixture';
import { loadCustomLineDefinitionV2, saveCustomLineDefinitionV2 } from '../store';
import type { CustomLineDefinitionV2 } from '../types';
import { holdLine } from './held-line';
import { setCustomBuilderBarLength } from './profiles';
import { moveToBuilderStep } from './step-moves';
import { asDraft } from './steps';
import { createEmptyGridUsage, createSimplifiedPanelUsage } from './usages';

type Line = CustomLineDefinitionV2;

/**
 * The working copy starts as null and edits pass over null, so the line has to be read before a
 * test can change it.
 */
const open = async (stored: Line) => {
  await saveCustomLineDefinitionV2(stored);
  const held = holdLine(stored.id, () => undefined);
  await held.readAgain();
  return held;
};
const inStore = () => loadCustomLineDefinitionV2('line');
/**
 * The edit sets the status to draft as well as the name, so typing the old name again leaves a
 * difference in status that the held line has to undo.
 */
const named = (name: string) => (line: Line) => asDraft({ ...line, name });
const priced = (line: Line, unitPrice: number): Line => ({
  ...line,
  hardware: line.hardware.map((item) => ({ ...item, unitPrice })),
});

// Both stores outlive a single test, so a line saved by one would be found by the next.
beforeEach(() => {
  memoryKeyValue.reset();
  memoryFiles.reset();
});

test('an enabled line stays offered while it is looked at or edited, and until the edit is saved', async () => {
  // As the earlier builder left it: without bar length and test measures, which are completed as it is opened.
  const held = await open(fixtureLine());
  expect([held.current()?.builder?.barLengthCm, held.hasUnsaved()]).toEqual([600, false]);
  // Name and bar length are each changed and put back, the length from 600 to 620 to 600. Once
  // only the status differs from the saved line, the held line takes the saved status back, and
  // nothing is unsaved.
  held.edit(named('Typed'));
  held.edit(named('Corrediza 70'));
  for (const length of [620, 600]) held.edit((line) => asDraft(setCustomBuilderBarLength(line, length)));
  expect([held.current()?.builder?.status, held.hasUnsaved()]).toEqual(['configuration_complete', false]);
  held.edit(named('Typed'));
  // The stored line is still enabled, so it takes no draft and keeps its old name. Only
  // `storeChanges` replaces it.
  await held.storeDraft();
  expect(await inStore()).toMatchObject({ name: 'Corrediza 70', builder: { status: 'configuration_complete' } });
  await held.storeChanges();
  expect(await inStore()).toMatchObject({ name: 'Typed', builder: { status: 'draft' } });
  held.edit(named('Typed again'));
  // The stored line is itself a draft by now, so this time the draft goes through.
  await held.storeDraft();
  expect(await inStore()).toMatchObject({ name: 'Typed again' });
});

test('back from the settings the builder has their costs, and its own unsaved changes', async () => {
  const held = await open(fixtureLine());
  await saveCustomLineDefinitionV2(priced(fixtureLine(), 99));
  await held.readAgain();
  expect([held.current()?.hardware[0]?.unitPrice, held.hasUnsaved()]).toEqual([99, false]);

  // The edit and the new price meet in `readAgain`: the typed name stays and still counts as
  // unsaved, while the price of 88 comes from the store.
  held.edit(named('Typed'));
  await saveCustomLineDefinitionV2(priced(fixtureLine(), 88));
  await held.readAgain();
  expect(held.current()).toMatchObject({ name: 'Typed', hardware: [{ unitPrice: 88 }] });
  expect(held.hasUnsaved()).toBe(true);
  await held.storeChanges();

  // Another tab can have changed more.
  await saveCustomLineDefinitionV2(named('Elsewhere')(fixtureLine()), '2030-01-01T00:00:00.000Z');
  held.edit(named('Typed again'));
  // `storeDraft` ends without an error although the stored line has changed, while `storeChanges`
  // rejects. Neither overwrites the other tab's name.
  await held.storeDraft();
  await expect(held.storeChanges()).rejects.toThrow(StoredElsewhereError);
  expect(await inStore()).toMatchObject({ name: 'Elsewhere' });

  // Who replaces that means what the builder shows, and it shows no costs.
  await saveCustomLineDefinitionV2(priced(fixtureLine(), 77));
  // The held line last read a price of 88, yet 77 is what remains after the save: the name comes
  // from the builder, the costs from the store.
  held.replaceStored();
  await held.storeChanges();
  expect(await inStore()).toMatchObject({ name: 'Typed again', hardware: [{ unitPrice: 77 }] });
});

test('a count of 0 in a grid or a panel keeps no line from being stored', async () => {
  const held = await open(fixtureLine());
  held.edit((line) => ({
    ...line,
    variants: line.variants?.map((variant) => ({
      ...variant,
      gridUsages: [{ ...createEmptyGridUsage(line, variant), quantity: 0, visualElementCount: 0 }],
      glassUsages: [{ ...createSimplifiedPanelUsage(line, variant), quantity: 0 }],
    })),
  }));
  // The zeros become null on the way to the store, and the move to the next step is saved with
  // them.
  await held.store((line) => line && moveToBuilderStep(line, 'profiles'));
  expect(await inStore()).toMatchObject({
    builder: { currentStep: 'profiles' },
    variants: [{ gridUsages: [{ quantity: null }], glassUsages: [{ quantity: null }] }],
  });
});

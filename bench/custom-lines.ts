/*
 * Measures how much a second reading of stored custom lines gains over the first. Ten large lines
 * are stored in memory; each round changes their text, times the loading of the whole envelope,
 * then times the loading of one line from equal text. The test fails when the median of the second
 * exceeds a twentieth of the first.
 */
import { expect, test } from 'vitest';
import { fixtureLine, slotsOf, usageOf } from '@/lib/custom-lines/line-fixture';
import { loadCustomLineDefinitionV2, loadCustomLinesEnvelopeV2, replaceCustomLinesV2 } from '@/lib/custom-lines/store';
import type { CustomLineDefinitionV2 } from '@/lib/custom-lines/types';
import { memoryFiles } from '@/lib/platform/files/index.memory';
import { memoryKeyValue } from '@/lib/platform/key-value/index.memory';
import { median } from './median.mjs';

const ROUNDS = 15;

/** The live drawing loads its line at every change of a measure. */
test('ten lines of 65 kB, read again', async () => {
  await replaceCustomLinesV2(Array.from({ length: 10 }, (_, index) => largeLine(`line-${index}`)));
  const { texts } = memoryKeyValue;
  const [text = ''] = texts.values();
  const times = { first: [] as number[], again: [] as number[] };
  const measure = async (step: keyof typeof times, run: () => Promise<unknown>) => {
    // A device gives a new text at each reading: equal, but not the same in memory.
    for (const store of [texts, memoryFiles.texts]) {
      // The trip through a Buffer builds a new string with the same characters, so a comparison by
      // identity cannot shorten the reading. It happens before the clock starts.
      for (const [key, stored] of store) store.set(key, Buffer.from(stored).toString());
    }
    const start = performance.now();
    await run();
    times[step].push(performance.now() - start);
  };

  for (let round = 0; round < ROUNDS; round += 1) {
    // Each round starts from the original text and alters the first match alone: "Corrediza 0",
    // then "Corrediza 1". The text is thus new to the loader in each round, and "first" stays a
    // first reading.
    const changed = text.replace('Corrediza', `Corrediza ${round}`);
    for (const store of [texts, memoryFiles.texts]) for (const key of store.keys()) store.set(key, changed);
    await measure('first', loadCustomLinesEnvelopeV2);
    // Must follow the measurement above, which has just read this same text.
    await measure('again', () => loadCustomLineDefinitionV2('line-9'));
  }

  const [first, again] = [median(times.first), median(times.again)];
  console.table([{ kB: Math.round(text.length / 1000), first, again, ratio: again / first, limit: 0.05 }]);
  // With a first reading of 100 ms, the second may take 5 ms at most.
  expect(again / first).toBeLessThanOrEqual(0.05);
});

/** Twenty windows, each with the cuts that a real one takes. */
function largeLine(id: string): CustomLineDefinitionV2 {
  const windows = Array.from({ length: 20 }, (_, window) => {
    // The window's number goes before each id, as in "3-cut-0" to "3-cut-13" below, so that the
    // twenty windows do not share ids.
    const leafSlots = slotsOf('fija', 'corrediza').map((slot) => ({ ...slot, id: `${window}-${slot.id}` }));
    const profileUsages = Array.from({ length: 14 }, (_cut, cut) => usageOf('marco', { id: `${window}-cut-${cut}` }));
    const parts = { leafSlots, profileUsages, glassUsages: [], hardwareUsages: [], gridTemplates: [], gridUsages: [] };
    return fixtureLine({ id: `window-${window}`, ...parts }).variants ?? [];
  });
  return { ...fixtureLine(), id, variants: windows.flat() };
}

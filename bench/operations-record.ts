/*
 * Measures loading the unchanged inventory record again, and changing one setting in it, beside
 * bare `JSON.parse` and `JSON.stringify` of that record. The test stores 100 work orders once,
 * then takes four timings in each round and compares their medians. Before each timed pair
 * `freshCopies` replaces the stored strings, so the store cannot recognise a text by its place in
 * memory.
 */
import { expect, test } from 'vitest';
import { buildStandardMaterialCatalog } from '@/lib/inventory/catalog';
import { calculatedQuotation, stockOf } from '@/lib/inventory/inventory-fixture';
import { updateInventorySettings } from '@/lib/inventory/settings';
import { INVENTORY_STORAGE_KEYS } from '@/lib/inventory/state-copies';
import { loadInventoryState, updateInventoryState } from '@/lib/inventory/store';
import { createQuotationWorkOrder } from '@/lib/inventory/work-orders/work-orders';
import { memoryKeyValue } from '@/lib/platform/key-value/index.memory';
import { DEFAULT_SETTINGS } from '@/lib/settings/defaults';
import { median } from './median.mjs';

const ROUNDS = 16;
/**
 * Built once, outside the timings, and handed to each load and update.
 */
const catalog = buildStandardMaterialCatalog(DEFAULT_SETTINGS);
/**
 * The very map that the store reads, so what `freshCopies` sets here is what the next load finds.
 */
const { texts } = memoryKeyValue;

test('the operations record of 100 orders of ten pieces', async () => {
  const pieces = Array.from({ length: 10 }, (_, index) => ({ ancho: 120 + index }));
  const quotation = calculatedQuotation(pieces);
  const orders = Array.from({ length: 100 }, (_, index) => ({ ...quotation, id: `${1_700_000_000_000 + index}` }));
  // The update ignores the stored state and starts from `stockOf()`. All 100 orders are added
  // within this one update.
  await updateInventoryState(catalog, () =>
    orders.reduce((state, order) => createQuotationWorkOrder(state, order), stockOf()),
  );
  const times = { parse: none(), loadAgain: none(), stringify: none(), change: none() };
  const measure = async (step: keyof typeof times, run: () => unknown) => {
    const start = performance.now();
    await run();
    times[step].push(performance.now() - start);
  };

  for (let round = 0; round < ROUNDS; round += 1) {
    // Parsing gets the same fresh text that the load after it finds in the store.
    const text = freshCopies();
    await measure('parse', () => JSON.parse(text));
    await measure('loadAgain', () => loadInventoryState(catalog));
    const record = await loadInventoryState(catalog);
    // Runs from 31 in round 0 to 46 in round 15: each round sets a value that the record does not
    // have yet, so there is a real change to write.
    const settings = { ...record.settings, minimumAluminumRemnantCm: 30 + round + 1 };
    // Renewed once more, because the load above has already met the earlier strings.
    freshCopies();
    await measure('stringify', () => JSON.stringify(record));
    await measure('change', () => updateInventoryState(catalog, (state) => updateInventorySettings(state, settings)));
  }

  const usual = (step: keyof typeof times) => median(times[step]);
  const ratios = [
    // The texts of the copies are compared; a record that was parsed again would take 1 or more.
    { step: 'load again / JSON.parse', ratio: usual('loadAgain') / usual('parse'), limit: 0.5 },
    { step: 'change / JSON.stringify', ratio: usual('change') / usual('stringify'), limit: 1.5 },
  ];
  // Counts the primary copy alone, the one that `parse` reads, though the store may hold further
  // keys.
  const size = (texts.get(INVENTORY_STORAGE_KEYS.primary) ?? '').length / 1e6;
  console.log(`${size.toFixed(1)} MB, JSON.parse takes ${usual('parse').toFixed(0)} ms`);
  console.table(ratios.map((row) => ({ ...row, ratio: Number(row.ratio.toFixed(3)) })));
  for (const { step, ratio, limit } of ratios) expect(ratio, step).toBeLessThanOrEqual(limit);
});

/**
 * Typed here, as a bare `[]` gives no hint that numbers will be pushed.
 */
const none = (): number[] => [];

/** A device's store gives a new text at each reading: equal, but not the same in memory. */
function freshCopies(): string {
  // Setting a key that exists keeps its place in the map, so the loop does not meet it again and
  // ends.
  for (const [key, text] of texts) texts.set(key, Buffer.from(text).toString());
  return texts.get(INVENTORY_STORAGE_KEYS.primary) ?? '';
}

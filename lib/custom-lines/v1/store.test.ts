/*
 * Runs the earlier form's store against in-memory storage, side by side with lines made by the
 * builder. The tests follow a line through saving, pricing, reset and deletion, and then a whole
 * list that has to share the limit with builder lines.
 */
import { beforeEach, expect, test } from 'vitest';
import { memoryFiles } from '@/lib/platform/files/index.memory';
import { memoryKeyValue } from '@/lib/platform/key-value/index.memory';
import { setCustomProfileFinishPrice } from '../commercial-state';
import {
  createCustomLineDraftV2,
  loadCustomLineDefinitionV2,
  loadCustomLinesEnvelopeV2,
  saveCustomLineDefinitionV2,
} from '../store';
import { createDefaultCustomLine } from './defaults';
import { deleteCustomLine, loadCustomLines, resetCustomLineToFactory, saveCustomLine, saveCustomLines } from './store';

// Both memories outlive a test, so lines left by one would shift places and counts in the next.
beforeEach(() => {
  memoryKeyValue.reset();
  memoryFiles.reset();
});

test('a line comes back as it was saved; prices typed in the settings stay with its profiles', async () => {
  await createCustomLineDraftV2();
  const line = createDefaultCustomLine(1);
  await saveCustomLine(line);
  const [stored] = await loadCustomLines();
  // Saving stamps a new `updatedAt`, so that field is taken from the result.
  expect(stored).toEqual({ ...line, updatedAt: stored?.updatedAt });

  const definition = await loadCustomLineDefinitionV2(line.id);
  const profileId = line.perfilesMarco[0]?.id ?? '';
  if (definition) {
    await saveCustomLineDefinitionV2(setCustomProfileFinishPrice(definition, profileId, 'natural', 750));
  }
  await saveCustomLine({ ...line, nombre: 'Corrediza' });
  const saved = await loadCustomLineDefinitionV2(line.id);
  // The first save gives revision 1, the price 2 and the renaming 3.
  expect(saved).toMatchObject({ name: 'Corrediza', revision: 3, createdAt: line.createdAt });
  expect(saved?.profiles[0]?.finishPrices).toEqual([{ finishId: 'natural', pricePerBar: 750 }]);

  // The draft holds place 0 and this line place 1, hence the 2 in its factory name.
  expect(await resetCustomLineToFactory(line.id)).toMatchObject({ id: line.id, nombre: 'Línea Personalizada 2' });
  await deleteCustomLine(line.id);
  expect(await loadCustomLines()).toEqual([]);
});

test('a whole list shares the room that the lines of the builder leave', async () => {
  for (let count = 0; count < 3; count += 1) await createCustomLineDraftV2();
  const lines = Array.from({ length: 12 }, (_, index) => createDefaultCustomLine(index));
  await saveCustomLines(lines);
  const first = await loadCustomLinesEnvelopeV2();
  expect(first.lines.map(({ id }) => id).slice(0, 7)).toEqual(lines.slice(0, 7).map(({ id }) => id));
  // Three drafts leave room for seven of the twelve lines.
  expect(first.lines).toHaveLength(10);

  const [unchanged, changed] = lines;
  if (unchanged && changed) await saveCustomLines([unchanged, { ...changed, serie: 'X' }]);
  const { lines: kept } = await loadCustomLinesEnvelopeV2();
  // The same source keeps revision 1, the new series gives 2, and the three drafts follow
  // untouched. The five lines left out of the list are gone.
  expect(kept.map(({ revision }) => revision)).toEqual([1, 2, 1, 1, 1]);
});

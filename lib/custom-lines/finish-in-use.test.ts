/*
 * Checks the answer to whether a finish can be removed, with the custom lines kept in memory. Each
 * case replaces the stored lines first, because the function under test loads them itself.
 */
import { expect, test, vi } from 'vitest';
import { memoryFiles } from '@/lib/platform/files/index.memory';
import { memoryKeyValue } from '@/lib/platform/key-value/index.memory';
import { setCustomProfileFinishEnabled } from './commercial-state';
import { whyFinishStays } from './finish-in-use';
import { fixtureLine } from './line-fixture';
import { replaceCustomLinesV2 } from './store';

const bronze = { id: 'custom_bronce', name: 'Bronce' };

/**
 * Enables the finish without typing a price, so the tests cover finishes that are offered but
 * unpriced.
 */
const lineWithBronze = (id: string, name: string, profiles: string[]) =>
  profiles.reduce((line, profile) => setCustomProfileFinishEnabled(line, profile, bronze.id, true), {
    ...fixtureLine(),
    id,
    name,
  });

test('a finish stays while a profile offers it, priced or not, and while nobody can tell', async () => {
  await replaceCustomLinesV2([fixtureLine()]);
  expect(await whyFinishStays(bronze, [])).toBeNull();

  await replaceCustomLinesV2([
    lineWithBronze('a', 'Corrediza', ['marco', 'hoja']),
    lineWithBronze('b', 'Corrediza', ['marco']),
    lineWithBronze('c', '', ['marco']),
  ]);
  // Profiles are counted by line id, 2 + 1 + 1 = 4, while the two lines called Corrediza are named
  // once.
  expect(await whyFinishStays(bronze, [])).toBe(
    'No se puede eliminar “Bronce”: está asignado en 4 perfiles de Corrediza, Línea sin nombre. Retíralo primero desde los costos de esas líneas.',
  );

  await replaceCustomLinesV2([lineWithBronze('a', 'Corrediza', ['marco'])]);
  // The unsaved copy of line `a` repeats `marco` and adds `hoja`; the repeated one counts once.
  expect(await whyFinishStays(bronze, [lineWithBronze('a', 'Corrediza', ['marco', 'hoja'])])).toContain('2 perfiles');

  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  vi.spyOn(console, 'warn').mockImplementation(() => undefined);
  memoryKeyValue.reset();
  memoryFiles.reset();
  // The only text left is broken JSON, so loading fails. The answer must then be a refusal, as
  // null would mean that no line offers the finish.
  memoryKeyValue.texts.set('@tolvarinesca_custom_lines', '{');
  expect(await whyFinishStays(bronze, [])).toBe(
    'No se pudo comprobar si el acabado está en uso. No se eliminó ningún dato.',
  );
});

/*
 * Tests the project store against an in-memory key-value store, with the sync queue replaced by a
 * mock. Some cases put raw text under the two keys and then load or save; others start overlapping
 * calls to see that they take turns. They look at the loaded list, the raw texts, the order of
 * writes and the calls to the queue.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { memoryKeyValue } from '@/lib/platform/key-value/index.memory';
import { enqueueSyncOperation } from '@/lib/sync/queue';
import { normalizeProject } from './normalize-project';
import {
  deleteProject,
  loadProjects,
  PROJECT_STORAGE_KEYS,
  replaceProjectsFromSyncScope,
  saveProject,
  upsertProjectFromSync,
} from './store';
import type { Project } from './types';

// Vitest lifts this above the imports, so the store gets the mock as well.
vi.mock('@/lib/sync/queue', () => ({ enqueueSyncOperation: vi.fn(async () => null) }));

const { primary, backup } = PROJECT_STORAGE_KEYS;
const { texts, writes } = memoryKeyValue;

const project = (id: string, fields: object = {}) => normalizeProject({ id, ...fields }) as Project;
const storedIds = (key: string) => JSON.parse(texts.get(key) ?? 'null')?.map(({ id }: Project) => id);
const loadedIds = async () => (await loadProjects()).map(({ id }) => id);

beforeEach(() => {
  memoryKeyValue.reset();
  vi.mocked(enqueueSyncOperation).mockClear();
});

test('saves that overlap keep each other, newest first in both copies, and tell the exchange', async () => {
  await replaceProjectsFromSyncScope([project('a'), project('b')]);
  // Projects that come from the exchange aren't announced back to it.
  expect(enqueueSyncOperation).not.toHaveBeenCalled();
  // The second save starts before the first has ended. Taking its turn, it reads the list with b
  // already changed, so neither write loses the other.
  const [saved] = await Promise.all([saveProject(project('b', { title: 'Torre' })), saveProject(project('c'))]);
  expect(saved.updatedAt > '2000').toBe(true);
  // b and c may be saved in the same millisecond, so only the place of a is fixed.
  expect(storedIds(primary).toSorted()).toEqual(['a', 'b', 'c']);
  expect(storedIds(primary).at(-1)).toBe('a');
  expect(texts.get(backup)).toBe(texts.get(primary));
  expect(writes.slice(-2)).toEqual([backup, primary]);
  expect(enqueueSyncOperation).toHaveBeenCalledWith(expect.objectContaining({ operation: 'upsert', payload: saved }));

  await deleteProject('b');
  expect((await loadedIds()).toSorted()).toEqual(['a', 'c']);
  expect(enqueueSyncOperation).toHaveBeenLastCalledWith(expect.objectContaining({ entityId: 'b', payload: null }));
});

test('a project without an id, or one that cannot be written, is refused and changes nothing', async () => {
  await saveProject(project('a'));
  vi.mocked(enqueueSyncOperation).mockClear();
  await expect(saveProject({ ...project('b'), id: '' })).rejects.toThrow('El proyecto no tiene una identidad válida.');
  // Reading still works, so the save fails at the write, before anything is queued.
  memoryKeyValue.refuse((operation) => operation === 'set');
  await expect(saveProject(project('b'))).rejects.toThrow();
  expect(enqueueSyncOperation).not.toHaveBeenCalled();
  memoryKeyValue.refuse(() => false);
  expect(await loadedIds()).toEqual(['a']);
});

test('an empty list counts; a damaged one is healed from the backup without losing a save of the same moment', async () => {
  const kept = JSON.stringify([project('a'), { title: 'no id' }]);
  texts.set(primary, '[]').set(backup, kept);
  // The primary copy is a valid list, so the projects in the backup aren't used.
  expect(await loadedIds()).toEqual([]);
  expect(writes).toEqual([]);

  texts.set(primary, '{"cut off');
  memoryKeyValue.refuse((operation) => operation === 'set');
  expect(await loadedIds()).toEqual(['a']);
  memoryKeyValue.refuse(() => false);
  // The load heals both copies from the backup first, and the save then adds b to them. Out of
  // turn, the healing write could come last and drop b.
  const [loaded] = await Promise.all([loadedIds(), saveProject(project('b'))]);
  expect(loaded).toEqual(['a']);
  expect(storedIds(primary)).toEqual(['b', 'a']);
  expect(storedIds(backup)).toEqual(['b', 'a']);
});

test.each([
  ['save', () => saveProject(project('b'))],
  ['branch', () => replaceProjectsFromSyncScope([project('b')])],
])('texts that give no projects are set aside before the next %s takes their place', async (_, store) => {
  // The first text is cut off; the second is valid JSON but no list.
  texts.set(primary, '[{"id":"a"').set(backup, '"a"');
  expect(await loadedIds()).toEqual([]);
  await store();
  expect(await loadedIds()).toEqual(['b']);
  expect([texts.get(`${primary}_damaged`), texts.get(`${backup}_damaged`)]).toEqual(['[{"id":"a"', '"a"']);
});

test('a project of another device keeps the photos that are here, and brings none', async () => {
  const withPhotos = (id: string, photo: string, ...openings: string[]) =>
    project(id, {
      survey: { photoUris: [photo], openings: openings.map((opening) => ({ id: opening, photoUris: [photo] })) },
    });
  await saveProject(withPhotos('a', 'here', '1'));
  // The sender lists opening 2 first: photos are matched by id, not by place, and 2 has none here.
  await upsertProjectFromSync(withPhotos('a', 'there', '2', '1'));
  await upsertProjectFromSync(withPhotos('b', 'there', '1'));
  const photos = Object.fromEntries(
    (await loadProjects()).map(({ id, survey }) => [
      id,
      [survey.photoUris, ...survey.openings.map(({ photoUris }) => photoUris)],
    ]),
  );
  expect(photos).toEqual({ a: [['here'], [], ['here']], b: [[], []] });
});

/*
 * Drives a working copy of one project through typing, saving, drafts and leaving, on an in-memory
 * key-value store. Changes go in through `change` or `prepareChange`, and the callback given to
 * `createWorkingCopy` keeps the latest project in `shown`. The cases then compare three things:
 * what is shown, what `hasUnsaved` says and what `loadProjects` finds in the storage.
 */
import { beforeEach, expect, test } from 'vitest';
import { memoryKeyValue } from '@/lib/platform/key-value/index.memory';
import { normalizeProject } from './normalize-project';
import { loadProjects } from './store';
import type { Project } from './types';
import { createWorkingCopy } from './working-copy';

let shown: Project;
const open = () => {
  const project = normalizeProject({ id: 'P', title: 'Torre', survey: { openings: [{}] } }) as Project;
  return createWorkingCopy(project, (next) => {
    shown = next;
  });
};
const titled = (title: string) => (project: Project) => ({ ...project, title });
const storedTitles = async () => (await loadProjects()).map(({ title }) => title);

beforeEach(() => memoryKeyValue.reset());

test('what is typed during a save stays on the screen and is saved before it is left', async () => {
  const copy = open();
  copy.change(titled('Torre 1'));
  // The function runs at storage operations, which puts a change in the middle of the save;
  // returning false lets the operation go on.
  memoryKeyValue.refuse(() => {
    copy.change(titled('Torre 2'));
    return false;
  });
  await copy.store();
  memoryKeyValue.refuse(() => false);
  expect([shown.title, copy.hasUnsaved(), await storedTitles()]).toEqual(['Torre 2', true, ['Torre 1']]);
  await copy.storeChanges();
  expect([copy.hasUnsaved(), await storedTitles()]).toEqual([false, ['Torre 2']]);

  const writes = memoryKeyValue.writes.length;
  await copy.storeChanges();
  expect(memoryKeyValue.writes).toHaveLength(writes);
});

test('the last opening of a survey can be removed', async () => {
  const copy = open();
  // The project begins with one opening, and the empty list must come back empty from the storage.
  copy.change((project) => ({ ...project, survey: { ...project.survey, openings: [] } }));
  await copy.storeChanges();
  expect(await loadProjects()).toMatchObject([{ survey: { openings: [] } }]);
});

test('a save that fails leaves the changes to be saved', async () => {
  const copy = open();
  copy.change(titled('Torre 2'));
  memoryKeyValue.refuse((operation) => operation === 'set');
  await expect(copy.storeChanges()).rejects.toThrow();
  expect([shown.title, copy.hasUnsaved()]).toEqual(['Torre 2', true]);
});

test('whoever leaves while a photo is being copied takes it along', async () => {
  const copy = open();
  let copied = () => {};
  const file = new Promise<void>((resolve) => (copied = resolve));
  const photo = copy.prepareChange(async () => {
    await file;
    copy.change(titled('With photo'));
  });
  // The photo isn't in the project yet, but its preparation already counts as unsaved.
  expect(copy.hasUnsaved()).toBe(true);
  // Not awaited here: it waits for the photo, which is held until `copied()` runs, so awaiting it
  // at once would never end.
  const saved = copy.storeChanges();
  copied();
  await Promise.all([photo, saved]);
  expect([copy.hasUnsaved(), await storedTitles()]).toEqual([false, ['With photo']]);
});

test('what is typed outlives the app, and is gone for whoever then leaves without saving', async () => {
  const copy = open();
  copy.change(titled('Torre 1'));
  await copy.store();
  copy.change(titled('Torre 2'));
  await copy.storeDraft();
  // The draft lies where projects are loaded from, yet the change still counts as unsaved.
  expect([copy.hasUnsaved(), await storedTitles()]).toEqual([true, ['Torre 2']]);
  // Typed back by hand, it must not leave the other text in the storage.
  copy.change(titled('Torre 1'));
  // The title equals the last save, but the storage still holds Torre 2, so something is left to
  // write.
  expect(copy.hasUnsaved()).toBe(true);
  await copy.storeDraft();
  expect([copy.hasUnsaved(), await storedTitles()]).toEqual([false, ['Torre 1']]);
  copy.change(titled('Torre 3'));
  await copy.storeDraft();
  copy.change(titled('Torre 4'));
  // Torre 4 was never stored and Torre 3 only as a draft; dropping returns the storage to Torre 1,
  // the last save.
  await copy.dropDraft();
  expect([copy.hasUnsaved(), await storedTitles()]).toEqual([false, ['Torre 1']]);

  const writes = memoryKeyValue.writes.length;
  await copy.storeDraft();
  await copy.dropDraft();
  expect(memoryKeyValue.writes).toHaveLength(writes);
});

test('a draft that could not be stored is stored as the app leaves the front', async () => {
  const copy = open();
  copy.change(titled('Torre 2'));
  memoryKeyValue.refuse((operation) => operation === 'set');
  await expect(copy.storeDraft()).rejects.toThrow();
  memoryKeyValue.refuse(() => false);
  // No change is made in between: the draft that failed is still due.
  await copy.storeDraft();
  expect([copy.hasUnsaved(), await storedTitles()]).toEqual([true, ['Torre 2']]);
});

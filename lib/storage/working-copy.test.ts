/*
 * Runs a working copy against a store of one record, kept in plain variables. `open` gives
 * `createWorkingCopy` a save that refuses a stale time stamp, then runs `duringSave`, then
 * replaces `inStore`. The tests play another screen or tab by assigning `inStore` themselves, and
 * step into a save through `duringSave`. What came of it is read from `inStore`, `writes` and the
 * last arguments of `show`.
 */
import { beforeEach, expect, test } from 'vitest';
import { refuseIfStoredElsewhere, StoredElsewhereError } from './stored-elsewhere';
import { createWorkingCopy } from './working-copy';

interface Sheet {
  title: string;
  page?: number;
  price?: number;
  updatedAt: string;
}

let inStore: Sheet;
let writes: number;
/**
 * Runs after the time stamp was checked and before anything is stored, so a throw here leaves
 * `inStore` and `writes` as they were.
 */
let duringSave: () => void;
let shown: [Sheet, boolean];

beforeEach(() => {
  inStore = { title: 'Torre', price: 1, updatedAt: 'loaded' };
  writes = 0;
  duringSave = () => {};
});

/** Each save gives the record another time stamp, which is no change of the user's. */
const open = () =>
  createWorkingCopy(inStore, {
    save: async (sheet, known) => {
      await Promise.resolve();
      refuseIfStoredElsewhere(inStore, known);
      duringSave();
      writes += 1;
      inStore = { ...sheet, updatedAt: `write ${writes}` };
      return inStore;
    },
    isSame: (one, other) => one.title === other.title && one.page === other.page && one.price === other.price,
    show: (...next) => {
      shown = next;
    },
    takesDraft: ({ title }) => title !== 'Signed',
  });
const titled = (title: string) => (sheet: Sheet) => ({ ...sheet, title });
const onPage = (page: number) => (sheet: Sheet) => ({ ...sheet, page });
const fail = () => {
  throw new Error('full');
};

test('what is typed during a save stays, takes its last edit too, and is saved before the screen is left', async () => {
  const copy = open();
  copy.change(titled('Torre 1'));
  duringSave = () => {
    duringSave = () => {};
    copy.change(titled('Torre 2'));
  };
  // The save took 'Torre 1' along; 'Torre 2' came while it ran. So `newest` is no longer what was
  // sent, and gets page 2 on top instead of being replaced by the stored record.
  expect(await copy.store(onPage(2))).toMatchObject({ title: 'Torre 1', page: 2 });
  expect(inStore).toMatchObject({ title: 'Torre 1', page: 2 });
  expect(shown).toMatchObject([{ title: 'Torre 2', page: 2 }, true]);
  await copy.storeChanges();
  expect([copy.hasUnsaved(), inStore]).toMatchObject([false, { title: 'Torre 2', page: 2 }]);
  expect(shown).toEqual([inStore, false]);

  await copy.storeChanges();
  expect(writes).toBe(2);
});

test('a save that fails leaves the changes to be saved, without its last edit', async () => {
  const copy = open();
  copy.change(titled('Torre 2'));
  duringSave = fail;
  await expect(copy.store(onPage(2))).rejects.toThrow('full');
  expect([copy.current(), copy.hasUnsaved()]).toEqual([{ ...inStore, title: 'Torre 2' }, true]);
});

test('whoever leaves while a photo is being copied takes it along', async () => {
  const copy = open();
  let copied = () => {};
  const file = new Promise<void>((resolve) => (copied = resolve));
  // The counter of `prepareChange` makes this unsaved before any text has changed. The save then
  // queues behind the copy, so it sends the title that is set only once `file` resolves.
  const photo = copy.prepareChange(async () => {
    await file;
    copy.change(titled('With photo'));
  });
  expect(copy.hasUnsaved()).toBe(true);
  const saved = copy.storeChanges();
  copied();
  await Promise.all([photo, saved]);
  expect([copy.hasUnsaved(), inStore.title]).toEqual([false, 'With photo']);
});

test('what is typed outlives the app, and is gone for whoever then leaves without saving', async () => {
  const copy = open();
  copy.change(titled('Torre 2'));
  await copy.storeDraft();
  expect([copy.hasUnsaved(), inStore.title]).toEqual([true, 'Torre 2']);
  // Typed back by hand, it must not leave the other text in the storage.
  copy.change(titled('Torre'));
  // The text equals the saved one again, but the storage still holds the draft, and that alone
  // counts as unsaved.
  expect(shown[1]).toBe(true);
  await copy.storeDraft();
  expect([copy.hasUnsaved(), shown[1], inStore.title]).toEqual([false, false, 'Torre']);
  copy.change(titled('Torre 3'));
  await copy.storeDraft();
  copy.change(titled('Torre 4'));
  await copy.dropDraft();
  expect([copy.hasUnsaved(), inStore.title]).toEqual([false, 'Torre']);

  await copy.storeDraft();
  await copy.dropDraft();
  // The four are 'Torre 2', 'Torre', 'Torre 3' and, on dropping, 'Torre' again. 'Torre 4' was
  // never stored, and the last two calls find nothing to write.
  expect(writes).toBe(4);
});

test('a draft that could not be stored is stored as the app leaves the front', async () => {
  const copy = open();
  copy.change(titled('Torre 2'));
  // The failed write leaves `draft` at the saved record, not at the new text, so the second call
  // still sees a difference and tries again.
  duringSave = fail;
  await expect(copy.storeDraft()).rejects.toThrow('full');
  duringSave = () => {};
  await copy.storeDraft();
  expect([copy.hasUnsaved(), inStore.title]).toEqual([true, 'Torre 2']);
});

test('a record that takes no draft is only changed by a save', async () => {
  const copy = open();
  copy.change(titled('Signed'));
  await copy.store();
  copy.change(titled('Torre 2'));
  await copy.storeDraft();
  expect([copy.hasUnsaved(), inStore.title]).toEqual([true, 'Signed']);
});

test('what another screen has stored is taken over, and what is typed stays', async () => {
  const copy = open();
  const readAgain = () =>
    copy.readAgain(
      async () => inStore,
      (mine, { price }) => ({ ...mine, price }),
    );
  inStore = { title: 'Torre 1', price: 2, updatedAt: 'elsewhere' };
  await readAgain();
  expect(shown).toEqual([inStore, false]);

  copy.change(titled('Torre 2'));
  await copy.storeDraft();
  // Only the price differs from the draft, so `readAgain` accepts the new time stamp and the write
  // on dropping isn't refused.
  inStore = { ...inStore, price: 3, updatedAt: 'priced' };
  await readAgain();
  expect(shown).toMatchObject([{ title: 'Torre 2', price: 3 }, true]);
  // The draft that was read is not what was saved last.
  await copy.dropDraft();
  expect(inStore).toMatchObject({ title: 'Torre 1', price: 3 });
});

test('what another tab has stored is replaced by nothing but a save that the user agrees to', async () => {
  const copy = open();
  copy.change(titled('Torre 2'));
  await copy.storeDraft();
  const other = { title: 'Torre 9', price: 9, updatedAt: 'other tab' };
  inStore = other;
  copy.change(titled('Torre 3'));
  await copy.storeDraft();
  await expect(copy.store()).rejects.toThrow(StoredElsewhereError);
  // Read again, its price is taken over; the rest is still the other tab's.
  await copy.readAgain(
    async () => inStore,
    (mine, { price }) => ({ ...mine, price }),
  );
  // The title differs too, so the time stamp read above isn't taken as known, and the save is
  // refused as before.
  await expect(copy.storeChanges()).rejects.toThrow(StoredElsewhereError);
  expect([inStore, copy.hasUnsaved()]).toEqual([other, true]);
  copy.replaceStored();
  await copy.storeChanges();
  expect(inStore).toMatchObject({ title: 'Torre 3', price: 9 });

  copy.change(titled('Torre 4'));
  await copy.storeDraft();
  // The agreement held for one save: that write set the known time stamp again, so dropping can't
  // overwrite the other tab either.
  inStore = other;
  await copy.dropDraft();
  expect([inStore, copy.hasUnsaved()]).toEqual([other, false]);
});

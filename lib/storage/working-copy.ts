import { serialChain } from './serial-chain';
import { StoredElsewhereError } from './stored-elsewhere';

interface Keeping<Item> {
  /** Gives the record as it is stored. Refuses where the stored one isn't from `known` any more, if that is given. */
  save: (item: Item, known: string | undefined) => Promise<Item>;
  /** Whether nothing would be lost if one took the place of the other. */
  isSame: (one: Item, other: Item) => boolean;
  /** Hears of every change, and whether something is still to be saved. */
  show: (newest: Item, hasUnsaved: boolean) => void;
  /** Whether a draft may take the place of the record that was saved last. */
  takesDraft?: (saved: Item) => boolean;
}

/**
 * A record that is being edited, beside the one that is stored. What another tab has stored meanwhile is replaced only by
 * a save that the user has agreed to: all others fail with a `StoredElsewhereError`.
 */
export function createWorkingCopy<Item extends { updatedAt: string } | null>(
  loaded: Item,
  { save, isSame, show, takesDraft = () => true }: Keeping<Item>,
) {
  let newest = loaded;
  let saved = loaded;
  /** What the storage holds in place of `saved`, should the app end before that is saved. */
  let draft: Item | null = null;
  /** The `updatedAt` that was last read or written here. */
  let known = loaded?.updatedAt;
  let underWay = 0;
  const inTurn = serialChain();

  const write = async (item: Item): Promise<Item> => {
    const stored = await save(item, known);
    known = stored?.updatedAt;
    return stored;
  };

  const hasUnsaved = (): boolean => underWay > 0 || draft !== null || !isSame(newest, saved);

  /** `edit` also gets the record as it was saved last. */
  const change = (edit: (latest: Item, saved: Item) => Item): void => {
    newest = edit(newest, saved);
    show(newest, hasUnsaved());
  };

  /** For a change that takes its time, as the copy of a photo: saves wait for it, and until then it counts as unsaved. */
  const prepareChange = async (prepare: () => Promise<void>): Promise<void> => {
    underWay += 1;
    try {
      await inTurn(prepare);
    } finally {
      underWay -= 1;
    }
  };

  /**
   * Stores the record with a last edit, which is held only once it is stored, and gives it as it is then. What was typed
   * meanwhile stays, takes the same edit, and is still to be saved.
   */
  const store = (lastEdit: (latest: Item) => Item = (latest) => latest): Promise<Item> =>
    inTurn(async () => {
      const sent = newest;
      const stored = await write(lastEdit(sent));
      saved = stored;
      draft = null;
      change((latest) => (latest === sent ? stored : lastEdit(latest)));
      return stored;
    });

  /** Before the screen is covered or left: stores also what is typed while it saves, and nothing if nothing changed. */
  const storeChanges = async (): Promise<Item> => {
    while (hasUnsaved()) await store();
    return saved;
  };

  /** Where another tab has stored the record since, no draft is left there, and none is written over that. */
  const writeUnasked = async (item: Item): Promise<void> => {
    try {
      await write(item);
      // Typed back by hand, it is no draft any more.
      draft = isSame(item, saved) ? null : item;
    } catch (error) {
      if (!(error instanceof StoredElsewhereError)) throw error;
      draft = null;
    }
  };

  /** For the end of the app, which nobody announces: its next start finds all that was typed. The user still has to save. */
  const storeDraft = (): Promise<void> =>
    inTurn(async () => {
      if (isSame(newest, draft ?? saved) || !takesDraft(saved)) return;
      // Should it fail, the next call tries again, and whoever leaves without saving still has it undone.
      draft ??= saved;
      await writeUnasked(newest);
      show(newest, hasUnsaved());
    });

  /** For whoever leaves without saving: the storage is to hold what was saved last. */
  const dropDraft = (): Promise<void> =>
    inTurn(async () => {
      if (draft !== null) await writeUnasked(saved);
      // The screen closes in a moment, and would store it again.
      newest = saved;
    });

  /**
   * For a screen that is in front again: reads the record anew. Where something is unsaved, `takeOver` gives it what
   * another screen has stored meanwhile.
   */
  const readAgain = (read: () => Promise<Item>, takeOver: (mine: Item, stored: Item) => Item): Promise<void> =>
    inTurn(async () => {
      const stored = await read();
      if (hasUnsaved()) {
        // What else is new there comes from another tab, and is still to be asked about.
        if (isSame(takeOver(draft ?? saved, stored), stored)) known = stored?.updatedAt;
        saved = takeOver(saved, stored);
        change((latest) => takeOver(latest, stored));
      } else {
        known = stored?.updatedAt;
        saved = stored;
        change(() => stored);
      }
    });

  return {
    current: () => newest,
    /** The user agrees that the next save takes the place of what another tab has stored. */
    replaceStored: () => {
      known = undefined;
    },
    change,
    prepareChange,
    hasUnsaved,
    store,
    storeChanges,
    storeDraft,
    dropDraft,
    readAgain,
  };
}

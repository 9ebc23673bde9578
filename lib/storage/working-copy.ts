import { serialChain } from './serial-chain';

interface Keeping<Item> {
  /** Gives the record as it is stored. */
  save: (item: Item) => Promise<Item>;
  /** Whether nothing would be lost if one took the place of the other. */
  isSame: (one: Item, other: Item) => boolean;
  /** Hears of every change, and whether something is still to be saved. */
  show: (newest: Item, hasUnsaved: boolean) => void;
  /** Whether a draft may take the place of the record that was saved last. */
  takesDraft?: (saved: Item) => boolean;
}

/** A record that is being edited, beside the one that is stored. */
export function createWorkingCopy<Item>(loaded: Item, { save, isSame, show, takesDraft = () => true }: Keeping<Item>) {
  let newest = loaded;
  let saved = loaded;
  /** What the storage holds in place of `saved`, should the app end before that is saved. */
  let draft: Item | null = null;
  let underWay = 0;
  const inTurn = serialChain();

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
      const stored = await save(lastEdit(sent));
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

  /** For the end of the app, which nobody announces: its next start finds all that was typed. The user still has to save. */
  const storeDraft = (): Promise<void> =>
    inTurn(async () => {
      if (isSame(newest, draft ?? saved) || !takesDraft(saved)) return;
      const sent = newest;
      // Should it fail, the next call tries again, and whoever leaves without saving still has it undone.
      draft ??= saved;
      await save(sent);
      // Typed back by hand, it is no draft any more.
      draft = isSame(sent, saved) ? null : sent;
      show(newest, hasUnsaved());
    });

  /** For whoever leaves without saving: the storage is to hold what was saved last. */
  const dropDraft = (): Promise<void> =>
    inTurn(async () => {
      if (draft !== null) await save(saved);
      draft = null;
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
      const isUntouched = !hasUnsaved();
      saved = draft === null ? stored : takeOver(saved, stored);
      change((latest) => (isUntouched ? stored : takeOver(latest, stored)));
    });

  return {
    current: () => newest,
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

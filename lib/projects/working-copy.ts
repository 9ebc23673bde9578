import { sameJson } from '@/lib/records/same-json';
import { serialChain } from '@/lib/storage/serial-chain';
import { saveProject } from './store';
import type { Project } from './types';

/** A project that is being edited, beside the one that is stored. `show` hears of every change. */
export function createWorkingCopy(loaded: Project, show: (project: Project) => void) {
  let newest = loaded;
  let stored = loaded;
  /** What the storage holds in place of `stored`, should the app end before that is saved. */
  let draft: Project | null = null;
  let underWay = 0;
  const inTurn = serialChain();

  const change = (edit: (project: Project) => Project): void => {
    newest = edit(newest);
    show(newest);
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

  const hasUnsaved = (): boolean => underWay > 0 || draft !== null || !sameJson(newest, stored);

  /** Gives the project as it is stored. What was typed meanwhile stays, and is still to be saved. */
  const store = (): Promise<Project> =>
    inTurn(async () => {
      const sent = newest;
      stored = await saveProject(sent);
      draft = null;
      if (newest === sent) change(() => stored);
      return stored;
    });

  /** Before the screen is covered or left: stores also what is typed while it saves, and nothing if nothing changed. */
  const storeChanges = async (): Promise<Project> => {
    while (hasUnsaved()) await store();
    return stored;
  };

  /** For the end of the app, which nobody announces: its next start finds all that was typed. The user still has to save. */
  const storeDraft = (): Promise<void> =>
    inTurn(async () => {
      if (sameJson(newest, draft ?? stored)) return;
      const sent = newest;
      // Should it fail, the next call tries again, and whoever leaves without saving still has it undone.
      draft ??= stored;
      await saveProject(sent);
      // Typed back by hand, it is no draft any more.
      draft = sameJson(sent, stored) ? null : sent;
    });

  /** For whoever leaves without saving: the storage is to hold what was saved last. */
  const dropDraft = (): Promise<void> =>
    inTurn(async () => {
      if (draft) await saveProject(stored);
      draft = null;
      // The screen closes in a moment, and would store it again.
      newest = stored;
    });

  return { change, prepareChange, hasUnsaved, store, storeChanges, storeDraft, dropDraft };
}

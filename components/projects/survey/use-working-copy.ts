import { useCallback, useRef, useState } from 'react';
import { saveProject } from '@/lib/projects/store';
import type { Project } from '@/lib/projects/types';
import { sameJson } from '@/lib/records/same-json';
import { serialChain } from '@/lib/storage/serial-chain';
import { isStored } from '../is-stored';
import type { ShownProject } from '../project-page';

/** The project as it is being edited, beside the one that is stored. */
export function useWorkingCopy({ project: loaded, keep }: ShownProject) {
  const [project, setProject] = useState(loaded);
  // Late reports of fields and answers of the store go on from the newest copy, drawn or not.
  const newest = useRef(loaded);
  const stored = useRef(loaded);
  const [inTurn] = useState(serialChain);

  const change = useCallback((edit: (project: Project) => Project) => {
    newest.current = edit(newest.current);
    setProject(newest.current);
  }, []);

  const hasUnsaved = useCallback(() => !sameJson(newest.current, stored.current), []);

  /** Gives the project as it is stored; null when it couldn't be, which the user then knows. */
  const store = useCallback(
    () =>
      inTurn(async (): Promise<Project | null> => {
        const sent = newest.current;
        const done = await isStored(async () => {
          stored.current = await saveProject(sent);
        });
        if (!done) return null;
        // What was typed meanwhile stays, and is still to be saved.
        if (newest.current === sent) change(() => stored.current);
        keep(stored.current);
        return stored.current;
      }),
    [inTurn, change, keep],
  );

  /** The same before the screen is covered or left: also what is typed while it saves, and nothing if all is stored. */
  const storeChanges = useCallback(async (): Promise<Project | null> => {
    while (hasUnsaved()) {
      if (!(await store())) return null;
    }
    return stored.current;
  }, [hasUnsaved, store]);

  return { project, change, store, storeChanges, hasUnsaved };
}

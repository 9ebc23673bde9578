/*
 * Holds the survey's working copy and wraps its storing for the screen. An edit goes into the
 * copy, which shows the new project through setProject. Storing runs through saveOrAsk and
 * isStored, and a project that was stored is passed to the page through keep. Drafts of unsaved
 * work are stored apart from this, by useStoreInTime.
 */
import { useMemo, useState } from 'react';
import { useAskToReplace } from '@/components/ui/use-ask-to-replace';
import { useStoreInTime } from '@/components/ui/use-store-in-time';
import { saveProject } from '@/lib/projects/store';
import type { Project } from '@/lib/projects/types';
import { sameJson } from '@/lib/records/same-json';
import { createWorkingCopy } from '@/lib/storage/working-copy';
import { isStored } from '../is-stored';
import type { ShownProject } from '../project-page';

/** The project as it is being edited. All that stores it says whether it could; else the user knows. */
export function useStoredSurvey({ project: loaded, keep }: ShownProject) {
  // The loaded project is just the starting value: a later one in the props doesn't replace what
  // is being edited.
  const [project, setProject] = useState(loaded);
  const [copy] = useState(() => createWorkingCopy(loaded, { save: saveProject, isSame: sameJson, show: setProject }));
  const saveOrAsk = useAskToReplace();
  const actions = useMemo(() => {
    // True needs both: that nothing failed, and that saveOrAsk gave a project. If it gives null,
    // callers such as leaving or adding a photo stop there.
    const storeAll = async (store: () => Promise<Project>): Promise<boolean> => {
      let stored: Project | null = null;
      const isDone = await isStored(async () => (stored = await saveOrAsk(store, copy)));
      if (stored) keep(stored);
      return isDone && stored !== null;
    };
    return {
      change: copy.change,
      prepareChange: copy.prepareChange,
      hasUnsaved: copy.hasUnsaved,
      store: () => storeAll(copy.store),
      storeChanges: () => storeAll(copy.storeChanges),
      dropDraft: () => isStored(copy.dropDraft),
    };
  }, [copy, keep, saveOrAsk]);
  // A draft that can't be stored is logged without an alert.
  useStoreInTime(project, () => {
    copy.storeDraft().catch((error) => console.error('Could not store the unsaved survey:', error));
  });
  return { project, ...actions };
}

export type Survey = ReturnType<typeof useStoredSurvey>;
export type ChangeProject = (edit: (project: Project) => Project) => void;

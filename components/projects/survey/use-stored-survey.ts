import { useMemo, useState } from 'react';
import { useStoreInTime } from '@/components/ui/use-store-in-time';
import { saveProject } from '@/lib/projects/store';
import type { Project } from '@/lib/projects/types';
import { sameJson } from '@/lib/records/same-json';
import { createWorkingCopy } from '@/lib/storage/working-copy';
import { isStored } from '../is-stored';
import type { ShownProject } from '../project-page';

/** The project as it is being edited. All that stores it says whether it could; else the user knows. */
export function useStoredSurvey({ project: loaded, keep }: ShownProject) {
  const [project, setProject] = useState(loaded);
  const [copy] = useState(() => createWorkingCopy(loaded, { save: saveProject, isSame: sameJson, show: setProject }));
  const actions = useMemo(
    () => ({
      change: copy.change,
      prepareChange: copy.prepareChange,
      hasUnsaved: copy.hasUnsaved,
      store: () => isStored(async () => keep(await copy.store())),
      storeChanges: () => isStored(async () => keep(await copy.storeChanges())),
      dropDraft: () => isStored(copy.dropDraft),
    }),
    [copy, keep],
  );
  useStoreInTime(project, () => {
    copy.storeDraft().catch((error) => console.error('Could not store the unsaved survey:', error));
  });
  return { project, ...actions };
}

export type Survey = ReturnType<typeof useStoredSurvey>;
export type ChangeProject = (edit: (project: Project) => Project) => void;

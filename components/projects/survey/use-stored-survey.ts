import { useMemo, useState } from 'react';
import type { Project } from '@/lib/projects/types';
import { createWorkingCopy } from '@/lib/projects/working-copy';
import { isStored } from '../is-stored';
import type { ShownProject } from '../project-page';

/** The project as it is being edited. Both ways to store it say whether it could be; else the user knows. */
export function useStoredSurvey({ project: loaded, keep }: ShownProject) {
  const [project, setProject] = useState(loaded);
  const [copy] = useState(() => createWorkingCopy(loaded, setProject));
  const actions = useMemo(
    () => ({
      change: copy.change,
      prepareChange: copy.prepareChange,
      hasUnsaved: copy.hasUnsaved,
      store: () => isStored(async () => keep(await copy.store())),
      storeChanges: () => isStored(async () => keep(await copy.storeChanges())),
    }),
    [copy, keep],
  );
  return { project, ...actions };
}

export type Survey = ReturnType<typeof useStoredSurvey>;
export type ChangeProject = (edit: (project: Project) => Project) => void;

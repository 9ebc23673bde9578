/*
 * Takes the project id from the route, reads that project with useProject, and calls the children
 * function with it, along with the means to reload it and to report a stored version. As long as
 * there is no project to give, the children aren't called and LoadedPage gets the title, the
 * record and the failure flag instead.
 */
import { useLocalSearchParams } from 'expo-router';
import type { ReactNode } from 'react';
import { EmptyState } from '@/components/ui/empty-state';
import { LoadedPage } from '@/components/ui/loaded-page';
import { routeParam } from '@/components/ui/route-param';
import { uiText } from '@/lib/localization/ui-text';
import type { Project } from '@/lib/projects/types';
import { useProject } from './use-project';

export interface ShownProject {
  project: Project;
  reload: () => unknown;
  /** Hears what the page has stored. */
  keep: (project: Project) => void;
}

interface ProjectPageProps {
  title: string;
  /** The whole page, title bar included. */
  children: (shown: ShownProject) => ReactNode;
}

/** A screen for the project that its address names. */
export function ProjectPage({ title, children }: ProjectPageProps) {
  const id = routeParam(useLocalSearchParams<{ id?: string | string[] }>().id);
  const { read, loadFailed, load, keep } = useProject(id);
  // The read record can be there while its project is not, so the test is on the project itself.
  // Such a record falls through to the empty state below.
  if (read?.project) return children({ project: read.project, reload: load, keep });
  return (
    <LoadedPage title={title} record={read} loadFailed={loadFailed} reload={load}>
      {() => <EmptyState icon="folder-off" title={uiText('Proyecto no encontrado.')} />}
    </LoadedPage>
  );
}

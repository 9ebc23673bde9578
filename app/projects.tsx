/*
 * Shows the list of projects and the dialog for a new one, both fed by a single useProjects
 * result.
 */
import { NewProjectDialog } from '@/components/projects/list/new-project-dialog';
import { ProjectList } from '@/components/projects/list/project-list';
import { useProjects } from '@/components/projects/list/use-projects';
import { useLocalization } from '@/components/providers/localization-provider';
import { LoadedPage } from '@/components/ui/loaded-page';

export default function ProjectsScreen() {
  const { t } = useLocalization();
  const list = useProjects();
  // The dialog stands beside LoadedPage and not inside its child function, so it is rendered
  // whether or not the projects have arrived. loadFailed is just the negation of loading, so it
  // says something about failure only when read together with an absent record.
  return (
    <>
      <LoadedPage title={t('dashboard.projects')} record={list.projects} loadFailed={!list.loading} reload={list.load}>
        {(projects) => <ProjectList projects={projects} list={list} />}
      </LoadedPage>
      <NewProjectDialog dialog={list.dialog} />
    </>
  );
}

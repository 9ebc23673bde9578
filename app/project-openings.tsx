/*
 * Frames the openings of a project in ProjectPage, which calls the child function with the props
 * that OpeningsPage needs.
 */
import { OpeningsPage } from '@/components/projects/openings/openings-page';
import { ProjectPage } from '@/components/projects/project-page';
import { useLocalization } from '@/components/providers/localization-provider';

export default function ProjectOpeningsScreen() {
  const { t } = useLocalization();
  return <ProjectPage title={t('project.openings')}>{(shown) => <OpeningsPage {...shown} />}</ProjectPage>;
}

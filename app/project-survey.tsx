/*
 * Frames a project's survey in ProjectPage, whose child function spreads what it receives into
 * SurveyPage.
 */
import { ProjectPage } from '@/components/projects/project-page';
import { SurveyPage } from '@/components/projects/survey/survey-page';
import { useLocalization } from '@/components/providers/localization-provider';

export default function ProjectSurveyScreen() {
  const { t } = useLocalization();
  return <ProjectPage title={t('dashboard.survey')}>{(shown) => <SurveyPage {...shown} />}</ProjectPage>;
}

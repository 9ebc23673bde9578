/*
 * Frames a project's sheet in ProjectPage, whose child function spreads what it receives into
 * SheetPage.
 */
import { ProjectPage } from '@/components/projects/project-page';
import { SheetPage } from '@/components/projects/sheet/sheet-page';
import { useLocalization } from '@/components/providers/localization-provider';

export default function ProjectSheetScreen() {
  const { t } = useLocalization();
  return <ProjectPage title={t('project.sheet')}>{(shown) => <SheetPage {...shown} />}</ProjectPage>;
}

/*
 * Draws the project's title and id with a row of chips for its status. A chosen chip sends change
 * an edit that replaces the status and leaves the rest of the project as it is. Nothing is stored
 * from here.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { useLocalization } from '@/components/providers/localization-provider';
import { AppText } from '@/components/ui/app-text';
import { Chips } from '@/components/ui/choices';
import { SectionCard } from '@/components/ui/section-card';
import { useColors } from '@/components/ui/use-colors';
import { PROJECT_STATUS_LABELS } from '@/lib/projects/status-labels';
import type { Project, ProjectStatus } from '@/lib/projects/types';
import type { ChangeProject } from './use-stored-survey';

/**
 * Built once when the module loads, in the order in which the labels are declared, so a status
 * added there appears here as well. The cast is needed because Object.keys is typed as plain
 * strings.
 */
const STATUSES = (Object.keys(PROJECT_STATUS_LABELS) as ProjectStatus[]).map((value) => ({
  value,
  label: PROJECT_STATUS_LABELS[value],
}));

/**
 * With these plain texts as props, memo skips the heading while an opening is being typed in.
 */
interface ProjectHeadingProps extends Pick<Project, 'id' | 'title' | 'status'> {
  change: ChangeProject;
}

/** Which project it is, and how far its job has come. */
export const ProjectHeading = memo(function ProjectHeading({ id, title, status, change }: ProjectHeadingProps) {
  const { t } = useLocalization();
  const { primary } = useColors();
  return (
    <SectionCard>
      <View className="gap-0.5">
        <AppText look="title" role="heading">
          {title}
        </AppText>
        <AppText look="caption" tone="muted">
          {id}
        </AppText>
      </View>
      <Chips
        label={t('common.status')}
        options={STATUSES}
        value={status}
        onChange={(chosen) => change((project) => ({ ...project, status: chosen }))}
        ink={primary}
      />
    </SectionCard>
  );
});

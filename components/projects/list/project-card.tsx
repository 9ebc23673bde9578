/*
 * Shows one project in the list, with its client, status and the numbers of openings and
 * quotations. A press on the body opens the project, one on the bin asks for its deletion; both
 * hand the whole project back to the list's handlers.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { useLocalization } from '@/components/providers/localization-provider';
import { AppText } from '@/components/ui/app-text';
import { Icon } from '@/components/ui/icon';
import { IconButton } from '@/components/ui/icon-button';
import { PressArea } from '@/components/ui/press-area';
import { useColors } from '@/components/ui/use-colors';
import { uiText } from '@/lib/localization/ui-text';
import { PROJECT_STATUS_LABELS } from '@/lib/projects/status-labels';
import type { Project } from '@/lib/projects/types';

interface ProjectCardProps {
  project: Project;
  /** Saved for it. */
  quotations: number;
  onOpen: (project: Project) => void;
  onDelete: (project: Project) => void;
}

/**
 * Memoised, so a card is drawn again for its props only when one of them is a different value or
 * object. Callers have to pass handlers that keep their identity, or the memo does nothing. The
 * quotations come as a plain number for the same reason: a new history with the same count leaves
 * the card alone.
 */
export const ProjectCard = memo(function ProjectCard({ project, quotations, onOpen, onDelete }: ProjectCardProps) {
  const { t } = useLocalization();
  // Must be a colour in #rrggbb form, because two more hex digits are appended below to make the
  // icon's background translucent.
  const { primary } = useColors();
  const { title, client, status, survey } = project;
  // The delete button stands beside the press area, not inside it, so pressing it doesn't open the
  // project as well.
  return (
    <View className="flex-row items-center rounded-2xl border border-border bg-surface pr-1">
      <PressArea onPress={() => onOpen(project)} className="min-h-[84px] flex-1 flex-row items-center gap-3 py-3 pl-3">
        <View className="h-11 w-11 items-center justify-center rounded-xl" style={{ backgroundColor: `${primary}18` }}>
          <Icon name="architecture" color={primary} />
        </View>
        <View className="flex-1 gap-0.5">
          <AppText look="heading" numberOfLines={1}>
            {title}
          </AppText>
          {/* A long name gives way to the status. */}
          <View className="flex-row">
            <AppText look="caption" tone="muted" numberOfLines={1} className="shrink">
              {client.nombre || uiText('Sin cliente')}
            </AppText>
            <AppText look="caption" tone="muted" numberOfLines={1} className="ml-1 shrink-0">
              {`· ${PROJECT_STATUS_LABELS[status]}`}
            </AppText>
          </View>
          <AppText look="caption" tone="muted" numberOfLines={1}>
            {`${survey.openings.length}${uiText(' hueco(s) · ')}${quotations}${uiText(' cotización(es)')}`}
          </AppText>
        </View>
      </PressArea>
      <IconButton
        icon="delete-outline"
        tone="error"
        label={`${t('common.delete')} ${title}`}
        onPress={() => onDelete(project)}
      />
    </View>
  );
});

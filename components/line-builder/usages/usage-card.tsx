/*
 * Draws the bordered card around the parts passed as children, below a row with the title, an
 * optional description and the bin. It asks nothing before deleting: a press on the bin calls
 * `onDelete` at once, so a confirmation is up to the caller.
 */
import type { PropsWithChildren } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { IconButton } from '@/components/ui/icon-button';

type UsageCardProps = PropsWithChildren<{
  title: string;
  /**
   * Missing or empty, it is replaced by null and takes up no row under the title.
   */
  description?: string;
  /** Spoken name of the bin. */
  deleteLabel: string;
  onDelete: () => void;
}>;

/** The frame of one cut or panel, with its title and its bin. */
export function UsageCard({ title, description, deleteLabel, onDelete, children }: UsageCardProps) {
  return (
    <View role="group" aria-label={title} className="gap-3 rounded-2xl border border-border bg-surface p-4">
      <View className="-my-1 -mr-2 flex-row items-center">
        <View className="flex-1">
          <AppText look="heading" role="heading">
            {title}
          </AppText>
          {description ? (
            <AppText look="caption" tone="muted">
              {description}
            </AppText>
          ) : null}
        </View>
        <IconButton icon="delete-outline" tone="error" label={deleteLabel} onPress={onDelete} />
      </View>
      {children}
    </View>
  );
}

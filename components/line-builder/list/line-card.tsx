/*
 * Draws one row of the list of lines: a large press area that opens the line, with a delete button
 * beside it. The facts shown, such as status, openings and leaf counts, are derived from the line
 * at each render by the helpers in line-facts, so the card holds no state. Both presses are handed
 * to the parent through callbacks. At the foot of the press area, NextStep adds a hint chosen by
 * the same readiness tests that colour the badge.
 */
import { View } from 'react-native';
import { useLocalization } from '@/components/providers/localization-provider';
import { AppText } from '@/components/ui/app-text';
import { Badge } from '@/components/ui/badge';
import { IconButton } from '@/components/ui/icon-button';
import { PressArea } from '@/components/ui/press-area';
import { useColors } from '@/components/ui/use-colors';
import type { CustomLineDefinitionV2 } from '@/lib/custom-lines/types';
import { uiText } from '@/lib/localization/ui-text';
import { apertureSummary, isPending, isReady, modulationSummary, statusLabel } from './line-facts';

interface LineCardProps {
  line: CustomLineDefinitionV2;
  /** Place in the list, from 1. */
  position: number;
  onOpen: () => void;
  onDelete: () => void;
}

/** One of the workshop's own lines and how far it is. The delete button lies beside what opens the line, not in it. */
export function LineCard({ line, position, onOpen, onDelete }: LineCardProps) {
  const { t } = useLocalization();
  // The circle behind the position appends the two hex digits 18 to primary as its alpha, about 9%
  // opaque, so primary has to be a six-digit hex colour for that string to be valid.
  const colors = useColors();
  // Trimming serves the test alone. A name of spaces counts as unnamed and gets the placeholder,
  // while a real name is shown exactly as stored.
  const isNamed = line.name.trim() !== '';
  const series = line.series.trim() ? line.series : uiText('Sin identificador');
  return (
    <View className="flex-row items-start rounded-2xl border border-border bg-surface">
      <PressArea
        aria-label={`Abrir ${isNamed ? line.name : uiText('borrador sin nombre')}`}
        onPress={onOpen}
        className="flex-1 gap-3 p-4 pr-0"
      >
        <View className="flex-row items-center gap-3">
          <View
            className="h-10 w-10 items-center justify-center rounded-full"
            style={{ backgroundColor: `${colors.primary}18` }}
          >
            <AppText className="font-bold" tone="primary">
              {position}
            </AppText>
          </View>
          <View className="flex-1">
            <AppText look="heading" numberOfLines={1}>
              {isNamed ? line.name : t('custom.unnamedDraft')}
            </AppText>
            <AppText look="caption" tone="muted" numberOfLines={2}>
              {`${series} · ${apertureSummary(line, t)}`}
            </AppText>
          </View>
        </View>
        <View className="flex-row flex-wrap items-center gap-x-3 gap-y-1">
          <Badge label={statusLabel(line, t)} color={isPending(line) ? colors.warning : colors.primary} />
          <AppText look="caption" tone="muted">
            {modulationSummary(line, t)}
          </AppText>
          <AppText look="caption" tone="muted">
            {`${line.profiles.length} ${t('custom.profiles')}`}
          </AppText>
        </View>
        <NextStep line={line} />
      </PressArea>
      <View className="p-1">
        <IconButton icon="delete-outline" tone="error" label={t('custom.deleteLine')} onPress={onDelete} />
      </View>
    </View>
  );
}

/**
 * A ready line gets the success text, a pending one the request to complete it. A line that is
 * neither, being no builder line and not ready, gets nothing.
 */
function NextStep({ line }: Pick<LineCardProps, 'line'>) {
  const { t } = useLocalization();
  if (isReady(line)) {
    return (
      <AppText look="caption" tone="success">
        {t('custom.availableInQuote')}
      </AppText>
    );
  }
  return isPending(line) ? (
    <AppText look="caption" tone="muted">
      {t('custom.completeReview')}
    </AppText>
  ) : null;
}

/*
 * Draws one collapsible topic whose open state belongs to the parent: a press on the head only
 * calls onToggle, and the card changes when a new expanded value comes back. The steps and
 * children are mounted only while it is open, so any state inside the children is lost on closing.
 */
import type { PropsWithChildren } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { Icon, type IconName } from '@/components/ui/icon';
import { PressArea } from '@/components/ui/press-area';
import { FixedDarkFills } from '@/components/ui/theme';
import { useColors } from '@/components/ui/use-colors';

type TopicCardProps = PropsWithChildren<{
  icon: IconName;
  title: string;
  summary: string;
  /**
   * The order of the array is the numbering, since each step shows its index plus one. The text of
   * a step is also its React key, so two equal steps in one topic would clash.
   */
  steps: readonly string[];
  expanded: boolean;
  onToggle: () => void;
}>;

/**
 * A fixed colour that doesn't come from useColors; a closed card gets no inline style and keeps
 * the border of its classes.
 */
const OPEN_BORDER = '#5A4632';

/** A topic of a guide: its head, and open its numbered steps with what leads on from them. */
export function TopicCard({ icon, title, summary, steps, expanded, onToggle, children }: TopicCardProps) {
  // Only the icon tints come from this hook; the fills behind the icon and the step numbers are
  // the FixedDarkFills constants.
  const colors = useColors();
  return (
    <View
      className="overflow-hidden rounded-2xl border border-border bg-surface"
      style={expanded ? { borderColor: OPEN_BORDER } : undefined}
    >
      <PressArea
        aria-expanded={expanded}
        onPress={onToggle}
        className="min-h-[72px] flex-row items-center gap-3 py-3 pl-3 pr-2"
      >
        <View
          className="h-11 w-11 items-center justify-center rounded-xl"
          style={{ backgroundColor: FixedDarkFills.primary }}
        >
          <Icon name={icon} size={22} color={colors.primary} />
        </View>
        <View className="flex-1 gap-0.5">
          <AppText look="label">{title}</AppText>
          <AppText look="caption" tone="muted">
            {summary}
          </AppText>
        </View>
        <Icon name={expanded ? 'expand-less' : 'expand-more'} color={colors.muted} />
      </PressArea>
      {expanded ? (
        <View className="gap-3 border-t border-border p-3">
          {steps.map((step, index) => (
            <View key={step} className="flex-row gap-3">
              <View
                className="h-7 w-7 items-center justify-center rounded-full"
                style={{ backgroundColor: FixedDarkFills.raised }}
              >
                <AppText look="caption" tone="primary" className="font-bold">
                  {index + 1}
                </AppText>
              </View>
              <AppText look="caption" className="flex-1">
                {step}
              </AppText>
            </View>
          ))}
          {children}
        </View>
      ) : null}
    </View>
  );
}

/*
 * Draws a bordered card with a pressable header and, below it, a body. The card keeps no open
 * state of its own: a press only calls `onToggle`, and the body appears or goes when the caller
 * passes another `open`. The theme colours tint the frame, the icon tile and the line over the
 * body.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { AppText } from './app-text';
import { Icon, type IconName } from './icon';
import { PressArea } from './press-area';
import { useColors } from './use-colors';

type FoldingCardProps = PropsWithChildren<{
  /**
   * Also the header's `aria-label`, so a screen reader announces this and not the summary.
   */
  title: string;
  /**
   * Shown whether the card is open or closed; an empty string leaves no line.
   */
  summary?: string;
  icon?: IconName;
  open: boolean;
  onToggle: () => unknown;
  /** Tinted, to stand out among its neighbours. */
  accented?: boolean;
  testID?: string;
}>;

/** A card that opens at its header. What it holds exists only while it is open, so an editor in it starts afresh. */
export function FoldingCard({
  title,
  summary,
  icon,
  open,
  onToggle,
  accented = false,
  testID,
  children,
}: FoldingCardProps) {
  const { primary, surface, border } = useColors();
  // The two digits added to `primary` are hex opacity: 0D is 13/255, about 5%, and 55 is 85/255, a
  // third. This needs `primary` as "#rrggbb"; a colour name or "rgb()" would give no valid colour.
  const look = accented
    ? { backgroundColor: `${primary}0D`, borderColor: `${primary}55` }
    : { backgroundColor: surface, borderColor: border };
  return (
    <View className="overflow-hidden rounded-[13px] border" style={look}>
      <PressArea
        aria-label={title}
        aria-expanded={open}
        testID={testID}
        onPress={onToggle}
        className="min-h-[59px] flex-row items-center gap-3 px-3 py-2 active:opacity-[0.72]"
      >
        {icon ? (
          <View
            className="h-9 w-9 items-center justify-center rounded-[11px]"
            style={{ backgroundColor: `${primary}20` }}
          >
            <Icon name={icon} size={20} color={primary} />
          </View>
        ) : null}
        <View className="flex-1">
          <Text className="text-[15px] font-bold text-foreground">{title}</Text>
          {summary ? (
            <AppText look="caption" tone="muted">
              {summary}
            </AppText>
          ) : null}
        </View>
        <Icon name={open ? 'expand-less' : 'expand-more'} size={24} color={primary} />
      </PressArea>
      {open ? (
        <View
          className="gap-3 p-3"
          style={{ borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: `${primary}35` }}
        >
          {children}
        </View>
      ) : null}
    </View>
  );
}

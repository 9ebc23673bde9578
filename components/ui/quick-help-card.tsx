import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Icon } from './icon';
import { useColors } from './use-colors';

export interface QuickHelpItem {
  question: string;
  answer: string;
}

interface QuickHelpCardProps {
  title: string;
  summary: string;
  items: readonly QuickHelpItem[];
  testID?: string;
}

/** First questions about a screen, folded until someone needs them. */
export function QuickHelpCard({ title, summary, items, testID }: QuickHelpCardProps) {
  const { primary } = useColors();
  const [open, setOpen] = useState(false);
  return (
    <View
      className="overflow-hidden rounded-[13px] border"
      style={{ backgroundColor: `${primary}0D`, borderColor: `${primary}55` }}
    >
      <Pressable
        role="button"
        aria-label={title}
        aria-expanded={open}
        testID={testID}
        onPress={() => setOpen(!open)}
        className="min-h-[59px] flex-row items-center gap-3 px-3 py-2 active:opacity-[0.72]"
      >
        <View
          className="h-9 w-9 items-center justify-center rounded-[11px]"
          style={{ backgroundColor: `${primary}20` }}
        >
          <Icon name="help-outline" size={20} color={primary} />
        </View>
        <View className="flex-1">
          <Text className="text-[15px] font-bold text-foreground">{title}</Text>
          <Text className="text-[13px] text-muted">{summary}</Text>
        </View>
        <Icon name={open ? 'expand-less' : 'expand-more'} size={24} color={primary} />
      </Pressable>
      {open ? (
        <View
          className="gap-[11px] p-3"
          style={{ borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: `${primary}35` }}
        >
          {items.map((item, position) => (
            <View key={position} className="gap-0.5">
              <Text className="text-sm font-bold text-foreground">{item.question}</Text>
              <Text className="text-sm text-muted">{item.answer}</Text>
            </View>
          ))}
        </View>
      ) : null}
    </View>
  );
}

/*
 * Lists questions with their answers inside a FoldingCard, which gets the title, summary and
 * testID passed straight through.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { FoldingCard } from './folding-card';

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
export function QuickHelpCard({ items, ...header }: QuickHelpCardProps) {
  // Kept here and not by the caller, so the card is folded again whenever it is mounted anew.
  const [open, setOpen] = useState(false);
  // The position is enough as a key, because the rows are plain text without state of their own.
  return (
    <FoldingCard {...header} icon="help-outline" accented open={open} onToggle={() => setOpen(!open)}>
      <View className="gap-[11px]">
        {items.map((item, position) => (
          <View key={position} className="gap-0.5">
            <Text className="text-sm font-bold text-foreground">{item.question}</Text>
            <Text className="text-sm text-muted">{item.answer}</Text>
          </View>
        ))}
      </View>
    </FoldingCard>
  );
}

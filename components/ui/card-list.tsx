import { useCallback, useState, type ReactElement, type ReactNode } from 'react';
import { FlatList, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { keyboardScrolling } from './keyboard-scrolling';
import type { ListedCard } from './list-card';
import { useSteadyCard } from './use-steady-card';

interface CardListProps<Entry> {
  entries: readonly Entry[];
  /** Draws a `ListCard` with these. */
  renderCard: (entry: Entry, card: ListedCard) => ReactElement;
  /** What stands in place of the cards when there are none. */
  empty: ReactElement;
  /** What stands above the cards and scrolls with them. */
  children: ReactNode;
}

/** The records of a screen, a card each, of which one is open at a time. */
export function CardList<Entry extends { id: string }>({ entries, renderCard, empty, children }: CardListProps<Entry>) {
  const { bottom } = useSafeAreaInsets();
  const [expandedId, setExpandedId] = useState<string | null>(null);
  const toggle = useCallback((id: string) => setExpandedId((open) => (open === id ? null : id)), []);
  const steady = useSteadyCard<Entry>(toggle);
  return (
    <FlatList
      ref={steady.list}
      onScroll={steady.onScroll}
      data={entries}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => renderCard(item, { expanded: item.id === expandedId, onToggle: steady.press })}
      ListHeaderComponent={
        <View ref={steady.listHead} className="gap-3">
          {children}
        </View>
      }
      ListEmptyComponent={empty}
      contentContainerStyle={{ padding: 16, paddingBottom: bottom + 24 }}
      {...keyboardScrolling}
    />
  );
}

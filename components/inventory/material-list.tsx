import { FlatList, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTextsFollowLanguage } from '@/components/providers/localization-provider';
import { EmptyState } from '@/components/ui/empty-state';
import { keyboardScrolling } from '@/components/ui/keyboard-scrolling';
import { useSteadyCard } from '@/components/ui/use-steady-card';
import type { InventoryItem, InventoryState } from '@/lib/inventory/types';
import { uiText } from '@/lib/localization/ui-text';
import { ListHead } from './list-head';
import { MaterialCard } from './material-card';
import type { Inventory } from './use-inventory';

interface MaterialListProps {
  record: InventoryState;
  inventory: Inventory;
}

/** The materials under the figures of the stock, which scroll with them. */
export function MaterialList({ record, inventory }: MaterialListProps) {
  useTextsFollowLanguage();
  const { bottom } = useSafeAreaInsets();
  const { materials, expandedId, lotsOf } = inventory;
  const steady = useSteadyCard<InventoryItem>(inventory.toggle);
  return (
    <FlatList
      ref={steady.list}
      onScroll={steady.onScroll}
      data={materials}
      keyExtractor={({ id }) => id}
      extraData={expandedId}
      renderItem={({ item }) => (
        <MaterialCard
          item={item}
          lots={lotsOf(item.id)}
          expanded={item.id === expandedId}
          onToggle={steady.press}
          onEnterStock={inventory.enterStock}
        />
      )}
      // Half a screen of cards is kept ready above and below: each letter of a search makes the new ones at once.
      windowSize={2}
      // An element, not a component made here: the search box must stay the same one, or it loses the keyboard.
      ListHeaderComponent={<ListHead record={record} inventory={inventory} />}
      ListEmptyComponent={
        <View role="status" aria-live="polite">
          <EmptyState icon="search-off" title={uiText('No hay materiales que coincidan con la búsqueda.')} />
        </View>
      }
      contentContainerStyle={{ padding: 16, paddingBottom: bottom + 24 }}
      {...keyboardScrolling}
    />
  );
}

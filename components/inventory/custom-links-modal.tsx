/*
 * Shows a sheet with the workshop's own profiles and hardware, each with the stock material it is
 * linked to. The link is resolved from `record` while a card renders, and the active materials of
 * the fitting kind are offered as candidates. Creating or choosing a material calls back to the
 * owner; when the changed record comes in, the cards resolve their links anew. A failed change
 * leaves its text in the sheet until the next attempt or until it closes.
 */
import { useState } from 'react';
import { FlatList, View } from 'react-native';
import { useTextsFollowLanguage } from '@/components/providers/localization-provider';
import { BottomSheet } from '@/components/ui/bottom-sheet';
import { EmptyState } from '@/components/ui/empty-state';
import { keyboardScrolling } from '@/components/ui/keyboard-scrolling';
import { LoadFailure } from '@/components/ui/load-failure';
import { useSteadyCard } from '@/components/ui/use-steady-card';
import { resolveLinkedMaterialId } from '@/lib/inventory/material-links';
import type { CustomInventorySourceOption, InventoryState } from '@/lib/inventory/types';
import { errorText } from '@/lib/localization/error-text';
import { uiText } from '@/lib/localization/ui-text';
import { LinkCard } from './link-card';
import type { CustomProfiles } from './use-custom-profiles';

interface CustomLinksModalProps {
  visible: boolean;
  /**
   * Supplies both the materials to choose from and the links already made, so the two always
   * belong to the same state.
   */
  record: InventoryState;
  customProfiles: CustomProfiles;
  onClose: () => void;
  /**
   * Has to reject when the change can't be stored, as the text in the sheet comes from that error.
   */
  onCreate: (profile: CustomInventorySourceOption) => Promise<unknown>;
  onLink: (profile: CustomInventorySourceOption, materialId: string) => Promise<unknown>;
}

/** Says which bars in stock the profiles of the workshop's own lines are cut from, and which pieces are their hardware. */
export function CustomLinksModal({
  visible,
  record,
  customProfiles,
  onClose,
  onCreate,
  onLink,
}: CustomLinksModalProps) {
  useTextsFollowLanguage();
  const { profiles, loadFailed, reload } = customProfiles;
  // One key at most, so opening a card closes the one before. It also goes into `extraData`,
  // because `FlatList` doesn't notice a change outside `data`.
  const [expandedKey, setExpandedKey] = useState<string | null>(null);
  const [failure, setFailure] = useState<string>();
  // With 'a' open, pressing 'b' gives 'b', and pressing 'b' again gives null.
  const steady = useSteadyCard<CustomInventorySourceOption>((key) =>
    setExpandedKey((open) => (open === key ? null : key)),
  );
  // Inactive materials aren't offered as candidates. `itemOf` searches all items instead, whether
  // active or not.
  const materials = record.items.filter(({ active }) => active);
  // Category and tracking have to fit together: a profile that is counted in units isn't offered
  // as a bar.
  const bars = materials.filter((item) => item.category === 'profile' && item.trackingMode === 'linear_lots');
  const pieces = materials.filter((item) => item.category === 'hardware' && item.trackingMode === 'units');

  // The change is already under way when it arrives here. Its rejection ends in `failure`, so the
  // cards can call this without catching anything, and the old text goes first so that it isn't
  // taken for the new result.
  const tell = async (change: Promise<unknown>) => {
    setFailure(undefined);
    await change.catch((error: unknown) => setFailure(errorText(error)));
  };
  // The sheet stays mounted while `visible` is false, so a failure that wasn't cleared here would
  // still be there at the next opening.
  const close = () => {
    setFailure(undefined);
    onClose();
  };
  return (
    <BottomSheet
      visible={visible}
      title={uiText('Vincular Líneas Personalizadas')}
      subtitle={uiText('La relación se guarda por IDs; nunca por parecido del nombre.')}
      onClose={close}
      failure={failure}
      ownScrolling
    >
      {loadFailed ? (
        <LoadFailure onRetry={reload} />
      ) : (
        <FlatList
          ref={steady.list}
          onScroll={steady.onScroll}
          className="shrink grow-0"
          data={profiles}
          keyExtractor={({ sourceKey }) => sourceKey}
          extraData={[record, expandedKey]}
          renderItem={({ item: profile }) => (
            <LinkCard
              profile={profile}
              linked={itemOf(record, resolveLinkedMaterialId(profile.source, record.items, record.links))}
              candidates={profile.source.kind === 'custom_hardware' ? pieces : bars}
              expanded={profile.sourceKey === expandedKey}
              onToggle={steady.press}
              onCreate={() => tell(onCreate(profile))}
              onLink={(materialId) => tell(onLink(profile, materialId))}
            />
          )}
          ItemSeparatorComponent={Gap}
          ListEmptyComponent={
            <EmptyState
              icon="check-circle"
              title={uiText('Todavía no hay perfiles custom configurados para vincular.')}
            />
          }
          contentContainerStyle={{ paddingHorizontal: 20, paddingTop: 4, paddingBottom: 16 }}
          {...keyboardScrolling}
        />
      )}
    </BottomSheet>
  );
}

/**
 * Null stands for no link and matches no id, so the card gets undefined.
 */
const itemOf = ({ items }: InventoryState, materialId: string | null) => items.find(({ id }) => id === materialId);

const Gap = () => <View className="h-3" />;

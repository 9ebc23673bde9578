/*
 * Draws a folding card that ties one custom source to an inventory material. The card doesn't keep
 * its own open state: a press reports the source key and the head view, and the parent answers
 * through expanded. Open, it offers two ways out, creating a new material or picking one of the
 * candidates, and both end in a callback of the parent. The search text lives in the candidate
 * list, which is mounted only while the card is open, so folding the card forgets it.
 */
import { useRef, useState } from 'react';
import { FlatList, View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { Button } from '@/components/ui/button';
import { Icon } from '@/components/ui/icon';
import { keyboardScrolling } from '@/components/ui/keyboard-scrolling';
import { PressArea } from '@/components/ui/press-area';
import { SearchBox } from '@/components/ui/search-box';
import { useColors } from '@/components/ui/use-colors';
import { useWorkInks, WORK_BUTTON_FILL } from '@/components/ui/work-colors';
import { searchMaterials } from '@/lib/inventory/material-filter';
import { materialName } from '@/lib/inventory/material-name';
import type { CustomInventorySourceOption, InventoryItem } from '@/lib/inventory/types';
import { uiText } from '@/lib/localization/ui-text';
import { joined } from '@/lib/records/joined';
import { NoMaterialFound } from './material-choice';

interface LinkCardProps {
  profile: CustomInventorySourceOption;
  /** The material that it takes now. */
  linked: InventoryItem | undefined;
  candidates: readonly InventoryItem[];
  expanded: boolean;
  /**
   * The head is null as long as no native view is attached to the ref, so a receiver has to allow
   * for that.
   */
  onToggle: (sourceKey: string, head: View | null) => void;
  onCreate: () => Promise<void>;
  /**
   * Gets the material's id alone, and onCreate gets nothing. Neither names the profile, so the
   * parent has to bind both callbacks to the profile of this card.
   */
  onLink: (materialId: string) => Promise<void>;
}

/** A profile of a custom line in one finish, or its hardware; open it offers the materials that it can be. */
export function LinkCard({ profile, linked, candidates, expanded, onToggle, onCreate, onLink }: LinkCardProps) {
  // Sits on the pressable head, not on the whole card: the head is there folded and open, so
  // onToggle gets the same view in both states.
  const head = useRef<View>(null);
  const colors = useColors();
  const inks = useWorkInks();
  // One choice colours the border and the status line, so the two can't disagree.
  const color = linked ? inks.done : inks.accent;
  // Decides the caption and the button's label. Hardware shows its line name alone, any other kind
  // adds the bar length: a line "A" with 600 gives "A · Barra 600 cm".
  const isHardware = profile.source.kind === 'custom_hardware';
  return (
    <View className="overflow-hidden rounded-2xl border bg-surface" style={{ borderColor: color }}>
      <PressArea
        ref={head}
        aria-expanded={expanded}
        onPress={() => onToggle(profile.sourceKey, head.current)}
        className="min-h-[72px] flex-row items-center gap-2 py-3 pl-4 pr-2"
      >
        <View className="flex-1 gap-0.5">
          <AppText look="label">{joined([profile.materialName, profile.finishName])}</AppText>
          <AppText look="caption" tone="muted">
            {isHardware ? profile.lineName : `${profile.lineName} · Barra ${profile.defaultLengthCm} cm`}
          </AppText>
          <AppText look="caption" className="font-semibold" style={{ color }}>
            {linked ? `Vinculado: ${materialName(linked)}` : uiText('Requiere vinculación')}
          </AppText>
        </View>
        <Icon name={expanded ? 'expand-less' : 'expand-more'} color={colors.muted} />
      </PressArea>
      {expanded ? (
        <View className="gap-3 border-t border-border p-3">
          <Button
            icon="add-link"
            fill={WORK_BUTTON_FILL}
            label={uiText(isHardware ? 'Crear artículo desde este herraje' : 'Crear artículo desde este perfil')}
            onPress={onCreate}
          />
          <AppText look="caption" tone="muted" className="text-center">
            {uiText('o vincular uno existente')}
          </AppText>
          <CandidateList candidates={candidates} onLink={onLink} />
        </View>
      ) : null}
    </View>
  );
}

/** Hundreds of materials: they are searched, and scroll by themselves, so that the next profile stays near. */
function CandidateList({ candidates, onLink }: Pick<LinkCardProps, 'candidates' | 'onLink'>) {
  // Typing renders this component again, not the card around it. Each render filters the full
  // candidates anew, so deleting letters brings materials back.
  const [searchText, setSearchText] = useState('');
  return (
    <>
      <SearchBox hint={uiText('Buscar material')} value={searchText} onChange={setSearchText} />
      <FlatList
        nestedScrollEnabled
        className="max-h-72"
        data={searchMaterials(candidates, searchText)}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <Candidate item={item} onPress={() => onLink(item.id)} />}
        ListEmptyComponent={NoMaterialFound}
        {...keyboardScrolling}
      />
    </>
  );
}

/**
 * The whole row takes the press and the icon is only a sign. The id is already bound into onPress
 * by the list, so the row needs the item just for its name.
 */
function Candidate({ item, onPress }: { item: InventoryItem; onPress: () => Promise<void> }) {
  const { muted } = useColors();
  return (
    <PressArea onPress={onPress} className="min-h-12 flex-row items-center gap-3 border-b border-border px-2 py-2">
      <AppText look="label" numberOfLines={2} className="flex-1">
        {materialName(item)}
      </AppText>
      <Icon name="link" size={20} color={muted} />
    </PressArea>
  );
}

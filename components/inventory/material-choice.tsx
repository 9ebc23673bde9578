import { useState } from 'react';
import { useTextsFollowLanguage } from '@/components/providers/localization-provider';
import { AppText } from '@/components/ui/app-text';
import { Chips } from '@/components/ui/choices';
import { SearchBox } from '@/components/ui/search-box';
import { useWorkInks } from '@/components/ui/work-colors';
import { searchMaterials } from '@/lib/inventory/material-filter';
import { materialName } from '@/lib/inventory/material-name';
import type { InventoryItem } from '@/lib/inventory/types';
import { uiText } from '@/lib/localization/ui-text';

/** More materials than these are searched for: each takes a line of its own. */
const MATERIALS_AT_A_GLANCE = 20;

interface MaterialChoiceProps {
  items: readonly InventoryItem[];
  value: string | null;
  onChange: (id: string) => void;
}

/** One of a few materials, or of the first that a search finds among a thousand. */
export function MaterialChoice({ items, value, onChange }: MaterialChoiceProps) {
  useTextsFollowLanguage();
  const { accent } = useWorkInks();
  const chosen = items.find(({ id }) => id === value);
  // An offer that is changed shows its own material: among the first of all it hardly ever stands.
  const [searchText, setSearchText] = useState(() => (chosen ? materialName(chosen) : ''));
  const isSearched = items.length > MATERIALS_AT_A_GLANCE;
  const found = isSearched ? searchMaterials(items, searchText).slice(0, MATERIALS_AT_A_GLANCE) : items;
  // It is saved whatever was searched for since: out of sight, it would be taken for one of those that were found.
  const shown = chosen && !found.includes(chosen) ? [chosen, ...found] : found;
  return (
    <>
      {isSearched ? <SearchBox hint={uiText('Buscar material')} value={searchText} onChange={setSearchText} /> : null}
      <Chips
        label={uiText('Material')}
        options={shown.map((item) => ({ value: item.id, label: materialName(item) }))}
        value={value}
        onChange={onChange}
        ink={accent}
      />
      {found.length === 0 ? <NoMaterialFound /> : null}
    </>
  );
}

export const NoMaterialFound = () => (
  <AppText tone="muted" role="status">
    {uiText('No hay materiales que coincidan con la búsqueda.')}
  </AppText>
);

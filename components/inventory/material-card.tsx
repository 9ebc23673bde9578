/*
 * Shows one material as a list card: name and stock in the summary, category, identity, lots and a
 * stock button inside. The card is memoised and holds no state, so whether it is open and what
 * lies in stock come from the list. Presses travel back with the material's id, and the list's
 * owner acts on them.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { useTextsFollowLanguage } from '@/components/providers/localization-provider';
import { AppText } from '@/components/ui/app-text';
import { Button } from '@/components/ui/button';
import { ListCard } from '@/components/ui/list-card';
import { useWorkInks, WORK_BUTTON_FILL, workColors } from '@/components/ui/work-colors';
import { materialName } from '@/lib/inventory/material-name';
import { measureText } from '@/lib/inventory/measure-text';
import { describeInventoryStock } from '@/lib/inventory/stock-summary';
import type { InventoryItem, InventoryLot } from '@/lib/inventory/types';
import { uiText } from '@/lib/localization/ui-text';
import { joined } from '@/lib/records/joined';
import { categoryIcon, categoryLabel } from './categories';

interface MaterialCardProps {
  /**
   * The memo compares props by identity. An item changed in place would leave the card as it was,
   * and a new but equal lots array would render it for nothing.
   */
  item: InventoryItem;
  /** What is in stock of it. */
  lots: readonly InventoryLot[];
  expanded: boolean;
  /**
   * Takes the id as an argument, so one function can serve all the cards. A closure made for each
   * row would be new on every render and defeat the memo.
   */
  onToggle: (id: string, head: View | null) => void;
  onEnterStock: (id: string) => void;
}

/** A material and how much there is of it; open it shows where that lies and takes more. */
export const MaterialCard = memo(function MaterialCard({
  item,
  lots,
  expanded,
  onToggle,
  onEnterStock,
}: MaterialCardProps) {
  // A render of the list alone doesn't reach a memoised card, so the card calls this hook itself.
  useTextsFollowLanguage();
  // The done ink marks the stock line as soon as there is one lot; with none it stays muted. The
  // canonical name gets a line of its own only beside an alias.
  const inks = useWorkInks();
  return (
    <ListCard
      id={item.id}
      icon={categoryIcon(item.category)}
      color={workColors.accent}
      expanded={expanded}
      onToggle={onToggle}
      summary={
        <>
          <AppText look="label">{materialName(item)}</AppText>
          {item.alias ? (
            <AppText look="caption" tone="muted">
              {item.canonicalName}
            </AppText>
          ) : null}
          <AppText look="caption" tone="muted" style={lots.length > 0 ? { color: inks.done } : undefined}>
            {describeInventoryStock({ lots }, item)}
          </AppText>
        </>
      }
    >
      <MaterialDetails item={item} lots={lots} onEnterStock={onEnterStock} />
    </ListCard>
  );
});

/**
 * The source key alone decides the identity: with one the material counts as linked, while a
 * missing or empty one makes it manual. Lots keep the order they come in, and with none the button
 * follows the identity directly.
 */
function MaterialDetails({ item, lots, onEnterStock }: Pick<MaterialCardProps, 'item' | 'lots' | 'onEnterStock'>) {
  const inks = useWorkInks();
  return (
    <>
      <Detail label={uiText('Categoría')} value={categoryLabel(item.category)} />
      {item.sourceKey ? (
        <Detail label={uiText('Identidad')} value={uiText('Vinculada a ERP')} color={inks.done} />
      ) : (
        <Detail label={uiText('Identidad')} value={uiText('Control manual')} color={inks.accent} />
      )}
      {lots.map((lot) => (
        <LotBox key={lot.id} lot={lot} />
      ))}
      <Button
        icon="add"
        fill={WORK_BUTTON_FILL}
        label={uiText('Agregar existencia')}
        onPress={() => onEnterStock(item.id)}
      />
    </>
  );
}

/**
 * Without a colour no style is set, so the value keeps the ink of its look. A long value shrinks
 * and wraps instead of pushing the label out.
 */
function Detail({ label, value, color }: { label: string; value: string; color?: string }) {
  return (
    <View className="flex-row justify-between gap-3">
      <AppText look="caption" tone="muted">
        {label}
      </AppText>
      <AppText look="label" className="shrink text-right" style={color ? { color } : undefined}>
        {value}
      </AppText>
    </View>
  );
}

/**
 * Pieces have no measure, so a lot of 12 reads "12 piezas"; the other kinds are described by their
 * size. An empty location falls back to a text too, since || tests for emptiness and not just for
 * null, so the caption has a first part even without a note.
 */
function LotBox({ lot }: { lot: InventoryLot }) {
  return (
    <View className="gap-0.5 rounded-xl border border-border bg-background px-3 py-2">
      <AppText look="label">{lot.kind === 'units' ? `${lot.quantity} piezas` : measureText(lot)}</AppText>
      <AppText look="caption" tone="muted">
        {joined([lot.location || uiText('Sin ubicación'), lot.note])}
      </AppText>
    </View>
  );
}

import { memo, useRef } from 'react';
import { View } from 'react-native';
import { useLocalization } from '@/components/providers/localization-provider';
import { AppText } from '@/components/ui/app-text';
import { Button } from '@/components/ui/button';
import { Icon } from '@/components/ui/icon';
import { PressArea } from '@/components/ui/press-area';
import { useColors } from '@/components/ui/use-colors';
import { useWorkInks, WORK_BUTTON_FILL, workColors } from '@/components/ui/work-colors';
import { measureText } from '@/lib/documents/backups/measure-text';
import { materialName } from '@/lib/inventory/material-name';
import { describeInventoryStock } from '@/lib/inventory/stock-summary';
import type { InventoryItem, InventoryLot } from '@/lib/inventory/types';
import { uiText } from '@/lib/localization/ui-text';
import { categoryIcon, categoryLabel } from './categories';

interface MaterialCardProps {
  item: InventoryItem;
  /** What is in stock of it. */
  lots: readonly InventoryLot[];
  expanded: boolean;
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
  useLocalization();
  const head = useRef<View>(null);
  const colors = useColors();
  const inks = useWorkInks();
  return (
    <View className="mt-3 overflow-hidden rounded-2xl border border-border bg-surface">
      <PressArea
        ref={head}
        aria-expanded={expanded}
        onPress={() => onToggle(item.id, head.current)}
        className="min-h-[72px] flex-row items-center gap-3 py-3 pl-3 pr-2"
      >
        <View
          className="h-10 w-10 items-center justify-center rounded-xl"
          style={{ backgroundColor: `${workColors.accent}18` }}
        >
          <Icon name={categoryIcon(item.category)} size={22} color={workColors.accent} />
        </View>
        <View className="flex-1 gap-0.5">
          <AppText look="label">{materialName(item)}</AppText>
          {item.alias ? (
            <AppText look="caption" tone="muted">
              {item.canonicalName}
            </AppText>
          ) : null}
          <AppText look="caption" tone="muted" style={lots.length > 0 ? { color: inks.done } : undefined}>
            {describeInventoryStock({ lots }, item)}
          </AppText>
        </View>
        <Icon name={expanded ? 'expand-less' : 'expand-more'} color={colors.muted} />
      </PressArea>
      {expanded ? (
        <View className="gap-3 border-t border-border p-3">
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
        </View>
      ) : null}
    </View>
  );
});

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

function LotBox({ lot }: { lot: InventoryLot }) {
  return (
    <View className="gap-0.5 rounded-xl border border-border bg-background px-3 py-2">
      <AppText look="label">{lot.kind === 'units' ? `${lot.quantity} piezas` : measureText(lot)}</AppText>
      <AppText look="caption" tone="muted">
        {[lot.location || uiText('Sin ubicación'), lot.note].filter(Boolean).join(' · ')}
      </AppText>
    </View>
  );
}

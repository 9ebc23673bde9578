/*
 * Renders the card for one kind of door bar, with its finish, the number of bars and the price per
 * bar. The kind selects title and finishes, and it goes back as the first argument of each
 * callback. That lets one set of handlers serve both kinds, without a new function for each card
 * that would defeat `memo`.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { Chips } from '@/components/ui/choices';
import { DecimalField } from '@/components/ui/field';
import { PriceField } from '@/components/ui/price-field';
import { SectionCard } from '@/components/ui/section-card';
import { ADAPTER_FINISHES, SOLERA_FINISHES } from '@/lib/engine/door-accessories';
import type { DoorBarAccessory } from '@/lib/engine/types';
import type { DoorBarKind } from '@/lib/quote-design/door-elements';
import { AddToDrawingButton } from './add-to-drawing-button';
import { finishChips } from './finish-chips';

/**
 * Keyed by the values of `DoorBarKind`: a kind added there needs its title and finishes here. The
 * title also goes into the spoken names, because both cards stand on the same page with equal
 * field labels.
 */
const KINDS = {
  solera: { title: 'Solera lisa', finishes: SOLERA_FINISHES },
  adaptador: { title: 'Adaptador sombrilla', finishes: ADAPTER_FINISHES },
};

interface BarsCardProps extends Pick<DoorBarAccessory, 'finishId' | 'barQuantity' | 'unitPricePerBar'> {
  kind: DoorBarKind;
  onAdd: (kind: DoorBarKind) => void;
  onFinish: (kind: DoorBarKind, finishId: string) => void;
  /**
   * Gets a number even when a field is emptied: null becomes 0. Going the other way, a price of 0
   * is shown as an empty field, while a quantity of 0 stays visible as 0.
   */
  onNumber: (kind: DoorBarKind, field: 'barQuantity' | 'unitPricePerBar', value: number) => void;
}

/** Sill plates or umbrella adapters: whole bars, however many of them the drawing shows. */
export const BarsCard = memo(function BarsCard({
  kind,
  finishId,
  barQuantity,
  unitPricePerBar,
  onAdd,
  onFinish,
  onNumber,
}: BarsCardProps) {
  const { title, finishes } = KINDS[kind];
  return (
    <SectionCard
      title={title}
      description="Barra manual de 6.10 m; el gesto sólo modifica la representación."
      aside={<AddToDrawingButton what={title} onPress={() => onAdd(kind)} />}
    >
      <Chips
        label={title}
        options={finishChips(title, finishes)}
        value={finishId}
        onChange={(chosen) => onFinish(kind, chosen)}
      />
      <View className="flex-row gap-3">
        <DecimalField
          label="Barras de 6.10 m"
          aria-label={`${title}: Barras de 6.10 m`}
          integer
          value={barQuantity}
          onValueChange={(value) => onNumber(kind, 'barQuantity', value ?? 0)}
          className="flex-1"
        />
        <PriceField
          label="Costo por barra"
          aria-label={`${title}: Costo por barra`}
          value={unitPricePerBar || null}
          onValueChange={(price) => onNumber(kind, 'unitPricePerBar', price ?? 0)}
          className="flex-1"
        />
      </View>
    </SectionCard>
  );
});

/*
 * Renders the card for pull handles, with a button that adds one, the choice of finish and the
 * unit price. Both values come from the owner, and changes go back through the callbacks.
 */
import { memo } from 'react';
import { Chips } from '@/components/ui/choices';
import { PriceField } from '@/components/ui/price-field';
import { SectionCard } from '@/components/ui/section-card';
import { HANDLE_FINISHES } from '@/lib/engine/door-accessories';
import type { DoorHandleFinish } from '@/lib/engine/types';
import { AddToDrawingButton } from './add-to-drawing-button';
import { finishChips } from './finish-chips';

/**
 * Title of the card and also part of the spoken names of the add button and the finishes.
 */
const TITLE = 'Jaladera tipo H';

interface HandlesCardProps {
  finishId: DoorHandleFinish;
  unitPrice: number;
  onAdd: () => void;
  onFinish: (finishId: DoorHandleFinish) => void;
  /**
   * An emptied field is reported as 0, and a price of 0 is shown as an empty field, so "no price"
   * and 0 are the same here.
   */
  onPrice: (price: number) => void;
}

/** The finish is that of the next handle; the price also counts for those of the finish that are on the door. */
export const HandlesCard = memo(function HandlesCard({
  finishId,
  unitPrice,
  onAdd,
  onFinish,
  onPrice,
}: HandlesCardProps) {
  return (
    <SectionCard
      title={TITLE}
      description="Herraje unitario; puede coexistir con chapa o manija."
      aside={<AddToDrawingButton what={TITLE} onPress={onAdd} />}
    >
      <Chips label={TITLE} options={finishChips(TITLE, HANDLE_FINISHES)} value={finishId} onChange={onFinish} />
      <PriceField
        label="Costo unitario de Jaladeras H"
        value={unitPrice || null}
        onValueChange={(price) => onPrice(price ?? 0)}
      />
    </SectionCard>
  );
});

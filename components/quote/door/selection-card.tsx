/*
 * Offers the quick actions for one design element: copy, remove, move to another leaf, or turn to
 * a fixed angle. It holds no state; the chosen chips are worked out from the element on each
 * render, and every action goes to the parent through a callback.
 */
import { View } from 'react-native';
import { Chips } from '@/components/ui/choices';
import { Field } from '@/components/ui/field';
import { IconButton } from '@/components/ui/icon-button';
import { SectionCard } from '@/components/ui/section-card';
import { normalizedDoorDesignRotation } from '@/lib/engine/door-accessories';
import type { DoorElement, DoorElementPlace } from '@/lib/quote-design/door-elements';
import { LeafChips } from './leaf-chips';

const ORIENTATIONS = [
  { value: 0, label: 'Horizontal' },
  { value: 45, label: 'Diagonal 45°' },
  { value: 90, label: 'Vertical' },
];

interface SelectionCardProps {
  element: DoorElement;
  leaves: number;
  /**
   * Gets only the field that was chosen, either leafIndex or rotationDeg, so the receiver has to
   * keep the rest of the place.
   */
  onPlace: (place: Partial<DoorElementPlace>) => void;
  onCopy: () => void;
  onRemove: () => void;
}

/** What can be done with the selected element beside touching it. */
export function SelectionCard({ element, leaves, onPlace, onCopy, onRemove }: SelectionCardProps) {
  // A normalized difference of 0.3 degrees still counts as turned to that angle, one of 0.5
  // doesn't. At an angle between the three options no chip is marked.
  const isTurnedTo = (degrees: number) => Math.abs(normalizedDoorDesignRotation(element.rotationDeg - degrees)) < 0.5;
  return (
    <SectionCard
      title="Elemento seleccionado en amarillo"
      aside={
        <View className="flex-row">
          <IconButton icon="content-copy" label="Duplicar elemento" onPress={onCopy} />
          <IconButton icon="delete" label="Eliminar elemento" tone="error" onPress={onRemove} />
        </View>
      }
    >
      <LeafChips
        label="Elemento seleccionado en amarillo"
        leaves={leaves}
        value={element.leafIndex}
        onChange={(leafIndex) => onPlace({ leafIndex })}
      />
      <Field label="Orientación rápida">
        <Chips
          label="Orientación rápida"
          options={ORIENTATIONS}
          value={ORIENTATIONS.find(({ value }) => isTurnedTo(value))?.value}
          onChange={(rotationDeg) => onPlace({ rotationDeg })}
        />
      </Field>
    </SectionCard>
  );
}

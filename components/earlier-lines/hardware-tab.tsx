/*
 * Edits the hardware items of a line: name, base quantity, price, and whether the quantity is
 * multiplied by the number of leaves. The list functions come from useListEdits and go down to
 * memoized cards, which send back an item's id with a function that makes the next item from the
 * latest one. No multiplication happens here; the tab just records the flag.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { AddButton } from '@/components/ui/add-button';
import { Field } from '@/components/ui/field';
import { HeadedGroup } from '@/components/ui/headed-group';
import { INPUT_TEXT, InputFrame } from '@/components/ui/input-frame';
import { PriceField } from '@/components/ui/price-field';
import type { Edit } from '@/lib/custom-lines/builder/edits';
import { createDefaultHardwareItem } from '@/lib/custom-lines/v1/defaults';
import { inHardware } from '@/lib/custom-lines/v1/edits';
import type { CustomHardwareV1 } from '@/lib/custom-lines/v1/types';
import { uiText } from '@/lib/localization/ui-text';
import { EditableQuantityInput } from './editable-quantity-input';
import { useListEdits, type EditorTabProps } from './editor-tab';
import { ElementCard } from './element-card';
import { PerLeafToggle } from './per-leaf-toggle';

/**
 * The heading's description also says 15 in words of its own, so change both together. The limit
 * hides the add button but doesn't cut a longer list.
 */
const MOST_HARDWARE_ITEMS = 15;

export function HardwareTab({ line: { herrajes }, updateLine }: EditorTabProps) {
  const { change, remove, add } = useListEdits(updateLine, inHardware);
  return (
    <>
      <HeadedGroup
        title={uiText('Herrajes')}
        description={uiText('Hasta 15 conceptos. Marca «×hojas» si la cantidad se multiplica por el número de hojas.')}
      />
      {herrajes.map((item) => (
        <HardwareCard key={item.id} item={item} onChange={change} onRemove={remove} />
      ))}
      {herrajes.length < MOST_HARDWARE_ITEMS ? (
        <AddButton label={uiText('Agregar herraje')} onPress={() => add(createDefaultHardwareItem())} />
      ) : null}
    </>
  );
}

interface HardwareCardProps {
  item: CustomHardwareV1;
  /**
   * Takes the id, so one function can serve all the cards and stay the same prop between draws.
   */
  onChange: (id: string, edit: Edit<CustomHardwareV1>) => void;
  onRemove: (id: string) => void;
}

/**
 * memo compares props by identity, so a card is skipped while its item object and both callbacks
 * are unchanged. An edit therefore has to produce a new item and not alter the old one in place.
 */
const HardwareCard = memo(function HardwareCard({ item, onChange, onRemove }: HardwareCardProps) {
  // The edits work on the latest item, which matters most for the toggle: two presses before a
  // redraw flip false to true and back to false, whereas negating the drawn value would give true
  // twice. A cleared price is stored as 0, since the field reports it as null or undefined.
  const change = (edit: Edit<CustomHardwareV1>) => onChange(item.id, edit);
  return (
    <ElementCard
      name={item.nombre}
      placeholder={uiText('Nombre')}
      onRename={(nombre) => change((latest) => ({ ...latest, nombre }))}
      onRemove={() => onRemove(item.id)}
    >
      <View className="flex-row items-end gap-2">
        <Field label="Cant." className="flex-1">
          <InputFrame>
            <EditableQuantityInput
              aria-label="Cant."
              min={0}
              value={item.cantidadBase}
              onValueChange={(cantidadBase) => change((latest) => ({ ...latest, cantidadBase }))}
              className={INPUT_TEXT}
            />
          </InputFrame>
        </Field>
        <PriceField
          label={uiText('Precio $')}
          suffix=""
          value={item.precio}
          onValueChange={(precio) => change((latest) => ({ ...latest, precio: precio ?? 0 }))}
          className="flex-1"
        />
        <PerLeafToggle
          checked={item.aplicaPorHoja}
          onToggle={() => change((latest) => ({ ...latest, aplicaPorHoja: !latest.aplicaPorHoja }))}
        />
      </View>
    </ElementCard>
  );
});

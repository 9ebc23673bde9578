/*
 * Draws one editable row of a hardware catalog: name, quantity and price, with a delete button
 * under rows whose quantity is manual. The row keeps no copy of the values: each keystroke goes
 * through edit as a function from rows to new rows, and the result comes back as the row prop. The
 * parent's list is thus the only place where the values live.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { useLocalization } from '@/components/providers/localization-provider';
import { IconButton } from '@/components/ui/icon-button';
import { Input } from '@/components/ui/input';
import { InputFrame } from '@/components/ui/input-frame';
import { PriceField } from '@/components/ui/price-field';
import { uiText } from '@/lib/localization/ui-text';
import { removeHardware, updateHerrajeField } from '@/lib/settings/hardware-rows';
import type { HardwareTemplate } from '@/lib/settings/types';
import { HARDWARE_COLUMNS } from './columns';
import { HardwareQuantity } from './hardware-quantity';

/**
 * Readonly, so a change has to answer a new list instead of writing into the one it gets.
 */
type Rows = readonly HardwareTemplate[];

interface HardwareRowProps {
  row: HardwareTemplate;
  /**
   * The position in the catalog, by which updating and deleting find their row, so it has to match
   * the list that edit hands over.
   */
  index: number;
  /**
   * Has to stay the same function between renders, or the memo below would redraw each row at
   * every keystroke.
   */
  edit: (change: (rows: Rows) => Rows) => void;
}

/** Remembered: a digit typed in one row of a catalog leaves the others alone. */
export const HardwareRow = memo(function HardwareRow({ row, index, edit }: HardwareRowProps) {
  const { t } = useLocalization();
  // Passes on just the fields that changed, so that typing a price sends { precioDefault: 120 }
  // and leaves name and quantity to the latest rows. An emptied price is sent as 0, and line
  // breaks pasted into the name are dropped before they get here.
  const change = (changes: Partial<HardwareTemplate>) => edit((rows) => updateHerrajeField(rows, index, changes));
  return (
    <View>
      <View className={HARDWARE_COLUMNS.row}>
        <View className={HARDWARE_COLUMNS.name}>
          <InputFrame>
            {/* As a field of one line, but it grows with a long name. */}
            <Input
              aria-label={uiText('Nombre del herraje')}
              placeholder={uiText('Nombre del herraje')}
              multiline
              submitBehavior="blurAndSubmit"
              returnKeyType="done"
              className="min-w-0 flex-1 px-2 py-[13px] text-[15px] leading-5 text-foreground web:[field-sizing:content]"
              value={row.nombre}
              onChangeText={(typed) => change({ nombre: typed.replaceAll('\n', '') })}
            />
          </InputFrame>
        </View>
        <HardwareQuantity
          label={`${uiText('Cant.')} · ${row.nombre}`}
          value={row.cantidadBase}
          onChange={(cantidadBase) => change({ cantidadBase })}
        />
        <PriceField
          label=""
          aria-label={`${uiText('Precio $')} · ${row.nombre}`}
          className={HARDWARE_COLUMNS.price}
          suffix=""
          value={row.precioDefault}
          onValueChange={(price) => change({ precioDefault: price ?? 0 })}
        />
      </View>
      {/* Beside the price it would take the names of all rows their room. */}
      {row.manualQuantity ? (
        <View className="items-end">
          <IconButton
            icon="delete-outline"
            tone="error"
            label={`${t('common.delete')} ${row.nombre}`}
            onPress={() => edit((rows) => removeHardware(rows, index))}
          />
        </View>
      ) : null}
    </View>
  );
});

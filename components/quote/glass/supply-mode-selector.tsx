/*
 * Asks how processed glass is obtained, as a group of radio-like rows, and supplies the two ready
 * lists of answers, for tempered and for insulated glass. The selector is generic over the mode:
 * the caller passes one list together with a value and a handler of the same type, so answers of
 * one kind cannot be mixed with the other. The choice lives with the caller, and a tap merely
 * reports the mode.
 */
import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { Icon } from '@/components/ui/icon';
import { PressArea } from '@/components/ui/press-area';
import { pressedState } from '@/components/ui/pressed-state';
import { useColors } from '@/components/ui/use-colors';
import type { TemperedSupplyMode } from '@/lib/engine/piece-choices';
import type { InsulatedSupplyMode } from '@/lib/quote-design/glass-choices';

/**
 * Mode ties an option's value to the union it belongs to, so a misspelt or foreign mode in a list
 * is a type error.
 */
interface SupplyOption<Mode> {
  value: Mode;
  label: string;
  /** What the inventory will do. */
  description: string;
}

/**
 * Cutting in the shop is described as using stock of the chosen tone and thickness, while buying
 * to size leaves the common sheets alone.
 */
export const TEMPERED_SUPPLY_OPTIONS: readonly SupplyOption<TemperedSupplyMode>[] = [
  {
    value: 'purchased_to_size',
    label: 'Comprado a medida',
    description: 'No descuenta hojas comunes; genera requerimiento de compra.',
  },
  {
    value: 'cut_in_shop',
    label: 'Cortado en taller',
    description: 'Descuenta el tono y espesor elegidos y registra el envío a templar.',
  },
];

/**
 * Shares the purchased_to_size value with the tempered list, but the other answer differs: here
 * the shop assembles the unit and two faces are taken from stock.
 */
export const INSULATED_SUPPLY_OPTIONS: readonly SupplyOption<InsulatedSupplyMode>[] = [
  {
    value: 'purchased_to_size',
    label: 'Comprado a medida',
    description: 'Registra el conjunto terminado como requerimiento de compra.',
  },
  {
    value: 'assembled_in_shop',
    label: 'Armado en el taller',
    description: 'Descuenta las dos caras y registra el proceso de armado.',
  },
];

interface SupplyModeSelectorProps<Mode> {
  title: string;
  /**
   * Null means that nothing has been answered yet. It equals no option's value, so all rows are
   * drawn unchecked.
   */
  value: Mode | null;
  options: readonly SupplyOption<Mode>[];
  /**
   * Called with a mode and not with null: a row can be exchanged for another here, but tapping it
   * again does not clear the answer.
   */
  onChange: (mode: Mode) => void;
}

/** How processed glass comes to the workshop. Nothing is preset: a wrong guess would take sheets out of stock. */
export function SupplyModeSelector<Mode extends string>({
  title,
  value,
  options,
  onChange,
}: SupplyModeSelectorProps<Mode>) {
  const { primary, border, muted } = useColors();
  return (
    <View role="group" aria-label={title} className="gap-2">
      <AppText look="label">{title}</AppText>
      {options.map((option) => {
        const selected = option.value === value;
        return (
          <PressArea
            key={option.value}
            aria-label={`${option.label}. ${option.description}`}
            {...pressedState(selected)}
            onPress={() => onChange(option.value)}
            className="min-h-12 flex-row items-center gap-3 rounded-xl border px-3 py-2"
            style={{ borderColor: selected ? primary : border, backgroundColor: selected ? `${primary}14` : undefined }}
          >
            <Icon
              name={selected ? 'radio-button-checked' : 'radio-button-unchecked'}
              size={22}
              color={selected ? primary : muted}
            />
            <View className="flex-1">
              <AppText look="label">{option.label}</AppText>
              <AppText look="caption" tone="muted">
                {option.description}
              </AppText>
            </View>
          </PressArea>
        );
      })}
    </View>
  );
}

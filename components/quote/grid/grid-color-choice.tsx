/*
 * Lets the user give the grid of a swing door a finish other than the door's. The choice lives in
 * the quote as gridProfileColor, which is a key of the palette, or null to follow the door. A
 * press writes it through setGridProfileColor and the selected mark is read back from the quote,
 * so there is no local copy to keep in step. Nothing is drawn for other products or while the grid
 * has no bars.
 */
import type { PropsWithChildren } from 'react';
import { View } from 'react-native';
import { useQuote } from '@/components/providers/quote-provider';
import { AppText } from '@/components/ui/app-text';
import { Icon } from '@/components/ui/icon';
import { PressArea } from '@/components/ui/press-area';
import { pressedState } from '@/components/ui/pressed-state';
import { SectionCard } from '@/components/ui/section-card';
import { useColors } from '@/components/ui/use-colors';
import { isSwingDoorProduct } from '@/lib/engine/door-accessories';

/** The colours of the cards; the drawings and prices take the finish of the same id. */
const GRID_PROFILE_COLORS = [
  { key: 'blanco', label: 'Blanco', hex: '#F5F5F5' },
  { key: 'natural', label: 'Natural', hex: '#C0C0C0' },
  { key: 'duro_e', label: 'Duro E', hex: '#333333' },
  { key: 'negro_brillante', label: 'Negro brillante', hex: '#1A1A1A' },
  { key: 'champagne', label: 'Champagne', hex: '#B5AA96' },
  { key: 'nogal', label: 'Nogal', hex: '#5C3317' },
  { key: 'pino', label: 'Pino', hex: '#D69B52' },
  { key: 'cerezo', label: 'Cerezo', hex: '#8B3F2A' },
];

/** The muntins of a door may have a finish of their own. It is written at once. */
export function GridColorChoice({ hasBars }: { hasBars: boolean }) {
  const { state, setGridProfileColor } = useQuote();
  const { primary, muted } = useColors();
  // Stands after the hooks, because React needs the same hooks to run on each render, also on
  // those that draw nothing. Returning here only hides the card; a colour chosen earlier isn't
  // reset by it.
  if (!hasBars || !isSwingDoorProduct(state.producto)) return null;
  // Here null is a choice of its own and not a missing one. A stored key that the palette doesn't
  // have matches neither this option nor a swatch, and the card then shows nothing as selected.
  const likeDoor = state.gridProfileColor === null;
  return (
    <SectionCard
      title="Color del perfil de cuadrícula"
      description="Puede ser diferente al color de la puerta. El costo usa la configuración existente del acabado elegido."
      aside={<Icon name="palette" color={primary} />}
    >
      <View
        role="group"
        aria-label="Color del perfil de cuadrícula"
        className="flex-row flex-wrap justify-between gap-y-2"
      >
        <ColorOption
          label="Mismo color de la puerta"
          selected={likeDoor}
          wide
          onPress={() => setGridProfileColor(null)}
        >
          <Icon
            name={likeDoor ? 'check-circle' : 'radio-button-unchecked'}
            size={22}
            color={likeDoor ? primary : muted}
          />
        </ColorOption>
        {GRID_PROFILE_COLORS.map(({ key, label, hex }) => {
          // Compared by key, so a label or a swatch can be altered without losing the stored
          // choice, whereas a renamed key would no longer match it.
          const selected = state.gridProfileColor === key;
          return (
            <ColorOption key={key} label={label} selected={selected} onPress={() => setGridProfileColor(key)}>
              <View className="h-6 w-6 rounded-full border border-border" style={{ backgroundColor: hex }} />
            </ColorOption>
          );
        })}
      </View>
    </SectionCard>
  );
}

type ColorOptionProps = PropsWithChildren<{
  /**
   * Shown on one line, where a long name may be cut short, and given in full as the aria-label.
   */
  label: string;
  selected: boolean;
  /**
   * Fills the whole row instead of about half of it, and drops the tick at the end: the wide
   * option brings its own check mark as a child, and would otherwise show two.
   */
  wide?: boolean;
  onPress: () => void;
}>;

/** The swatch and its name; a chosen colour is ticked. */
function ColorOption({ label, selected, wide = false, onPress, children }: ColorOptionProps) {
  const { primary } = useColors();
  return (
    <PressArea
      aria-label={label}
      {...pressedState(selected)}
      onPress={onPress}
      className={`min-h-12 flex-row items-center gap-2 rounded-xl border px-3 py-2 ${wide ? 'w-full' : 'w-[48.5%]'} ${selected ? 'border-primary' : 'border-border'}`}
    >
      {children}
      <AppText look="label" numberOfLines={1} className="flex-1">
        {label}
      </AppText>
      {selected && !wide ? <Icon name="check" size={20} color={primary} /> : null}
    </PressArea>
  );
}

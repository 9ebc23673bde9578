/*
 * Lists the plank colours as cards and reports the key of the one that is tapped. Prices come from
 * the settings on each render, while names and swatches are fixed here, so a changed price shows
 * without any edit to the list.
 */
import { View } from 'react-native';
import { useApp } from '@/components/providers/app-provider';
import { OptionCard } from '@/components/ui/option-card';
import type { PanelFillType } from '@/lib/engine/types';
import { formatMoney } from '@/lib/localization/region';
import { Swatch } from './swatch';

/**
 * The color field is the key that links three things: the value handed to onChange, the selected
 * card and the entry in the price tables. Renaming one would break its price and the match with
 * values already chosen; label and swatch affect just the display.
 */
const DUELA_COLOR_OPTIONS = [
  { color: 'blanco', label: 'Blanco', swatch: '#F6F6F2' },
  { color: 'natural', label: 'Natural', swatch: '#C8C8C2' },
  { color: 'duro_e', label: 'Duro E', swatch: '#5D6268' },
  { color: 'negro_brillante', label: 'Negro brillante', swatch: '#18191B' },
  { color: 'champagne', label: 'Champagne', swatch: '#D6C59B' },
  { color: 'nogal', label: 'Nogal', swatch: '#6B442B' },
  { color: 'pino', label: 'Pino', swatch: '#C79B61' },
  { color: 'cerezo', label: 'Cerezo', swatch: '#8B3D2E' },
];

interface PlankColorsProps {
  panelType: PanelFillType;
  value: string;
  onChange: (color: string) => void;
}

/** The colours of a plank, each with the price of one bar of 610 cm. */
export function PlankColors({ panelType, value, onChange }: PlankColorsProps) {
  const { preciosDuelaSencilla, preciosDuelaDobleVista, regionalConfig } = useApp().settings;
  // Any type other than duela_sencilla gets the double-view prices, so a new kind of plank would
  // need its own case here.
  const prices = panelType === 'duela_sencilla' ? preciosDuelaSencilla : preciosDuelaDobleVista;
  return (
    <View className="gap-2">
      {DUELA_COLOR_OPTIONS.map(({ color, label, swatch }) => (
        <OptionCard
          key={color}
          title={label}
          description={`${formatMoney(prices[color], regionalConfig)}/barra`}
          picture={<Swatch color={swatch} square />}
          selected={color === value}
          onPress={() => onChange(color)}
        />
      ))}
    </View>
  );
}

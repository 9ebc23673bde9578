/*
 * Offers the glass tones in two layouts, a full-width list with prices and a compact grid without
 * them. Both draw the same button, which takes its layout from whether it gets a price. The chosen
 * tone is held by the parent.
 */
import { View } from 'react-native';
import { useApp } from '@/components/providers/app-provider';
import { AppText } from '@/components/ui/app-text';
import { Icon } from '@/components/ui/icon';
import { PressArea } from '@/components/ui/press-area';
import { pressedState } from '@/components/ui/pressed-state';
import { useColors } from '@/components/ui/use-colors';
import { getPrecioVidrioComercialM2 } from '@/lib/engine/glass/glass-price';
import type { GlassType } from '@/lib/engine/types';
import { GLASS_TONE_DESCRIPTIONS, GLASS_TONE_SWATCHES } from '@/lib/quote-design/glass-tones';
import { GLASS_TYPE_LABELS, GLASS_TYPES } from '@/lib/settings/glass';
import { Swatch } from './swatch';

interface GlassTonesProps {
  value: GlassType;
  onChange: (tone: GlassType) => void;
}

/** The tones with what a square metre of the plain glass costs. */
export function GlassTones({ value, thickness, onChange }: GlassTonesProps & { thickness: number }) {
  const { settings } = useApp();
  return (
    <View className="gap-2">
      {GLASS_TYPES.map((tone) => {
        // Worked out again for each tone at the current thickness, so the list follows the
        // thickness chips. The four flags stay false whatever processes are switched on, which
        // keeps this a base price.
        const price = getPrecioVidrioComercialM2(tone, thickness, false, false, false, false, settings);
        // The price goes in as finished text. Even a price of 0 gives "$0/m² base", which isn't
        // empty, so the button keeps its full layout.
        return (
          <ToneButton
            key={tone}
            tone={tone}
            selected={tone === value}
            onPress={() => onChange(tone)}
            price={`$${price}/m² base`}
          />
        );
      })}
    </View>
  );
}

/** The same choice where space is short and the price is another pane's. */
export function CompactGlassTones({ value, onChange }: GlassTonesProps) {
  // Two buttons of 48.5% fill 97% of a row, and the rest becomes the gap between them. No
  // thickness is needed, as no price is worked out.
  return (
    <View className="flex-row flex-wrap justify-between gap-y-2">
      {GLASS_TYPES.map((tone) => (
        <View key={tone} className="w-[48.5%]">
          <ToneButton tone={tone} selected={tone === value} onPress={() => onChange(tone)} />
        </View>
      ))}
    </View>
  );
}

interface ToneButtonProps {
  tone: GlassType;
  selected: boolean;
  onPress: () => void;
  /** Only the full-width button says it, and describes the tone. */
  price?: string;
}

/**
 * Without a price the button drops the description, takes the small swatch and is announced by its
 * label alone. With one, the spoken label carries tone, description and price.
 */
function ToneButton({ tone, selected, onPress, price }: ToneButtonProps) {
  const { primary, surface, border } = useColors();
  const label = GLASS_TYPE_LABELS[tone];
  // The "14" appended to the primary colour is a hexadecimal alpha, 20 of 255 or about 8%, for a
  // faint tint. This needs primary to be a six-digit hex colour; a named or rgb() colour would
  // become invalid.
  return (
    <PressArea
      aria-label={price ? `${label}. ${GLASS_TONE_DESCRIPTIONS[tone]}. ${price}` : label}
      {...pressedState(selected)}
      onPress={onPress}
      className="min-h-12 flex-row items-center gap-2.5 rounded-xl border px-3 py-2"
      style={{ borderColor: selected ? primary : border, backgroundColor: selected ? `${primary}14` : surface }}
    >
      <Swatch color={GLASS_TONE_SWATCHES[tone]} small={!price} />
      <View className="flex-1">
        <AppText look="label">{label}</AppText>
        {price ? (
          <AppText look="caption" tone="muted" numberOfLines={1}>
            {GLASS_TONE_DESCRIPTIONS[tone]}
          </AppText>
        ) : null}
      </View>
      {price ? (
        <AppText look="caption" tone="muted">
          {price}
        </AppText>
      ) : null}
      {selected ? <Icon name="check-circle" size={20} color={primary} /> : null}
    </PressArea>
  );
}

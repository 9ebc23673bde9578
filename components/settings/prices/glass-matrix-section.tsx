import { memo, useCallback, useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { useApp } from '@/components/providers/app-provider';
import { AmountField } from '@/components/ui/amount-field';
import { AppText } from '@/components/ui/app-text';
import { sheetPrice } from '@/lib/engine/glass/glass-price';
import type { GlassType } from '@/lib/engine/types';
import { uiText } from '@/lib/localization/ui-text';
import { GLASS_THICKNESSES, GLASS_TYPE_LABELS, GLASS_TYPES } from '@/lib/settings/glass';
import { parseNumberOrFallback } from '@/lib/settings/typed-number';
import { Hint } from './price-fields';

/** Each price is stored as soon as its field is left. */
export function GlassMatrixSection() {
  return (
    <>
      <Hint
        text={uiText(
          'Costo base por m² para cada combinación de tono y espesor. Se usa al seleccionar vidrio en la cotización.',
        )}
      />
      {GLASS_TYPES.map((type) => (
        <View key={type} role="group" aria-label={GLASS_TYPE_LABELS[type]} className="gap-2">
          <AppText look="label">{GLASS_TYPE_LABELS[type]}</AppText>
          <View className="-m-1 flex-row flex-wrap">
            {GLASS_THICKNESSES.map((thickness) => (
              <View key={thickness} className="w-1/4 p-1">
                <GlassPriceCell type={type} thickness={thickness} />
              </View>
            ))}
          </View>
        </View>
      ))}
    </>
  );
}

interface GlassPriceCellProps {
  type: GlassType;
  /** In millimetres. */
  thickness: number;
}

const GlassPriceCell = memo(function GlassPriceCell({ type, thickness }: GlassPriceCellProps) {
  const { settings, updateSettings } = useApp();
  const [typed, setTyped] = useState<string | null>(null);
  // Android can report the last digit and the loss of the focus before the cell is drawn again.
  const newest = useRef<string | null>(null);

  const change = useCallback((text: string | null) => {
    newest.current = text;
    setTyped(text);
  }, []);

  /** A cell that was only visited goes on following the price of its tone. */
  const store = useCallback(() => {
    if (newest.current === null) return;
    const price = parseNumberOrFallback(newest.current, 0);
    change(null);
    void updateSettings(({ preciosVidrio }) => ({
      preciosVidrio: { ...preciosVidrio, [type]: { ...preciosVidrio?.[type], [thickness]: price } },
    }));
  }, [change, type, thickness, updateSettings]);

  // The browser's back button takes the cell away without its being left.
  useEffect(() => store, [store]);

  return (
    <AmountField
      label={`${thickness}mm`}
      aria-label={`${GLASS_TYPE_LABELS[type]} ${thickness}mm`}
      suffix=""
      // Four cells beside each other on a narrow phone: a price of six digits needs the room.
      style={{ paddingHorizontal: 6, textAlign: 'center' }}
      value={typed ?? String(sheetPrice(type, thickness, settings))}
      onChangeText={change}
      onBlur={store}
    />
  );
});

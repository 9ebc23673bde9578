import { memo } from 'react';
import { View } from 'react-native';
import { useApp } from '@/components/providers/app-provider';
import { AmountField } from '@/components/ui/amount-field';
import { AppText } from '@/components/ui/app-text';
import { useTextOnceLeft } from '@/components/ui/use-text-once-left';
import { sheetPrice } from '@/lib/engine/glass/glass-price';
import type { GlassType } from '@/lib/engine/types';
import { uiText } from '@/lib/localization/ui-text';
import { readNumber } from '@/lib/records/read-number';
import { GLASS_THICKNESSES, GLASS_TYPE_LABELS, GLASS_TYPES } from '@/lib/settings/glass';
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
  const stored = String(sheetPrice(type, thickness, settings));
  // A cell that was only visited goes on following the price of its tone.
  const price = useTextOnceLeft(stored, (typed) => {
    // An emptied cell keeps its price: only a typed 0 makes glass free.
    if (!/\d/.test(typed)) return;
    void updateSettings(({ preciosVidrio }) => ({
      preciosVidrio: {
        ...preciosVidrio,
        [type]: { ...preciosVidrio?.[type], [thickness]: readNumber(typed) },
      },
    }));
  });

  return (
    <AmountField
      label={`${thickness}mm`}
      aria-label={`${GLASS_TYPE_LABELS[type]} ${thickness}mm`}
      suffix=""
      // Four cells beside each other on a narrow phone: a price of six digits needs the room.
      style={{ paddingHorizontal: 6, textAlign: 'center' }}
      placeholder={stored}
      {...price}
    />
  );
});

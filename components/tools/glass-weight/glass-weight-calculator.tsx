/*
 * Weighs panes while their measures are being typed. The typed texts sit in one state object that
 * the fields change through `change` and the plus and minus buttons through `step`. Each render
 * weighs that object anew, so there is no button to calculate, and the result card shows only once
 * a pane weighs more than zero.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useLocalization } from '@/components/providers/localization-provider';
import { AppText } from '@/components/ui/app-text';
import { Button } from '@/components/ui/button';
import { Chips } from '@/components/ui/choices';
import { MeasurementField, TextField } from '@/components/ui/field';
import { IconButton } from '@/components/ui/icon-button';
import { Notice } from '@/components/ui/notice';
import { SectionCard } from '@/components/ui/section-card';
import { uiText } from '@/lib/localization/ui-text';
import { readQuantity } from '@/lib/records/read-quantity';
import { weighGlass, type TypedGlass } from '@/lib/tools/glass-weight';
import { lengthText } from '@/lib/tools/rows';
import { GlassWeightResult } from './glass-weight-result';

/** Millimetres. */
const COMMON_THICKNESSES = [3, 4, 5, 6, 8, 9, 10, 12, 15, 19].map(String);

/**
 * Thickness and quantity start filled in, so a base and a height are all that is still needed. By
 * the formula in the notice, 100 × 200 cm then gives 1 × 2 × 6 × 2.5 = 30 kg.
 */
const EMPTY: TypedGlass = { base: '', altura: '', thickness: '6', quantity: '1' };

/** What panes weigh: whoever lifts them wants to know before the lorry comes. */
export function GlassWeightCalculator() {
  const { t } = useLocalization();
  const [glass, setGlass] = useState(EMPTY);
  const [clearings, setClearings] = useState(0);
  // Merges into the latest state, not into the one of this render, so two edits that arrive before
  // the next render both survive.
  const change = (typed: Partial<TypedGlass>) => setGlass((latest) => ({ ...latest, ...typed }));
  // The floor of one holds for the buttons only: minus at 1 reaches 0 and is lifted back to 1,
  // while a typed quantity goes into the state as it stands.
  const step = (by: number) =>
    setGlass((latest) => ({ ...latest, quantity: String(Math.max(1, readQuantity(latest.quantity) + by)) }));
  const clear = () => {
    setGlass(EMPTY);
    // The count is part of the card's key, so it has to differ from the one before. Two presses
    // within one render add only one, which still makes new fields.
    setClearings(clearings + 1);
  };
  const weight = weighGlass(glass);
  return (
    <>
      <Notice text={uiText('Fórmula: Base(m) × Altura(m) × Espesor(mm) × 2.5 = Peso(kg)')} />
      {/* New fields: one that is being edited, or holds no length, would keep its text. */}
      <SectionCard key={clearings} title={t('quote.measurements')}>
        <View className="flex-row gap-3">
          <MeasurementField
            label={`${t('quote.base')}:`}
            className="flex-1"
            valueCm={glass.base}
            onValueCmChange={(length) => change({ base: lengthText(length) })}
          />
          <MeasurementField
            label={`${t('quote.height')}:`}
            className="flex-1"
            valueCm={glass.altura}
            onValueCmChange={(length) => change({ altura: lengthText(length) })}
          />
        </View>
        <TextField
          label={`${t('quote.thickness')} (mm):`}
          placeholder="Ej: 6"
          keyboardType="decimal-pad"
          returnKeyType="done"
          value={glass.thickness}
          onChangeText={(thickness) => change({ thickness })}
        />
        <AppText look="caption" tone="muted">
          {uiText('Espesores comunes:')}
        </AppText>
        <Chips
          label={uiText('Espesores comunes:')}
          options={COMMON_THICKNESSES.map((value) => ({ value, label: `${value}mm` }))}
          value={glass.thickness}
          onChange={(thickness) => change({ thickness })}
        />
        <View className="flex-row items-end gap-2">
          <IconButton icon="remove" label="-" onPress={() => step(-1)} />
          <TextField
            label={`${t('common.quantity')}:`}
            className="flex-1"
            keyboardType="number-pad"
            returnKeyType="done"
            value={glass.quantity}
            onChangeText={(quantity) => change({ quantity })}
          />
          <IconButton icon="add" label="+" onPress={() => step(1)} />
        </View>
      </SectionCard>
      {weight.paneWeight > 0 ? <GlassWeightResult weight={weight} /> : null}
      <Button kind="secondary" icon="refresh" label="Limpiar" onPress={clear} />
    </>
  );
}

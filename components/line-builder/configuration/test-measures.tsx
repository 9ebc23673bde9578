import { memo, useRef } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { DecimalField } from '@/components/ui/field';
import { useRoomAbove } from '@/components/ui/use-pinning';
import { enterTestMeasure } from '@/lib/custom-lines/builder/test-measures';
import type { CustomTestMeasures } from '@/lib/custom-lines/types';
import { uiText } from '@/lib/localization/ui-text';
import type { ChangeLine } from '../builder-step';

interface TestMeasuresProps extends CustomTestMeasures {
  onChange: ChangeLine;
}

/** The opening for which every formula shows its result, in sight wherever the user scrolls to. */
export const TestMeasures = memo(function TestMeasures({ baseCm, heightCm, onChange }: TestMeasuresProps) {
  // In the fields the unit would cut the measure off on a narrow phone.
  const title = `${uiText('Medidas de prueba')} (cm)`;
  const hasRoom = useRoomAbove();
  return (
    <View role="group" aria-label={title} className="gap-2 border-b border-border bg-surface px-4 py-2">
      <View>
        <AppText look="label">{title}</AppText>
        {/* Over the keyboard of a small phone it would hide the sign of the operation whose number is typed. */}
        {hasRoom ? (
          <AppText look="caption" tone="muted">
            {uiText('Permanecen visibles y sólo comprueban tus fórmulas.')}
          </AppText>
        ) : null}
      </View>
      <View className="flex-row gap-3">
        <TestMeasure
          label="BASE"
          valueCm={baseCm}
          onEnter={(centimetres) => onChange(enterTestMeasure('baseCm', centimetres))}
        />
        <TestMeasure
          label="ALTURA"
          valueCm={heightCm}
          onEnter={(centimetres) => onChange(enterTestMeasure('heightCm', centimetres))}
        />
      </View>
    </View>
  );
});

interface TestMeasureProps {
  label: string;
  valueCm: number;
  onEnter: (centimetres: number) => void;
}

/**
 * In centimetres in every unit of the workshop, as formulas and their results are. Left without a usable length it goes
 * back to the one that it held before: deleted with backspace, 580 would leave its 5.
 */
function TestMeasure({ label, valueCm, onEnter }: TestMeasureProps) {
  const before = useRef(valueCm);
  const usable = useRef(true);
  return (
    <View className="flex-1 flex-row items-center gap-2">
      <AppText look="label" tone="muted">
        {label}
      </AppText>
      <DecimalField
        label=""
        aria-label={label}
        value={valueCm}
        onFocus={() => {
          before.current = valueCm;
        }}
        onValueChange={(centimetres) => {
          usable.current = centimetres !== null && centimetres > 0;
          if (centimetres !== null && usable.current) onEnter(centimetres);
        }}
        onBlur={() => {
          if (!usable.current) onEnter(before.current);
        }}
        className="flex-1"
      />
    </View>
  );
}

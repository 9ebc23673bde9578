import { memo } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { SectionCard } from '@/components/ui/section-card';
import { useFormats } from '@/components/ui/use-formats';
import type { ClearGridRegion } from '@/lib/engine/grid/grid-types';

interface ClearMeasuresProps {
  spaces: readonly ClearGridRegion[];
  selectedId: string;
}

/** The clear size of every space, under the number that it has in the drawing. */
export const ClearMeasures = ({ spaces, selectedId }: ClearMeasuresProps) => (
  <SectionCard title="Cotas netas de cada espacio">
    <View className="flex-row flex-wrap justify-between gap-y-2">
      {spaces.map(({ id, ancho, alto }, place) => (
        <SpaceMeasures key={id} number={place + 1} ancho={ancho} alto={alto} selected={id === selectedId} />
      ))}
    </View>
  </SectionCard>
);

interface SpaceMeasuresProps {
  number: number;
  ancho: number;
  alto: number;
  selected: boolean;
}

const SpaceMeasures = memo(function SpaceMeasures({ number, ancho, alto, selected }: SpaceMeasuresProps) {
  const { measure } = useFormats();
  const tone = selected ? 'onFill' : 'foreground';
  return (
    // As wide as the others, or they would jump from line to line while a bar is dragged.
    <View
      className={`w-[48.5%] rounded-xl border px-3 py-1.5 ${selected ? 'border-primary bg-primary' : 'border-border'}`}
    >
      <AppText look="caption" tone={tone} className="font-bold">
        {`Espacio ${number}`}
      </AppText>
      <AppText look="caption" tone={tone}>
        {`${measure(ancho)} × ${measure(alto)}`}
      </AppText>
    </View>
  );
});

import { View } from 'react-native';
import { useLocalization } from '@/components/providers/localization-provider';
import { MeasurementField } from '@/components/ui/field';
import { SectionCard } from '@/components/ui/section-card';
import type { OpeningSize } from './use-opening-size';

interface OpeningMeasuresProps {
  /** In the interface's language. */
  question: string;
  size: OpeningSize;
  onEditingChange: (editing: boolean) => void;
  widthLabel?: string;
  heightLabel?: string;
}

export function OpeningMeasures({ question, size, onEditingChange, widthLabel, heightLabel }: OpeningMeasuresProps) {
  const { t } = useLocalization();
  return (
    <SectionCard title={question}>
      <View className="flex-row gap-3">
        <MeasurementField
          label={widthLabel ?? t('quote.width')}
          valueCm={size.width}
          onValueCmChange={size.setWidth}
          onEditingChange={onEditingChange}
          returnKeyType="next"
          className="flex-1"
        />
        <MeasurementField
          label={heightLabel ?? t('quote.height')}
          valueCm={size.height}
          onValueCmChange={size.setHeight}
          onEditingChange={onEditingChange}
          className="flex-1"
        />
      </View>
    </SectionCard>
  );
}

/*
 * Asks for the width and the height of an opening in two fields side by side. Both read from and
 * write to the size object that the caller passes in, so no measure is held here. Submitting the
 * width moves the focus to the height, and both fields report to the same onEditingChange.
 */
import { useRef } from 'react';
import { View, type TextInput } from 'react-native';
import { useLocalization } from '@/components/providers/localization-provider';
import { AppText } from '@/components/ui/app-text';
import { MeasurementField } from '@/components/ui/field';
import { SectionCard } from '@/components/ui/section-card';
import type { OpeningSize } from './use-opening-size';

interface OpeningMeasuresProps {
  /** In the interface's language. */
  question: string;
  description?: string;
  /**
   * Its width and height may be null while nothing is entered; the steps that own it count that as
   * 0.
   */
  size: OpeningSize;
  onEditingChange: (editing: boolean) => void;
  /**
   * Without them the fields carry the translated words for width and height, so a caller passes
   * these only where the piece calls its sides something else.
   */
  widthLabel?: string;
  heightLabel?: string;
  /** Stands between the two fields. */
  separator?: string;
}

export function OpeningMeasures({
  question,
  description,
  size,
  onEditingChange,
  widthLabel,
  heightLabel,
  separator,
}: OpeningMeasuresProps) {
  const { t } = useLocalization();
  // Reaches the second field from the first one's submit handler. It is null until that field is
  // mounted, hence the optional call.
  const heightField = useRef<TextInput>(null);
  return (
    <SectionCard title={question} description={description}>
      <View className="flex-row gap-3">
        <MeasurementField
          label={widthLabel ?? t('quote.width')}
          valueCm={size.width}
          onValueCmChange={size.setWidth}
          onEditingChange={onEditingChange}
          returnKeyType="next"
          // The keyboard stays open on the way.
          submitBehavior="submit"
          onSubmitEditing={() => heightField.current?.focus()}
          className="flex-1"
        />
        {separator ? (
          <AppText tone="muted" className="self-end pb-3">
            {separator}
          </AppText>
        ) : null}
        <MeasurementField
          ref={heightField}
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

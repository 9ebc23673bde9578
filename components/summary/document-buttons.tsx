import { View } from 'react-native';
import { useLocalization } from '@/components/providers/localization-provider';
import { Button } from '@/components/ui/button';
import { uiText } from '@/lib/localization/ui-text';

interface DocumentButtonsProps {
  onSave: () => Promise<void>;
  /** The quotation is being made from the surveyed openings of a project. */
  ofSurvey: boolean;
}

/** Saves the quotation and makes its papers. */
export function DocumentButtons({ onSave, ofSurvey }: DocumentButtonsProps) {
  const { t } = useLocalization();
  const saveLabel = ofSurvey ? uiText('Finalizar cotización del levantamiento') : t('common.save');
  return (
    <View className="gap-3">
      <View className="flex-row gap-3">
        <Button icon="save" label={saveLabel} onPress={onSave} className="flex-1" />
      </View>
    </View>
  );
}

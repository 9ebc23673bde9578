/*
 * Shows one of two things for a finish that the user wants to remove: a warning with the obstacle,
 * or a question with cancel and delete.
 */
import { View } from 'react-native';
import { useLocalization } from '@/components/providers/localization-provider';
import { AppText } from '@/components/ui/app-text';
import { Button } from '@/components/ui/button';
import { Notice } from '@/components/ui/notice';
import { uiText } from '@/lib/localization/ui-text';

interface RemovalCardProps {
  name: string;
  /** Why the finish has to stay: then there is nothing to ask. */
  obstacle: string | null;
  onCancel: () => void;
  /**
   * Its result isn't awaited here, and neither button closes the card: that is up to the parent.
   */
  onConfirm: () => unknown;
}

export function RemovalCard({ name, obstacle, onCancel, onConfirm }: RemovalCardProps) {
  const { t } = useLocalization();
  // With an obstacle there is no delete button to press. Null asks the question, and so would an
  // empty text.
  if (obstacle) return <Notice tone="warning" icon="info-outline" text={obstacle} />;
  return (
    <View className="gap-3 rounded-2xl border border-error p-3">
      <AppText look="label" role="alert">
        {uiText('¿Eliminar “')}
        {name}
        {uiText('”? Las cotizaciones históricas conservarán su snapshot.')}
      </AppText>
      <View className="flex-row gap-3">
        <Button kind="secondary" label={t('common.cancel')} onPress={onCancel} className="flex-1" />
        <Button kind="danger" label={t('common.delete')} onPress={onConfirm} className="flex-1" />
      </View>
    </View>
  );
}

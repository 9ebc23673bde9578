/*
 * Fills the free space with a centred spinner and a muted line, announced politely to screen
 * readers. Only a text left out falls back to the localized common.loading; an empty string stays
 * empty.
 */
import { ActivityIndicator, View } from 'react-native';
import { useLocalization } from '@/components/providers/localization-provider';
import { AppText } from './app-text';
import { useColors } from './use-colors';

/** Takes the place of what is being loaded. */
export function LoadingState({ text }: { text?: string }) {
  const colors = useColors();
  const { t } = useLocalization();
  return (
    <View role="status" aria-live="polite" className="flex-1 items-center justify-center gap-3 p-8">
      <ActivityIndicator size="large" color={colors.primary} />
      <AppText tone="muted" className="text-center">
        {text ?? t('common.loading')}
      </AppText>
    </View>
  );
}

import { View } from 'react-native';
import { useLocalization } from '@/components/providers/localization-provider';
import { Button } from './button';
import { EmptyState } from './empty-state';

interface LoadFailureProps {
  /** What couldn't be read, when "Ocurrió un error" doesn't say enough. */
  title?: string;
  text?: string;
  /** The button is busy until the promise that it gives settles. */
  onRetry: () => unknown;
}

/** Takes the place of what couldn't be loaded. An empty list would be untrue: the records are still there. */
export function LoadFailure({ title, text, onRetry }: LoadFailureProps) {
  const { t } = useLocalization();
  return (
    <View role="alert" aria-live="polite">
      <EmptyState icon="error-outline" title={title ?? t('common.error')} text={text}>
        <Button icon="refresh" label={t('common.retry')} onPress={onRetry} />
      </EmptyState>
    </View>
  );
}

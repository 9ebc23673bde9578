import { uiText } from '@/lib/localization/ui-text';
import { Button } from './button';

/** Browsers have no pull to refresh inside a page. */
export function RefreshButton({ refreshing, onRefresh }: { refreshing: boolean; onRefresh: () => unknown }) {
  return (
    <Button kind="secondary" icon="refresh" label={uiText('Actualizar')} disabled={refreshing} onPress={onRefresh} />
  );
}

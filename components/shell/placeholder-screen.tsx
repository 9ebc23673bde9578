import { useLocalization } from '@/components/providers/localization-provider';
import { EmptyState } from '@/components/ui/empty-state';
import { ScrollPage } from '@/components/ui/scroll-page';
import { uiText } from '@/lib/localization/ui-text';

/** Stands on the paths whose screens are still to be built. */
export function PlaceholderScreen({ title = '', titleKey }: { title?: string; titleKey?: string }) {
  const { t } = useLocalization();
  return (
    <ScrollPage title={titleKey ? t(titleKey) : title}>
      <EmptyState icon="construction" title={uiText('Esta pantalla todavía no está disponible.')} />
    </ScrollPage>
  );
}

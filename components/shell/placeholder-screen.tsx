import { useLocalization } from '@/components/providers/localization-provider';
import { EmptyState } from '@/components/ui/empty-state';
import { ScrollPage } from '@/components/ui/scroll-page';
import type { CatalogKey } from '@/lib/localization/catalogs/es';
import { uiText } from '@/lib/localization/ui-text';

interface PlaceholderScreenProps {
  /** A function, so that the title follows a change of language. */
  title?: () => string;
  titleKey?: CatalogKey;
}

/** Stands on the paths whose screens are still to be built. */
export function PlaceholderScreen({ title = () => '', titleKey }: PlaceholderScreenProps) {
  const { t } = useLocalization();
  return (
    <ScrollPage title={titleKey ? t(titleKey) : title()}>
      <EmptyState icon="construction" title={uiText('Esta pantalla todavía no está disponible.')} />
    </ScrollPage>
  );
}

/*
 * Puts the list of custom lines under a translated title. The list gets no props, so what it shows
 * does not depend on this screen.
 */
import { LineList } from '@/components/line-builder/list/line-list';
import { useLocalization } from '@/components/providers/localization-provider';
import { ScreenContainer } from '@/components/ui/screen-container';
import { ScreenHeader } from '@/components/ui/screen-header';

export default function CustomLinesScreen() {
  const { t } = useLocalization();
  return (
    <ScreenContainer>
      <ScreenHeader title={t('custom.title')} />
      <LineList />
    </ScreenContainer>
  );
}

/*
 * Puts the list of clients under a translated title. The list gets no props, so its data and its
 * actions are its own affair.
 */
import { ClientList } from '@/components/clients/client-list';
import { useLocalization } from '@/components/providers/localization-provider';
import { ScreenContainer } from '@/components/ui/screen-container';
import { ScreenHeader } from '@/components/ui/screen-header';

export default function ClientsScreen() {
  const { t } = useLocalization();
  return (
    <ScreenContainer>
      <ScreenHeader title={t('dashboard.clients')} />
      <ClientList />
    </ScreenContainer>
  );
}

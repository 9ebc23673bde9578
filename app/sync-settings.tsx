import { LocalEditionNotice } from '@/components/guide/local-edition-notice';
import { NoticePage } from '@/components/ui/notice-page';
import { useSyncSettings } from '@/components/sync/use-sync-settings';
import { useGoBack } from '@/components/ui/use-go-back';
import { isGooglePlayDistribution } from '@/lib/account/distribution';

/** The company, its branches and members are managed behind a notice: no edition of the app has controls for them. */
export default function SyncSettingsScreen() {
  const goBack = useGoBack();
  useSyncSettings();
  return isGooglePlayDistribution() ? (
    <LocalEditionNotice />
  ) : (
    <NoticePage
      icon="computer"
      title="Sincronización de la edición web"
      text="La administración de computadoras y sucursales está disponible desde la versión web."
      buttonLabel="Volver"
      onPress={goBack}
    />
  );
}

import { useRouter } from 'expo-router';
import { SyncNotice } from '@/components/sync/sync-notice';
import { useSyncSettings } from '@/components/sync/use-sync-settings';
import { useGoBack } from '@/components/ui/use-go-back';
import { isGooglePlayDistribution } from '@/lib/account/distribution';

/** The company, its branches and members are managed behind a notice: no edition of the app has controls for them. */
export default function SyncSettingsScreen() {
  const router = useRouter();
  const goBack = useGoBack();
  useSyncSettings();
  return isGooglePlayDistribution() ? (
    <SyncNotice
      icon="phone-android"
      title="Función no disponible en esta edición"
      text="La versión instalada desde Google Play trabaja con los datos locales de este dispositivo."
      buttonLabel="Volver al escritorio"
      onPress={() => router.replace('/(tabs)')}
    />
  ) : (
    <SyncNotice
      icon="computer"
      title="Sincronización de la edición web"
      text="La administración de computadoras y sucursales está disponible desde la versión web."
      buttonLabel="Volver"
      onPress={goBack}
    />
  );
}

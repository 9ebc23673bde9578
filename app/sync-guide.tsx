import { StoreNotice } from '@/components/guide/store-notice';
import { SyncGuide } from '@/components/guide/sync-guide';
import { isGooglePlayDistribution } from '@/lib/account/distribution';

export default function SyncGuideScreen() {
  return isGooglePlayDistribution() ? (
    <StoreNotice
      icon="phone-android"
      title="Función no disponible en esta edición"
      text="La versión instalada desde Google Play trabaja con los datos locales de este dispositivo."
    />
  ) : (
    <SyncGuide />
  );
}

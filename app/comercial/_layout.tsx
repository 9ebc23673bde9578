/*
 * Stands around the commercial pages and, in the Google Play distribution, puts a notice in place
 * of the stack, so none of them is drawn.
 */
import { Stack } from 'expo-router';
import { StoreNotice } from '@/components/guide/store-notice';
import { isGooglePlayDistribution } from '@/lib/account/distribution';

export default function CommercialLayout() {
  return isGooglePlayDistribution() ? (
    <StoreNotice
      icon="storefront"
      title="Información comercial no disponible aquí"
      text="Consulta estos temas en la página de la aplicación en Google Play."
    />
  ) : (
    <Stack screenOptions={{ headerShown: false, animation: 'fade' }} />
  );
}

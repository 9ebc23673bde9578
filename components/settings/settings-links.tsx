/*
 * Gives the settings page its rows of links to the guide, the official catalogs, the account and
 * the welcome. A hook decides whether they are pinned or scroll with the page, and the same rows
 * serve both cases. Three rows open a route, while the last one asks for the welcome to be shown
 * again.
 */
import { useRouter } from 'expo-router';
import { View } from 'react-native';
import { useKeyboardOpen } from '@/components/ui/use-keyboard-open';
import { usePinning } from '@/components/ui/use-pinning';
import { isGooglePlayDistribution } from '@/lib/account/distribution';
import { requestAndroidWelcome } from '@/lib/guide/welcome';
import { uiText } from '@/lib/localization/ui-text';
import { LinkRow } from './link-row';

/** They are higher than the drawing of a piece. */
const LEAST_HEIGHT_TO_PIN = 700;

/** For the `ScrollPage` of the settings: the links stay above the list, or scroll away with it on a small phone. */
export function useSettingsLinks() {
  // Called on each drawing, so the place of the links can change while the page is open.
  const pins = usePinning(LEAST_HEIGHT_TO_PIN);
  // Exactly one of the two keys is returned. The keyboard hides the links in the pinned case
  // alone, since `intro` gets them without that wrapper.
  return pins ? { pinned: <PinnedLinks /> } : { intro: <SettingsLinks /> };
}

/** They give way to the keyboard. */
const PinnedLinks = () => (useKeyboardOpen() ? null : <SettingsLinks />);

/**
 * Takes no props, so the pinned and the scrolling variant can't drift apart.
 */
function SettingsLinks() {
  const router = useRouter();
  // The description of the guide depends on the distribution: the Google Play one names the
  // device, the other one mentions the web edition.
  return (
    <View className="gap-1.5">
      <LinkRow
        icon="menu-book"
        title={uiText('Guía general de TOLVARINESCA ERP')}
        description={
          isGooglePlayDistribution()
            ? uiText('Cotizaciones, materiales, producción y respaldos en este dispositivo.')
            : uiText('Cotizaciones, materiales, producción, respaldos y la edición web.')
        }
        trailingIcon="chevron-right"
        spokenLabel={uiText('Abrir guía general de TOLVARINESCA ERP')}
        onPress={() => router.push('/erp-guide')}
      />
      <LinkRow
        icon="menu-book"
        title={uiText('Catálogos oficiales de líneas')}
        description={uiText('Consulta la documentación externa de las series estándar.')}
        trailingIcon="open-in-new"
        spokenLabel={uiText('Abrir catálogos oficiales de líneas')}
        onPress={() => router.push('/official-catalogs')}
      />
      <LinkRow
        icon="account-circle"
        title={uiText('Cuenta TOLVARINESCA')}
        description={uiText('Vincula aquí tu cuenta de Google.')}
        trailingIcon="chevron-right"
        onPress={() => router.push('/account')}
      />
      <LinkRow
        icon="replay"
        title={uiText('Ver nuevamente la bienvenida')}
        description={uiText('Útil para capacitar a personal nuevo en este equipo.')}
        spokenLabel={uiText('Ver nuevamente la bienvenida de ERP')}
        onPress={requestAndroidWelcome}
      />
    </View>
  );
}

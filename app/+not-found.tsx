/*
 * Shows a notice with one button that leads back to the home screen.
 */
import { useRouter } from 'expo-router';
import { useTextsFollowLanguage } from '@/components/providers/localization-provider';
import { NoticePage } from '@/components/ui/notice-page';
import { uiText } from '@/lib/localization/ui-text';

/** For an address that no screen has, as of an old bookmark. */
export default function NotFoundScreen() {
  // The texts below are read while rendering, so a new language shows only when this component
  // renders again.
  useTextsFollowLanguage();
  const router = useRouter();
  return (
    <NoticePage
      icon="search-off"
      title={uiText('Esta página no existe')}
      text={uiText('La dirección no lleva a ninguna pantalla de la app.')}
      buttonLabel={uiText('Volver al escritorio')}
      onPress={() => router.dismissTo('/')}
    />
  );
}

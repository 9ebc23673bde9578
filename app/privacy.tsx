import { PlaceholderScreen } from '@/components/shell/placeholder-screen';
import { uiText } from '@/lib/localization/ui-text';

export default function PrivacyScreen() {
  return <PlaceholderScreen title={() => uiText('Aviso de privacidad')} />;
}

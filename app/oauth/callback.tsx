import { PlaceholderScreen } from '@/components/shell/placeholder-screen';
import { uiText } from '@/lib/localization/ui-text';

export default function OAuthCallback() {
  return <PlaceholderScreen title={() => uiText('Iniciar sesión')} />;
}

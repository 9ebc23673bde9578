import { PlaceholderScreen } from '@/components/shell/placeholder-screen';
import { uiText } from '@/lib/localization/ui-text';

export default function AccountScreen() {
  return <PlaceholderScreen title={() => uiText('Cuenta')} />;
}

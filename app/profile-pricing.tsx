import { PlaceholderScreen } from '@/components/shell/placeholder-screen';
import { uiText } from '@/lib/localization/ui-text';

export default function ProfilePricingScreen() {
  return <PlaceholderScreen title={() => uiText('Precios de perfiles')} />;
}

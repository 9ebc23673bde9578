import { PlaceholderScreen } from '@/components/shell/placeholder-screen';
import { uiText } from '@/lib/localization/ui-text';

export default function OfficialCatalogsScreen() {
  return <PlaceholderScreen title={() => uiText('Catálogos oficiales')} />;
}

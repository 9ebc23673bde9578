import { PlaceholderScreen } from '@/components/shell/placeholder-screen';
import { uiText } from '@/lib/localization/ui-text';

export default function ErpGuideScreen() {
  return <PlaceholderScreen title={() => uiText('Guía general')} />;
}

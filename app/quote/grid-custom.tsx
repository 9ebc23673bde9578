import { PlaceholderScreen } from '@/components/shell/placeholder-screen';
import { uiText } from '@/lib/localization/ui-text';

export default function CustomGridQuoteScreen() {
  return <PlaceholderScreen title={() => uiText('Cuadrícula')} />;
}

import { PlaceholderScreen } from '@/components/shell/placeholder-screen';
import { uiText } from '@/lib/localization/ui-text';

export default function CustomQuoteScreen() {
  return <PlaceholderScreen title={() => uiText('Presupuesto Personalizado')} />;
}

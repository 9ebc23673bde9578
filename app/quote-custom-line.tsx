import { PlaceholderScreen } from '@/components/shell/placeholder-screen';
import { uiText } from '@/lib/localization/ui-text';

export default function QuoteCustomLineScreen() {
  return <PlaceholderScreen title={() => uiText('Cotizar Línea')} />;
}

import { PlaceholderScreen } from '@/components/shell/placeholder-screen';
import { uiText } from '@/lib/localization/ui-text';

export default function CommercialLegalPage() {
  return <PlaceholderScreen title={() => uiText('Información legal')} />;
}

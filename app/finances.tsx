import { PlaceholderScreen } from '@/components/shell/placeholder-screen';
import { uiText } from '@/lib/localization/ui-text';

export default function FinancesScreen() {
  return <PlaceholderScreen title={() => uiText('Finanzas')} />;
}

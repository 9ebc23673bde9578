import { PlaceholderScreen } from '@/components/shell/placeholder-screen';
import { uiText } from '@/lib/localization/ui-text';

export default function WorkOrdersScreen() {
  return <PlaceholderScreen title={() => uiText('Órdenes de trabajo')} />;
}

import { PlaceholderScreen } from '@/components/shell/placeholder-screen';
import { uiText } from '@/lib/localization/ui-text';

export default function SyncSettingsScreen() {
  return <PlaceholderScreen title={() => uiText('Sincronización')} />;
}

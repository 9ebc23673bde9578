import { PlaceholderScreen } from '@/components/shell/placeholder-screen';
import { uiText } from '@/lib/localization/ui-text';

export default function DeleteAccountScreen() {
  return <PlaceholderScreen title={() => uiText('Eliminar cuenta')} />;
}

import { PlaceholderScreen } from '@/components/shell/placeholder-screen';
import { uiText } from '@/lib/localization/ui-text';

export default function CustomLineEditorScreen() {
  return <PlaceholderScreen title={() => uiText('Editor de Línea')} />;
}

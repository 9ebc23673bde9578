import { PlaceholderScreen } from '@/components/shell/placeholder-screen';
import { uiText } from '@/lib/localization/ui-text';

export default function GridConfigScreen() {
  return <PlaceholderScreen title={() => uiText('Cuadrícula')} />;
}

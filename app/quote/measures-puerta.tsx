import { PlaceholderScreen } from '@/components/shell/placeholder-screen';
import { uiText } from '@/lib/localization/ui-text';

export default function MeasuresPuertaScreen() {
  return <PlaceholderScreen title={() => uiText('Puerta Abatible')} />;
}

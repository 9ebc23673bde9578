import { PlaceholderScreen } from '@/components/shell/placeholder-screen';
import { uiText } from '@/lib/localization/ui-text';

export default function CompositeDesignScreen() {
  return <PlaceholderScreen title={() => uiText('Diseño Compuesto')} />;
}

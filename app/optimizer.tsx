import { PlaceholderScreen } from '@/components/shell/placeholder-screen';
import { uiText } from '@/lib/localization/ui-text';

export default function OptimizerScreen() {
  return <PlaceholderScreen title={() => uiText('Optimizador de Cortes')} />;
}

import { PlaceholderScreen } from '@/components/shell/placeholder-screen';
import { uiText } from '@/lib/localization/ui-text';

export default function GlassOptimizerScreen() {
  return <PlaceholderScreen title={() => uiText('Optimizador de Cortes de Vidrio')} />;
}

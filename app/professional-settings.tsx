import { PlaceholderScreen } from '@/components/shell/placeholder-screen';
import { uiText } from '@/lib/localization/ui-text';

export default function ProfessionalSettingsScreen() {
  return <PlaceholderScreen title={() => uiText('Config. Profesional')} />;
}

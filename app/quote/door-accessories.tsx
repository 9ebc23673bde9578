import { PlaceholderScreen } from '@/components/shell/placeholder-screen';
import { uiText } from '@/lib/localization/ui-text';

export default function DoorAccessoriesScreen() {
  return <PlaceholderScreen title={() => uiText('Accesorios y diseño')} />;
}

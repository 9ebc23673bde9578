import { PlaceholderScreen } from '@/components/shell/placeholder-screen';

export default function SettingsScreen() {
  return <PlaceholderScreen titleKey="settings.title" />;
}

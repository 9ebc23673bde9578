import { PlaceholderScreen } from '@/components/shell/placeholder-screen';

export default function ClientsScreen() {
  return <PlaceholderScreen titleKey="dashboard.clients" />;
}

import { PlaceholderScreen } from '@/components/shell/placeholder-screen';

export default function ClientDataScreen() {
  return <PlaceholderScreen titleKey="client.title" />;
}

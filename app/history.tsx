import { PlaceholderScreen } from '@/components/shell/placeholder-screen';

export default function HistoryScreen() {
  return <PlaceholderScreen titleKey="history.title" />;
}

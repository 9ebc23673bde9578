import { PlaceholderScreen } from '@/components/shell/placeholder-screen';

export default function QuickQuoteScreen() {
  return <PlaceholderScreen titleKey="dashboard.quickQuote" />;
}

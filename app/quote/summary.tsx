import { PlaceholderScreen } from '@/components/shell/placeholder-screen';

export default function SummaryScreen() {
  return <PlaceholderScreen titleKey="quote.summary" />;
}

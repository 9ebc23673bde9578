import { PlaceholderScreen } from '@/components/shell/placeholder-screen';

export default function MeasuresScreen() {
  return <PlaceholderScreen titleKey="quote.measurements" />;
}

import { PlaceholderScreen } from '@/components/shell/placeholder-screen';

export default function SelectColorScreen() {
  return <PlaceholderScreen titleKey="quote.aluminumColor" />;
}

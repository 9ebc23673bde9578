import { PlaceholderScreen } from '@/components/shell/placeholder-screen';

export default function SelectProductScreen() {
  return <PlaceholderScreen titleKey="quote.selectProduct" />;
}

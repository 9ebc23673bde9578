import { PlaceholderScreen } from '@/components/shell/placeholder-screen';

export default function SelectLineScreen() {
  return <PlaceholderScreen titleKey="quote.selectLine" />;
}

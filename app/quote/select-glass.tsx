import { PlaceholderScreen } from '@/components/shell/placeholder-screen';

export default function SelectGlassScreen() {
  return <PlaceholderScreen titleKey="quote.fillPanel" />;
}

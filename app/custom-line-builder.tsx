import { PlaceholderScreen } from '@/components/shell/placeholder-screen';

export default function CustomLineBuilderScreen() {
  return <PlaceholderScreen titleKey="custom.newLine" />;
}

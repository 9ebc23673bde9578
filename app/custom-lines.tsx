import { PlaceholderScreen } from '@/components/shell/placeholder-screen';

export default function CustomLinesScreen() {
  return <PlaceholderScreen titleKey="custom.title" />;
}

import { PlaceholderScreen } from '@/components/shell/placeholder-screen';

export default function MeasuresBanoScreen() {
  return <PlaceholderScreen title={() => 'Cancel de Baño'} />;
}

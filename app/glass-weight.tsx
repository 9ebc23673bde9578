import { PlaceholderScreen } from '@/components/shell/placeholder-screen';

export default function GlassWeightScreen() {
  return <PlaceholderScreen titleKey="dashboard.glassWeight" />;
}

import { PlaceholderScreen } from '@/components/shell/placeholder-screen';

export default function CommercialProPage() {
  return <PlaceholderScreen title={() => 'Pro'} />;
}

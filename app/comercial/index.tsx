import { PlaceholderScreen } from '@/components/shell/placeholder-screen';

export default function CommercialHomePage() {
  return <PlaceholderScreen title={() => 'TOLVARINESCA ERP'} />;
}

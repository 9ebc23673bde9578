import { PlaceholderScreen } from '@/components/shell/placeholder-screen';

export default function CommercialErpPage() {
  return <PlaceholderScreen title={() => 'ERP'} />;
}

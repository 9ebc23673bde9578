/*
 * Opens the shared commercial site at its pricing page.
 */
import { CommercialSite } from '@/components/commercial/commercial-site';

export default function CommercialPricingPage() {
  return <CommercialSite page="pricing" />;
}

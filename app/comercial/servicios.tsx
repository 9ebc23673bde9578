/*
 * Opens the shared commercial site at its services page.
 */
import { CommercialSite } from '@/components/commercial/commercial-site';

export default function CommercialServicesPage() {
  return <CommercialSite page="services" />;
}

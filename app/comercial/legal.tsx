/*
 * Opens the shared commercial site at its legal page.
 */
import { CommercialSite } from '@/components/commercial/commercial-site';

export default function CommercialLegalPage() {
  return <CommercialSite page="legal" />;
}

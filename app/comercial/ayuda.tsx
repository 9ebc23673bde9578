/*
 * Opens the shared commercial site at its help page.
 */
import { CommercialSite } from '@/components/commercial/commercial-site';

export default function CommercialHelpPage() {
  return <CommercialSite page="help" />;
}

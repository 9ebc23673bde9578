/*
 * Opens the shared commercial site at its Pro page.
 */
import { CommercialSite } from '@/components/commercial/commercial-site';

export default function CommercialProPage() {
  return <CommercialSite page="pro" />;
}

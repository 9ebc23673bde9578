/*
 * Opens the shared commercial site at its home page.
 */
import { CommercialSite } from '@/components/commercial/commercial-site';

export default function CommercialHomePage() {
  return <CommercialSite page="home" />;
}

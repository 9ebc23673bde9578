/*
 * Opens the shared commercial site at its downloads page.
 */
import { CommercialSite } from '@/components/commercial/commercial-site';

export default function CommercialDownloadsPage() {
  return <CommercialSite page="downloads" />;
}

/*
 * Opens the shared commercial site at its ERP page.
 */
import { CommercialSite } from '@/components/commercial/commercial-site';

export default function CommercialErpPage() {
  return <CommercialSite page="erp" />;
}

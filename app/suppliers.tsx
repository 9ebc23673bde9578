/*
 * Shows the supplier list with its two sheets, for a supplier and for an offer. One useSuppliers
 * result feeds the page and all three parts, so an action in the list can open a sheet through
 * that shared object; calling the hook again inside a part would separate them.
 */
import { useTextsFollowLanguage } from '@/components/providers/localization-provider';
import { OfferSheet } from '@/components/suppliers/offer-sheet';
import { SupplierList } from '@/components/suppliers/supplier-list';
import { SupplierSheet } from '@/components/suppliers/supplier-sheet';
import { useSuppliers } from '@/components/suppliers/use-suppliers';
import { LoadedPage } from '@/components/ui/loaded-page';
import { uiText } from '@/lib/localization/ui-text';

export default function SuppliersScreen() {
  useTextsFollowLanguage();
  const suppliers = useSuppliers();
  return (
    <LoadedPage title={uiText('Proveedores')} {...suppliers}>
      {(record) => (
        <>
          <SupplierList record={record} suppliers={suppliers} />
          <SupplierSheet suppliers={suppliers} />
          <OfferSheet suppliers={suppliers} />
        </>
      )}
    </LoadedPage>
  );
}

/*
 * Shows the purchases together with the sheets for adding and receiving them. One usePurchases
 * result serves the whole page: it is spread into LoadedPage for the loading, and passed whole to
 * the list and the sheets so that they act on the same state.
 */
import { useTextsFollowLanguage } from '@/components/providers/localization-provider';
import { NewPurchaseSheet } from '@/components/purchases/new-purchase-sheet';
import { PurchaseList } from '@/components/purchases/purchase-list';
import { ReceiveSheet } from '@/components/purchases/receive-sheet';
import { usePurchases } from '@/components/purchases/use-purchases';
import { LoadedPage } from '@/components/ui/loaded-page';
import { uiText } from '@/lib/localization/ui-text';

export default function PurchasesScreen() {
  // Called for its effect alone, since the title comes from uiText and not from a t function
  // handed out by a hook.
  useTextsFollowLanguage();
  const purchases = usePurchases();
  return (
    <LoadedPage title={uiText('Compras')} {...purchases}>
      {(record) => (
        <>
          <PurchaseList record={record} purchases={purchases} />
          <NewPurchaseSheet record={record} purchases={purchases} />
          <ReceiveSheet purchases={purchases} />
        </>
      )}
    </LoadedPage>
  );
}

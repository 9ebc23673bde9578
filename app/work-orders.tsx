/*
 * Lists the work orders and opens an editor over the one being edited. useWorkOrders holds that
 * order, and its functions end the editing or save the details.
 */
import { useTextsFollowLanguage } from '@/components/providers/localization-provider';
import { LoadedPage } from '@/components/ui/loaded-page';
import { OrderEditor } from '@/components/work-orders/order-editor';
import { useWorkOrders } from '@/components/work-orders/use-work-orders';
import { WorkOrderList } from '@/components/work-orders/work-order-list';
import { uiText } from '@/lib/localization/ui-text';

export default function WorkOrdersScreen() {
  useTextsFollowLanguage();
  const workOrders = useWorkOrders();
  // The editor is mounted only while `edited` is set, so it starts afresh after each closing. Its
  // save goes to the id of the order it was opened with.
  const { edited, endEditing, saveDetails } = workOrders;
  return (
    <LoadedPage title={uiText('Órdenes de trabajo')} loadingText={uiText('Preparando órdenes…')} {...workOrders}>
      {(record) => (
        <>
          <WorkOrderList record={record} workOrders={workOrders} />
          {edited ? (
            <OrderEditor order={edited} onClose={endEditing} onSave={(details) => saveDetails(edited.id, details)} />
          ) : null}
        </>
      )}
    </LoadedPage>
  );
}

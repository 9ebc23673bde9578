/*
 * Shows the work in production and the modal for adjusting it. One hook serves both: the list
 * works through it, and its adjusted value decides whether the modal exists.
 */
import { AdjustmentModal } from '@/components/production/adjustment-modal';
import { ProductionList } from '@/components/production/production-list';
import { useProduction } from '@/components/production/use-production';
import { useTextsFollowLanguage } from '@/components/providers/localization-provider';
import { LoadedPage } from '@/components/ui/loaded-page';
import { uiText } from '@/lib/localization/ui-text';

export default function ProductionScreen() {
  useTextsFollowLanguage();
  const production = useProduction();
  const { adjusted, endAdjustment, adjust } = production;
  // The record stands after the spread of adjusted, so the modal works on the page's record even
  // if adjusted had one.
  return (
    <LoadedPage title={uiText('Producción')} loadingText={uiText('Cargando taller…')} {...production}>
      {(record) => (
        <>
          <ProductionList record={record} production={production} />
          {adjusted ? <AdjustmentModal {...adjusted} record={record} onClose={endAdjustment} onSave={adjust} /> : null}
        </>
      )}
    </LoadedPage>
  );
}

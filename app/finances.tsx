/*
 * Joins the finance overview and its entry sheet under one hook, so both work on the same state.
 */
import { useTextsFollowLanguage } from '@/components/providers/localization-provider';
import { FinanceEntrySheet } from '@/components/finances/finance-entry-sheet';
import { FinanceOverview } from '@/components/finances/finance-overview';
import { useFinances } from '@/components/finances/use-finances';
import { LoadedPage } from '@/components/ui/loaded-page';

export default function FinancesScreen() {
  useTextsFollowLanguage();
  const finances = useFinances();
  // The children are a function, so LoadedPage decides when they are built.
  return (
    <LoadedPage title="Finanzas" {...finances}>
      {() => (
        <>
          <FinanceOverview finances={finances} />
          <FinanceEntrySheet finances={finances} />
        </>
      )}
    </LoadedPage>
  );
}

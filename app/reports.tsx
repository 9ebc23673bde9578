/*
 * Shows the report page: useReport supplies both the props that LoadedPage spreads and the `shown`
 * value of the sections, while LoadedPage hands the record to the function inside it.
 */
import { useTextsFollowLanguage } from '@/components/providers/localization-provider';
import { ReportSections } from '@/components/reports/report-sections';
import { useReport } from '@/components/reports/use-report';
import { LoadedPage } from '@/components/ui/loaded-page';
import { uiText } from '@/lib/localization/ui-text';

export default function ReportsScreen() {
  useTextsFollowLanguage();
  const report = useReport();
  return (
    <LoadedPage title={uiText('Reportes')} {...report}>
      {(record) => <ReportSections record={record} shown={report} />}
    </LoadedPage>
  );
}

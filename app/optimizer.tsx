/*
 * Runs the optimizer of bar cuts on the shared tool page. The hook holds the input and the plan;
 * this screen turns the plan into rows and passes on the totals, which also offer to save the
 * report.
 */
import { useCallback, useMemo } from 'react';
import { useTextsFollowLanguage } from '@/components/providers/localization-provider';
import { BarInputs } from '@/components/tools/bars/bar-inputs';
import { planRows, PlanRow } from '@/components/tools/bars/plan-rows';
import { PlanTotals } from '@/components/tools/bars/plan-totals';
import { useBarOptimizer } from '@/components/tools/bars/use-bar-optimizer';
import { ToolPage } from '@/components/tools/tool-page';
import { uiText } from '@/lib/localization/ui-text';

export default function OptimizerScreen() {
  useTextsFollowLanguage();
  const optimizer = useBarOptimizer();
  const { plan, saveReport } = optimizer;
  const rows = useMemo(() => planRows(plan), [plan]);
  // With no dependencies the function stays the same between renders, so the rows need not be
  // drawn again because of it.
  const renderRow = useCallback(({ item }: { item: (typeof rows)[number] }) => <PlanRow row={item} />, []);
  return (
    <ToolPage
      title={uiText('Optimizador de Cortes')}
      onBack={optimizer.askToLeave}
      inputs={<BarInputs optimizer={optimizer} />}
      totals={plan && <PlanTotals plan={plan} onSave={saveReport} />}
      runs={optimizer.runs}
      rows={rows}
      renderRow={renderRow}
    />
  );
}

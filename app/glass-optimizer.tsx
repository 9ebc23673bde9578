/*
 * Runs the optimizer of glass cuts on the layout shared with the bar optimizer. The hook holds the
 * input and the result; this screen turns the result into rows and hands inputs, totals, rows and
 * foot to the tool page.
 */
import { useCallback, useMemo } from 'react';
import { useTextsFollowLanguage } from '@/components/providers/localization-provider';
import { GlassInputs } from '@/components/tools/glass/glass-inputs';
import { SheetCard, sheetRows } from '@/components/tools/glass/sheet-card';
import { SheetTotals } from '@/components/tools/glass/sheet-totals';
import { useGlassOptimizer } from '@/components/tools/glass/use-glass-optimizer';
import { ToolPage } from '@/components/tools/tool-page';
import { Button } from '@/components/ui/button';
import { uiText } from '@/lib/localization/ui-text';

export default function GlassOptimizerScreen() {
  useTextsFollowLanguage();
  const optimizer = useGlassOptimizer();
  const { result } = optimizer;
  // The rows are built again only for a new result, so typing in the inputs does not hand the page
  // a new array.
  const rows = useMemo(() => sheetRows(result), [result]);
  const renderRow = useCallback(({ item }: { item: (typeof rows)[number] }) => <SheetCard row={item} />, []);
  // A change in the number of clearings gives the inputs another key and mounts them anew, which
  // also drops whatever they hold in their own state.
  return (
    <ToolPage
      title={uiText('Optimizador de Cortes de Vidrio')}
      onBack={optimizer.askToLeave}
      inputs={<GlassInputs key={optimizer.clearings} optimizer={optimizer} />}
      totals={result && <SheetTotals result={result} />}
      runs={optimizer.runs}
      rows={rows}
      renderRow={renderRow}
      foot={
        <Button
          kind="secondary"
          icon="refresh"
          className="mt-6"
          label={uiText('Limpiar todo')}
          onPress={optimizer.clear}
        />
      }
    />
  );
}

/*
 * Shows four figures about the workshop's stock on one card, counted from the whole inventory
 * record. The counting is done elsewhere and remembered here until another record arrives.
 */
import { useMemo } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { FigureTile } from '@/components/ui/figure-tile';
import { SectionCard } from '@/components/ui/section-card';
import { useWorkInks, workColors } from '@/components/ui/work-colors';
import { inventorySummary } from '@/lib/inventory/stock-summary';
import type { InventoryState } from '@/lib/inventory/types';
import { uiText } from '@/lib/localization/ui-text';

export function StockSummary({ record }: { record: InventoryState }) {
  const inks = useWorkInks();
  // Counted again only when the record is another object, so typing in the search box doesn't
  // repeat it. A record changed in place would keep the old figures.
  const summary = useMemo(() => inventorySummary(record), [record]);
  return (
    <SectionCard
      title={uiText('Existencias del taller')}
      description={uiText('Catálogo exacto por línea, perfil y acabado')}
      aside={<ActiveMark />}
    >
      <View className="-mx-2 flex-row gap-2">
        <FigureTile value={`${summary.stockedItems}`} label={uiText('Con existencia')} color={inks.done} />
        <FigureTile value={`${summary.fullBars}`} label={uiText('Barras completas')} color={inks.accent} />
        <FigureTile value={`${summary.remnants}`} label={uiText('Retazos')} color={inks.underWay} />
        <FigureTile value={`${summary.glassPieces}`} label={uiText('Hojas/tramos')} color={inks.glass} />
      </View>
    </SectionCard>
  );
}

/**
 * A fixed mark that doesn't depend on the record. Its background is the done colour with "18"
 * appended as hex opacity, 24 of 255 or about 9 %, which works only while that colour is written
 * as six hex digits.
 */
function ActiveMark() {
  return (
    <View
      className="flex-row items-center gap-1.5 rounded-full px-2.5 py-1"
      style={{ backgroundColor: `${workColors.done}18` }}
    >
      <View className="h-2 w-2 rounded-full" style={{ backgroundColor: workColors.done }} />
      <AppText look="caption" className="font-bold">
        {uiText('ACTIVO')}
      </AppText>
    </View>
  );
}

/*
 * Sums up a finished run in four figures: sheets, efficiency, wasted area and what that waste
 * costs. The figures come ready from the result; only the area is converted, from square
 * centimetres to square metres. A warning follows when the run left panes out.
 */
import { View } from 'react-native';
import { useLocalization } from '@/components/providers/localization-provider';
import { AppText } from '@/components/ui/app-text';
import { FigureTile } from '@/components/ui/figure-tile';
import { Notice } from '@/components/ui/notice';
import { useFormats } from '@/components/ui/use-formats';
import type { GlassMaterialOptimization } from '@/lib/engine/glass/glass-sheet-types';
import { uiText } from '@/lib/localization/ui-text';

/** How many sheets a run needs and what it wastes of them. */
export function SheetTotals({ result }: { result: GlassMaterialOptimization }) {
  const { t } = useLocalization();
  const { money } = useFormats();
  // A run can succeed without placing every pane: with 12 in total and 10 placed, the notice
  // speaks of 2. At zero it stays away.
  const unplaced = result.piecesTotal - result.piecesPlaced;
  return (
    <View className="gap-3 pt-6">
      <AppText look="title" role="heading">
        {uiText('Resultado General')}
      </AppText>
      <View className="flex-row gap-2">
        <FigureTile value={String(result.totalSheets)} label={t('optimizer.sheets')} />
        <FigureTile value={`${result.overallEfficiency}%`} label="Eficiencia" />
      </View>
      <View className="flex-row gap-2">
        <FigureTile value={`${(result.totalWasteArea / 10_000).toFixed(2)} m²`} label="Desperdicio" />
        <FigureTile value={money(result.costoDesperdicio)} label="Costo desp." />
      </View>
      {unplaced > 0 ? (
        <Notice tone="warning" icon="warning" text={`${unplaced}${uiText(' pieza(s) no cupieron en ninguna hoja')}`} />
      ) : null}
    </View>
  );
}

/*
 * Shows key figures of the whole history as a row of tiles that scrolls sideways.
 * summarizeStatistics works them out in one pass over to the tiles, which only format them. The
 * row's negative margin and equal inner padding let tiles scroll to the screen's edge while the
 * first one stays in line with the page.
 */
import { memo, useMemo } from 'react';
import { ScrollView } from 'react-native';
import { useApp } from '@/components/providers/app-provider';
import { FigureTile } from '@/components/ui/figure-tile';
import { keyboardScrolling } from '@/components/ui/keyboard-scrolling';
import { useFormats } from '@/components/ui/use-formats';
import { summarizeStatistics } from '@/lib/history/statistics';
import { normalizeRegionalConfig } from '@/lib/localization/region';
import { uiText } from '@/lib/localization/ui-text';

/**
 * These are minimum widths, so a long value can still widen its tile; sums of money start wider
 * than counts.
 */
const NARROW = 'min-w-[92px] px-3';
const WIDE = 'min-w-[150px] px-3';

/** How the workshop does, over all its quotations. */
export const HistoryStatistics = memo(function HistoryStatistics() {
  const { history, settings } = useApp();
  const { money } = useFormats();
  // Worked out again only when history is a new array; a change made inside the same array would
  // leave the old figures.
  const figures = useMemo(() => summarizeStatistics(history), [history]);
  // The code goes only into the labels of the two money tiles; the amounts are formatted by money.
  const { currencyCode } = normalizeRegionalConfig(settings.regionalConfig);
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      className="-mx-4"
      contentContainerClassName="gap-2 px-4"
      {...keyboardScrolling}
    >
      <FigureTile className={NARROW} label={uiText('Total')} value={`${figures.total}`} />
      <FigureTile className={NARROW} label={uiText('Aprobadas')} value={`${figures.approved}`} />
      <FigureTile className={NARROW} label={uiText('Entregadas')} value={`${figures.delivered}`} />
      <FigureTile className={NARROW} label={uiText('Cierre %')} value={`${figures.closingPercent}%`} />
      <FigureTile className={WIDE} label={`${uiText('Ingresos ')}${currencyCode}`} value={money(figures.income)} />
      <FigureTile
        className={WIDE}
        label={`${uiText('Margen Bruto ')}${currencyCode}`}
        value={money(figures.grossMargin)}
        accented
      />
    </ScrollView>
  );
});

/*
 * Lists the custom lines as cards in which their costs are edited, or shows loading, failure or an
 * empty state instead. The hook holds the lines, the open card and the unsaved edits; this
 * component only hands them to the cards, with the finishes and the currency.
 */
import { useMemo } from 'react';
import { useApp } from '@/components/providers/app-provider';
import { AppText } from '@/components/ui/app-text';
import { EmptyState } from '@/components/ui/empty-state';
import { LoadFailure } from '@/components/ui/load-failure';
import { LoadingState } from '@/components/ui/loading-state';
import { uiText } from '@/lib/localization/ui-text';
import { normalizeAluminumFinishes } from '@/lib/settings/finishes';
import type { AluminumFinish } from '@/lib/settings/types';
import { LineCostsCard } from './line-costs-card';
import { useLineCosts } from './use-line-costs';

interface CustomLinesCostEditorProps {
  finishes: readonly AluminumFinish[];
  /** The line whose card is open at first. */
  initialLineId?: string;
}

/** What the profiles and the hardware of the workshop's own lines cost, stored in the lines themselves. */
export function CustomLinesCostEditor({ finishes: stored, initialLineId }: CustomLinesCostEditorProps) {
  const { currencyCode } = useApp().settings.regionalConfig;
  // Kept between renders, because the remembered profile components compare the list by identity:
  // a new array each time would redraw them all.
  const finishes = useMemo(() => normalizeAluminumFinishes(stored), [stored]);
  // The initial id is only a wish: a loaded line with unsaved costs is opened before it. With B
  // unsaved and C asked for, B opens; with neither found, the first line does.
  const editor = useLineCosts(initialLineId);
  if (editor.state === 'loading') return <LoadingState />;
  if (editor.state === 'failed') return <LoadFailure title={uiText('No se pudieron cargar')} onRetry={editor.retry} />;
  // Comes after the checks for loading and failure, so that an empty list means that there are no
  // lines, not that they couldn't be read.
  if (editor.lines.length === 0) {
    return (
      <EmptyState
        icon="view-in-ar"
        title={uiText('Sin líneas personalizadas')}
        text={uiText('Cuando crees una línea, sus perfiles y herrajes aparecerán aquí.')}
      />
    );
  }
  return (
    <>
      <AppText look="caption" tone="muted">
        {uiText('Los costos se guardan directamente en cada Línea Personalizada. No modifican las tablas estándar.')}
      </AppText>
      {editor.lines.map((line) => (
        <LineCostsCard
          key={line.id}
          line={line}
          finishes={finishes}
          currency={currencyCode}
          open={line.id === editor.openLine}
          unsaved={editor.isUnsaved(line.id)}
          onToggle={() => editor.toggleLine(line.id)}
          onEdit={editor.updateLine}
          onSave={() => editor.saveLine(line)}
        />
      ))}
    </>
  );
}

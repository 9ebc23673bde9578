/*
 * Puts the editor of the leaf at step.editedLeaf on a page of its own, with the preview of the
 * whole piece folded at the top. The opening of the leaf is measured from the piece and reshaped
 * for the editor; a change goes out through step.changeBars and comes back in step.design. The cut
 * measures follow only if the leaf has bars and cutsPanesApart holds for the piece and its panes.
 */
import { useMemo } from 'react';
import { View } from 'react-native';
import { useLocalization, useTextsFollowLanguage } from '@/components/providers/localization-provider';
import { QuoteLivePreview } from '@/components/quote/live-preview/quote-live-preview';
import { WizardPage } from '@/components/quote/wizard-page';
import { AppText } from '@/components/ui/app-text';
import { Button } from '@/components/ui/button';
import { Notice } from '@/components/ui/notice';
import { SectionCard } from '@/components/ui/section-card';
import { getGridLeafOpeningMetrics } from '@/lib/engine/grid/grid-openings';
import { drawnPanes } from '@/lib/engine/grid/regional-panes';
import { formatMeasurement, MEASUREMENT_UNIT_LABELS } from '@/lib/localization/measurement';
import { uiText } from '@/lib/localization/ui-text';
import { cutsPanesApart } from '@/lib/quote-design/grid-design';
import { gridLeafKind } from '@/lib/quote-design/grid-leaf-kind';
import { RegionalGridEditor } from './editor/regional-grid-editor';
import { LEAF_KIND_WORDS } from './leaf-kind-words';
import type { GridStep } from './use-grid-step';

/** The editor of one leaf, and what its panes measure. */
export function LeafEditing({ step }: { step: GridStep }) {
  useTextsFollowLanguage();
  const { piece, design, draftPiece, editedLeaf: leafIndex } = step;
  const kind = gridLeafKind(piece, leafIndex, piece.hojas);
  // Leaf index 1 of kind C gives "Hoja 2 (Corrediza)"; without a kind it is just "Hoja 2".
  const title = `Hoja ${leafIndex + 1}${kind ? ` (${LEAF_KIND_WORDS[kind]})` : ''}`;
  const opening = useMemo(() => getGridLeafOpeningMetrics(piece, leafIndex), [piece, leafIndex]);
  // Has to stay the same object for as long as the opening does. The editor and its hooks memoise
  // the drawing, the control model and the spaces by the identity of the leaf, and an object built
  // on each render would undo all of that.
  const leaf = useMemo(() => {
    const { ancho, alto, separatorWidth, separatorHeight } = opening;
    return { anchoCm: ancho, altoCm: alto, profileWidthCm: separatorWidth, profileHeightCm: separatorHeight };
  }, [opening]);
  // A leaf without an entry gets the shared constant. A literal [] in its place would be a new
  // list on each render, and whatever is memoised by bars would be worked out again.
  const bars = design.bars[leafIndex] ?? NO_BARS;
  return (
    <WizardPage
      title={`Diseño personalizado - ${title}`}
      onBack={step.backToOverview}
      footer={<Button kind="secondary" icon="arrow-back" label="Regresar" onPress={step.backToOverview} />}
    >
      <QuoteLivePreview title="Pieza completa" draftPiece={draftPiece} collapsible defaultExpanded={false} />
      <Notice
        icon="crop-free"
        text={`Editando ${title}. La hoja enfocada se muestra reducida para dejar visibles sus controles.`}
      />
      <RegionalGridEditor
        leaf={leaf}
        bars={bars}
        onChange={step.changeBars}
        visualSystem={piece.linea === 'serie_1400' ? (piece.gridSystem1400 ?? 'barrotillo_recercado') : undefined}
        maxDrawingHeight={390}
      />
      {bars.length > 0 && cutsPanesApart(piece, step.panes) ? <CutMeasures panes={drawnPanes(bars, opening)} /> : null}
    </WizardPage>
  );
}

/**
 * Shared by all leaves without bars, so nothing may be added to it. The const assertion guards
 * that in the type checker, not at run time.
 */
const NO_BARS = [] as const;

/** What each pane is cut to: its clear space, by the number that it has in the drawing, and what the profiles hold. */
function CutMeasures({ panes }: { panes: ReturnType<typeof drawnPanes> }) {
  const { language, measurementPreferences } = useLocalization();
  // The false leaves the unit off each figure, since the title of the card names it once for the
  // whole list.
  const measure = (centimeters: number) => formatMeasurement(centimeters, measurementPreferences, language, false);
  return (
    <SectionCard
      title={`${uiText('Medidas de corte por sección (')}${MEASUREMENT_UNIT_LABELS[measurementPreferences.unit]})`}
      description={uiText('Incluyen descuentos de marcos, hojas, zoclos, recercados e intermedios.')}
    >
      <View>
        {panes.map(({ regionId, ancho, alto }, place) => (
          <View key={regionId} className="flex-row justify-between gap-2 border-t border-border py-2">
            <AppText look="label">{`Espacio ${place + 1}`}</AppText>
            <AppText look="label" tone="primary">{`${measure(ancho)}×${measure(alto)}`}</AppText>
          </View>
        ))}
      </View>
    </SectionCard>
  );
}

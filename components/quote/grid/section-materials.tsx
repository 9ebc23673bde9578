/*
 * Draws the wizard page on which panes of the gridded leaves are switched between glass and
 * planks. The `step` object holds all the state; the components here only read it and send a
 * pane's `sectionKey` back through `toggleSection`. The panes come as one list for the whole piece
 * and are divided among the leaves by `hojaIndex`. A leaf's card draws its panes in a box and
 * lists the plank strips under it, while a leaf without bars gets no card.
 */
import { useWindowDimensions, View } from 'react-native';
import { useTextsFollowLanguage } from '@/components/providers/localization-provider';
import { WizardPage } from '@/components/quote/wizard-page';
import { AppText } from '@/components/ui/app-text';
import { Badge } from '@/components/ui/badge';
import { Icon } from '@/components/ui/icon';
import { Notice } from '@/components/ui/notice';
import { SectionCard } from '@/components/ui/section-card';
import { useColors } from '@/components/ui/use-colors';
import { getDuelaSectionAreas } from '@/lib/engine/fill/section-areas';
import { useFormats } from '@/components/ui/use-formats';
import type { GridLeafOpeningMetrics, GridSectionArea } from '@/lib/engine/grid/grid-types';
import { uiText } from '@/lib/localization/ui-text';
import { gridTotals } from '@/lib/quote-design/grid-design';
import { type GridLeafKind, gridLeafKind } from '@/lib/quote-design/grid-leaf-kind';
import { getDuelaInfo } from '@/lib/quote-design/plank-strips';
import { clamp } from '@/lib/records/clamp';
import { GridFooter } from './grid-footer';
import { GridPreview } from './grid-preview';
import { LEAF_KIND_WORDS } from './leaf-kind-words';
import { SectionCell } from './section-cell';
import type { GridStep } from './use-grid-step';

/** Every pane of the gridded leaves, each of glass or of planks. */
export function SectionMaterials({ step }: { step: GridStep }) {
  useTextsFollowLanguage();
  // Counted over the whole piece, not leaf by leaf: the closing notice shows these sums under all
  // the cards.
  const { totalH, totalV, totalDuelas, totalVidrios } = gridTotals(step.design.bars, step.panes);
  return (
    <WizardPage
      title="Secciones: Vidrio o Duela"
      onBack={step.backToOverview}
      preview={<GridPreview step={step} />}
      footer={<GridFooter step={step} onBack={step.backToOverview} withSections={false} />}
    >
      <Notice icon="touch-app" text={uiText('Toca cada sección para cambiar entre Vidrio → Duela H → Duela V')} />
      {step.leaves.map((leaf, leafIndex) =>
        step.design.bars[leafIndex]?.length ? (
          <LeafSections
            // Leaves have no name but their place.
            key={leafIndex}
            number={leafIndex + 1}
            kind={gridLeafKind(step.piece, leafIndex, step.leaves.length)}
            leaf={leaf}
            panes={step.panes.filter(({ hojaIndex }) => hojaIndex === leafIndex)}
            onToggle={step.toggleSection}
          />
        ) : null,
      )}
      <Notice
        tone="success"
        title={`${totalVidrios}${uiText(' vidrios + ')}${totalDuelas} duelas`}
        text={`${totalH}${uiText(' intermedios H + ')}${totalV}${uiText(' intermedios V')}`}
      />
    </WizardPage>
  );
}

interface LeafSectionsProps {
  number: number;
  /**
   * Null leaves the card without a badge.
   */
  kind: GridLeafKind | null;
  leaf: GridLeafOpeningMetrics;
  /**
   * The panes of this leaf alone. Their order gives the numbers on the cells, counted from 1.
   */
  panes: readonly GridSectionArea[];
  onToggle: (sectionKey: string) => void;
}

/** Edges of the page and of the card around the leaf. */
const AROUND_LEAF = 66;

function LeafSections({ number, kind, leaf, panes, onToggle }: LeafSectionsProps) {
  const colors = useColors();
  // Taken from the window rather than from a layout pass, so the cells have their measures at the
  // first render. A window 390 wide leaves 324.
  const width = useWindowDimensions().width - AROUND_LEAF;
  // The leaf's own proportions, held within bounds so that a very narrow or very wide leaf can
  // still be tapped. `Math.max` keeps a height of zero from dividing. At a width of 324, a leaf of
  // 100 × 100 is 324 high; one of 100 × 150 would be 486 and is cut to 430, so the box isn't
  // always true to scale.
  const height = clamp(width / clamp(leaf.ancho / Math.max(1, leaf.alto), 0.58, 1.7), 220, 430);
  return (
    <SectionCard
      title={`${uiText('Hoja ')}${number}`}
      aside={
        kind ? <Badge label={LEAF_KIND_WORDS[kind]} color={kind === 'F' ? colors.primary : colors.success} /> : null
      }
    >
      <View role="group" aria-label={`${uiText('Hoja ')}${number}`} style={{ width, height }}>
        {panes.map((pane, place) => (
          <SectionCell
            key={pane.sectionKey}
            pane={pane}
            number={place + 1}
            leafWidth={width}
            leafHeight={height}
            onPress={() => onToggle(pane.sectionKey)}
          />
        ))}
      </View>
      <PlankList panes={getDuelaSectionAreas(panes)} />
    </SectionCard>
  );
}

/**
 * One row for each pane it is given. "Espacio" counts within this list, which
 * `getDuelaSectionAreas` made, whereas the cells count within all panes of the leaf.
 */
function PlankList({ panes }: { panes: readonly GridSectionArea[] }) {
  const { measure } = useFormats();
  return panes.map((pane, place) => {
    const { cantidad, largoCm } = getDuelaInfo(pane);
    return (
      <View key={pane.sectionKey} className="flex-row items-center gap-2">
        <Icon name="carpenter" size={18} color="#A97745" />
        <AppText look="caption" className="flex-1">
          {`Espacio ${place + 1}: ${cantidad}${uiText(' tiras de ')}${measure(largoCm)} (${pane.orientacionDuela})`}
        </AppText>
      </View>
    );
  });
}

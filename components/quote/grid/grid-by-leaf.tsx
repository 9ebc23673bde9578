/*
 * Shows a card for each leaf with its kind and its bar counts, under a preview of the piece. The
 * page holds no state: the step supplies the leaves, the bars by leaf index and the actions, and a
 * tap hands the index to step.openLeafEditor. A leaf without an entry in design.bars counts as one
 * without bars. The colour choice and the line of totals below the cards both depend on
 * step.hasBars.
 */
import { View } from 'react-native';
import { useTextsFollowLanguage } from '@/components/providers/localization-provider';
import { WizardPage } from '@/components/quote/wizard-page';
import { AppText } from '@/components/ui/app-text';
import { Badge } from '@/components/ui/badge';
import { Icon } from '@/components/ui/icon';
import { Notice } from '@/components/ui/notice';
import { PressArea } from '@/components/ui/press-area';
import { useColors } from '@/components/ui/use-colors';
import type { RegionalBar } from '@/lib/engine/types';
import { uiText } from '@/lib/localization/ui-text';
import { gridTotals } from '@/lib/quote-design/grid-design';
import { type GridLeafKind, gridLeafKind } from '@/lib/quote-design/grid-leaf-kind';
import { GridColorChoice } from './grid-color-choice';
import { GridFooter } from './grid-footer';
import { GridPreview } from './grid-preview';
import type { GridStep } from './use-grid-step';

/** The leaves, each with a grid of its own or none; a tap opens the editor of one. */
export function GridByLeaf({ step }: { step: GridStep }) {
  useTextsFollowLanguage();
  // The totals for the piece are taken from the bars together with the panes, while a card counts
  // just the bars of its own leaf.
  const { totalH, totalV } = gridTotals(step.design.bars, step.panes);
  return (
    <WizardPage
      title={uiText('Diseño personalizado')}
      preview={<GridPreview step={step} />}
      onLeave={step.keepGrid}
      footer={<GridFooter step={step} onBack={step.backToModes} />}
    >
      <Notice
        icon="edit"
        text={uiText('Toca una hoja para agregar intermedios. Puedes cuadricular solo las hojas que necesites.')}
      />
      <AppText look="heading" role="heading">
        {uiText('Hojas')}
      </AppText>
      <View className="flex-row flex-wrap justify-between gap-y-3">
        {step.leaves.map((_, leafIndex) => (
          <LeafCard
            // Leaves have no name but their place.
            key={leafIndex}
            number={leafIndex + 1}
            kind={gridLeafKind(step.piece, leafIndex, step.leaves.length)}
            bars={step.design.bars[leafIndex] ?? []}
            onPress={() => step.openLeafEditor(leafIndex)}
          />
        ))}
      </View>
      <GridColorChoice hasBars={step.hasBars} />
      {step.hasBars ? (
        <Notice tone="success" title={`${totalH}${uiText(' intermedios H + ')}${totalV}${uiText(' intermedios V')}`} />
      ) : null}
    </WizardPage>
  );
}

interface LeafCardProps {
  /**
   * Counts from 1 for the reader, while the index that opens the editor counts from 0: the card
   * "Hoja 3" opens leaf 2.
   */
  number: number;
  /**
   * With null no badge is drawn. F takes the primary colour and another kind the success colour.
   */
  kind: GridLeafKind | null;
  /**
   * Empty for a leaf without a grid; the card then shows a plus sign and "Sin cuadrícula" in place
   * of the counts.
   */
  bars: readonly RegionalBar[];
  onPress: () => void;
}

function LeafCard({ number, kind, bars, onPress }: LeafCardProps) {
  const colors = useColors();
  // Counts bars, not the spaces between them: two H bars and one V bar read "2H + 1V".
  const count = (type: RegionalBar['type']) => bars.filter((bar) => bar.type === type).length;
  // Border, fill, icon and text all follow this one flag, so they can't contradict each other. The
  // fill appends 14 to the primary colour as a hexadecimal alpha, 20 of 255 or about 8%, which
  // works only while that colour is written as # and six digits.
  const hasBars = bars.length > 0;
  return (
    <PressArea
      onPress={onPress}
      className="min-h-20 w-[48.5%] justify-center gap-1.5 rounded-2xl border bg-surface p-3"
      style={
        hasBars
          ? { borderColor: colors.primary, backgroundColor: `${colors.primary}14` }
          : { borderColor: colors.border }
      }
    >
      <View className="flex-row items-center justify-between gap-2">
        <AppText look="heading">{`${uiText('Hoja ')}${number}`}</AppText>
        {kind ? <Badge label={kind} color={kind === 'F' ? colors.primary : colors.success} /> : null}
      </View>
      <View className="flex-row items-center gap-1.5">
        <Icon name={hasBars ? 'grid-on' : 'add'} size={18} color={hasBars ? colors.primary : colors.muted} />
        <AppText look="caption" tone={hasBars ? 'primary' : 'muted'} className="flex-1">
          {hasBars ? `${count('H')}H + ${count('V')}V` : uiText('Sin cuadrícula')}
        </AppText>
      </View>
    </PressArea>
  );
}

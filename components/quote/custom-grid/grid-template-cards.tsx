/*
 * Offers a card for having no grid, followed by one for each design in `grid.offered`. The cards
 * keep no state of their own: the marked one follows from `grid`, and a press reports a template's
 * id or null to the owner.
 */
import { View } from 'react-native';
import { CustomGridTemplatePreview } from '@/components/diagrams/grid-template-preview';
import { OptionCard } from '@/components/ui/option-card';
import { useColors } from '@/components/ui/use-colors';
import { gridTemplateLabel } from '@/lib/custom-lines/grid-templates';
import { uiText } from '@/lib/localization/ui-text';
import type { CustomGridChoice } from '@/lib/quote-design/custom-grid-choice';

interface GridTemplateCardsProps {
  grid: CustomGridChoice;
  /**
   * Null stands for the piece without a grid.
   */
  onChoose: (templateId: string | null) => void;
}

/** The designs of the variant, and none. */
export function GridTemplateCards({ grid, onChoose }: GridTemplateCardsProps) {
  const { primary, muted } = useColors();
  // Goes into each description: 1 leaf gives "la hoja", 2 leaves give "las 2 hojas". The small
  // preview shows a single leaf whatever the count.
  const leaves = grid.leafCount === 1 ? 'la hoja' : `las ${grid.leafCount} hojas`;
  return (
    <>
      <OptionCard
        icon="grid-off"
        title={uiText('Sin cuadrícula')}
        description="La pieza conserva solamente sus hojas y relleno."
        selected={!grid.chosen && !grid.isGone}
        onPress={() => onChoose(null)}
      />
      {grid.offered.map(({ template, ruleCount }) => {
        // With nothing chosen the comparison is with undefined and marks no design. The card
        // without a grid is marked then, unless `isGone` is set: in that case no card is marked
        // and the user has to pick again.
        const selected = template.id === grid.chosen?.id;
        return (
          <OptionCard
            key={template.id}
            picture={
              <View aria-hidden className="w-16">
                <CustomGridTemplatePreview
                  leafCount={1}
                  template={template}
                  accent={selected ? primary : muted}
                  compact
                  singleLeaf
                />
              </View>
            }
            title={gridTemplateLabel(template)}
            description={`Patrón repetido en ${leaves} · ${ruleCount} regla(s) de corte`}
            selected={selected}
            onPress={() => onChoose(template.id)}
          />
        );
      })}
    </>
  );
}

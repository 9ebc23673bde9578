/*
 * Manages the grid designs of one variant and the cuts that belong to each. A preset adds a design
 * or picks the present one with the same spaces; the chosen design then decides which cuts are
 * drawn, as each usage carries a templateId. Changes leave as edits aimed at the variant's id, and
 * only the choice of a design is local state.
 */
import { memo, useState } from 'react';
import { View } from 'react-native';
import { CustomGridTemplatePreview } from '@/components/diagrams/grid-template-preview';
import { AddButton } from '@/components/ui/add-button';
import { AppText } from '@/components/ui/app-text';
import { HeadedGroup } from '@/components/ui/headed-group';
import { IconButton } from '@/components/ui/icon-button';
import { useColors } from '@/components/ui/use-colors';
import { addGridTemplate, createTemplateGridUsage, removeGridTemplate } from '@/lib/custom-lines/builder/grid-edits';
import { addUsage, editVariant } from '@/lib/custom-lines/builder/variant-edits';
import { createCustomGridTemplate, gridTemplateLabel, visualGridCount } from '@/lib/custom-lines/grid-templates';
import type { CustomGridTemplate, CustomGridUsage, CustomOrientation, CustomProfile } from '@/lib/custom-lines/types';
import { uiText } from '@/lib/localization/ui-text';
import type { ChangeLine } from '../builder-step';
import type { TestOpening } from '../formulas/formula-result';
import { GridUsageCard } from '../usages/grid-usage-card';
import { GridPresets, GridTemplates, type GridSpaces } from './grid-tiles';
import { useUsageEdits } from './use-usage-edits';

interface GridSectionProps {
  variantId: string;
  leafCount: number;
  templates: CustomGridTemplate[];
  /**
   * The cuts of all designs of the variant; they are narrowed to the chosen design before
   * TemplateCuts gets them.
   */
  usages: readonly CustomGridUsage[];
  profiles: readonly CustomProfile[];
  measures: TestOpening;
  onChange: ChangeLine;
}

/** The designs by which leaves can be divided, and the cuts of the one that is chosen. */
export const GridSection = memo(function GridSection({ templates, usages, ...cuts }: GridSectionProps) {
  const { variantId, onChange } = cuts;
  const [chosenId, setChosenId] = useState<string | null>(null);
  // When the chosen design has been deleted, its id finds nothing and the first one left is shown.
  // With none left, the text that asks for a template appears.
  const template = templates.find(({ id }) => id === chosenId) ?? templates[0];

  const choosePreset = ({ baseSpaces, heightSpaces }: GridSpaces) => {
    // Both counts must match in their order: 2 × 3 is found again as 2 × 3, while 3 × 2 is a
    // different design.
    const present = templates.find((one) => one.baseSpaces === baseSpaces && one.heightSpaces === heightSpaces);
    // Created before the edit and not within it, because its id is needed below to choose it.
    const chosen =
      present ?? createCustomGridTemplate({ id: variantId, gridTemplates: templates }, baseSpaces, heightSpaces);
    // A design that is present is only chosen, so pressing the same preset again adds no second
    // copy.
    if (!present) onChange(editVariant(variantId, addGridTemplate(chosen)));
    setChosenId(chosen.id);
  };

  return (
    <HeadedGroup
      title={uiText('Cuadrícula')}
      description="Primero elige la cantidad de espacios en base × altura. El dibujo se repetirá igual en todas las hojas; tú defines cantidades, operaciones y descuentos."
    >
      <GridPresets onChoose={choosePreset} />
      {template ? (
        <>
          <GridTemplates templates={templates} chosenId={template.id} onChoose={setChosenId} />
          <TemplateCuts
            template={template}
            usages={usages.filter(({ templateId }) => templateId === template.id)}
            {...cuts}
          />
        </>
      ) : (
        <AppText tone="muted">Agrega una plantilla para configurar sus cortes.</AppText>
      )}
    </HeadedGroup>
  );
});

interface TemplateCutsProps extends Omit<GridSectionProps, 'templates'> {
  template: CustomGridTemplate;
}

function TemplateCuts({ template, usages, ...cuts }: TemplateCutsProps) {
  const { variantId, leafCount, profiles, onChange } = cuts;
  const { primary } = useColors();
  // New cuts take the first profile; the user can change it on the card. Without profiles both add
  // buttons are disabled.
  const [first] = profiles;

  // Also disabled when the design has nothing to draw in this orientation, so no cut is added for
  // bars that the design doesn't have.
  const addButton = (orientation: CustomOrientation, label: string) => (
    <AddButton
      label={label}
      disabled={!first || visualGridCount(template, orientation) === 0}
      onPress={() =>
        first &&
        onChange(
          editVariant(variantId, (variant, line) => {
            // Built inside the edit, from the variant and line that it receives, so a second press
            // before a redraw already sees the cut that the first one added. The design and the
            // profile are those that were drawn.
            const usage = createTemplateGridUsage(line, variant, template, first.id, orientation);
            // addUsage returns a function on the variant, which is applied at once to give the
            // changed variant.
            return addUsage('gridUsages', usage)(variant);
          }),
        )
      }
      className="flex-1"
    />
  );

  return (
    <View className="gap-3">
      <View className="flex-row items-center">
        <View className="flex-1">
          <AppText look="heading" role="heading">
            {`Plantilla ${gridTemplateLabel(template)}`}
          </AppText>
          <AppText look="caption" tone="muted">
            {`Vista repetida en las ${leafCount} hojas de esta modulación.`}
          </AppText>
        </View>
        <IconButton
          icon="delete-outline"
          tone="error"
          label="Eliminar plantilla"
          onPress={() => onChange(editVariant(variantId, removeGridTemplate(template.id)))}
        />
      </View>
      <CustomGridTemplatePreview template={template} leafCount={leafCount} accent={primary} />
      {usages.map((usage) => (
        <GridCard key={usage.id} usage={usage} template={template} {...cuts} />
      ))}
      <View className="flex-row gap-2">
        {addButton('horizontal', 'Perfil horizontal')}
        {addButton('vertical', 'Perfil vertical')}
      </View>
    </View>
  );
}

/**
 * One usage takes the place of the list: a memoized card that got the list would be redrawn with
 * it, as the filter makes a new array each time.
 */
type GridCardProps = Omit<TemplateCutsProps, 'usages'> & { usage: CustomGridUsage };

/**
 * Redrawn only when its own usage or a shared prop changes. The variant id and onChange are taken
 * out here, because GridUsageCard gets edits that are already bound to this usage.
 */
const GridCard = memo(function GridCard({ usage, variantId, onChange, ...shown }: GridCardProps) {
  // The hook is the reason for a component per cut: called inside the map over usages, the number
  // of hooks would change with the number of cuts, which React doesn't allow.
  const edits = useUsageEdits(variantId, 'gridUsages', usage.id, onChange);
  return <GridUsageCard {...shown} usage={usage} {...edits} />;
});

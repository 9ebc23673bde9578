/*
 * Lists the glass usages of one variant as cards and appends another one on request. Each card
 * gets its change and delete functions from useUsageEdits, bound to the id of its usage. All edits
 * go up through onChange, and the list is redrawn from the usages that the parent passes next.
 */
import { memo } from 'react';
import { AddButton } from '@/components/ui/add-button';
import { HeadedGroup } from '@/components/ui/headed-group';
import { createSimplifiedPanelUsage } from '@/lib/custom-lines/builder/usages';
import { addUsage, editVariant } from '@/lib/custom-lines/builder/variant-edits';
import type { CustomGlassUsage } from '@/lib/custom-lines/types';
import { uiText } from '@/lib/localization/ui-text';
import type { ChangeLine } from '../builder-step';
import type { TestOpening } from '../formulas/formula-result';
import { PanelGeometryCard } from '../usages/panel-geometry-card';
import { useUsageEdits } from './use-usage-edits';

interface PanelSectionProps {
  variantId: string;
  usages: readonly CustomGlassUsage[];
  measures: TestOpening;
  onChange: ChangeLine;
}

/** What fills the leaves. */
export const PanelSection = memo(function PanelSection({ variantId, usages, measures, onChange }: PanelSectionProps) {
  // The new usage is made inside the edit, from the line and variant handed to it, and not from
  // the props of this render, which may be older. addUsage returns a function of the variant,
  // hence the second call.
  const add = () =>
    onChange(
      editVariant(variantId, (variant, line) =>
        addUsage('glassUsages', createSimplifiedPanelUsage(line, variant))(variant),
      ),
    );
  return (
    <HeadedGroup
      title={uiText('Panel de relleno')}
      description={uiText('Configura la geometría; Vidrio, Acrílico o Duela se elige al cotizar.')}
    >
      {usages.map((usage) => (
        <PanelCard key={usage.id} variantId={variantId} usage={usage} measures={measures} onChange={onChange} />
      ))}
      <AddButton label={uiText('Agregar panel de relleno')} onPress={add} />
    </HeadedGroup>
  );
});

interface PanelCardProps extends Omit<PanelSectionProps, 'usages'> {
  usage: CustomGlassUsage;
}

/**
 * A component of its own because useUsageEdits is a hook, which must not be called in a loop over
 * a list whose length changes.
 */
const PanelCard = memo(function PanelCard({ variantId, usage, measures, onChange }: PanelCardProps) {
  const edits = useUsageEdits(variantId, 'glassUsages', usage.id, onChange);
  return <PanelGeometryCard usage={usage} measures={measures} {...edits} />;
});

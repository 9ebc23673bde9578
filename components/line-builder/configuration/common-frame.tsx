/*
 * Lists the frame cuts of a line as numbered cards and lets them be added, edited and removed. The
 * cuts are read through commonFrameUsages, and each change goes back through onChange as an edit
 * of the line. Editing and removing name a cut by its id alone; only adding needs a variant and a
 * profile to start from.
 */
import { memo, useCallback } from 'react';
import { AddButton } from '@/components/ui/add-button';
import { HeadedGroup } from '@/components/ui/headed-group';
import { Notice } from '@/components/ui/notice';
import type { Change } from '@/lib/custom-lines/builder/edits';
import { commonFrameUsages } from '@/lib/custom-lines/builder/frame-usages';
import { addFrameUsage, editFrameUsage, removeFrameUsage } from '@/lib/custom-lines/builder/variant-edits';
import type { CustomLineDefinitionV2, CustomProfile, CustomProfileUsage } from '@/lib/custom-lines/types';
import { uiText } from '@/lib/localization/ui-text';
import type { ChangeLine } from '../builder-step';
import type { TestOpening } from '../formulas/formula-result';
import { PhysicalUsageCard } from '../usages/physical-usage-card';

interface CommonFrameProps {
  line: CustomLineDefinitionV2;
  /** The configuration for which a new cut is made; all get it. */
  variantId: string | undefined;
  profiles: readonly CustomProfile[];
  measures: TestOpening;
  onChange: ChangeLine;
}

/** The cuts of the frame, which all configurations share. */
export function CommonFrame({ line, variantId, profiles, measures, onChange }: CommonFrameProps) {
  // A new cut starts with the first frame profile. Without one the button is disabled and the
  // notice says why; without a variant it is disabled as well, but no notice appears here.
  const [first] = profiles;
  return (
    <HeadedGroup
      title={uiText('Marco común')}
      description={uiText('Se configura una vez y se aplica a todas las modulaciones.')}
    >
      {commonFrameUsages(line).map((usage, index) => (
        <FrameCard
          key={usage.id}
          position={index + 1}
          usage={usage}
          profiles={profiles}
          measures={measures}
          onChange={onChange}
        />
      ))}
      <AddButton
        label={uiText('Agregar perfil al Marco')}
        disabled={!first || !variantId}
        onPress={() => first && variantId && onChange(addFrameUsage(variantId, first))}
      />
      {first ? null : <Notice tone="warning" text={uiText('Agrega primero un perfil de Marco en el Paso 4.')} />}
    </HeadedGroup>
  );
}

interface FrameCardProps {
  /** From 1. */
  position: number;
  /**
   * Its id is the key of the card. When the first of three cuts is removed, the others become 1
   * and 2 but keep their cards and what these hold.
   */
  usage: CustomProfileUsage;
  profiles: readonly CustomProfile[];
  measures: TestOpening;
  onChange: ChangeLine;
}

/**
 * The memo helps only while profiles, measures and onChange stay the same references, so the
 * parent has to keep them stable.
 */
const FrameCard = memo(function FrameCard({ position, usage, profiles, measures, onChange }: FrameCardProps) {
  const { id } = usage;
  // Binds edits to this one cut, so the card can change a usage without knowing the line. It stays
  // the same function until the id or onChange changes.
  const change = useCallback<Change<CustomProfileUsage>>((edit) => onChange(editFrameUsage(id, edit)), [id, onChange]);
  return (
    <PhysicalUsageCard
      title={`Perfil de Marco ${position}`}
      usage={usage}
      profiles={profiles}
      measures={measures}
      onChange={change}
      onDelete={() => onChange(removeFrameUsage(id))}
    />
  );
});

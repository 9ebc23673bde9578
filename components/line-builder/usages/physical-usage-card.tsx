import type { Change } from '@/lib/custom-lines/builder/edits';
import { editCut, editCutFormula, shownFormula, shownOrientation } from '@/lib/custom-lines/builder/usage-edits';
import type { CustomProfile, CustomProfileUsage } from '@/lib/custom-lines/types';
import { uiText } from '@/lib/localization/ui-text';
import { CustomFormulaBuilder } from '../formulas/formula-builder';
import type { TestOpening } from '../formulas/formula-result';
import { OrientationControl } from './orientation-control';
import { ProfileSelector } from './profile-selector';
import { UsageCard } from './usage-card';
import { UsageQuantity } from './usage-quantity';

interface PhysicalUsageCardProps {
  title: string;
  usage: CustomProfileUsage;
  /** Those on offer. */
  profiles: readonly CustomProfile[];
  measures: TestOpening;
  onChange: Change<CustomProfileUsage>;
  onDelete: () => void;
}

/** One cut of the frame, a leaf or another part: of which profile, how it lies, how many, and how long. */
export function PhysicalUsageCard({ title, usage, profiles, measures, onChange, onDelete }: PhysicalUsageCardProps) {
  const change: Change<CustomProfileUsage> = (edit) => onChange(editCut(edit));
  return (
    <UsageCard title={title} deleteLabel={`Eliminar ${title}`} onDelete={onDelete}>
      <ProfileSelector
        profiles={profiles}
        selectedId={usage.profileId}
        onSelect={(profileId) => change((latest) => ({ ...latest, profileId }))}
      />
      <OrientationControl
        orientation={shownOrientation(usage)}
        onChange={(orientation) => change((latest) => ({ ...latest, orientation }))}
      />
      <UsageQuantity label={uiText('Cantidad')} usage={usage} onChange={change} />
      <CustomFormulaBuilder
        formula={shownFormula(usage)}
        measures={measures}
        lockVariable
        onChange={(edit) => onChange(editCutFormula(edit))}
      />
    </UsageCard>
  );
}

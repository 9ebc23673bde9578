/*
 * Lets the user edit one cut of a profile and keeps no state: `useCutEdits` turns a pick or an
 * entry into an edit of the usage, which goes to `onChange`. Orientation and formula are drawn as
 * `shownOrientation` and `shownFormula` give them, not straight from the fields of `usage`.
 */
import type { Change } from '@/lib/custom-lines/builder/edits';
import { shownFormula, shownOrientation } from '@/lib/custom-lines/builder/usage-edits';
import type { CustomProfile, CustomProfileUsage } from '@/lib/custom-lines/types';
import { uiText } from '@/lib/localization/ui-text';
import { CustomFormulaBuilder } from '../formulas/formula-builder';
import type { TestOpening } from '../formulas/formula-result';
import { OrientationControl } from './orientation-control';
import { ProfileSelector } from './profile-selector';
import { UsageCard } from './usage-card';
import { UsageQuantity } from './usage-quantity';
import { useCutEdits } from './use-cut-edits';

interface PhysicalUsageCardProps {
  /**
   * Both the heading and the end of the bin's spoken name: "Marco" gives "Eliminar Marco".
   */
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
  // These four are rebuilt only when `onChange` changes. With a stable `onChange` and the same
  // `profiles`, the memoized `ProfileSelector` and `OrientationControl` are skipped while the user
  // types a quantity or a formula.
  const { change, chooseProfile, turn, changeFormula } = useCutEdits(onChange);
  return (
    <UsageCard title={title} deleteLabel={`Eliminar ${title}`} onDelete={onDelete}>
      <ProfileSelector profiles={profiles} selectedId={usage.profileId} onSelect={chooseProfile} />
      <OrientationControl orientation={shownOrientation(usage)} onChange={turn} />
      <UsageQuantity label={uiText('Cantidad')} usage={usage} onChange={change} />
      <CustomFormulaBuilder formula={shownFormula(usage)} measures={measures} lockVariable onChange={changeFormula} />
    </UsageCard>
  );
}

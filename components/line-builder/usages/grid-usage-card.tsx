/*
 * Lets the user edit one cut of a grid: its profile, orientation, quantity and length formula. No
 * state is kept here: what is drawn comes from `usage`, and a change goes up to `onChange` as an
 * edit, a function from the latest usage to the next. Profile, quantity and formula go through
 * `useCutEdits`, whereas a turn is built here because it also needs the design.
 */
import { useCallback } from 'react';
import { AppText } from '@/components/ui/app-text';
import type { Change } from '@/lib/custom-lines/builder/edits';
import { shownFormula, shownOrientation, turnGridUsage } from '@/lib/custom-lines/builder/usage-edits';
import { visualGridCount } from '@/lib/custom-lines/grid-templates';
import type { CustomGridTemplate, CustomGridUsage, CustomOrientation, CustomProfile } from '@/lib/custom-lines/types';
import { uiText } from '@/lib/localization/ui-text';
import { CustomFormulaBuilder } from '../formulas/formula-builder';
import type { TestOpening } from '../formulas/formula-result';
import { OrientationControl } from './orientation-control';
import { ProfileSelector } from './profile-selector';
import { UsageCard } from './usage-card';
import { UsageQuantity } from './usage-quantity';
import { useCutEdits } from './use-cut-edits';

interface GridUsageCardProps {
  usage: CustomGridUsage;
  /** The design that the cut belongs to. */
  template: CustomGridTemplate;
  /**
   * Written into the caption beside the count for one leaf, not multiplied with it: 2 dividers and
   * 3 leaves read "2 divisor(es) por hoja · repetido en 3 hoja(s)".
   */
  leafCount: number;
  profiles: readonly CustomProfile[];
  measures: TestOpening;
  onChange: Change<CustomGridUsage>;
  onDelete: () => void;
}

/** One cut of a grid design: how many are drawn follows the design, how many are cut is the workshop's. */
export function GridUsageCard({
  usage,
  template,
  leafCount,
  profiles,
  measures,
  onChange,
  onDelete,
}: GridUsageCardProps) {
  // The control and the caption both take this value, not `usage.orientation`, so the dividers are
  // counted for the direction that is marked.
  const orientation = shownOrientation(usage);
  const { change, chooseProfile, changeFormula } = useCutEdits(onChange);
  // The `turn` of `useCutEdits` knows nothing of the design, so it is not used here.
  // `OrientationControl` is memoized: a new function at each render would draw it again with every
  // digit typed elsewhere in the card.
  const turn = useCallback(
    (chosen: CustomOrientation) => onChange(turnGridUsage(template, chosen)),
    [onChange, template],
  );
  return (
    <UsageCard title="Perfil de Cuadrícula" deleteLabel={uiText('Eliminar perfil de cuadrícula')} onDelete={onDelete}>
      <ProfileSelector profiles={profiles} selectedId={usage.profileId} onSelect={chooseProfile} />
      <OrientationControl orientation={orientation} onChange={turn} />
      <AppText look="caption" tone="muted">
        {`Vista: ${visualGridCount(template, orientation)} divisor(es) por hoja · repetido en ${leafCount} hoja(s)`}
      </AppText>
      <UsageQuantity label={uiText('Cantidad')} usage={usage} onChange={change} />
      <CustomFormulaBuilder formula={shownFormula(usage)} measures={measures} lockVariable onChange={changeFormula} />
    </UsageCard>
  );
}

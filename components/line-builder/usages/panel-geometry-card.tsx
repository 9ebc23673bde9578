/*
 * Lets the user set the two side formulas of a panel and its quantity, and keeps no state of its
 * own. Base and height go through the same `SideFormula`, which turns an edit of one formula into
 * an edit of the whole usage. The quantity's edit already is one of the usage, so it goes to
 * `onChange` directly.
 */
import { useCallback } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import type { Change } from '@/lib/custom-lines/builder/edits';
import { editPanelFormula, panelFormula, type PanelSide } from '@/lib/custom-lines/builder/usage-edits';
import type { CustomFormula, CustomGlassUsage } from '@/lib/custom-lines/types';
import { uiText } from '@/lib/localization/ui-text';
import { CustomFormulaBuilder } from '../formulas/formula-builder';
import type { TestOpening } from '../formulas/formula-result';
import { UsageCard } from './usage-card';
import { UsageQuantity } from './usage-quantity';

interface PanelGeometryCardProps {
  usage: CustomGlassUsage;
  measures: TestOpening;
  onChange: Change<CustomGlassUsage>;
  onDelete: () => void;
}

/** How large a panel is; what it is made of is chosen with each quotation. */
export function PanelGeometryCard({ usage, measures, onChange, onDelete }: PanelGeometryCardProps) {
  // In both `SideFormula`s, `side` must be the same key that `panelFormula` reads. One decides
  // what is written and the other what is shown: with different keys, typing in the base would
  // change the height.
  return (
    <UsageCard
      title={uiText('Panel de relleno')}
      description={uiText('Sólo define geometría. El material se elegirá al cotizar.')}
      deleteLabel={uiText('Eliminar panel')}
      onDelete={onDelete}
    >
      <SideFormula
        title={uiText('Base del panel')}
        side="widthFormula"
        formula={panelFormula(usage, 'widthFormula')}
        measures={measures}
        onChange={onChange}
      />
      <SideFormula
        title={uiText('Altura del panel')}
        side="heightFormula"
        formula={panelFormula(usage, 'heightFormula')}
        measures={measures}
        onChange={onChange}
      />
      <UsageQuantity label={uiText('Cantidad de paneles')} usage={usage} onChange={onChange} />
    </UsageCard>
  );
}

/**
 * `onChange` is still the one of the whole usage, as on the card; `SideFormula` narrows it to its
 * own formula.
 */
interface SideFormulaProps extends Pick<PanelGeometryCardProps, 'measures' | 'onChange'> {
  title: string;
  side: PanelSide;
  formula: CustomFormula;
}

function SideFormula({ title, side, formula, measures, onChange }: SideFormulaProps) {
  // Typing in the base gives an edit of a `CustomFormula`; `editPanelFormula('widthFormula',
  // edit)` makes it an edit of the `CustomGlassUsage`. It is handed on as a function and not
  // applied here, so the owner of the usage decides which value it starts from, which need not be
  // the one drawn last.
  const change = useCallback<Change<CustomFormula>>((edit) => onChange(editPanelFormula(side, edit)), [side, onChange]);
  return (
    <View role="group" aria-label={title} className="gap-2">
      <AppText look="label">{title}</AppText>
      <CustomFormulaBuilder formula={formula} measures={measures} lockVariable onChange={change} />
    </View>
  );
}

import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import type { Change } from '@/lib/custom-lines/builder/edits';
import { editPanelFormula, panelFormula, type PanelSide } from '@/lib/custom-lines/builder/usage-edits';
import type { CustomGlassUsage } from '@/lib/custom-lines/types';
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
  const sideBuilder = (side: PanelSide, title: string) => (
    <View role="group" aria-label={title} className="gap-2">
      <AppText look="label">{title}</AppText>
      <CustomFormulaBuilder
        formula={panelFormula(usage, side)}
        measures={measures}
        lockVariable
        onChange={(edit) => onChange(editPanelFormula(side, edit))}
      />
    </View>
  );
  return (
    <UsageCard
      title={uiText('Panel de relleno')}
      description={uiText('Sólo define geometría. El material se elegirá al cotizar.')}
      deleteLabel={uiText('Eliminar panel')}
      onDelete={onDelete}
    >
      {sideBuilder('widthFormula', uiText('Base del panel'))}
      {sideBuilder('heightFormula', uiText('Altura del panel'))}
      <UsageQuantity label={uiText('Cantidad de paneles')} usage={usage} onChange={onChange} />
    </UsageCard>
  );
}

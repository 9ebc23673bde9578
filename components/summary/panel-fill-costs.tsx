/*
 * Shows the plank cuts of the current piece, their cost, and the choice between charging by metres
 * or by whole bars. Two scopes meet here: the cuts come for one unit and are multiplied by
 * `units`, while the bar totals and the amounts of both charge methods cover the whole quotation
 * and are shown as they come. A chosen method goes out through `onMethodChange` and returns in
 * `state`, which marks the selected button. A piece without planks renders nothing.
 */
import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { CostLine } from '@/components/ui/cost-line';
import { PressArea } from '@/components/ui/press-area';
import { pressedState } from '@/components/ui/pressed-state';
import { useColors } from '@/components/ui/use-colors';
import { useFormats } from '@/components/ui/use-formats';
import type { CuttingOrderPlanks } from '@/lib/documents/types';
import { DUELA_MODULE_HEIGHT_CM, isDuelaFill } from '@/lib/engine/fill/panel-fill';
import type { PieceCalculation } from '@/lib/engine/piece-types';
import type { PanelFillChargeMethod } from '@/lib/engine/types';
import { uiText } from '@/lib/localization/ui-text';
import { finishLabel } from '@/lib/quote/labels';
import type { QuoteState } from '@/lib/quote/types';
import { describeEqualPieces } from '@/lib/summary/piece-description';

interface PanelFillCostsProps {
  state: Pick<QuoteState, 'panelFillType' | 'panelFillColor' | 'panelFillChargeMethod'>;
  calculation: Pick<PieceCalculation, 'panelFill' | 'panelFillAreas'>;
  /** Of the whole quotation. */
  planksToCut: CuttingOrderPlanks;
  /** Of the whole quotation too, by how this piece would be charged. */
  costByMethod: Record<PanelFillChargeMethod, number>;
  /**
   * Scales the cuts and the plank total of this piece. `cost` already includes the units and must
   * not be multiplied again.
   */
  units: number;
  /** For all units. */
  cost: number;
  onMethodChange: (method: PanelFillChargeMethod) => void;
}

/** The planks of the current piece, and how planks are charged. */
export function PanelFillCosts(props: PanelFillCostsProps) {
  const { state, calculation, planksToCut, units, cost } = props;
  const { measure, money } = useFormats();
  // Planks can come from the fill chosen for the piece or from a single area with its own
  // material, so one "duela" area is enough even when the general fill is something else.
  const hasPlanks =
    isDuelaFill(state.panelFillType) || calculation.panelFillAreas.some(({ material }) => material === 'duela');
  // This return has to stay below the `useFormats` call: React needs the same hooks in the same
  // order on each render, also when the piece gains or loses its planks.
  if (!hasPlanks) return null;

  const { cuts, totalDuelas } = calculation.panelFill;
  // Only "duela_sencilla" gets the single label; any other value that reaches this line reads as
  // double view.
  const kind = state.panelFillType === 'duela_sencilla' ? uiText('Duela sencilla') : uiText('Duela doble vista');
  // With 3 units, a cut with a count of 4 shows "x12" and 10 planks per unit become a total of 30.
  // The closing line with metres and bars is not scaled, because `planksToCut` already covers the
  // quotation. The openings are numbered by their place in `cuts`, starting at 1.
  return (
    <>
      <CostLine
        label={uiText('Panel de relleno')}
        details={[`${kind} · ${finishLabel(state.panelFillColor)}`]}
        amount={money(cost)}
      />
      <View className="gap-2 rounded-xl border border-border p-3">
        <AppText look="label">{uiText('Cortes de Duela')}</AppText>
        <AppText look="caption" tone="muted">
          {`${uiText('Horizontal: módulos según el alto y cortes al ancho. Vertical: módulos según el ancho y cortes al alto. Cada módulo cubre ')}${measure(DUELA_MODULE_HEIGHT_CM)}.`}
        </AppText>
        {cuts.map(({ orientation, length, count }, index) => (
          <View key={index} className="flex-row items-center gap-3">
            <AppText className="flex-1">
              {`${uiText('Hueco ')}${index + 1} · ${orientation === 'vertical' ? uiText('vertical') : uiText('horizontal')}`}
            </AppText>
            <AppText look="label" tone="primary">
              {measure(length)}
            </AppText>
            <AppText className="min-w-10 text-right">{`x${count * units}`}</AppText>
          </View>
        ))}
        <AppText look="label">
          {`${uiText('Total de esta pieza: ')}${totalDuelas * units}${uiText(' duelas para ')}${describeEqualPieces(units)}.`}
        </AppText>
        <ChargeMethods {...props} />
        <AppText look="caption" tone="muted">
          {`${planksToCut.totalDuelas}${uiText(' duelas · ')}${planksToCut.totalLinear.toFixed(2)} m · ${planksToCut.totalBars}${uiText(' barras optimizadas en todo el proyecto')}`}
        </AppText>
      </View>
    </>
  );
}

/** The amounts are those of the whole quotation: its pieces share bars, so the user sees what the choice is worth. */
function ChargeMethods({ state, costByMethod, onMethodChange }: PanelFillCostsProps) {
  // Both amounts stay visible whichever method is selected, so the user can compare them before
  // switching.
  return (
    <View role="group" aria-label={uiText('Método de cobro')} className="gap-2">
      <AppText look="label">{uiText('Método de cobro')}</AppText>
      <View className="flex-row gap-2">
        <ChargeMethod
          label={uiText('Solo metros')}
          amount={costByMethod.linear}
          selected={state.panelFillChargeMethod === 'linear'}
          onPress={() => onMethodChange('linear')}
        />
        <ChargeMethod
          label={uiText('Barras completas')}
          amount={costByMethod.bars}
          selected={state.panelFillChargeMethod === 'bars'}
          onPress={() => onMethodChange('bars')}
        />
      </View>
    </View>
  );
}

interface ChargeMethodProps {
  label: string;
  amount: number;
  selected: boolean;
  onPress: () => void;
}

/**
 * Spoken label and visible text carry the same amount, and `pressedState` is given the selection
 * too, so the choice does not depend on colour alone.
 */
function ChargeMethod({ label, amount, selected, onPress }: ChargeMethodProps) {
  const { money } = useFormats();
  const { primary, border } = useColors();
  const tone = selected ? 'primary' : 'foreground';
  // The background appends "14" to the primary colour as two hex digits of opacity, 20 of 255 or
  // about 8%. This holds only while `primary` is a six-digit hex string; a named or rgb() colour
  // would become invalid.
  return (
    <PressArea
      aria-label={`${label}, ${money(amount)}`}
      {...pressedState(selected)}
      onPress={onPress}
      className="min-h-14 flex-1 items-center justify-center gap-0.5 rounded-xl border px-2 py-2"
      style={{ borderColor: selected ? primary : border, backgroundColor: selected ? `${primary}14` : undefined }}
    >
      <AppText look="caption" tone={tone} className="text-center">
        {label}
      </AppText>
      <AppText look="label" tone={tone}>
        {money(amount)}
      </AppText>
    </PressArea>
  );
}

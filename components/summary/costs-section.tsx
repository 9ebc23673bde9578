/*
 * Lays out costs and prices in three blocks that share one set of props. PieceCosts breaks down
 * the displayed piece's cost, PiecePrices sets its price beside the recommended and minimum ones,
 * and QuotationTotals goes from the subtotal to the final price. Nearly all amounts arrive already
 * calculated; the code here mainly chooses which lines appear and formats them. Switching the tax,
 * changing the panel charge method and taking today's price go back through callbacks in the
 * props.
 */
import { View } from 'react-native';
import { useLocalization } from '@/components/providers/localization-provider';
import { AppText } from '@/components/ui/app-text';
import { Button } from '@/components/ui/button';
import { CostLine } from '@/components/ui/cost-line';
import { SectionCard } from '@/components/ui/section-card';
import { SwitchRow } from '@/components/ui/switch-row';
import { useFormats } from '@/components/ui/use-formats';
import { profilesWithoutPrice } from '@/lib/engine/aluminum-cost';
import { clampEqualPieces } from '@/lib/engine/equal-pieces';
import { uiText } from '@/lib/localization/ui-text';
import { finishLabel } from '@/lib/quote/labels';
import { glassCostDetails, glassCostLabel, hasGlassCost } from '@/lib/summary/glass-cost-line';
import { isOldPrice } from '@/lib/summary/price-of-today';
import { InternalFramesCost } from './internal-frames-cost';
import { PanelFillCosts } from './panel-fill-costs';
import type { Summary } from './use-summary';

/**
 * Picked from Summary so that the names and types follow it: renaming a field there fails to
 * compile here instead of leaving a line without its value.
 */
type CostsSectionProps = Pick<
  Summary,
  | 'state'
  | 'settings'
  | 'calculation'
  | 'displayedPiece'
  | 'priceOfToday'
  | 'linePriceById'
  | 'takePriceOfToday'
  | 'quoteTotals'
  | 'totalUnits'
  | 'terms'
  | 'setTaxActive'
  | 'planksToCut'
  | 'plankCosts'
  | 'setPanelFillChargeMethod'
>;

/** The money: first of the current piece, for all its units, then of the whole quotation. */
export function CostsSection(props: CostsSectionProps) {
  return (
    <SectionCard title={uiText('Costos')}>
      <PieceCosts {...props} />
      <Divider />
      <PiecePrices {...props} />
      <Divider />
      <QuotationTotals {...props} />
    </SectionCard>
  );
}

const Divider = () => <View className="h-px bg-border" />;

function PieceCosts(props: CostsSectionProps) {
  const { state, settings, calculation, displayedPiece, planksToCut, plankCosts, setPanelFillChargeMethod } = props;
  const { t } = useLocalization();
  const { money } = useFormats();
  // The piece's quantity goes through the clamp before use, and the same unit count then serves
  // the glass details, the panel fill and the internal frames.
  const units = clampEqualPieces(displayedPiece.pieza.cantidad);
  // Door accessories may be absent from a piece. The default of 0 lets the comparison further down
  // hide the line instead of working on undefined.
  const { costoColorExtra, costoAccesoriosPuerta = 0, costoMosquitero } = displayedPiece;
  // Names the profiles listed under the aluminum line as having no price per bar. An empty list
  // gives no detail line at all.
  const unpriced = profilesWithoutPrice(calculation.cortes, state, settings);
  // Aluminum and hardware lines are shown even at 0, while color, door accessories and mosquito
  // screen need an amount above 0. Glass is decided by hasGlassCost instead, so its line can
  // appear with a zero amount. The amounts come from displayedPiece, but the color and glass
  // labels come from state.
  return (
    <>
      <CostLine
        label={t('quote.aluminum')}
        details={unpriced.length > 0 ? [`${uiText('Sin precio por barra: ')}${unpriced.join(', ')}`] : []}
        amount={money(displayedPiece.costoAluminio)}
      />
      {costoColorExtra > 0 ? (
        <CostLine label={`${uiText('Color (')}${finishLabel(state.colorAluminio)})`} amount={money(costoColorExtra)} />
      ) : null}
      {hasGlassCost(state, calculation) ? (
        <CostLine
          label={glassCostLabel(state)}
          details={glassCostDetails(state, calculation, units, money)}
          amount={money(displayedPiece.costoVidrio)}
        />
      ) : null}
      <PanelFillCosts
        state={state}
        calculation={calculation}
        planksToCut={planksToCut}
        costByMethod={plankCosts}
        units={units}
        cost={displayedPiece.costoPanelRelleno ?? 0}
        onMethodChange={setPanelFillChargeMethod}
      />
      <CostLine label={t('quote.hardware')} amount={money(displayedPiece.costoHerrajes)} />
      {costoAccesoriosPuerta > 0 ? (
        <CostLine label={uiText('Accesorios de puerta')} amount={money(costoAccesoriosPuerta)} />
      ) : null}
      <InternalFramesCost calculation={calculation} units={units} />
      {costoMosquitero > 0 ? <CostLine label={uiText('Mosquitero')} amount={money(costoMosquitero)} /> : null}
    </>
  );
}

function PiecePrices(props: CostsSectionProps) {
  const { settings, calculation, displayedPiece, priceOfToday, linePriceById, takePriceOfToday } = props;
  const { money } = useFormats();
  const { pieza, precioRecomendado } = displayedPiece;
  // The line price is looked up by piece id, and a piece that isn't in the map counts as 0.
  const price = linePriceById.get(pieza.id) ?? 0;
  // What the line price holds beyond the piece's own recommended price. With a line price of 1200
  // and a recommended price of 1000 this is 200. It is added to today's price on the button, so a
  // priceOfToday of 1100 is offered as 1300, comparable with the price shown above it.
  const otherExpenses = price - precioRecomendado;
  // Decides both the label and the button: an old price is called saved, because the current
  // profit percentage need not explain it. The button also requires customError to be null, so no
  // new price is offered while the calculation reports an error.
  const isOld = isOldPrice(displayedPiece, priceOfToday);
  return (
    <>
      <CostLine strong label={uiText('Costo Total')} amount={money(displayedPiece.costoTotal)} />
      <CostLine
        strong
        tone="primary"
        label={isOld ? uiText('Precio guardado') : `${uiText('Precio Recomendado (')}${settings.porcentajeUtilidad}%)`}
        amount={money(price)}
      />
      {isOld && calculation.customError === null ? (
        <Button
          kind="secondary"
          label={`${uiText('Usar precio de hoy: ')}${money(priceOfToday + otherExpenses)}`}
          onPress={takePriceOfToday}
        />
      ) : null}
      <CostLine
        tone="error"
        label={`${uiText('Precio Mínimo (')}${settings.porcentajeMinimo}%)`}
        amount={money(displayedPiece.precioMinimo)}
      />
    </>
  );
}

function QuotationTotals({ quoteTotals, totalUnits, terms, setTaxActive }: CostsSectionProps) {
  const { t } = useLocalization();
  const { money } = useFormats();
  const { baseAmount, otherExpenses, additionalConcepts, discountAmount, taxAmount, total } = quoteTotals;
  // The lines follow the order of the sum: pieces with other expenses, concepts, discount, tax,
  // total. For example, 1000 of pieces and 200 of expenses show as 1200 under the longer label.
  // The signs are only text put before the formatted amounts, and the total is taken from
  // quoteTotals as it is. With the tax off, its row keeps the switch but shows no amount.
  return (
    <>
      <CostLine
        strong
        label={otherExpenses > 0 ? uiText('Subtotal de piezas y gastos') : uiText('Subtotal de piezas')}
        amount={money(baseAmount + otherExpenses)}
      />
      {additionalConcepts.map(({ concepto, monto }, index) => (
        // Two concepts may have the same text.
        <CostLine key={`${index} ${concepto}`} label={concepto} amount={`+${money(monto)}`} />
      ))}
      {discountAmount > 0 ? (
        <CostLine
          strong
          tone="error"
          label={t('document.discount')}
          amount={`-${money(discountAmount)}`}
          testID="quote-discount-amount"
        />
      ) : null}
      <SwitchRow
        label={`${uiText('IVA (')}${terms.taxPercent}%)`}
        description={terms.summaryIvaActivo ? `+${money(taxAmount)}` : undefined}
        value={terms.summaryIvaActivo}
        onValueChange={setTaxActive}
      />
      <View className="flex-row flex-wrap items-center justify-between gap-x-3 rounded-xl bg-primary px-4 py-3">
        <AppText look="label" tone="onFill">
          {uiText('PRECIO FINAL')}
          {totalUnits > 1 ? ` (${totalUnits} ${uiText('piezas')})` : ''}
        </AppText>
        <AppText look="title" tone="onFill" testID="quote-final-price">
          {money(total)}
        </AppText>
      </View>
    </>
  );
}

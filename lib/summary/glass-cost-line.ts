/*
 * Decides whether a piece has a cost line for its panes, how that line is called and which texts
 * explain its amount. The three exported functions share no state and only read the piece and its
 * calculation. Area, rate and processes are explained just for a custom bundle, while the layers
 * of laminated glass can follow for other pieces too.
 */
import type { CustomPieceBundle } from '@/lib/custom-lines/piece-types';
import { formatLaminatedComposition, formatLaminatedLayerProcesses } from '@/lib/engine/glass/laminated-glass';
import type { PieceCalculation } from '@/lib/engine/piece-types';
import type { GlassProcesses } from '@/lib/engine/types';
import { uiText } from '@/lib/localization/ui-text';
import type { QuoteState } from '@/lib/quote/types';

type Panes = Pick<
  QuoteState,
  'producto' | 'panelFillType' | 'tipoVidrio' | 'espesorVidrio' | 'laminado' | 'laminadoConfig'
>;

/** Whether the piece has panes to pay for; planks have a line of their own. */
export function hasGlassCost(
  { producto, panelFillType }: Panes,
  { panelFillAreas }: Pick<PieceCalculation, 'panelFillAreas'>,
): boolean {
  // One area of glass in a grid is enough, whatever fills the rest.
  return (
    panelFillType === 'vidrio' ||
    (producto === 'cancel_bano' && panelFillType === 'plastico') ||
    panelFillAreas.some(({ material }) => material === 'vidrio')
  );
}

/**
 * Plastic is asked for first, so a `tipoVidrio` of acrylic doesn't matter then.
 */
export function glassCostLabel({ panelFillType, tipoVidrio }: Panes): string {
  if (panelFillType === 'plastico') return uiText('Plástico');
  return tipoVidrio === 'acrilico' ? uiText('Acrílico') : uiText('Vidrio');
}

/** What the price of the panes is made of, a text for each line. */
export function glassCostDetails(
  piece: Panes,
  { customBundle, costoVidrioPlastico }: Pick<PieceCalculation, 'customBundle' | 'costoVidrioPlastico'>,
  units: number,
  money: (amount: number) => string,
): string[] {
  const details = customBundle ? customGlassDetails(piece, customBundle, costoVidrioPlastico, units, money) : [];
  // Both the flag and the configuration are needed, as a configuration can be there while
  // `laminado` is off.
  if (piece.producto !== 'cancel_bano' && piece.laminado && piece.laminadoConfig) {
    details.push(
      `${uiText('Laminado')} ${formatLaminatedComposition(piece.laminadoConfig)}`,
      ...formatLaminatedLayerProcesses(piece.laminadoConfig),
    );
  }
  return details;
}

function customGlassDetails(
  piece: Panes,
  { glass }: CustomPieceBundle,
  glassCost: number,
  units: number,
  money: (amount: number) => string,
): string[] {
  // The rate divides the cost by the bundle's own area, and only the area shown is multiplied by
  // the units: 1.5 m² that cost 900 give, for 2 units, 3.0000 m² at 600 each.
  const areaM2 = glass.reduce((sum, pane) => sum + pane.areaM2, 0);
  // The first pane speaks for all of them: kind, thickness and processes are read from its
  // reference.
  const reference = glass[0]?.reference;
  // Written as a negation so that NaN is caught along with zero, before the division below.
  if (!(areaM2 > 0) || !reference) return [];
  return [
    `${(areaM2 * units).toFixed(4)} m² × ${money(glassCost / areaM2)}/m²`,
    `${uiText('Tarifa aplicada: ')}${reference.type ?? piece.tipoVidrio} ${reference.thicknessMm ?? piece.espesorVidrio} mm`,
    `${uiText('Procesos: ')}${processNames(reference).join(' + ') || uiText('Sin procesos adicionales')}`,
  ];
}

/**
 * A process that is off leaves false or undefined, which the filter drops.
 */
const processNames = ({ esmerilado, templado, laminado, insulado }: Partial<GlassProcesses>): string[] =>
  [
    esmerilado && uiText('Esmerilado'),
    templado && uiText('Templado'),
    laminado && uiText('Laminado'),
    insulado && uiText('Insulado'),
  ].filter((name) => typeof name === 'string');

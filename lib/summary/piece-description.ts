import type { LoadedCustomLine } from '@/lib/engine/piece-types';
import { uiText } from '@/lib/localization/ui-text';
import { productLabel, SUMMARY_BATH_LABELS, SUMMARY_GRID_SYSTEM_LABELS, lineLabel } from '@/lib/quote/labels';
import type { QuoteState } from '@/lib/quote/types';

/** As 'Ventana Corrediza — Línea Nacional (2")'. A custom line goes by its own names. */
export function describeProduct(state: QuoteState, { customLine, earlierLine }: LoadedCustomLine): string {
  if (state.producto === 'custom_line') {
    if (customLine) return `${customLine.name} — ${customLine.series}`;
    if (earlierLine) return `${earlierLine.nombre} — ${earlierLine.serie || earlierLine.tipoApertura}`;
  }
  return `${productLabel(state)} — ${lineOf(state)}`;
}

function lineOf({ producto, linea, banoConfig, pulgadas }: QuoteState): string {
  if (producto === 'cancel_bano') return uiText(SUMMARY_BATH_LABELS[banoConfig]);
  const line = lineLabel(linea);
  return linea === 'linea_nacional' ? `${line} (${pulgadas === '2_pulgadas' ? 2 : 3}")` : line;
}

/** As "3 piezas iguales". One has no equals. */
export const describeEqualPieces = (count: number): string =>
  count === 1 ? `1 ${uiText('pieza')}` : `${count} ${uiText('piezas')}${uiText(' iguales')}`;

/** The muntins of a piece with one grid for all its leaves; null without muntins. */
export function describeGrid({ gridConfig, gridSystem1400 }: QuoteState): string | null {
  if (!gridConfig || !(gridConfig.intermediosH > 0 || gridConfig.intermediosV > 0)) return null;
  const system = gridSystem1400 ? ` — ${uiText(SUMMARY_GRID_SYSTEM_LABELS[gridSystem1400])}` : '';
  const across = `${gridConfig.intermediosH}${uiText(' intermedio(s) horizontal(es) + ')}`;
  return `${uiText('Cuadrícula')}${system}: ${across}${gridConfig.intermediosV}${uiText(' intermedio(s) vertical(es)')}`;
}

/** Which fixed panels a piece has, and how high or wide; null for a piece without any. */
export function describeComposite(
  { compositeConfig }: Pick<QuoteState, 'compositeConfig'>,
  measure: (centimeters: number) => string,
): string | null {
  if (!compositeConfig) return null;
  const { tipo, altoFijo, altoFijoInferior, anchoFijo } = compositeConfig;
  const onlyBelow = tipo === 'fijo_inferior';
  const panels: [string, number | undefined][] = [
    [uiText(' — Fijo sup: '), onlyBelow ? 0 : altoFijo],
    [uiText(' — Fijo inf: '), onlyBelow ? altoFijo : altoFijoInferior],
    [uiText(' — Fijo lat: '), anchoFijo],
  ];
  return uiText('Diseño compuesto') + panels.map(([label, size]) => (size ? label + measure(size) : '')).join('');
}

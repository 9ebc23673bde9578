import { ownValue } from '@/lib/records/own-value';
import { roundTo } from '@/lib/records/rounding';
import { getProfessionalValue } from '@/lib/settings/professional';
import type { AppSettings } from '@/lib/settings/types';
import { calcHoja3500Horizontal } from '../cuts/series-3500-cuts';
import { calcHoja8500, calcHojaAbatible } from '../cuts/series-leaf-sizes';
import type { GlassCalc, GlassCutDetail, GlassType, ProductId, SeriesProductId } from '../types';
import { glassOfOpening, pane, shareOfEach } from './piece-glass';

type GlassChoice = [
  type: GlassType,
  esmerilado: boolean,
  templado: boolean,
  laminado: boolean,
  insulado: boolean,
  settings: AppSettings,
];

/** The glass of one unit of a series product; null for every other product. */
export function calcVidrioPorProducto(
  product: ProductId,
  width: number,
  height: number,
  leaves: number,
  ...choice: GlassChoice
): GlassCalc | null {
  return ownValue(SERIES_GLASS, product)?.([width, height], choice, leaves, product) ?? null;
}

type Opening = [width: number, height: number];
type GlassOfProduct = (opening: Opening, choice: GlassChoice, leaves: number, product: ProductId) => GlassCalc;

const ofSeries1400: GlassOfProduct = (opening, choice, _leaves, product) =>
  calcVidrio1400(...opening, product, ...choice);

const SERIES_GLASS: Record<SeriesProductId, GlassOfProduct> = {
  ventana_abatible_1400: ofSeries1400,
  proyectante_1400: ofSeries1400,
  ventana_2hojas_1400: ofSeries1400,
  puerta_1hoja_1400: ofSeries1400,
  puerta_2hojas_1400: ofSeries1400,
  puerta_monumental_1400: ofSeries1400,
  corrediza_3500: (opening, choice, leaves) => calcVidrio3500(...opening, leaves, ...choice),
  fijo_tubular_3500: (opening, choice) => calcVidrio3500(...opening, 1, ...choice, true),
  ventana_1hoja_4000: (opening, choice) => calcVidrio4000(...opening, 1, ...choice),
  ventana_2hojas_4000: (opening, choice) => calcVidrio4000(...opening, 2, ...choice),
  puerta_1hoja_4000: (opening, choice) => calcVidrio4000(...opening, 1, ...choice, true),
  puerta_oscilobatiente_4000: (opening, choice) => calcVidrio4000(...opening, 1, ...choice, true),
  puerta_2hojas_4000: (opening, choice) => calcVidrio4000(...opening, 2, ...choice, true),
  corrediza_8500: (opening, choice, leaves) => calcVidrio8500(...opening, leaves, ...choice),
  puerta_1hoja_serie50: (opening, choice) => calcVidrioSerie50(...opening, 1, ...choice),
  puerta_2hojas_serie50: (opening, choice) => calcVidrioSerie50(...opening, 2, ...choice),
  corrediza_serie80: (opening, choice, leaves) => calcVidrioSerie80(...opening, leaves, ...choice),
};

/** The price is that of the whole opening; the panes share it. */
function glassWithPanes(
  opening: Opening,
  panes: GlassCutDetail,
  choice: readonly [...GlassChoice, unknown?],
): GlassCalc {
  const [type, esmerilado, templado, laminado, insulado, settings] = choice;
  const processes = { esmerilado, templado, laminado, insulado };
  const glass = glassOfOpening(...opening, panes.cantidad, type, processes, settings);
  return {
    ...glass,
    ...shareOfEach(glass.precioTotal, panes.cantidad),
    detalleCortes: [panes],
    aparecerEnOrdenCortes: true,
  };
}

interface Door1400 {
  label: string;
  part: 'p1' | 'p2' | 'pm';
}

const DOORS_1400: Partial<Record<ProductId, Door1400>> = {
  puerta_1hoja_1400: { label: 'Vidrio puerta 1 hoja', part: 'p1' },
  puerta_2hojas_1400: { label: 'Vidrio puerta 2 hojas', part: 'p2' },
  puerta_monumental_1400: { label: 'Vidrio puerta monumental', part: 'pm' },
};

/** Leaves. */
const WINDOWS_1400: Partial<Record<ProductId, 1 | 2>> = {
  ventana_abatible_1400: 1,
  proyectante_1400: 1,
  ventana_2hojas_1400: 2,
};

/** Of a product of another series, the window with one leaf. */
export const calcVidrio1400 = (width: number, height: number, product: ProductId, ...choice: GlassChoice): GlassCalc =>
  glassWithPanes([width, height], panes1400(width, height, product) ?? windowPanes1400(width, height, 1), choice);

/** The panes of leaves without a grid; null for a product of another series. */
export function panes1400(width: number, height: number, product: ProductId): GlassCutDetail | null {
  const door = ownValue(DOORS_1400, product);
  if (door) return doorPanes1400(width, height, door);
  const leaves = ownValue(WINDOWS_1400, product);
  return leaves ? windowPanes1400(width, height, leaves) : null;
}

function windowPanes1400(width: number, height: number, leaves: 1 | 2): GlassCutDetail {
  const leaf = calcHojaAbatible(leaves === 2 ? 'ventana_2hojas_1400' : 'ventana_abatible_1400', width, height);
  const frame = getProfessionalValue(`s1400.v${leaves}_vidrio`);
  return pane('Vidrio ventana', leaf.width - frame, leaf.height - frame, leaves);
}

/** How much smaller the pane of a door is than the gap that it stands in. */
export function panePlay1400(product: ProductId): number {
  const door = ownValue(DOORS_1400, product);
  return door ? getProfessionalValue(`s1400.${door.part}_vidrio_ancho`) : 0;
}

/** Their panes are as wide as the bottom rail leaves them. */
function doorPanes1400(width: number, height: number, { label, part }: Door1400): GlassCutDetail {
  const leaves = part === 'p2' ? 2 : 1;
  const rail = (width - getProfessionalValue(`s1400.${part}_zoclo`)) / leaves;
  const upright = height - getProfessionalValue(`s1400.${part}_hoja_v`);
  return pane(
    label,
    rail - getProfessionalValue(`s1400.${part}_vidrio_ancho`),
    upright - getProfessionalValue(`s1400.${part}_vidrio_alto`),
    leaves,
  );
}

export function calcVidrio3500(
  width: number,
  height: number,
  leaves: number,
  ...choice: [...GlassChoice, fixed?: boolean]
): GlassCalc {
  const fixed = choice[6] ?? false;
  return glassWithPanes(
    [width, height],
    fixed ? pane('Vidrio fijo', width, height, 1) : slidingPanes3500(width, height, leaves),
    choice,
  );
}

function slidingPanes3500(width: number, height: number, leaves: number): GlassCutDetail {
  const leafHeight = height - getProfessionalValue('s3500.hoja_vertical');
  return pane(
    'Vidrio',
    calcHoja3500Horizontal(width, leaves) - getProfessionalValue('s3500.vidrio_ancho'),
    leafHeight - getProfessionalValue('s3500.vidrio_alto'),
    leaves,
  );
}

/** Panes as large as their leaves. */
export function calcVidrio4000(
  width: number,
  height: number,
  leaves: number,
  ...choice: [...GlassChoice, door?: boolean]
): GlassCalc {
  const door = choice[6] ?? false;
  const panes = leaves === 1 ? 1 : 2;
  const product = `${door ? 'puerta' : 'ventana'}_${panes === 1 ? '1hoja' : '2hojas'}_4000` as const;
  const leaf = calcHojaAbatible(product, width, height);
  return glassWithPanes([width, height], pane('Vidrio hoja', leaf.width, leaf.height, panes), choice);
}

export function calcVidrio8500(width: number, height: number, leaves: number, ...choice: GlassChoice): GlassCalc {
  const leaf = calcHoja8500(width, height, leaves);
  const frame = getProfessionalValue('s8500.vidrio');
  // Measured off the leaf as it was cut.
  const panes = pane('Vidrio hoja', roundTo(leaf.width, 2) - frame, roundTo(leaf.height, 2) - frame, leaves);
  return glassWithPanes([width, height], panes, choice);
}

export function calcVidrioSerie50(width: number, height: number, leaves: number, ...choice: GlassChoice): GlassCalc {
  const paneWidth = width - getProfessionalValue('s50.vidrio_ancho');
  const paneHeight = height - getProfessionalValue('s50.vidrio_alto');
  return glassWithPanes([width, height], pane('Vidrio hoja', paneWidth, paneHeight, leaves), choice);
}

export function calcVidrioSerie80(width: number, height: number, leaves: number, ...choice: GlassChoice): GlassCalc {
  const shares = leaves === 3 || leaves === 4 ? leaves : 2;
  const paneWidth = width / shares - getProfessionalValue(`s80.vidrio_ancho_${shares}`);
  const paneHeight = height - getProfessionalValue('s80.vidrio_alto');
  return glassWithPanes([width, height], pane('Vidrio hoja', paneWidth, paneHeight, leaves), choice);
}

/** A casement window by the name of its series; null for a series that has none. */
export function calcVidrioAbatible(
  width: number,
  height: number,
  leaves: number,
  ...[type, esmerilado, templado, laminado, insulado, settings, series]: [...GlassChoice, series: string]
): GlassCalc | null {
  const choice: GlassChoice = [type, esmerilado, templado, laminado, insulado, settings];
  switch (series) {
    case '1400':
      return calcVidrio1400(width, height, leaves === 2 ? 'ventana_2hojas_1400' : 'ventana_abatible_1400', ...choice);
    case '4000':
      return calcVidrio4000(width, height, leaves, ...choice);
    case 'serie50':
      return calcVidrioSerie50(width, height, leaves, ...choice);
    default:
      return null;
  }
}

import { ownValue } from '@/lib/records/own-value';
import type { AppSettings, HardwareTemplate } from '@/lib/settings/types';
import { calcHerrajesVentanaFija } from './hardware-lists';
import type { HardwareLine, ProductId, SeriesProductId } from './types';

/** The hardware of one unit of a series product; an empty list for every other product. */
export function calcHerrajesPorProducto(product: ProductId, leaves: number, settings: AppSettings): HardwareLine[] {
  return ownValue(SERIES_HARDWARE, product)?.(settings, leaves, product) ?? [];
}

type HardwareOfProduct = (settings: AppSettings, leaves: number, product: ProductId) => HardwareLine[];

const ofSeries1400: HardwareOfProduct = (settings, _leaves, product) => calcHerrajes1400(product, settings);

const SERIES_HARDWARE: Record<SeriesProductId, HardwareOfProduct> = {
  ventana_abatible_1400: ofSeries1400,
  proyectante_1400: ofSeries1400,
  ventana_2hojas_1400: ofSeries1400,
  puerta_1hoja_1400: ofSeries1400,
  puerta_2hojas_1400: ofSeries1400,
  puerta_monumental_1400: ofSeries1400,
  corrediza_3500: (settings, leaves) => calcHerrajes3500(leaves, settings),
  fijo_tubular_3500: calcHerrajesFijoTubular3500,
  ventana_1hoja_4000: (settings) => calcHerrajesSerie(settings.herrajes4000Ventana, 1),
  ventana_2hojas_4000: (settings) => calcHerrajesSerie(settings.herrajes4000Ventana, 2),
  puerta_1hoja_4000: (settings) => calcHerrajesSerie(settings.herrajes4000Puerta, 1),
  puerta_2hojas_4000: (settings) => calcHerrajesSerie(settings.herrajes4000Puerta, 2, false, true),
  puerta_oscilobatiente_4000: (settings) => calcHerrajesSerie(settings.herrajes4000Puerta, 1),
  corrediza_8500: (settings, leaves) => calcHerrajesSerie(settings.herrajes8500, leaves, true),
  puerta_1hoja_serie50: (settings) => calcHerrajesSerie(settings.herrajesSerie50, 1),
  puerta_2hojas_serie50: (settings) => calcHerrajesSerie(settings.herrajesSerie50, 2, false, true),
  corrediza_serie80: (settings, leaves) => calcHerrajesSerie(settings.herrajesSerie80, leaves, true),
};

/** The first rule whose text an item's key holds says how many one unit takes; without one it takes the base quantity. */
type QuantityRule = readonly [item: RegExp, quantity: (leaves: number, base: number) => number];

/** Names of the catalogs, capital letters included: "Escuadra Hoja" of one isn't "Escuadras hojas" of another. */
const SLIDING_RULES: readonly QuantityRule[] = [
  [/Carretilla/, (leaves) => 2 * leaves],
  [/Manija|Jaladera/, (leaves) => leaves],
  [/Escuadra Hoja/, (leaves) => 4 * leaves],
  [/Escuadra Marco/, () => 4],
  [/Multipunto|Cremona/, (leaves) => leaves],
  [/Tope/, (leaves) => leaves],
  [/Felpa|Aleta|Empaques/, (leaves, base) => base * leaves],
];

const SWING_RULES: readonly QuantityRule[] = [
  [/Bisagra/, (leaves, base) => base * leaves],
  [/Cremona|Multipunto/, (leaves, base) => base * leaves],
  [/Escuadras Hoja|Escuadra Tetón Hoja/, (leaves) => 4 * leaves],
  [/Escuadras Marco/, () => 4],
  [/Escuadra Tetón Marco/, () => 4],
];

/** The bolt holds the second leaf of a door. */
const boltRule = (bolt: boolean): QuantityRule => [/^Pasador$|:Pasador:/, () => (bolt ? 1 : 0)];

/** Series 4000, 8500, 50 and 80. */
export function calcHerrajesSerie(
  catalog: readonly HardwareTemplate[],
  leaves: number,
  sliding = false,
  bolt = false,
): HardwareLine[] {
  return hardwareLines(catalog, leaves, sliding ? SLIDING_RULES : [boltRule(bolt), ...SWING_RULES]);
}

const RULES_3500: readonly QuantityRule[] = [
  [/carretilla/i, (leaves) => 2 * leaves],
  [/cierre embutido/i, (leaves) => leaves],
];

/** Of three leaves only two roll and close. */
export function calcHerrajes3500(leaves: number, settings: AppSettings): HardwareLine[] {
  return hardwareLines(settings.herrajes3500, leaves === 3 ? 2 : leaves, RULES_3500);
}

export function calcHerrajesFijoTubular3500(settings: AppSettings): HardwareLine[] {
  return calcHerrajesVentanaFija(settings.herrajesFijoTubular3500);
}

const LEAF_BRACKETS = /escuadra.*hoja|hoja.*escuadra/i;
const FRAME_BRACKETS = /escuadra.*marco|marco.*escuadra/i;

const WINDOW_RULES_1400: readonly QuantityRule[] = [
  [/bisagra/i, (leaves) => 2 * leaves],
  [/manija/i, (leaves) => leaves],
  [LEAF_BRACKETS, (leaves) => 4 * leaves],
  [FRAME_BRACKETS, () => 4],
];

const DOOR_RULES_1400: readonly QuantityRule[] = [
  [/bisagra/i, () => 3],
  [/chapa/i, () => 1],
  [LEAF_BRACKETS, () => 2],
  [FRAME_BRACKETS, () => 2],
  [/kit apertura 1 hoja/i, (leaves) => (leaves === 1 ? 1 : 0)],
  [/kit apertura 2 hojas/i, (leaves) => (leaves === 2 ? 1 : 0)],
];

export function calcHerrajes1400(product: ProductId, settings: AppSettings): HardwareLine[] {
  const leaves = product === 'ventana_2hojas_1400' || product === 'puerta_2hojas_1400' ? 2 : 1;
  return product.startsWith('puerta')
    ? hardwareLines(settings.herrajes1400Puerta, leaves, DOOR_RULES_1400)
    : hardwareLines(settings.herrajes1400Ventana, leaves, WINDOW_RULES_1400);
}

function hardwareLines(
  catalog: readonly HardwareTemplate[],
  leaves: number,
  rules: readonly QuantityRule[],
): HardwareLine[] {
  return catalog.map(({ nombre, cantidadBase, precioDefault: precio, claveTecnica, manualQuantity }) => {
    // What the workshop added itself keeps its number, whatever it is called.
    if (manualQuantity) return { nombre, cantidad: cantidadBase, precio, claveTecnica, manualQuantity };
    const key = claveTecnica || nombre;
    const quantity = rules.find(([item]) => item.test(key))?.[1];
    return { nombre, cantidad: quantity ? quantity(leaves, cantidadBase) : cantidadBase, precio, claveTecnica };
  });
}

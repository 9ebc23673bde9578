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

/**
 * The first rule whose text an item's key holds says how many one unit takes. Each starts from the quantity in the
 * settings, so that the workshop can change every item; without a rule that quantity is taken as it stands.
 */
type QuantityRule = readonly [item: RegExp, quantity: (leaves: number, base: number) => number];

const forEachLeaf = (leaves: number, base: number) => base * leaves;

/** Names of the catalogs, capital letters included: "Escuadra Hoja" of one isn't "Escuadras hojas" of another. */
const SLIDING_RULES: readonly QuantityRule[] = [
  [/Carretilla|Manija|Jaladera|Escuadra Hoja|Multipunto|Cremona|Felpa|Aleta|Empaques/, forEachLeaf],
  // The catalog counts the stops of two leaves.
  [/Tope/, (leaves, base) => Math.ceil((leaves * base) / 2)],
];

const SWING_RULES: readonly QuantityRule[] = [
  [/Bisagra|Cremona|Multipunto|Escuadras Hoja|Escuadra Tetón Hoja/, forEachLeaf],
];

/** The bolt holds the second leaf of a door. */
const boltRule = (bolt: boolean): QuantityRule => [/^Pasador$|:Pasador:/, (_leaves, base) => (bolt ? base : 0)];

/** Series 4000, 8500, 50 and 80. */
export function calcHerrajesSerie(
  catalog: readonly HardwareTemplate[],
  leaves: number,
  sliding = false,
  bolt = false,
): HardwareLine[] {
  return hardwareLines(catalog, leaves, sliding ? SLIDING_RULES : [boltRule(bolt), ...SWING_RULES]);
}

const RULES_3500: readonly QuantityRule[] = [[/carretilla|cierre embutido/i, forEachLeaf]];

/** Of three leaves only two roll and close. */
export function calcHerrajes3500(leaves: number, settings: AppSettings): HardwareLine[] {
  return hardwareLines(settings.herrajes3500, leaves === 3 ? 2 : leaves, RULES_3500);
}

export function calcHerrajesFijoTubular3500(settings: AppSettings): HardwareLine[] {
  return calcHerrajesVentanaFija(settings.herrajesFijoTubular3500);
}

const WINDOW_RULES_1400: readonly QuantityRule[] = [
  // A leaf hangs on two of the three that the catalog counts, and never on a part of one.
  [/bisagra de 3 palas/i, (leaves, base) => leaves * Math.ceil((base * 2) / 3)],
  [/bisagra|manija|escuadra.*hoja|hoja.*escuadra/i, forEachLeaf],
];

const DOOR_RULES_1400: readonly QuantityRule[] = [
  // Half of the four that the catalog counts, of the leaf as of the frame.
  [/escuadra.*(hoja|marco)|(hoja|marco).*escuadra/i, (_leaves, base) => Math.ceil(base / 2)],
  [/kit apertura 1 hoja/i, (leaves, base) => (leaves === 1 ? base : 0)],
  [/kit apertura 2 hojas/i, (leaves, base) => (leaves === 2 ? base : 0)],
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

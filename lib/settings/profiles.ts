import { recordOf } from '@/lib/records/record-of';
import type { ProfilePriceTable } from './types';

/** The length in which profiles and planks are bought, in centimetres. Prices for a bar are for this one. */
export const STANDARD_BAR = 610;

/** Finish ids: the columns of the price tables. */
export const COLORES_8 = [
  'blanco',
  'natural',
  'duro_e',
  'negro_brillante',
  'champagne',
  'nogal',
  'pino',
  'cerezo',
] as const;

/** A finish that the app brings; workshops add others. */
export type SystemFinish = (typeof COLORES_8)[number];

/** The 2-inch price tables have these columns only, though windows are quoted in all finishes. */
export const COLORES_4: readonly string[] = COLORES_8.slice(0, 4);

/** What the bottom and the top of a sliding leaf can be made of. */
export const HORIZONTAL_PROFILES_2PULG = ['Zoclo-Cabezal', 'Zoclo 2 venas'] as const;

/** The same for the 3-inch line and the light swing door, which share these three profiles. */
export const HORIZONTAL_PROFILES_3PULG = ['Zoclo 1 vena', 'Zoclo 2 venas', 'Cabezal'] as const;

export const DEFAULT_HORIZONTAL_PROFILES_2PULG = { inferior: 'Zoclo 2 venas', superior: 'Zoclo-Cabezal' } as const;

export const DEFAULT_HORIZONTAL_PROFILES_3PULG = { inferior: 'Zoclo 1 vena', superior: 'Zoclo 1 vena' } as const;

export const PERFILES_3PULG: readonly string[] = [
  'Chambrana',
  'Riel',
  'Cerco',
  'Traslape',
  ...HORIZONTAL_PROFILES_3PULG,
  'Riel Adicional',
  'Escalonado',
  'Bolsa',
  'Junquillo',
  'Tapa Chambrana',
  'Moldura Unión',
  'Intermedio',
];

export const PERFILES_2PULG: readonly string[] = [
  'Chambrana',
  'Riel',
  'Cerco',
  'Traslape',
  ...HORIZONTAL_PROFILES_2PULG,
  'Riel Adicional',
  'Escalonado',
  'Bolsa',
  'Junquillo',
  'Tapa Chambrana',
  'Moldura Unión',
];

export const PERFILES_BANO: readonly string[] = ['Riel Superior', 'Guía', 'Semilujo'];

export const PERFILES_4600: readonly string[] = [
  'Marco Perimetral 2 Vías',
  'Marco Perimetral 3 Vías',
  'Hoja Perimetral',
  'Tapa Central',
  'Unión 4 Hojas',
  'Fijo Tubular',
  'Junquillo',
  'Barrotillo',
  'Recercado',
];

export const PERFILES_PUERTA: readonly string[] = [
  'Batiente',
  'Cerco Chapa',
  ...HORIZONTAL_PROFILES_3PULG,
  'Intermedio',
];

export const PERFILES_FIJA_2PULG: readonly string[] = ['Escalonado', 'Bolsa'];

export const PERFILES_FIJA_3PULG: readonly string[] = ['Escalonado', 'Bolsa'];

export const PERFILES_FIJA_4600: readonly string[] = ['Fijo Tubular'];

export const PERFILES_COMPUESTO_2PULG: readonly string[] = [
  'Escalonado',
  'Bolsa',
  'Moldura Unión',
  'Tapa Chambrana',
  'Tapa Bolsa',
  'Tapa Lisa',
];

export const PERFILES_COMPUESTO_3PULG: readonly string[] = ['Escalonado', 'Bolsa', 'Moldura Unión', 'Tapa Chambrana'];

export const PERFILES_1400_PUERTA: readonly string[] = [
  'Marco Curvo Puerta',
  'Hoja Monumental',
  'Zoclo Inferior',
  'Junquillo',
  'Marco Liso Puerta',
  'Pilastra Puerta',
  'Pilastra Ventana',
];

export const PERFILES_1400_VENTANA: readonly string[] = [
  'Marco Perimetral Ventana',
  'Hoja Perimetral Ventana',
  'Pilastra Ventana',
  'Junquillo',
];

export const PERFILES_1400: readonly string[] = [
  'Marco Perimetral Ventana',
  'Hoja Perimetral Ventana',
  'Pilastra Ventana',
  'Marco Curvo Puerta',
  'Hoja Monumental',
  'Zoclo Inferior',
  'Junquillo',
  'Marco Liso Puerta',
  'Pilastra Puerta',
  'Pilastra Monumental',
  'Barrotillo',
  'Recercado',
];

export const PERFILES_3500: readonly string[] = [
  'Cerco Inferior',
  'Cerco Superior',
  'Cerco Lateral',
  'Hoja Central',
  'Hoja Lateral',
  'Hoja de Ruedas',
  'Unión 4 hojas',
  'Marco Fijo Tubular',
  'Junquillo Fijo',
  'Barrotillo',
  'Recercado',
];

export const PERFILES_4000: readonly string[] = [
  'Marco Ventana',
  'Hoja Ventana',
  'Hoja Puerta',
  'Junquillo',
  'Inversora',
  'Arrastre Puerta',
  'Barrotillo',
  'Recercado',
];

export const PERFILES_8500: readonly string[] = [
  'Marco Perimetral',
  'Hoja Perimetral Ajunquillable',
  'Gancho Central',
  'Junquillo',
  'Unión 4 Hojas',
  'Riel Adicional',
  'Barrotillo',
  'Recercado',
];

export const PERFILES_SERIE50: readonly string[] = [
  'Batiente',
  'Cerco Lujo',
  'Zoclo Lujo',
  'Intermedio Serie 50',
  'Junquillo',
  'Sello de Hermeticidad',
  'Barrotillo',
  'Recercado',
];

export const PERFILES_SERIE80: readonly string[] = [
  'Marco 3 Vías',
  'Hoja Perimetral',
  'Traslape',
  'Pista Adicional',
  'Mosquitero',
  'Barrotillo',
  'Recercado',
];

/** A price table without prices: one row for each profile, one column for each finish. */
export function createEmptyPriceTable(rows: readonly string[], columns: readonly string[]): ProfilePriceTable {
  return recordOf(rows, () => recordOf(columns, () => 0));
}

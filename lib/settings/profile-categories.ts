/*
 * Links each profile price table to its title, to the stock it is cut from and to its name in the
 * cost reference. Categories that share bars take their stock fields from a common constant, so
 * several price tables can lead to one stock category. The list must hold every price table key
 * once, in the order of the key list.
 */
import { uiText } from '@/lib/localization/ui-text';
import type { ProfilePriceTableKey } from './types';

/** One price table of the settings. Its profiles and finishes are the rows and columns of `DEFAULT_SETTINGS[field]`. */
export interface ProfileCategory {
  /**
   * Where it equals stockCategory, the category has bars of its own.
   */
  id: string;
  field: ProfilePriceTableKey;
  /**
   * Read it when it is shown. Some entries compute it in a getter, and spreading such an entry
   * into a new object keeps only the text of that moment.
   */
  readonly title: string;
  /** The category whose bars it is cut from: fixed and composite panels take those of their line. */
  stockCategory: string;
  /** What names of materials in stock call that category. */
  stockLabel: string;
  /** Names the category in the cost reference, whose server knows it by no other name. */
  costReferenceSeries: string;
}

/**
 * Kept as a pair so that category and label can't drift apart. The category must be the id of an
 * entry with its own bars: 'fija_3pulg' and 'compuesto_3pulg' both lead to 'aluminio_3pulg'.
 */
const BARS_3_INCH = { stockCategory: 'aluminio_3pulg', stockLabel: 'Línea Nacional 3 pulgadas' };
const BARS_2_INCH = { stockCategory: 'aluminio_2pulg', stockLabel: 'Línea Nacional 2 pulgadas' };
/**
 * Shared by the series itself and its fixed window; there is no composite table for this one.
 */
const BARS_4600 = { stockCategory: 'serie_4600', stockLabel: 'Serie 4600' };

/** In the order in which screens, stock and cost reference go through them. */
export const PROFILE_CATEGORIES: readonly ProfileCategory[] = [
  {
    id: 'aluminio_3pulg',
    field: 'perfilesAluminio3pulg',
    title: 'Aluminio 3 Pulgadas',
    ...BARS_3_INCH,
    costReferenceSeries: 'nacional_3p',
  },
  {
    id: 'aluminio_2pulg',
    field: 'perfilesAluminio2pulg',
    title: 'Aluminio 2 Pulgadas',
    ...BARS_2_INCH,
    costReferenceSeries: 'nacional_2p',
  },
  {
    id: 'canceles_bano',
    field: 'perfilesCancelesBano',
    // A getter asks uiText again on every read. A plain value would stay at whatever it returned
    // while the module loaded.
    get title() {
      return uiText('Canceles de Baño');
    },
    stockCategory: 'canceles_bano',
    stockLabel: 'Canceles de baño',
    costReferenceSeries: 'cancel_bano',
  },
  {
    id: 'serie_4600',
    field: 'perfilesSerie4600',
    title: 'Serie 4600',
    ...BARS_4600,
    costReferenceSeries: 'serie_4600',
  },
  {
    id: 'puerta_abatible',
    field: 'perfilesPuertaAbatible',
    get title() {
      return uiText('Puerta Abatible Ligera');
    },
    stockCategory: 'puerta_abatible',
    stockLabel: 'Puerta abatible ligera',
    costReferenceSeries: 'puerta_abatible_ligera',
  },
  {
    id: 'fija_2pulg',
    field: 'perfilesFija2pulg',
    title: 'Ventana Fija 2 Pulgadas',
    ...BARS_2_INCH,
    costReferenceSeries: 'nacional_2p_fijo',
  },
  {
    id: 'fija_3pulg',
    field: 'perfilesFija3pulg',
    title: 'Ventana Fija 3 Pulgadas',
    ...BARS_3_INCH,
    costReferenceSeries: 'nacional_3p_fijo',
  },
  {
    id: 'fija_4600',
    field: 'perfilesFija4600',
    title: 'Ventana Fija 4600',
    ...BARS_4600,
    costReferenceSeries: 'serie_4600_fijo',
  },
  {
    id: 'compuesto_2pulg',
    field: 'perfilesCompuesto2pulg',
    title: 'Compuesto 2 Pulgadas',
    ...BARS_2_INCH,
    costReferenceSeries: 'nacional_2p_compuesto',
  },
  {
    id: 'compuesto_3pulg',
    field: 'perfilesCompuesto3pulg',
    // The spread below brings only the two stock fields, so it doesn't replace this getter.
    get title() {
      return uiText('Compuesto 3 Pulgadas');
    },
    ...BARS_3_INCH,
    costReferenceSeries: 'nacional_3p_compuesto',
  },
  {
    id: 'serie_1400',
    field: 'perfilesSerie1400',
    title: 'Serie 1400',
    stockCategory: 'serie_1400',
    stockLabel: 'Serie 1400',
    costReferenceSeries: 'serie_1400',
  },
  {
    id: 'serie_3500',
    field: 'perfilesSerie3500',
    title: 'Serie 3500',
    stockCategory: 'serie_3500',
    stockLabel: 'Serie 3500',
    costReferenceSeries: 'serie_3500',
  },
  {
    id: 'serie_4000',
    field: 'perfilesSerie4000',
    title: 'Serie 4000',
    stockCategory: 'serie_4000',
    stockLabel: 'Serie 4000',
    costReferenceSeries: 'serie_4000',
  },
  {
    id: 'serie_8500',
    field: 'perfilesSerie8500',
    title: 'Serie 8500',
    stockCategory: 'serie_8500',
    stockLabel: 'Serie 8500',
    costReferenceSeries: 'serie_8500',
  },
  {
    id: 'serie_50',
    field: 'perfilesSerie50',
    title: 'Serie 50 (Zodedivu)',
    stockCategory: 'serie_50',
    stockLabel: 'Zodedivu Serie 50',
    costReferenceSeries: 'zodedivu_50',
  },
  {
    id: 'serie_80',
    field: 'perfilesSerie80',
    title: 'Serie 80 Premium (Zodedivu)',
    stockCategory: 'serie_80',
    stockLabel: 'Zodedivu Serie 80',
    costReferenceSeries: 'zodedivu_80',
  },
];

import type { TypedHardwareField } from '@/lib/engine/types';
import type { AppLanguage, MeasurementPreferences, RegionalConfig } from '@/lib/localization/types';
import type { HARDWARE_CATALOG_KEYS, PROFILE_PRICE_TABLE_KEYS } from './record-keys';

export interface AluminumFinish {
  id: string;
  name: string;
  /** "#" and six hexadecimal digits in capitals. */
  swatchHex: string;
  renderHex: string;
  /** Whether the finish is offered for new pieces. */
  active: boolean;
  system: boolean;
}

/** Cut adjustments in centimetres by series and part, as "n2.marco_vertical". */
export type ProfessionalSettings = Record<string, number>;

export interface ProfessionalField {
  key: string;
  label: string;
  /** "-" is taken off a measure, "+" is added to it. */
  operator: '-' | '+';
}

export interface ProfessionalSection {
  id: string;
  title: string;
  fields: ProfessionalField[];
}

/** Profile name, then finish id, to the price of one 610 cm bar. 0 means not set. */
export type ProfilePriceTable = Record<string, Record<string, number>>;

export interface HardwareTemplate {
  nombre: string;
  cantidadBase: number;
  precioDefault: number;
  /** Identifies the item across renames. */
  claveTecnica?: string;
  /** True for items that the user added: their quantity is taken as it stands. */
  manualQuantity?: boolean;
  /** Missing on the hinge of windows in settings of versions that ignored its quantity. */
  quantityCounts?: boolean;
}

/** One line of the hardware list that the user last saved for a configuration of piece. */
export interface HardwarePreference {
  nombre: string;
  cantidad: number;
  precio: number;
  /** An excluded line stays out of the costs. */
  incluido: boolean;
  claveTecnica?: string;
  manualQuantity?: boolean;
  /** What the user typed of it; the rest follows the catalogs. Older lists don't say: all but a price of the catalog counts. */
  typed?: TypedHardwareField[];
}

export interface DoorAccessoryPrices {
  solera_lisa: Record<string, number>;
  adaptador_sombrilla: Record<string, number>;
  jaladera_h: Record<string, number>;
}

export interface LaminatedCombo {
  id: string;
  /** Layer thicknesses in millimetres. */
  capas: number[];
  /** Per square metre. */
  precio: number;
}

export type ProfilePriceTableKey = (typeof PROFILE_PRICE_TABLE_KEYS)[number];

export type HardwareCatalogKey = (typeof HARDWARE_CATALOG_KEYS)[number];

/** The one settings record of the device. Prices are in the currency of `regionalConfig`, percentages are 45 for 45 %. */
export interface AppSettings
  extends Record<ProfilePriceTableKey, ProfilePriceTable>, Record<HardwareCatalogKey, HardwareTemplate[]> {
  language: AppLanguage;
  measurementPreferences: MeasurementPreferences;
  regionalConfig: RegionalConfig;
  professionalSettings: ProfessionalSettings;

  /** Glass, per square metre. */
  precioClaro: number;
  precioFiltrasol: number;
  precioTintex: number;
  precioEsmerilado: number;
  precioTemplado: number;
  precioLaminado: number;
  precioInsulado: number;
  /** Glass type, then thickness in millimetres as text, to the price per square metre. Absent until a screen writes it. */
  preciosVidrio?: Record<string, Record<string, number>>;
  laminadoCombos?: LaminatedCombo[];

  /** Planks by finish, per 610 cm bar. */
  preciosDuelaSencilla: Record<string, number>;
  preciosDuelaDobleVista: Record<string, number>;

  /** Aluminium per linear metre, for lines whose price table is empty. */
  precioAluminio2pulg: number;
  precioAluminio3pulg: number;
  precioAluminio4600: number;
  precioAluminio3500: number;
  /** Bath enclosures: rail per linear metre, the other two per 610 cm bar. */
  precioRielBano: number;
  precioSemilujoBano: number;
  precioGuiaBano: number;
  /** Plastic sheets for bath enclosures, each. */
  precioPlastico70x180: number;
  precioPlastico80x180: number;
  precioPlastico100x180: number;
  precioPlastico120x180: number;

  /** By configuration of piece: the hardware list that the user last saved for it. */
  hardwarePreferences: Record<string, HardwarePreference[]>;
  doorAccessoryPrices: DoorAccessoryPrices;

  porcentajeUtilidad: number;
  porcentajeMinimo: number;
  /** Insect screen, per square metre. */
  precioMosquiteroM2: number;
  /** Surcharge of a finish, per linear metre. */
  precioColorBlanco: number;
  precioColorNatural: number;
  precioColorDuroE: number;
  precioColorNegroBrillante: number;
  precioColorChampagne: number;
  precioColorNogal: number;
  precioColorPino: number;
  precioColorCerezo: number;
  aluminumFinishes: AluminumFinish[];

  /** Address of the company logo; empty when the user has none. */
  logoUri: string;
  pdfNombreEmpresa: string;
  pdfSubtitulo: string;
  pdfCondiciones: string;
  /** Whether new quotations start with tax. */
  ivaDefault: boolean;
  porcentajeIva: number;
}

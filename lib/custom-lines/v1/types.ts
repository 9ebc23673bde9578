/**
 * The earlier, flat form of a custom line. Lines are no longer stored so; the earlier editor and calculator see
 * them through it. Lengths are centimetres.
 */

export type CustomApertureTypeV1 = 'corrediza' | 'abatible' | 'fija' | 'proyectable' | 'oscilobatiente' | 'otro';

export interface CustomFormulaV1 {
  /** Height ("A") or base ("B") of the opening. */
  variable: 'A' | 'B';
  /** At most four. */
  operations: { operator: '+' | '-' | '*' | '/'; value: number }[];
}

export interface CustomHorizontalV1 {
  id: string;
  nombre: string;
  formula: CustomFormulaV1;
  /** For each leaf. */
  cantidad: number;
}

export interface CustomProfileV1 {
  id: string;
  nombre: string;
  formula: CustomFormulaV1;
  cantidad: number;
  posicion: 'horizontal' | 'vertical' | 'otro';
}

export interface CustomAdditionalProfileV1 {
  id: string;
  nombre: string;
  formula: CustomFormulaV1;
  cantidad: number;
  /** Whether the quantity counts for each leaf. */
  aplicaPorHoja: boolean;
}

export interface CustomHardwareV1 {
  id: string;
  nombre: string;
  cantidadBase: number;
  /** Each. */
  precio: number;
  aplicaPorHoja: boolean;
}

export interface CustomGridProfileV1 {
  id: string;
  nombre: string;
  anchoPerfil: number;
  precioMetroLineal: number;
}

/** How much smaller than its leaf a pane is. */
export interface CustomGlassDiscountV1 {
  descuentoAltura: number;
  descuentoBase: number;
}

export interface CustomModulationV1 {
  hojas: 2 | 3 | 4 | 6;
  activa: boolean;
  horizontales: CustomHorizontalV1[];
  vidrioFija: CustomGlassDiscountV1;
  vidrioCorrediza: CustomGlassDiscountV1;
}

export interface CustomLineV1 {
  id: string;
  nombre: string;
  serie: string;
  tipoApertura: CustomApertureTypeV1;
  modulaciones: CustomModulationV1[];
  perfilesMarco: CustomProfileV1[];
  perfilesHojaVertical: CustomProfileV1[];
  perfilesAdicionales: CustomAdditionalProfileV1[];
  herrajes: CustomHardwareV1[];
  perfilesCuadricula: CustomGridProfileV1[];
  /** ISO 8601. */
  createdAt: string;
  updatedAt: string;
}

/** A piece of such a line; every count is for the quantity that was asked for. */
export interface CustomPieceV1 {
  cortes: { perfil: string; medida: number; cantidad: number }[];
  herrajes: { nombre: string; cantidad: number; precio: number; total: number }[];
  vidrios: { etiqueta: string; ancho: number; alto: number; cantidad: number }[];
  costoHerrajes: number;
  /** Profile to cut, in centimetres. */
  totalPerfiles: number;
}

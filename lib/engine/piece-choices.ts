import type { CompositeConfig } from './composite';
import type {
  BathConfig,
  DoorAccessories,
  DoorModulation,
  GlassProcesses,
  GlassType,
  GridConfig,
  GridPerSheet,
  GridSections,
  GridSystem1400,
  HorizontalProfiles,
  LaminatedGlassConfig,
  LineId,
  PanelFillChargeMethod,
  PanelFillType,
  ProductId,
  ProfileInches,
  TwoLeafConfig,
} from './types';

/** The family that the line step offers a product under. */
export type LineCategory = 'nacional' | 'espanola' | 'zodedivu';

/** How a casement window is drawn to open: sideways, outwards from below, inwards from above. */
export type WindowOpening = 'abatible' | 'proyeccion' | 'basista';

/** Tempered glass can't be cut any more: it comes cut to size, or the shop cuts it and has it tempered. */
export type TemperedSupplyMode = 'purchased_to_size' | 'cut_in_shop';

export interface InsulatedGlassPane {
  glassType: GlassType;
  thicknessMm: number;
  templado: boolean;
}

export interface InsulatedGlassConfig {
  /** Null while the panes are chosen, but not yet how they come. */
  supplyMode: 'purchased_to_size' | 'assembled_in_shop' | null;
  exterior: InsulatedGlassPane;
  interior: InsulatedGlassPane;
}

/** What every piece says of itself; the placeholder pieces of a free-form budget hold nothing else. */
export interface PieceBasics extends GlassProcesses {
  producto: ProductId;
  linea: LineId;
  pulgadas: ProfileInches;
  /** Leaves. */
  hojas: number;
  banoConfig: BathConfig;
  /** Centimetres. */
  ancho: number;
  alto: number;
  /** Equal units, 1 to 1000. */
  cantidad: number;
  tipoVidrio: GlassType;
}

/** The other choices of a piece. Null is "none". Finishes are ids of the settings' catalog. */
export interface PieceOptions {
  lineCategory: LineCategory;
  customLineId: string | null;
  customVariantId: string | null;
  customFinishId: string | null;
  customGridEnabled: boolean;
  customGridTemplateId: string | null;
  /** Profile id of the custom line to finish id. */
  customProfileFinishSelections: Record<string, string>;
  /** Insect screens for one unit. */
  mosquiteroCantidad: number;
  panelFillType: PanelFillType;
  /** Finish of a plank or plastic fill. */
  panelFillColor: string;
  panelFillChargeMethod: PanelFillChargeMethod;
  /** Millimetres. */
  espesorVidrio: number;
  /** Only with `laminado`. */
  laminadoConfig: LaminatedGlassConfig | null;
  /** Only with `templado`. */
  templadoSupplyMode: TemperedSupplyMode | null;
  /** Only with `insulado`. */
  insulatedGlassConfig: InsulatedGlassConfig | null;
  colorAluminio: string;
  /** Finish of the muntins when it is not the piece's. */
  gridProfileColor: string | null;
  doorAccessories: DoorAccessories;
  puertaModulacion: DoorModulation;
  /** Planks of a swing door. */
  cantidadDuelas: number;
  dosHojasConfig: TwoLeafConfig;
  windowOpening: WindowOpening;
  horizontalProfiles: HorizontalProfiles;
  compositeConfig: CompositeConfig | null;
  /** One grid for all leaves. */
  gridConfig: GridConfig | null;
  gridSystem1400: GridSystem1400 | null;
  gridSections: GridSections | null;
  gridPerSheet: GridPerSheet | null;
}

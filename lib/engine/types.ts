/**
 * What a piece carries: its choices and the lists that describe ONE unit of it. These records are stored in
 * quotations, so their field names stay. Lengths are centimetres, glass thickness millimetres, money is in the
 * quotation's currency.
 *
 * The unions name what the app writes. A record from an older version or another device may hold any text, so
 * a table that is looked up by one of them keeps a fallback.
 */

export type ProductId =
  | 'ventana_corrediza'
  | 'cancel_bano'
  | 'puerta_abatible'
  | 'ventana_fija'
  | 'corrediza_3500'
  | 'fijo_tubular_3500'
  | 'ventana_abatible_1400'
  | 'ventana_2hojas_1400'
  | 'proyectante_1400'
  | 'puerta_1hoja_1400'
  | 'puerta_2hojas_1400'
  | 'puerta_monumental_1400'
  | 'ventana_1hoja_4000'
  | 'ventana_2hojas_4000'
  | 'puerta_1hoja_4000'
  | 'puerta_2hojas_4000'
  | 'puerta_oscilobatiente_4000'
  | 'corrediza_8500'
  | 'puerta_1hoja_serie50'
  | 'puerta_2hojas_serie50'
  | 'corrediza_serie80'
  | 'custom_line';

/** Windows and doors whose cuts, glass and hardware stand in tables by product. The others have rules of their own. */
export type SeriesProductId = Exclude<
  ProductId,
  'ventana_corrediza' | 'cancel_bano' | 'puerta_abatible' | 'ventana_fija' | 'custom_line'
>;

export type LineId =
  | 'linea_nacional'
  | 'serie_4600'
  | 'serie_3500'
  | 'serie_1400'
  | 'serie_4000'
  | 'serie_8500'
  | 'serie_50'
  | 'serie_80'
  | 'linea_personalizada';

/** Profile size of the national line. */
export type ProfileInches = '2_pulgadas' | '3_pulgadas';

export type BathConfig = 'fijo_corredizo' | 'corredizo_corredizo';

/** How the two leaves of a sliding window move; without meaning for other leaf counts. */
export type TwoLeafConfig = 'fija_corrediza' | 'dos_corredizas' | 'guillotina';

export type DoorModulation = 'puro_vidrio' | 'pura_duela' | 'mitad_vidrio_duela';

export type GlassType =
  'claro' | 'filtrasol' | 'tintex' | 'sol_lite' | 'reflecta' | 'crista_azul' | 'pavia' | 'acrilico';

/** What fills the leaves: glass, planks seen from one side or from both, or the plastic of bath enclosures. */
export type PanelFillType = 'vidrio' | 'duela_sencilla' | 'duela_doble_vista' | 'plastico';

/** Planks are charged by the length used or by the whole bars bought. */
export type PanelFillChargeMethod = 'linear' | 'bars';

/** How a leaf of series 1400 is divided: muntins inside a frame of their own, or pilaster profiles. */
export type GridSystem1400 = 'barrotillo_recercado' | PilastraSystem;

export type PilastraSystem = 'pilastra_ventana' | 'pilastra_puerta' | 'pilastra_monumental';

export type HorizontalProfile = 'Zoclo-Cabezal' | 'Zoclo 1 vena' | 'Zoclo 2 venas' | 'Cabezal';

/** Bottom and top rail of the leaves of a national window or a light door. */
export interface HorizontalProfiles {
  inferior: HorizontalProfile;
  superior: HorizontalProfile;
}

/** One line of the cut list of one unit. */
export interface CutLine {
  /** Names profile and position, as "Chambrana vertical". Prices, stock and documents find lines by this text. */
  perfil: string;
  /** Length of one cut. */
  medida: number;
  cantidad: number;
  /** "45°" or "90°". A custom line's profile names both ends, "45° / 0°", or says "No especificado". */
  angulo?: string;
  /** Finish id of this line when it is not the piece's. */
  colorAluminio?: string;
  /** A count without a length ("solo_cantidad"), or a cost that no cut list shows ("solo_costo"). */
  presentacion?: 'solo_cantidad' | 'solo_costo';
  /** Whether a quotation charges the line by whole bars instead of by length. */
  costoSoloBarrasCompletas?: boolean;
  /** Price table of a profile that frames a light in a door leaf. */
  sourceProfileCategory?: InternalFrameCategory;
}

export type InternalFrameCategory = 'puerta_abatible' | 'serie_1400';

/** One line of a hardware list. Pieces hold it for one unit, the lists of a saved quotation for the whole line. */
export interface HardwareLine {
  nombre: string;
  cantidad: number;
  /** Each. */
  precio: number;
  claveTecnica?: string;
  /** True where no rule scales the quantity with the leaves. */
  manualQuantity?: boolean;
  /** Only false keeps the line out of the costs. */
  incluido?: boolean;
  /** What somebody typed of it; the rest follows the settings. Lists of earlier versions don't say it. */
  typed?: TypedHardwareField[];
}

export type TypedHardwareField = 'cantidad' | 'precio' | 'incluido';

/** Panes of one size. */
export interface GlassCutDetail {
  label: string;
  ancho: number;
  alto: number;
  cantidad: number;
  /** Set where the pane is not of the piece's own glass, as in a door's internal frame. */
  tipo?: GlassType;
}

/** What is done to the glass: frosted, tempered, laminated, insulated. */
export interface GlassProcesses {
  esmerilado: boolean;
  templado: boolean;
  laminado: boolean;
  insulado: boolean;
}

/** The glass of one unit. */
export interface GlassCalc extends GlassProcesses {
  /** The opening that was priced; for bath enclosures and custom lines the first pane. */
  ancho: number;
  alto: number;
  /** Panes or leaves that it stands for. */
  cantidad: number;
  tipo: GlassType;
  precioUnitario: number;
  precioTotal: number;
  detalleCortes?: GlassCutDetail[];
  /** Whether the cutting order lists the panes. */
  aparecerEnOrdenCortes?: boolean;
}

export interface LaminatedLayer {
  espesor: number;
  esmerilado: boolean;
  templado: boolean;
}

export interface LaminatedGlassConfig {
  /** The combination of the settings that it was made from. */
  comboId: string;
  capas: LaminatedLayer[];
  /** Of the combination, before the processes of its layers. */
  precioM2: number;
}

export type PanelMaterial = 'vidrio' | 'duela' | 'plastico';

export type PlankOrientation = 'horizontal' | 'vertical';

/** A place inside a leaf, in fractions of the leaf from its top left corner. */
export interface LeafLayout {
  left: number;
  top: number;
  width: number;
  height: number;
}

/** Equal rectangles to fill with glass, planks or plastic. */
export interface PanelFillArea {
  ancho: number;
  alto: number;
  /** For one unit in a piece, for the whole line in a quotation's own list. Absent in older records: 1. */
  cantidad?: number;
  /** The piece that it belongs to; absent until the area is given to one. */
  piezaId?: string;
  /** Absent in older records, where the piece's fill says it. */
  material?: PanelMaterial;
  /** "leaf-row-column" of a grid section, counted from 0; "bano-" and the leaf; or the glass usage of a custom line. */
  sectionKey?: string;
  /** Leaf, row and column count from 0. */
  hojaIndex?: number;
  fila?: number;
  columna?: number;
  /** Absent means horizontal. */
  orientacionDuela?: PlankOrientation;
  label?: string;
  layout?: LeafLayout;
}

/** "H" lies across the leaf, "V" stands in it. */
export type GridBarType = 'H' | 'V';

/** One bar of a free layout: it splits one region of the leaf. */
export interface RegionalBar {
  id: string;
  /** Bars that share it are pieces of one straight muntin. Absent or empty: the `id` stands in. */
  logicalId?: string;
  type: GridBarType;
  /** Centre line as a fraction of the whole leaf's clear height ("H") or width ("V"), not of the region's. */
  positionRatio: number;
  /** Of creation; the lowest bar of a region decides which way the region is split. */
  order: number;
  /** The region that it splits, "root" when absent. */
  parentRegionId?: string;
}

/** The muntin grid of one leaf. */
export interface GridConfig {
  /** Muntins, each counted once however many regions it crosses. */
  intermediosH: number;
  intermediosV: number;
  /** Centre lines in centimetres from the top (H) or left (V) of the leaf's exterior, ascending. Absent: evenly spread. */
  posicionesH?: number[];
  posicionesV?: number[];
  /** The direction that runs through. */
  firstType: GridBarType;
  /** Horizontal bars in each section between the verticals, from the left; only where verticals run through. */
  hPerSection?: number[];
  /** Absent in older records, which are drawn from the counts. */
  regionalBars?: RegionalBar[];
}

/** Leaf index from 0, as text, to the grid of that leaf; leaves without bars are absent. */
export type GridPerSheet = Record<string, GridConfig>;

export interface GridSectionChoice {
  tipo: 'vidrio' | 'duela';
  /** For planks only; absent means horizontal. */
  orientacionDuela?: PlankOrientation;
}

/** "leaf-row-column", counted from 0, to what fills that section. A section without an entry is glass. */
export type GridSections = Record<string, GridSectionChoice>;

/** Where an accessory lies on its door leaf; it changes the drawing, not the cost. */
export interface DoorAccessoryPlacement {
  id: string;
  leafIndex: number;
  orientation: 'horizontal' | 'vertical';
  /** Length as a fraction of the leaf, 0.1 to 1. */
  lengthRatio: number;
  /** Centre as fractions of the leaf, 0 to 1. */
  xRatio: number;
  yRatio: number;
  /** From -180 to below 180. */
  rotationDeg: number;
}

/** Bars that are bought whole, for the whole quotation line and not for each unit. */
export interface DoorBarAccessory {
  enabled: boolean;
  finishId: string;
  /** Bars of 610 cm. */
  barQuantity: number;
  unitPricePerBar: number;
  placements: DoorAccessoryPlacement[];
}

export type DoorHandleFinish = 'satinado' | 'negro' | 'oro';

/** A handle is bought for every unit. */
export interface DoorHandle extends DoorAccessoryPlacement {
  orientation: 'vertical';
  finishId: DoorHandleFinish;
  unitPrice: number;
}

export type InternalFrameProfile = 'intermedio' | 'pilastra_ventana' | 'barrotillo';

/** A small framed light set into a door leaf. */
export interface DoorInternalFrame {
  id: string;
  leafIndex: number;
  /** Outer size, 1 to 1000. */
  widthCm: number;
  heightCm: number;
  /** Centre as fractions of the leaf, 0 to 1. */
  xRatio: number;
  yRatio: number;
  rotationDeg: number;
  profile: InternalFrameProfile;
  /** One of the system's own finishes. */
  finishId: string;
  glassType: GlassType;
}

export interface DoorAccessories {
  /** Flat sill plate. */
  solera: DoorBarAccessory;
  /** Umbrella adapter. */
  adaptador: DoorBarAccessory;
  handles: DoorHandle[];
  internalFrames: DoorInternalFrame[];
}

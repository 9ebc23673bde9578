import type { ManualBarGroup, ProjectBarGroup } from '@/lib/engine/bars/bar-types';
import type { DuelaBar, DuelaCut, PanelFillCost } from '@/lib/engine/fill/fill-types';
import type {
  CutLine,
  GlassProcesses,
  GlassType,
  HardwareLine,
  LaminatedGlassConfig,
  PanelFillArea,
  PanelFillChargeMethod,
  PanelFillType,
} from '@/lib/engine/types';
import type { AppLanguage, MeasurementPreferences, RegionalConfig } from '@/lib/localization/types';
import type { Client } from '@/lib/quote/client';
import type { Deposit } from '@/lib/quote/deposit';
import type { AdditionalConcept, DiscountType, QuotePiece } from '@/lib/quote/types';

/** A PDF file that was made and stored. */
export interface SavedPdf {
  /** As the user finds it: the public copy's name when there is one. */
  fileName: string;
  /** The private copy, which is the one that is shared. */
  uri: string;
  /** The copy in the folder that the user granted. */
  publicUri?: string;
  /** Tells the user where the file is. */
  locationLabel: string;
  storageKind: 'public' | 'app';
}

export type PdfDesignId = 'profesional' | 'industrial' | 'ejecutivo';

/** The look of a document: what takes the place of the colours and lines that documents are written with. */
export interface PdfTheme {
  id: PdfDesignId;
  label: string;
  description: string;
  accent: string;
  accentDark: string;
  headerBg: string;
  headerText: string;
  tableThead: string;
  tableTheadText: string;
  tableAlt: string;
  tableBorder: string;
  titleColor: string;
  subtitleColor: string;
  bodyText: string;
  mutedText: string;
  cardBg: string;
  cardBorder: string;
  footerColor: string;
  footerAccent: string;
  totalBorder: string;
  logoPosition: 'left' | 'center' | 'right';
  /** CSS values, as "3px" and "800". */
  headerBorderWidth: string;
  borderRadius: string;
  fontWeight: string;
  /** Whether a bar runs across the top of the first page, and its colour (else empty). */
  topBar: boolean;
  topBarColor: string;
}

/** What all papers of a quotation show. The lists "por pieza" have one entry for each of `piezas`. */
export interface PieceDocumentData {
  cliente: Client;
  piezas: QuotePiece[];
  /** For ONE unit of each piece. */
  cortesPorPieza: CutLine[][];
  /** For all units of each piece. */
  herrajesPorPieza: HardwareLine[][];
  /** Finish of the pieces that have none of their own. */
  colorAluminio: string;
  /** Missing means Spanish. */
  language?: AppLanguage;
  /** Missing means the app's defaults. */
  measurementPreferences?: MeasurementPreferences;
}

/** The data of the workshop's and the client's quotation, the contract, the cut sheet and the share text. */
export interface PdfData extends PieceDocumentData, Deposit {
  /** Recommended price of all units of each piece, without other expenses. */
  preciosPorPieza: number[];
  preciosConIvaPorPieza: number[];
  costoAluminio: number;
  costoVidrio: number;
  costoPanelRelleno?: number;
  /** The planks by the length used, and by whole bars. */
  panelFillUsedCost: number;
  panelFillBarsCost: number;
  panelFillChargeMethod: PanelFillChargeMethod;
  /** For all units; `piezaId` names the piece. */
  panelFillAreas: PanelFillArea[];
  costoHerrajes: number;
  costoAccesoriosPuerta?: number;
  costoColorExtra: number;
  costoMosquitero: number;
  costoTotal: number;
  /** The pieces alone: other expenses, concepts and discount are still to come. In a saved quotation this is `precioBase`. */
  precioRecomendado: number;
  precioMinimo: number;
  /** What the client pays. */
  precioConIva: number;
  ivaActivo: boolean;
  porcentajeUtilidad: number;
  porcentajeIva: number;
  regionalConfig: RegionalConfig;
  brandName: string;
  brandSubtitle: string;
  otrosGastos: number;
  otrosGastosConcepto: string;
  conceptosAdicionales: AdditionalConcept[];
  descuentoTipo: DiscountType;
  /** A percentage or an amount, as entered. */
  descuentoValor: number;
  notasCliente: string;
  pdfCondiciones: string;
  /** Pictures as data addresses. */
  fotosProyecto: string[];
}

/** The company's name and the line under it. */
export interface DocumentBranding {
  pdfBrandName: string;
  pdfBrandSubtitle: string;
}

export interface PaneToCut {
  etiqueta: string;
  ancho: number;
  alto: number;
  /** For ONE unit. */
  cantidad: number;
}

/** The panes of one piece, and the glass they are cut from. */
export interface PieceGlass extends GlassProcesses {
  vidrios: PaneToCut[];
  tipo: GlassType;
  laminadoConfig?: LaminatedGlassConfig;
  /** Whether the cutting order lists the panes. */
  mostrarEnCortes: boolean;
}

/** What fills a piece besides glass. */
export interface PieceFill {
  type: PanelFillType;
  color: string;
  /** For all units. */
  areas: PanelFillArea[];
}

/** The bars of the whole quotation. */
export interface CuttingOrderBars {
  grupos: ProjectBarGroup[];
  manualGroups: ManualBarGroup[];
  /** Accessory bars included. */
  totalBarras: number;
  totalUtilizadoCm: number;
  totalDesperdicioCm: number;
}

export interface PlankCharge {
  /** Missing means by the length used. */
  method?: PanelFillChargeMethod;
  /** Whether pieces are charged by different methods. */
  mixedMethods?: boolean;
}

/** Planks of one type and finish. */
export interface CuttingOrderPlankGroup
  extends PlankCharge, Pick<PanelFillCost, 'type' | 'color' | 'totalDuelas' | 'totalLinear' | 'totalBars'> {
  /** Cuts without an orientation are horizontal. */
  cuts: (Pick<DuelaCut, 'length' | 'count'> & Partial<Pick<DuelaCut, 'orientation'>>)[];
  bars: Pick<DuelaBar, 'cuts' | 'remaining'>[];
}

/** The planks of the whole quotation. */
export interface CuttingOrderPlanks extends PlankCharge {
  totalDuelas: number;
  /** Metres. */
  totalLinear: number;
  totalBars: number;
  usedCost: number;
  barsCost: number;
  groups: CuttingOrderPlankGroup[];
}

/** The data of the cutting order, which shows no prices. */
export interface AlumineroPdfData extends PieceDocumentData {
  language: AppLanguage;
  measurementPreferences: MeasurementPreferences;
  barrasSummary?: CuttingOrderBars;
  vidriosPorPieza: PieceGlass[];
  panelFillPorPieza?: PieceFill[];
  panelFillSummary?: CuttingOrderPlanks;
}

/** One table of a printed backup. */
export interface BackupSection {
  title: string;
  columns: string[];
  /** Cells in the order of the columns. */
  rows: (string | number)[][];
  /** Takes the table's place when there are no rows. */
  emptyMessage?: string;
}

/** What a screen prints as a copy of its records, to read and to keep. */
export interface BackupDocument {
  title: string;
  subtitle: string;
  sections: BackupSection[];
  /** Missing means the moment of printing. */
  generatedAt?: Date;
}

/** One line of a free-form budget. */
export interface BudgetConcept {
  id: string;
  cantidad: number;
  descripcion: string;
  /** Each, in the region's currency. */
  precioUnitario: number;
}

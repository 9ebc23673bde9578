import type { CustomLineSnapshot, CustomPieceBundle } from '@/lib/custom-lines/piece-types';
import type { PieceBasics, PieceOptions } from '@/lib/engine/piece-choices';
import type { CutLine, HardwareLine, PanelFillArea, PanelFillChargeMethod, PlankOrientation } from '@/lib/engine/types';
import type { OpeningReference } from '@/lib/projects/types';
import type { Client } from './client';
import type { ContractExtras } from './contract';

/** How far a saved quotation has come. */
export type QuotationStatus = 'pendiente' | 'aprobado' | 'en_proceso' | 'entregado' | 'cancelado';

/** The surveyed opening that a piece is for. */
export interface PieceOpening {
  openingId: string | null;
  openingReference: OpeningReference | null;
}

/** All that a piece is configured with. */
export interface PieceChoices extends PieceBasics, PieceOptions, PieceOpening {}

/** A stored piece leaves out what is null while it is being configured, and older pieces lack more. */
type Stored<Options> = { [Field in keyof Options]?: NonNullable<Options[Field]> };

/** One piece line of a quotation: one configuration, made `cantidad` times. */
export interface QuotePiece extends PieceBasics, Stored<PieceOptions & PieceOpening> {
  /** "1", "2", ... in the order of making; never renumbered, so removals leave gaps. */
  id: string;
  /** For one unit. */
  panelFillAreas?: PanelFillArea[];
  /** Of older pieces: how the planks run where no area says it. */
  duelaConfig?: { orientacion?: PlankOrientation };
  /** Of a custom-line piece: the line as it was quoted, and the calculation of one unit. */
  customLineSnapshot?: CustomLineSnapshot;
  customLineBundle?: CustomPieceBundle;
}

/** A piece line with its calculation for ONE unit: lists, costs and prices don't count `cantidad`. */
export interface SavedPieceData {
  /** Only `PieceLineData` has it, so that nobody multiplies twice. */
  allUnits?: never;
  /**
   * Set while a saved quotation is open and the piece is worth the same as then: what one unit was sold for. Null where an
   * older quotation doesn't say it: such a piece costs what it does today, with the hardware that it was sold with.
   */
  savedPrice?: number | null;
  /** Beside `savedPrice`: a copy that was made since. Nobody has paid for the bars that it needs. */
  isNewCopy?: true;
  /** Of a piece that somebody touched since its quotation was saved: as it was sold, to compare it and the shared bars with. */
  soldAs?: SavedPieceData;
  pieza: QuotePiece;
  cortes: CutLine[];
  herrajes: HardwareLine[];
  costoAluminio: number;
  /** Glass, or the plastic of a bath enclosure. */
  costoVidrio: number;
  costoPanelRelleno?: number;
  /** The planks by the length used, and by whole bars. */
  panelFillUsedCost?: number;
  panelFillBarsCost?: number;
  panelFillAreas?: PanelFillArea[];
  panelFillChargeMethod?: PanelFillChargeMethod;
  costoHerrajes: number;
  costoAccesoriosPuerta?: number;
  costoColorExtra: number;
  costoMosquitero: number;
  costoTotal: number;
  precioRecomendado: number;
  precioMinimo: number;
  /** The recommended price with tax, beside `savedPrice` that of the sale. */
  precioConIva: number;
}

/** A piece line with hardware, areas, costs and prices of ALL its units. Its cut list stays that of one unit. */
export interface PieceLineData extends Omit<SavedPieceData, 'allUnits'> {
  allUnits: true;
}

/** As a saved quotation may hold it: without the version 2, quantities and money are those of the whole line. */
export interface StoredCalculationSnapshot extends SavedPieceData {
  unitSnapshotVersion?: number;
}

export interface UnitCalculationSnapshot extends StoredCalculationSnapshot {
  unitSnapshotVersion: 2;
}

export interface AdditionalConcept {
  concepto: string;
  monto: number;
}

export type DiscountType = 'porcentaje' | 'monto';

/** What the commercial sum is made from. Amounts may come as the user typed them. */
export interface QuoteTotalsInput {
  baseAmount: number;
  additionalConcepts?: { concepto: string; monto: number | string }[];
  otherExpenses: number | string;
  /** Missing means an amount. */
  discountType?: DiscountType;
  discountValue: number | string;
  taxActive: boolean;
  /** 16 for 16 %. */
  taxPercent: number;
}

/** The commercial sum of a quotation, every amount rounded to cents. */
export interface QuoteTotals {
  /** The recommended prices of all piece lines. */
  baseAmount: number;
  additionalConcepts: AdditionalConcept[];
  additionalConceptsTotal: number;
  otherExpenses: number;
  grossSubtotal: number;
  discountAmount: number;
  netSubtotal: number;
  taxAmount: number;
  total: number;
}

/** What one piece line bears of the other expenses, by its share of the area. */
export interface AreaShare {
  /** All units, in square metres. */
  areaM2: number;
  amount: number;
}

/** What the user agrees with the client beside the pieces. Amounts are texts with a decimal point, as typed. */
export interface CommercialTerms {
  otherExpensesText: string;
  otherExpensesConcept: string;
  conceptRows: ConceptRow[];
  discountKind: DiscountType;
  /** A percentage or an amount. */
  discountText: string;
  clientNotes: string;
  summaryIvaActivo: boolean;
  /** 16 for 16 %. */
  taxPercent: number;
}

export interface ConceptRow {
  concepto: string;
  monto: string;
}

/** Where a reopened quotation came from, and the commercial terms that the summary starts with. */
export interface QuoteEditing {
  /** The saved quotation that the next save replaces; null makes a new one. */
  sourceQuotationId: string | null;
  /** The history always reopens with "edit". */
  mode: string;
  originalDate: string | null;
  originalStatus?: QuotationStatus;
  /** Other expenses. */
  costosAdicionales: number;
  conceptosAdicionales: AdditionalConcept[];
  descuentoTipo: DiscountType;
  descuentoValor: number;
  notasCliente: string;
  /** The tax in percent. A quotation that an earlier version left unfinished doesn't say it. */
  porcentajeIva?: number;
}

/** The quotation of the history that is the same job: the next save may take its place. */
export interface LastSaved {
  savedQuotationId: string | null;
  /** As it was last read or written here: another tab may have changed it since. Earlier versions didn't store it. */
  savedVersion: number | null;
}

/** What was chosen for a piece before another line or product was. */
export type LeftPiece = Omit<
  PieceChoices,
  keyof PieceOpening | 'ancho' | 'alto' | 'cantidad' | 'linea' | 'lineCategory' | 'panelFillChargeMethod'
>;

/** The quotation under construction: its client, the piece being configured and the other pieces. */
export interface QuoteState extends PieceChoices, LastSaved {
  /** The very same record through all steps and pieces of a quotation: a new one brings another. */
  identity: object;
  cliente: Client;
  projectId: string | null;
  ivaActivo: boolean;
  /** Whether the user has seen the rails for the current product, line and size. */
  horizontalProfilesConfirmed: boolean;
  /** In quotation order, without the piece that is being configured. */
  savedPieces: SavedPieceData[];
  /** Set while a piece that was saved before is being edited: its id and its place among the others. */
  activePieceId: string | null;
  activePiecePosition: number | null;
  /** That piece as it was before the edit, should the edit be given up. */
  activePieceBefore: SavedPieceData | null;
  quoteEditing: QuoteEditing | null;
  /** What was changed of the terms; the others are those that a new or a reopened quotation starts with. */
  terms: Partial<CommercialTerms>;
  contract: ContractExtras;
  /** The hardware as the user left it, and the configuration of piece that it belongs to. */
  herrajesEditados: HardwareLine[];
  herrajesEditadosScope: string | null;
  /** What the piece in front was before, once for each product and configuration of an own line. The newest stands last. */
  leftPieces: LeftPiece[];
}

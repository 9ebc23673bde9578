import type { CustomPieceBundle } from '@/lib/custom-lines/piece-types';
import type { CustomLineDefinitionV2 } from '@/lib/custom-lines/types';
import type { CustomLineV1 } from '@/lib/custom-lines/v1/types';
import type { AppSettings } from '@/lib/settings/types';
import type { ProfileOptimization } from './bars/bar-types';
import type { CostTotals, MosquitoNetCalc, PricedInternalFrameGlass } from './cost-types';
import type { PanelFillCost } from './fill/fill-types';
import type { PieceBasics, PieceOptions } from './piece-choices';
import type { CutLine, GlassCalc, HardwareLine, PanelFillArea } from './types';

/** A piece while it is being configured, saved, or read from an older quotation. */
export type ConfiguredPiece = PieceBasics &
  Partial<PieceOptions> & {
    /** Its areas carry it. */
    id?: string;
    /** Of a saved piece, for one unit. */
    panelFillAreas?: PanelFillArea[];
    /** Of a saved custom-line piece. */
    customLineBundle?: CustomPieceBundle;
  };

/** The custom line of a piece in the form that it is stored in; both are null until it is loaded. */
export interface LoadedCustomLine {
  /** Made by the line builder. */
  customLine: CustomLineDefinitionV2 | null;
  earlierLine: CustomLineV1 | null;
}

export interface CurrentPieceInput extends LoadedCustomLine {
  state: PieceBasics & PieceOptions;
  settings: AppSettings;
  /** As the user left it. The builder's lines bring their own. */
  hardware: HardwareLine[];
  pieceId: string;
  /** ISO 8601, for the snapshot of a custom line. */
  capturedAt: string;
}

/** Everything about ONE unit of the piece that is being configured, except the bars: they are for all its units. */
export interface PieceCalculation extends CostTotals {
  /** The product, its grid bars, then the internal frames of a door. */
  cortes: CutLine[];
  /** Internal frames included, as in `costoVidrioPlastico`. */
  costoAluminio: number;
  costoVidrioPlastico: number;
  costoPanelRelleno: number;
  /** There too when nothing is charged. */
  panelFill: PanelFillCost;
  panelFillAreas: PanelFillArea[];
  costoHerr: number;
  /** This and the next three are absent in pieces of the builder's lines and while a line loads: 0 and no panes. */
  costoAccesoriosPuerta?: number;
  /** Part of `costoAluminio`. */
  costoPerfilesMarcos?: number;
  /** Part of `costoVidrioPlastico`. */
  costoVidrioMarcos?: number;
  internalFrameGlassDetails?: PricedInternalFrameGlass[];
  precioConIva: number;
  optimizer: ProfileOptimization;
  costoMosquitero: number;
  costoColorExtra: number;
  mosq: MosquitoNetCalc | null;
  vidrioDetalle: GlassCalc | null;
  customBundle: CustomPieceBundle | null;
  /** Of the bundle. */
  customHardware: HardwareLine[];
  /** Why a custom-line piece has no calculation; every amount is 0 then. */
  customError: string | null;
}

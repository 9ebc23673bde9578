import type { CustomLineDefinitionV2 } from '@/lib/custom-lines/types';
import type { AlumineroPdfData, PieceFill } from '@/lib/documents/types';
import { clampEqualPieces } from '@/lib/engine/equal-pieces';
import { getPieceAreas } from '@/lib/engine/fill/piece-areas';
import type { CutLine, HardwareLine, PanelFillArea, PanelFillChargeMethod } from '@/lib/engine/types';
import { timesUnits } from '@/lib/quote/piece-lines';
import type { QuotePiece } from '@/lib/quote/types';
import type { AppSettings } from '@/lib/settings/types';
import { barsOfCuttingOrder } from './cutting-order-bars';
import { glassOfPiece } from './cutting-order-glass';
import { planksOfCuttingOrder } from './cutting-order-planks';

/** One piece line, rolled up or as a saved quotation holds it. */
export interface CuttingOrderPiece {
  pieza: QuotePiece;
  /** For ONE unit. */
  cortes: CutLine[];
  /** For all units, as the areas. */
  herrajes: HardwareLine[];
  panelFillAreas?: PanelFillArea[];
}

interface CuttingOrderInput extends Pick<
  AlumineroPdfData,
  'cliente' | 'colorAluminio' | 'language' | 'measurementPreferences'
> {
  pieces: CuttingOrderPiece[];
  panelFillChargeMethod?: PanelFillChargeMethod;
  settings: AppSettings;
  /** The custom lines that can be quoted now: who cuts has their bars, whatever a piece was sold with. */
  offeredLines?: readonly CustomLineDefinitionV2[];
}

/** What the cutting order shows: for the quotation under construction and for saved ones alike. */
export function buildAlumineroPdfData({
  pieces: storedPieces,
  panelFillChargeMethod = 'linear',
  settings,
  offeredLines = [],
  ...head
}: CuttingOrderInput): AlumineroPdfData {
  const pieces = storedPieces.map(withAreas);
  return {
    ...head,
    piezas: pieces.map(({ pieza }) => pieza),
    cortesPorPieza: pieces.map(({ cortes }) => cortes),
    herrajesPorPieza: pieces.map(({ herrajes }) => herrajes),
    barrasSummary: barsOfCuttingOrder(pieces, head.colorAluminio, offeredLines),
    vidriosPorPieza: pieces.map(glassOfPiece),
    panelFillPorPieza: pieces.map(plankAreasOfPiece),
    panelFillSummary: planksOfCuttingOrder(pieces, panelFillChargeMethod, settings),
  };
}

/** Older quotations don't hold what fills their pieces. */
const withAreas = (line: CuttingOrderPiece): CuttingOrderPiece => ({
  ...line,
  panelFillAreas: timesUnits(getPieceAreas(line.pieza, line.panelFillAreas), clampEqualPieces(line.pieza.cantidad)),
});

const plankAreasOfPiece = ({ pieza, panelFillAreas = [] }: CuttingOrderPiece): PieceFill => ({
  type: pieza.panelFillType ?? 'vidrio',
  color: pieza.panelFillColor ?? 'blanco',
  areas: panelFillAreas.filter(({ material }) => material !== 'vidrio'),
});

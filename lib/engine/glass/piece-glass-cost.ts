import type { AppSettings } from '@/lib/settings/types';
import { calcBathFill } from '../fill/bath-fill';
import { openingPart } from '../cuts/fixed-panels';
import { calcCostoVidrioComercial, calcCostoVidrioPorAreas, glassOf, USUAL_THICKNESS } from './glass-price';
import { isDuelaFill } from '../fill/panel-fill';
import { getGlassSectionAreas } from '../fill/section-areas';
import { shareOfEach } from './piece-glass';
import type { ConfiguredPiece } from '../piece-types';
import { calcProductPanes } from './product-panes';
import type { GlassCalc, PanelFillArea } from '../types';

interface PieceGlass {
  /** For a bath enclosure also its plastic. */
  cost: number;
  record: GlassCalc | null;
}

/**
 * What the glass of one unit costs. A whole opening of glass is charged as it was measured; only where a grid mixes
 * glass and planks does every pane count by its own area.
 */
export function calcPieceGlass(
  piece: ConfiguredPiece,
  areas: readonly PanelFillArea[],
  settings: AppSettings,
): PieceGlass {
  if (piece.producto === 'cancel_bano') return bathGlass(piece, areas, settings);
  const panes = getGlassSectionAreas(areas);
  if (areas.some(({ sectionKey }) => sectionKey !== undefined)) return sectionGlass(piece, panes, settings);
  if (isDuelaFill(piece.panelFillType)) return { cost: 0, record: null };

  const { ancho, alto, laminadoConfig } = piece;
  const share = glazedShare(piece);
  const cost = calcCostoVidrioComercial(ancho, alto, ...glassOf(piece), settings, share, laminadoConfig).precioTotal;
  const record = piece.producto === 'custom_line' ? paneRecord(piece, panes) : openingRecord(piece);
  return { cost, record: record && { ...record, ...shareOfEach(cost, record.cantidad) } };
}

/** Planks fill half of some door leaves; the panels around the door stay glass. */
function glazedShare(piece: ConfiguredPiece): number {
  if (piece.producto !== 'puerta_abatible' || piece.puertaModulacion !== 'mitad_vidrio_duela') return 1;
  const { width, height } = openingPart(piece);
  const whole = Math.max(1, piece.ancho * piece.alto);
  return (whole - (Math.max(0, width) * Math.max(0, height)) / 2) / whole;
}

function sectionGlass(piece: ConfiguredPiece, panes: PanelFillArea[], settings: AppSettings): PieceGlass {
  const { precioM2, precioTotal } = calcCostoVidrioPorAreas(panes, ...glassOf(piece), settings, piece.laminadoConfig);
  const record = paneRecord(piece, panes);
  return { cost: precioTotal, record: record && { ...record, precioUnitario: precioM2, precioTotal } };
}

function bathGlass(piece: ConfiguredPiece, areas: readonly PanelFillArea[], settings: AppSettings): PieceGlass {
  const fill = calcBathFill({
    ...piece,
    config: piece.banoConfig,
    type: piece.panelFillType ?? 'plastico',
    color: piece.panelFillColor ?? 'blanco',
    glassType: piece.tipoVidrio,
    glassThickness: piece.espesorVidrio ?? USUAL_THICKNESS,
    laminatedConfig: piece.laminadoConfig,
    settings,
  });
  // Planks are charged with the fill.
  const cost = isDuelaFill(fill.type) ? 0 : fill.selectedCost;
  const record = fill.type === 'vidrio' ? paneRecord(piece, areas) : null;
  return { cost, record: record && { ...record, precioUnitario: fill.unitPriceM2, precioTotal: cost } };
}

/** The glass of the part that opens, before a grid parts it. */
function openingRecord(piece: ConfiguredPiece): GlassCalc | null {
  const record = paneRecord(piece, calcProductPanes(piece));
  const { width: ancho, height: alto } = openingPart(piece);
  return record && { ...record, ancho, alto };
}

/** The glass as its panes say it, without a price. */
function paneRecord(piece: ConfiguredPiece, panes: readonly PanelFillArea[]): GlassCalc | null {
  const [first] = panes;
  if (!first) return null;
  const { tipoVidrio: tipo, esmerilado, templado, laminado, insulado } = piece;
  return {
    tipo,
    esmerilado,
    templado,
    laminado,
    insulado,
    ancho: first.ancho,
    alto: first.alto,
    cantidad: panes.reduce((sum, { cantidad = 1 }) => sum + cantidad, 0),
    precioUnitario: 0,
    precioTotal: 0,
    detalleCortes: panes.map(({ label = 'Vidrio de sección', ancho, alto, cantidad = 1 }) => ({
      label,
      ancho,
      alto,
      cantidad,
    })),
    // That of a half-glazed door has no size before it is agreed.
    aparecerEnOrdenCortes: first.ancho !== 0 || first.alto !== 0,
  };
}

import { customGlassDocumentDetails } from '@/lib/custom-lines/glass-document-details';
import { isPlankPanel } from '@/lib/custom-lines/piece/bundle';
import type { CustomGlassPiece } from '@/lib/custom-lines/piece-types';
import { clampEqualPieces } from '@/lib/engine/equal-pieces';
import { formatLaminatedComposition, formatLaminatedLayerProcesses } from '@/lib/engine/glass/laminated-glass';
import { USUAL_THICKNESS } from '@/lib/engine/glass/glass-price';
import type { InsulatedGlassPane } from '@/lib/engine/piece-choices';
import type { GlassProcesses, LaminatedGlassConfig } from '@/lib/engine/types';
import { isHingedWindow } from '@/lib/quote/hinged-window';
import { resolvePieceAluminumColor } from '@/lib/quote/piece-finish';
import type { QuotePiece } from '@/lib/quote/types';
import { gridMaterials, shownFills } from '@/lib/quote-design/fill-choices';
import { ownValue } from '@/lib/records/own-value';
import { GLASS_TYPE_LABELS } from '@/lib/settings/glass';
import {
  DOCUMENT_COLOR_LABELS,
  DOCUMENT_FILL_LABELS,
  DOCUMENT_GRID_SYSTEM_LABELS,
  DOCUMENT_LINE_LABELS,
  DOCUMENT_PRODUCT_LABELS,
  labelOf,
} from './document-labels';
import { pdfT, type DocumentPreferences } from './document-texts';
import type { PieceDocumentData } from './types';

export function pieceProductLabel({ producto, windowOpening, customLineSnapshot }: QuotePiece): string {
  const customName = customLineSnapshot?.definition.name;
  if (customName) return customName;
  const label = labelOf(DOCUMENT_PRODUCT_LABELS, producto);
  if (!windowOpening || windowOpening === 'abatible' || !isHingedWindow(producto)) return label;
  const opening = windowOpening === 'proyeccion' ? 'Proyección' : 'Vasista';
  return label.includes('Abatible')
    ? label.replace('Abatible', opening)
    : label.replace('Ventana', `Ventana ${opening}`);
}

export function pieceLineLabel({ producto, linea, customLineSnapshot }: QuotePiece): string {
  const series = customLineSnapshot?.definition.series;
  if (series) return series;
  if (producto === 'cancel_bano') return 'Cancel de Baño';
  if (producto === 'puerta_abatible') return 'Puerta Abatible';
  return labelOf(DOCUMENT_LINE_LABELS, linea);
}

/** The profile size, 2″ or 3″, of the products that are made in both. */
export function pieceInches({ linea, producto, pulgadas }: QuotePiece): string | null {
  if (linea !== 'linea_nacional' || producto === 'cancel_bano' || producto === 'puerta_abatible') return null;
  return pulgadas === '2_pulgadas' ? '2"' : '3"';
}

export const gridSystem1400Label = ({ gridSystem1400 }: QuotePiece): string | null =>
  ownValue(DOCUMENT_GRID_SYSTEM_LABELS, gridSystem1400) ?? null;

/** The finish of each profile of a custom-line piece. */
export function customFinishLabel(piece: QuotePiece): string | null {
  const finishes = customFinishes(piece).map(({ profileName, finishName }) => `${profileName}: ${finishName}`);
  return finishes.join(' · ') || null;
}

const customFinishes = ({ customLineBundle }: QuotePiece) => customLineBundle?.snapshot.selectedProfileFinishes ?? [];

/** What fills a custom-line piece, or a bath enclosure without glass. */
export function customMaterialLabel(piece: QuotePiece): string | null {
  const { producto, panelFillType, customLineBundle } = piece;
  if (producto === 'cancel_bano' && panelFillType && panelFillType !== 'vidrio') {
    return panelFillType === 'plastico' ? 'Plástico' : fillLabel(piece);
  }
  if (!customLineBundle) return null;
  const { glass, fills } = customLineBundle;
  const materials = [
    ...(glass.length > 0 ? [`Vidrio ${glassDescription(piece)}`] : []),
    ...distinct(fills.map((fill) => (isPlankPanel(fill) ? fillLabel(piece) : fill.name))),
  ];
  return materials.join(' + ') || 'Sin relleno';
}

/** Fill and finish of a piece with planks, as "Duela sencilla Nogal". */
const fillLabel = (piece: QuotePiece): string =>
  `${fillKindLabel(piece)} ${labelOf(DOCUMENT_COLOR_LABELS, piece.panelFillColor || 'blanco')}`;

/** An older piece of glass doesn't say which planks its grid has. */
export const fillKindLabel = ({ panelFillType = 'vidrio' }: QuotePiece): string =>
  panelFillType === 'vidrio' ? 'Duela' : labelOf(DOCUMENT_FILL_LABELS, panelFillType);

/** What the client gets in the frame: a grid may have panes and planks. */
export function pieceMaterialLabel(piece: QuotePiece): string {
  const custom = customMaterialLabel(piece);
  if (custom !== null) return custom;
  const { glass, planks } = shownFills(piece.panelFillType ?? 'vidrio', gridMaterials(piece));
  return [glass && `Vidrio ${glassDescription(piece)}`, (planks || !glass) && fillLabel(piece)]
    .filter(Boolean)
    .join(' + ');
}

/** Of a piece without a finish of its own, that of its quotation. */
export const pieceFinishLabel = (piece: QuotePiece, quotationFinish: string): string =>
  customFinishLabel(piece) ?? labelOf(DOCUMENT_COLOR_LABELS, resolvePieceAluminumColor(piece, quotationFinish));

/** Those of all units. None is charged for pieces of a line that the workshop built. */
export function insectScreensLabel(
  data: DocumentPreferences,
  { mosquiteroCantidad = 0, cantidad, customLineBundle }: QuotePiece,
): string | null {
  const screens = customLineBundle ? 0 : mosquiteroCantidad * clampEqualPieces(cantidad);
  return screens > 0 ? `${screens} ${pdfT(data, 'document.insectScreens')}` : null;
}

export function glassDescription(piece: QuotePiece): string {
  const { customLineBundle: bundle, tipoVidrio } = piece;
  if (!bundle) return [paneLabel(piece), ...glassProcesses(piece)].join(' + ');
  if (bundle.glass.length === 0) return 'Sin vidrio';
  const details = customGlassDocumentDetails(bundle, { ...piece, tipo: tipoVidrio });
  // Its line knows that the glass is insulated, but not with which panes.
  const { insulatedGlassConfig } = piece;
  return [...distinct(bundle.glass.map(customPaneLabel)), ...glassProcesses({ ...details, insulatedGlassConfig })].join(
    ' + ',
  );
}

/** Of a piece that the workshop's own line describes. Its stored label has the id of the glass. */
export const customPaneLabel = ({ reference }: Pick<CustomGlassPiece, 'reference'>): string =>
  `${ownValue(GLASS_TYPE_LABELS, reference.type) ?? ''} ${reference.thicknessMm} mm`.trim();

/** The usual thickness goes without saying, and laminated glass says those of its layers. */
function paneLabel({ tipoVidrio, espesorVidrio, laminado }: QuotePiece): string {
  const type = labelOf(GLASS_TYPE_LABELS, tipoVidrio);
  const thickness = espesorVidrio || USUAL_THICKNESS;
  return laminado || thickness === USUAL_THICKNESS ? type : `${type} ${thickness} mm`;
}

type ProcessedGlass = GlassProcesses & Pick<QuotePiece, 'laminadoConfig' | 'insulatedGlassConfig'>;

function glassProcesses(glass: ProcessedGlass): string[] {
  const { esmerilado, templado, laminado, insulado, laminadoConfig, insulatedGlassConfig } = glass;
  // Each of the two panes says for itself whether it is tempered.
  const isNamedByPane = insulado && Boolean(insulatedGlassConfig);
  const processes =
    laminado && laminadoConfig?.capas.length
      ? [laminatedLabel(laminadoConfig)]
      : [esmerilado && 'Esmerilado', templado && !isNamedByPane && 'Templado', laminado && 'Laminado'];
  return [...processes, insulado && insulatedLabel(glass)].filter((process) => process !== false);
}

/** Who cuts by "Insulado" alone makes one pane in place of two. Laminated glass is the exterior pane itself. */
function insulatedLabel({ laminado, insulatedGlassConfig }: ProcessedGlass): string {
  if (!insulatedGlassConfig) return 'Insulado';
  const { exterior, interior } = insulatedGlassConfig;
  const panes = [!laminado && `exterior ${insulatedPane(exterior)}`, `interior ${insulatedPane(interior)}`];
  return `Insulado (${panes.filter(Boolean).join('; ')})`;
}

const insulatedPane = ({ glassType, thicknessMm, templado }: InsulatedGlassPane): string =>
  `${labelOf(GLASS_TYPE_LABELS, glassType)} ${thicknessMm} mm${templado ? ' templado' : ''}`;

const laminatedLabel = (config: LaminatedGlassConfig): string =>
  `Laminado ${formatLaminatedComposition(config)} (${formatLaminatedLayerProcesses(config).join('; ')})`;

type FinishedPieces = Pick<PieceDocumentData, 'piezas' | 'colorAluminio'>;

/** All finishes of a quotation. */
export const quotationAluminumLabel = (data: FinishedPieces): string =>
  finishesOf(data).join(' / ') || labelOf(DOCUMENT_COLOR_LABELS, data.colorAluminio);

/** For papers that head their pieces with all finishes: where these differ, nobody could tell which piece gets which. */
export const differingFinishLabel = (data: FinishedPieces, piece: QuotePiece): string | null =>
  finishesOf(data).length > 1 ? pieceFinishLabel(piece, data.colorAluminio) : null;

function finishesOf({ piezas, colorAluminio }: FinishedPieces): string[] {
  const custom = piezas.flatMap((piece) => customFinishes(piece).map(({ finishName }) => finishName));
  const standard = piezas
    .filter(({ customLineBundle }) => !customLineBundle)
    .map((piece) => labelOf(DOCUMENT_COLOR_LABELS, resolvePieceAluminumColor(piece, colorAluminio)));
  return distinct([...custom, ...standard]);
}

const distinct = (texts: string[]): string[] => [...new Set(texts)];

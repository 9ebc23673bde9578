import type { CustomPieceBundle } from '@/lib/custom-lines/piece-types';
import { bathFillAreas, calcBathFillPanels, fillMaterial } from './bath-fill';
import { fixedPanelsOf } from '../cuts/fixed-panels';
import { summarizeGridMaterials } from '../grid/grid-materials';
import { gridSystemOf } from '../grid/grid-openings';
import { calcGridSectionAreas } from '../grid/grid-sections';
import { leafConfig } from '../cuts/leaf-config';
import { gridsOfLeaves, hasPartingMuntins } from '../grid/leaf-grids';
import { isFixedLeaf } from '../cuts/leaf-roles';
import { calcMuntinLeafPanes } from '../grid/muntin-panes';
import { isDuelaFill } from './panel-fill';
import { pane } from '../glass/pane';
import type { ConfiguredPiece } from '../piece-types';
import { leavesOf } from '../cuts/product-cuts';
import { calcProductPanes } from '../glass/product-panes';
import type { GlassCutDetail, PanelFillArea, TwoLeafConfig } from '../types';

/** Every pane and plank area of ONE unit, as it is cut: the fixed panels, then leaf by leaf. */
export function calcPieceAreas(piece: ConfiguredPiece): PanelFillArea[] {
  return areasOfProduct(piece)
    .filter(({ ancho, alto }) => ancho > 0 && alto > 0)
    .map((area) => ({ ...area, piezaId: piece.id }));
}

/**
 * The areas of ONE unit of a saved piece. Older pieces don't say what fills them, or leave their areas to the
 * quotation, whose own list (`lineAreas`) counts all units of a line.
 */
export function getPieceAreas(piece: ConfiguredPiece, lineAreas: readonly PanelFillArea[] = []): PanelFillArea[] {
  const stored = piece.panelFillAreas?.length ? piece.panelFillAreas : unitAreas(piece, lineAreas);
  if (stored.length > 0 && stored.every(({ material }) => material)) return stored;
  // What a custom line was then can't be calculated any more.
  if (piece.producto === 'custom_line' && stored.length > 0) {
    const material = fillMaterial(piece.panelFillType ?? 'vidrio');
    return stored.map((area) => ({ material, ...area }));
  }
  return calcPieceAreas(piece);
}

function unitAreas({ id, cantidad }: ConfiguredPiece, lineAreas: readonly PanelFillArea[]): PanelFillArea[] {
  // Early pieces don't say how many they are.
  const units = Math.max(1, cantidad || 1);
  return lineAreas
    .filter(({ piezaId = id }) => piezaId === id)
    .map((area) => ({ ...area, cantidad: Math.max(1, Math.round((area.cantidad ?? 1) / units)) }));
}

function areasOfProduct(piece: ConfiguredPiece): PanelFillArea[] {
  if (piece.producto === 'custom_line') return piece.customLineBundle ? calcBundleAreas(piece.customLineBundle) : [];
  if (piece.producto === 'cancel_bano') return bathAreas(piece);
  const areas = [...fixedPanelAreas(piece), ...openingAreas(piece)];
  // Where the sections of a grid don't say otherwise, planks fill everything.
  const isChosenBySection = hasSectionChoices(piece) && areas.some(({ sectionKey }) => sectionKey !== undefined);
  const isAllPlanks = isDuelaFill(piece.panelFillType ?? 'vidrio') && !isChosenBySection;
  return isAllPlanks ? areas.map(asPlanks) : areas.map((area) => ({ ...area, material: area.material ?? 'vidrio' }));
}

/**
 * Whether the profiles leave room for what the piece holds: the cuts of a window 12 cm high are all longer than 0, but no
 * pane goes in. That of a half-glazed door has no size before it is agreed.
 */
export function hasRoomForPanes(piece: ConfiguredPiece): boolean {
  if (piece.producto === 'custom_line') return true;
  // The sections of a grid, which say where planks are, list no pane without room.
  const panes: PanelFillArea[] =
    piece.producto === 'cancel_bano' ? bathAreas(piece) : openingAreas({ ...piece, gridSections: null });
  return panes.every(({ ancho, alto }) => (ancho > 0 && alto > 0) || (ancho === 0 && alto === 0));
}

const hasSectionChoices = ({ gridSections }: ConfiguredPiece) => summarizeGridMaterials(gridSections).hasGridSections;

const asPlanks = (area: PanelFillArea): PanelFillArea => ({
  ...area,
  material: 'duela',
  label: area.label?.replace(/^Vidrio/, 'Duela'),
});

/** The panes of a line that the builder made. */
export function calcBundleAreas({ units, panelAreas, glass }: CustomPieceBundle): PanelFillArea[] {
  const areas: PanelFillArea[] =
    panelAreas.length > 0
      ? panelAreas
      : glass.map(({ label, widthCm, heightCm, quantity }) => ({
          label,
          ancho: widthCm,
          alto: heightCm,
          cantidad: quantity,
          material: 'vidrio',
        }));
  return areas.map((area) => ({ ...area, cantidad: (area.cantidad ?? 1) / Math.max(1, units) }));
}

const bathAreas = ({ ancho, alto, banoConfig, panelFillType = 'plastico' }: ConfiguredPiece): PanelFillArea[] =>
  bathFillAreas(calcBathFillPanels(ancho, alto, banoConfig), panelFillType);

const FIXED_PANEL = { above: 'Vidrio fijo superior', below: 'Vidrio fijo inferior', beside: 'Vidrio fijo lateral' };

function fixedPanelAreas(piece: ConfiguredPiece): PanelFillArea[] {
  const { above, below, left, right } = fixedPanelsOf(piece);
  const besideDoor = piece.alto - above;
  return [
    pane(FIXED_PANEL.above, piece.ancho, above, 1),
    pane(FIXED_PANEL.below, piece.ancho, below, 1),
    pane(FIXED_PANEL.beside, left, besideDoor, 1),
    pane(FIXED_PANEL.beside, right, besideDoor, 1),
  ];
}

/** No setting says how far the profiles reach over these panes: they are as large as the leaf or frame around them. */
export const isOuterSize = (
  { linea, producto }: Pick<ConfiguredPiece, 'linea' | 'producto'>,
  { label = '', sectionKey }: PanelFillArea,
): boolean =>
  // Filled with planks it has their name.
  Object.values(FIXED_PANEL).includes(label.replace(/^Duela/, 'Vidrio')) ||
  // The bars of a tubular frame divide its outer size too.
  producto === 'fijo_tubular_3500' ||
  (linea === 'serie_4000' && sectionKey === undefined);

/** The panes of the part that opens. */
function openingAreas(configured: ConfiguredPiece): PanelFillArea[] {
  const piece = { ...configured, hojas: leavesOf(configured), dosHojasConfig: leafConfig(configured) };
  const wholePanes = calcProductPanes(piece);
  if (piece.producto === 'ventana_fija') return wholePanes;
  const grids = gridsOfLeaves(piece, piece.hojas);
  const sections = grids.size > 0 && asksForSections(piece) ? calcGridSectionAreas(piece) : [];
  const muntinsPartPanes = hasPartingMuntins(piece);
  if (sections.length === 0 && !(muntinsPartPanes && grids.size > 0)) return wholePanes;

  return Array.from({ length: piece.hojas }, (_, leaf) => {
    const ofLeaf = sections.filter(({ hojaIndex }) => hojaIndex === leaf);
    if (ofLeaf.length > 0) return ofLeaf;
    if (grids.has(leaf) && muntinsPartPanes) return calcMuntinLeafPanes(piece, leaf);
    return wholePaneOfLeaf(piece, wholePanes, leaf);
  }).flat();
}

const asksForSections = (piece: ConfiguredPiece): boolean => hasSectionChoices(piece) || gridSystemOf(piece) !== null;

/** Fixed and sliding leaves of a national window have panes of different height; other products have one size. */
function wholePaneOfLeaf(
  piece: ConfiguredPiece & { dosHojasConfig: TwoLeafConfig },
  panes: GlassCutDetail[],
  leaf: number,
): PanelFillArea[] {
  const isFixed = isFixedLeaf(leaf, piece.hojas, piece.dosHojasConfig);
  const whole =
    panes.find(({ label }) => label === (isFixed ? 'Vidrio hoja fija' : 'Vidrio hoja corrediza')) ?? panes[0];
  return whole ? [{ ...whole, cantidad: 1 }] : [];
}

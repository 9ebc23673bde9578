import type { CustomPieceBundle } from '@/lib/custom-lines/piece-types';
import type { QuotePiece } from '@/lib/quote/types';
import { DEFAULT_SETTINGS } from '@/lib/settings/defaults';
import { calcBathFill, fillMaterial } from './bath-fill';
import { fixedPanelsOf } from './fixed-panels';
import { summarizeGridMaterials } from './grid-materials';
import { isDuelaFill } from './panel-fill';
import type { ConfiguredPiece } from './piece-types';
import { calcProductGlass } from './product-glass';
import type { PanelFillArea } from './types';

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
export function getPieceAreas(piece: QuotePiece, lineAreas: readonly PanelFillArea[] = []): PanelFillArea[] {
  const stored = piece.panelFillAreas?.length ? piece.panelFillAreas : unitAreas(piece, lineAreas);
  if (stored.length > 0 && stored.every(({ material }) => material)) return stored;
  // What a custom line was then can't be calculated any more.
  if (piece.producto === 'custom_line' && stored.length > 0) {
    const material = fillMaterial(piece.panelFillType ?? 'vidrio');
    return stored.map((area) => ({ material, ...area }));
  }
  return calcPieceAreas(piece);
}

function unitAreas({ id, cantidad }: QuotePiece, lineAreas: readonly PanelFillArea[]): PanelFillArea[] {
  return lineAreas
    .filter(({ piezaId = id }) => piezaId === id)
    .map((area) => ({ ...area, cantidad: Math.max(1, Math.round((area.cantidad ?? 1) / Math.max(1, cantidad))) }));
}

function areasOfProduct(piece: ConfiguredPiece): PanelFillArea[] {
  if (piece.producto === 'custom_line') return piece.customLineBundle ? calcBundleAreas(piece.customLineBundle) : [];
  if (piece.producto === 'cancel_bano') return bathAreas(piece);
  const areas = [...fixedPanelAreas(piece), ...openingAreas(piece)];
  // Where the sections of a grid don't say otherwise, planks fill everything.
  const isAllPlanks = isDuelaFill(piece.panelFillType ?? 'vidrio') && !hasSectionChoices(piece);
  return isAllPlanks ? areas.map(asPlanks) : areas.map((area) => ({ ...area, material: area.material ?? 'vidrio' }));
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

function bathAreas(piece: ConfiguredPiece): PanelFillArea[] {
  return calcBathFill({
    ...piece,
    config: piece.banoConfig,
    type: piece.panelFillType ?? 'plastico',
    color: '',
    glassType: piece.tipoVidrio,
    glassThickness: 0,
    settings: ANY_PRICES,
  }).areas;
}

/** Sizes don't depend on them. */
const ANY_PRICES = DEFAULT_SETTINGS;

function fixedPanelAreas(piece: ConfiguredPiece): PanelFillArea[] {
  const { above, below, left, right } = fixedPanelsOf(piece);
  const panel = (label: string, ancho: number, alto: number) => ({ label, ancho, alto, cantidad: 1 });
  const besideDoor = piece.alto - above;
  return [
    panel('Vidrio fijo superior', piece.ancho, above),
    panel('Vidrio fijo inferior', piece.ancho, below),
    panel('Vidrio fijo lateral', left, besideDoor),
    panel('Vidrio fijo lateral', right, besideDoor),
  ];
}

/** The panes of the part that opens. */
const openingAreas = (piece: ConfiguredPiece): PanelFillArea[] =>
  calcProductGlass(piece, ANY_PRICES)?.detalleCortes ?? [];

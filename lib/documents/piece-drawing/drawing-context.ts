/*
 * Gathers once what the drawing steps of a piece share: its scene, its geometry, finishes, grid
 * measures and SVG ids. The scene is built first, because the geometry and most of the derived
 * values are read from it. The steps then take the finished context as an argument, so a fallback
 * such as the grid finish is settled here and not in each of them.
 */
import { isLightFinish, resolveFinish } from '@/lib/diagrams/finish-appearance';
import { buildProductVisualGeometryForPiece } from '@/lib/diagrams/geometry';
import type { ProductVisualGeometry } from '@/lib/diagrams/geometry-types';
import { PROFILE_RELIEFS, type ProfileRelief } from '@/lib/diagrams/profile-relief';
import { buildProductVisualScene } from '@/lib/diagrams/scene';
import type { ProductVisualFinish, ProductVisualScene } from '@/lib/diagrams/types';
import { calcGridSectionAreas } from '@/lib/engine/grid/grid-sections';
import type { GridSectionArea } from '@/lib/engine/grid/grid-types';
import { isDuelaFill } from '@/lib/engine/fill/panel-fill';
import type { PlankOrientation } from '@/lib/engine/types';
import type { QuotePiece } from '@/lib/quote/types';

/** What every step of one drawing reads. */
export interface PieceDrawingContext {
  piece: QuotePiece;
  scene: ProductVisualScene;
  geometry: ProductVisualGeometry;
  finish: ProductVisualFinish;
  /**
   * This and the next two flags describe the finish of the scene, not gridFinish or plankFinish,
   * which can differ from it.
   */
  white: boolean;
  soft: boolean;
  matte: boolean;
  gridFinish: ProductVisualFinish;
  /**
   * In drawing units, as a stroke width, and not in centimetres.
   */
  gridBarWidth: number;
  plankFinish: ProductVisualFinish;
  /** How the planks run in a piece that is filled with them altogether. */
  wholePlankFill: PlankOrientation | null;
  profileStyle: ProfileRelief;
  /** Of the grid's sections, where the piece has them. */
  sectionAreas: ReadonlyMap<string, GridSectionArea>;
  /** Part of every id, so that the drawings of one page share none. */
  token: string;
  /**
   * Definitions and the url(#...) or href references to them must both take their id from here, or
   * the reference finds nothing.
   */
  ids: Record<'aluminum' | 'glass' | 'glow' | 'panel' | 'leaf' | 'moveArrow' | 'arrowLeft' | 'arrowRight', string>;
}

/**
 * The space in drawing units that the geometry is built for.
 */
const VIEWPORT = { width: 220, height: 200 };

/**
 * Optional choices of the piece get their fallback here: the grid takes the finish of the scene,
 * planks take 'blanco', and a piece without gridSections gets an empty map, since a Map built from
 * undefined has no entries.
 */
export function createPieceDrawingContext(piece: QuotePiece, finishId: string): PieceDrawingContext {
  const scene = buildProductVisualScene(piece, finishId);
  const geometry = buildProductVisualGeometryForPiece(piece, scene, VIEWPORT.width, VIEWPORT.height);
  // Characters other than ASCII letters, digits, underscore and hyphen are dropped, because the
  // token ends up inside ids and url(#...) references. An id of 'a 1' with finish 'blanco' and
  // glass 'pavia' gives 'a1-blanco-pavia'.
  const token = [piece.id || 'piece', finishId, piece.tipoVidrio].join('-').replace(/[^\w-]/g, '');
  return {
    piece,
    scene,
    geometry,
    finish: scene.finish,
    white: scene.finish.id === 'blanco',
    soft: isLightFinish(scene.finish.id),
    matte: scene.finish.material === 'matte',
    gridFinish: piece.gridProfileColor ? resolveFinish(piece.gridProfileColor) : scene.finish,
    gridBarWidth: gridBarWidth(scene, geometry),
    plankFinish: resolveFinish(piece.panelFillColor || 'blanco'),
    wholePlankFill: wholePlankFill(piece, scene),
    profileStyle: PROFILE_RELIEFS[scene.visualStyle.family],
    sectionAreas: new Map(
      piece.gridSections ? calcGridSectionAreas(piece).map((area) => [area.sectionKey, area]) : undefined,
    ),
    token,
    ids: {
      aluminum: `pdfAluminum-${token}`,
      glass: `pdfGlass-${token}`,
      glow: `pdfGlassGlow-${token}`,
      panel: `pdfPanel-${token}`,
      leaf: `pdfLeafVisual-${token}`,
      moveArrow: `moveArrow-${token}`,
      arrowLeft: `dimensionArrowLeft-${token}`,
      arrowRight: `dimensionArrowRight-${token}`,
    },
  };
}

/** The bars of a monumental door are its leaf profiles; all others stay slim enough to leave the panes visible. */
function gridBarWidth({ profiles }: ProductVisualScene, { leaves, activeArea, pixelsPerCm }: ProductVisualGeometry) {
  const { gridFaceCm, leafFaceCm, scaleClass } = profiles;
  // Both conditions must hold: a monumental door whose grid face differs from its leaf face is
  // measured like any other piece. Without leaves the face is converted from centimetres instead.
  if (scaleClass === 'serie1400_monumental' && gridFaceCm === leafFaceCm) {
    return leaves[0]?.profileSize ?? leafFaceCm * pixelsPerCm;
  }
  // The true width is capped at a share of the shorter side of the active area and never falls
  // below 1.4. A face of 6 cm at 0.5 units per cm in an area of 200 by 100 has a cap of 32 and is
  // drawn 3 wide; a face of 2 cm would be 1 and is raised to 1.4.
  const share = gridFaceCm >= 10 ? 0.42 : gridFaceCm >= 5 ? 0.32 : 0.24;
  return Math.max(1.4, Math.min(share * Math.min(activeArea.width, activeArea.height), gridFaceCm * pixelsPerCm));
}

function wholePlankFill(piece: QuotePiece, scene: ProductVisualScene): PlankOrientation | null {
  // Any region fill or grid section means the planks, if there are any, belong to parts of the
  // piece, so the answer is null. Otherwise every orientation but 'vertical', a missing one
  // included, counts as horizontal.
  const divided = scene.regionFills.length > 0 || Object.keys(piece.gridSections ?? {}).length > 0;
  if (divided || !isDuelaFill(piece.panelFillType)) return null;
  return piece.duelaConfig?.orientacion === 'vertical' ? 'vertical' : 'horizontal';
}

/*
 * Turns the grids of a piece into a flat list of panes with their size, place, material and label.
 * calcGridSectionAreas goes through the leaves in order: a leaf with a grid gets its opening from
 * getGridLeafOpeningMetrics and is divided by its bars, while one without goes to bareLeaf. The
 * section key ties a pane to the material stored for it in gridSections.
 */
import { countedPanes } from './counted-panes';
import { getGridLeafOpeningMetrics, gridSystemOf, leafExterior } from './grid-openings';
import type { GridPieceInput, GridSectionArea } from './grid-types';
import { gridsOfLeaves } from './leaf-grids';
import { regionalPanes, sectionKeyOf, sectionPlace } from './regional-panes';
import { standard1400LeafGlass } from './series-1400-leaf-glass';
import type { GridConfig } from '../types';

/**
 * The panes of every gridded leaf, each of glass or of planks as the user chose. In series 1400 the one pane of a
 * leaf without bars is there too.
 */
export function calcGridSectionAreas(piece: GridPieceInput): GridSectionArea[] {
  const grids = gridsOfLeaves(piece, piece.hojas);
  // An empty gridSections object passes here, null doesn't, unless the piece has a series 1400
  // grid system.
  if (grids.size === 0 || !(piece.gridSections || gridSystemOf(piece))) return [];
  return Array.from({ length: piece.hojas }, (_, leafIndex) => {
    const grid = grids.get(leafIndex);
    return grid ? sectionsOfLeaf(piece, grid, leafIndex) : bareLeaf(piece, leafIndex);
  })
    .flat()
    .filter(({ ancho, alto }) => ancho > 0 && alto > 0);
}

function bareLeaf(piece: GridPieceInput, hojaIndex: number): GridSectionArea[] {
  const pane = gridSystemOf(piece) && piece.gridPerSheet && standard1400LeafGlass(piece);
  if (!pane) return [];
  const place = { fila: 0, columna: 0 };
  const sectionKey = sectionKeyOf(hojaIndex, place);
  const label = `Vidrio hoja ${hojaIndex + 1}`;
  return [{ ...pane, cantidad: 1, sectionKey, hojaIndex, ...place, material: 'vidrio', label }];
}

function sectionsOfLeaf(piece: GridPieceInput, grid: GridConfig, hojaIndex: number): GridSectionArea[] {
  const opening = getGridLeafOpeningMetrics(piece, hojaIndex);
  // Free bars win over counts, and an empty list of them counts as none. Counted panes also need
  // the exterior, from which their stored positions are measured.
  const panes = grid.regionalBars?.length
    ? regionalPanes(grid.regionalBars, opening)
    : countedPanes(grid, opening, leafExterior(piece));
  return panes.map(({ ancho, alto, fila, columna, layout }) => {
    const sectionKey = sectionKeyOf(hojaIndex, { fila, columna });
    const choice = piece.gridSections?.[sectionKey];
    const place = { ancho, alto, cantidad: 1, sectionKey, hojaIndex, fila, columna };
    const name = sectionPlace(hojaIndex, { fila, columna });
    // A section without a stored choice is glass.
    return choice?.tipo === 'duela'
      ? {
          ...place,
          material: 'duela',
          orientacionDuela: choice.orientacionDuela ?? 'horizontal',
          label: `Duela ${name}`,
          layout,
        }
      : { ...place, material: 'vidrio', label: `Vidrio ${name}`, layout };
  });
}

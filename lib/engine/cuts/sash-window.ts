import { muntinLeaf, type MuntinOpening } from '../grid/muntin-leaves';
import type { CutLine, GlassCutDetail, GridBarType, GridConfig } from '../types';

/**
 * The leaves of a sash window are those of a sliding one, turned a quarter: its grid is turned with them, cut, and the
 * lists are turned back, so that they name what the user sees. A door may keep the arrangement of a window before it.
 */
export const isSashWindow = ({ config, product }: MuntinOpening): boolean =>
  config === 'guillotina' && product === 'ventana_corrediza';

export const turnOpening = (opening: MuntinOpening): MuntinOpening => ({
  ...opening,
  width: opening.height,
  height: opening.width,
  config: 'fija_corrediza',
});

/** Between the leaf's own profiles, as the leaf stands in the window. */
export function clearLeafSize(opening: MuntinOpening, leafIndex: number): { width: number; height: number } {
  if (!isSashWindow(opening)) return muntinLeaf(opening, leafIndex);
  const { width, height } = muntinLeaf(turnOpening(opening), leafIndex);
  return { width: height, height: width };
}

const turnType = (type: GridBarType): GridBarType => (type === 'H' ? 'V' : 'H');

/** Stored positions and counts by column don't turn: the bars that came with them say more. */
export const turnGrid = (grid: GridConfig): GridConfig => ({
  intermediosH: grid.intermediosV,
  intermediosV: grid.intermediosH,
  firstType: turnType(grid.firstType),
  regionalBars: grid.regionalBars?.map((bar) => ({ ...bar, type: turnType(bar.type) })),
});

export const turnCut = (cut: CutLine): CutLine => ({
  ...cut,
  perfil: cut.perfil.replace(/horizontal|vertical/, (word) => (word === 'vertical' ? 'horizontal' : 'vertical')),
});

/** "3x2" are columns and rows. */
export const turnPane = (pane: GlassCutDetail): GlassCutDetail => ({
  ...pane,
  label: pane.label.replace(/(\d+)x(\d+)/, '$2x$1'),
  ancho: pane.alto,
  alto: pane.ancho,
});

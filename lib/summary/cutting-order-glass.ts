/*
 * Turns one piece into the glass block of its cutting order: the kind of glass with its processes,
 * and the panes to cut. A piece with a custom line bundle takes its panes from there, another one
 * from its fill areas. Both ways end in the same pane shape, so the result is put together once.
 */
import { customGlassDocumentDetails } from '@/lib/custom-lines/glass-document-details';
import type { CustomPieceBundle } from '@/lib/custom-lines/piece-types';
import { customPaneLabel } from '@/lib/documents/piece-labels';
import type { PaneToCut, PieceGlass } from '@/lib/documents/types';
import { getPieceAreas, isOuterSize } from '@/lib/engine/fill/piece-areas';
import { getGlassSectionAreas } from '@/lib/engine/fill/section-areas';
import type { PanelFillArea } from '@/lib/engine/types';
import { uiText } from '@/lib/localization/ui-text';
import type { QuotePiece } from '@/lib/quote/types';

/** The panes of ONE unit and their glass. `panelFillAreas` are those of all units. */
export function glassOfPiece({
  pieza,
  panelFillAreas,
}: {
  pieza: QuotePiece;
  panelFillAreas?: PanelFillArea[];
}): PieceGlass {
  const { tipoVidrio: tipo, esmerilado, templado, laminado, insulado, laminadoConfig, customLineBundle } = pieza;
  const own = { tipo, esmerilado, templado, laminado, insulado };
  const vidrios = customLineBundle
    ? panesOfBundle(customLineBundle)
    : panesOfAreas(pieza, getPieceAreas(pieza, panelFillAreas));
  // Only the bundle's details receive `laminadoConfig`. Without panes the kind of glass is still
  // given, but `mostrarEnCortes` is false.
  return {
    ...(customLineBundle ? customGlassDocumentDetails(customLineBundle, { ...own, laminadoConfig }) : own),
    vidrios,
    mostrarEnCortes: vidrios.length > 0,
  };
}

/**
 * The bundle's count covers its units: 6 panes in 3 units make 2 for one. With 0 units it is
 * divided by 1.
 */
const panesOfBundle = ({ glass, units }: CustomPieceBundle): PaneToCut[] =>
  glass.map((pane) => ({
    etiqueta: customPaneLabel(pane),
    ancho: pane.widthCm,
    alto: pane.heightCm,
    cantidad: pane.quantity / Math.max(1, units),
  }));

/**
 * An area without a `cantidad` counts as one pane.
 */
const panesOfAreas = (piece: QuotePiece, areas: PanelFillArea[]): PaneToCut[] =>
  getGlassSectionAreas(areas).map((area) => ({
    etiqueta: paneName(piece, area),
    ancho: area.ancho,
    alto: area.alto,
    cantidad: area.cantidad ?? 1,
  }));

/** Nobody shall order glass by a size that still holds the profiles. */
function paneName(piece: QuotePiece, area: PanelFillArea): string {
  const name = area.label ? uiText(area.label) : uiText('Vidrio de sección');
  return isOuterSize(piece, area) ? `${name} (${uiText('medida exterior')})` : name;
}

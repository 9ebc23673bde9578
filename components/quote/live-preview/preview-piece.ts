import { isDuelaFill } from '@/lib/engine/fill/panel-fill';
import { summarizeGridMaterials } from '@/lib/engine/grid/grid-materials';
import { calcGridSectionAreas } from '@/lib/engine/grid/grid-sections';
import type { WindowOpening } from '@/lib/engine/piece-choices';
import { isHingedWindow } from '@/lib/quote/hinged-window';
import { productLabel } from '@/lib/quote/labels';
import type { QuotePiece, QuoteState } from '@/lib/quote/types';
import { roundTo } from '@/lib/records/rounding';

/** What a screen is editing. An option that is named without a value takes the quotation's value away. */
export type PieceDraft = {
  [Field in keyof QuotePiece]?: undefined extends QuotePiece[Field] ? QuotePiece[Field] | null : QuotePiece[Field];
};

/** The choices that show in a drawing. */
const DRAWN_FIELDS = [
  'producto',
  'linea',
  'colorAluminio',
  'gridProfileColor',
  'doorAccessories',
  'pulgadas',
  'hojas',
  'banoConfig',
  'ancho',
  'alto',
  'tipoVidrio',
  'espesorVidrio',
  'panelFillType',
  'panelFillColor',
  'panelFillChargeMethod',
  'esmerilado',
  'templado',
  'laminado',
  'laminadoConfig',
  'insulado',
  'cantidad',
  'puertaModulacion',
  'cantidadDuelas',
  'dosHojasConfig',
  'windowOpening',
  'horizontalProfiles',
  'compositeConfig',
  'gridConfig',
  'gridSystem1400',
  'gridSections',
  'gridPerSheet',
] as const satisfies readonly (keyof QuoteState & keyof QuotePiece)[];

/** The piece being configured, as the screen's unsaved draft changes it. */
export function previewPiece(state: QuoteState, draft: PieceDraft = {}): QuotePiece {
  const held = Object.fromEntries(DRAWN_FIELDS.map((field) => [field, state[field]]));
  const given = Object.entries({ ...held, ...draft }).filter(([, value]) => value !== null && value !== undefined);
  // Every field that a piece must have is among the drawn ones, and the state always holds it.
  const piece = { ...Object.fromEntries(given), id: 'live-preview' } as QuotePiece;
  // In series 1400 each pane has a section of its own, of glass as long as no planks are chosen for any: those that fill
  // the whole piece would be drawn as glass.
  const isAllPlanks = isDuelaFill(piece.panelFillType) && !summarizeGridMaterials(piece.gridSections).hasDuela;
  const panes = isAllPlanks ? [] : calcGridSectionAreas(piece);
  return panes.length > 0 ? { ...piece, panelFillAreas: panes } : piece;
}

const OPENING_WORDS: Partial<Record<WindowOpening, string>> = { proyeccion: 'proyección', basista: 'vasista' };

/** "ventana 2 hojas 1400 vasista": the product as its id names it, with the way in which a casement opens. */
export function previewProductLabel(piece: QuotePiece): string {
  const { producto, windowOpening } = piece;
  if (producto === 'custom_line') return productLabel(piece);
  const label = producto.replaceAll('_', ' ').replace(/(\d)(?=hoja)/g, '$1 ');
  if (!isHingedWindow(producto)) return label;
  const opening = (windowOpening && OPENING_WORDS[windowOpening]) ?? 'abatible';
  return label.includes('abatible') ? label.replace('abatible', opening) : `${label} ${opening}`;
}

/** Lengths that were typed in inches have long tails. */
export const previewMeasures = ({ ancho, alto }: QuotePiece): string => `${roundTo(ancho, 3)} × ${roundTo(alto, 3)} cm`;

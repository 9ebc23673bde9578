import { summarizeGridMaterials } from '@/lib/engine/grid/grid-materials';
import type { GridMaterialSummary } from '@/lib/engine/grid/grid-types';
import { calcPieceAreas } from '@/lib/engine/fill/piece-areas';
import type { ConfiguredPiece } from '@/lib/engine/piece-types';
import type { PanelFillType } from '@/lib/engine/types';
import type { QuoteState } from '@/lib/quote/types';
import type { AppSettings } from '@/lib/settings/types';
import { glassChoicesOf, insulatedPanes, missingSupply, type GlassChoices } from './glass-choices';
import { laminatedChoicesOf, pricedComposition, type LaminatedChoices } from './laminated-choices';

/** All that the fill step asks. What another fill hides is kept. */
export interface FillChoices {
  panelType: PanelFillType;
  plankColor: string;
  glass: GlassChoices;
  laminated: LaminatedChoices;
}

export function fillChoicesOf(quote: QuoteState, settings: AppSettings): FillChoices {
  return {
    panelType: firstPanelType(quote),
    plankColor: quote.panelFillColor || 'blanco',
    glass: glassChoicesOf(quote),
    laminated: laminatedChoicesOf(quote.laminadoConfig, settings),
  };
}

/** A grid with planks needs a kind of plank, though the piece as a whole has a fill of glass. */
function firstPanelType({ gridSections, panelFillType }: QuoteState): PanelFillType {
  const held = panelFillType || 'vidrio';
  return held === 'vidrio' && summarizeGridMaterials(gridSections).hasDuela ? 'duela_sencilla' : held;
}

/** What the grid asks finishes for. Leaves without bars and fixed panels stay of glass, though all its sections are planks. */
export function gridMaterials(piece: ConfiguredPiece): GridMaterialSummary {
  const sections = summarizeGridMaterials(piece.gridSections);
  if (!sections.hasGridSections || sections.hasGlass) return sections;
  const hasGlass = calcPieceAreas(piece).some(({ material }) => material === 'vidrio');
  return { ...sections, hasGlass, isMixed: hasGlass };
}

/** Which finishes there are to choose. The sections of a grid have their material already. */
export function shownFills(panelType: PanelFillType, grid: GridMaterialSummary): { glass: boolean; planks: boolean } {
  if (grid.hasGridSections) return { glass: grid.hasGlass, planks: grid.hasDuela };
  return { glass: panelType === 'vidrio', planks: panelType === 'duela_sencilla' || panelType === 'duela_doble_vista' };
}

/** What keeps the step from going on: only a question that it shows can be answered. */
export const fillBlocker = (
  { panelType, glass }: Pick<FillChoices, 'panelType' | 'glass'>,
  grid: GridMaterialSummary,
): ReturnType<typeof missingSupply> => (shownFills(panelType, grid).glass ? missingSupply(glass) : null);

/** The glass as the quotation keeps it. Of laminated glass, frosting and tempering are told layer by layer. */
export function confirmedGlass({ glass, laminated }: FillChoices, settings: AppSettings) {
  return {
    tipoVidrio: glass.tone,
    espesorVidrio: glass.thickness,
    esmerilado: glass.frosted && !glass.laminated,
    templado: glass.tempered && !glass.laminated,
    laminado: glass.laminated,
    laminadoConfig: glass.laminated ? pricedComposition(laminated, laminated.selected, settings) : null,
    insulado: glass.insulated,
    templadoSupplyMode: glass.tempered && !glass.insulated ? glass.temperedSupply : null,
    insulatedGlassConfig: insulatedPanes(glass),
  };
}

/** The choices as the live drawing takes them. */
export const fillDraft = (choices: FillChoices, settings: AppSettings) => ({
  ...confirmedGlass(choices, settings),
  esmerilado: choices.glass.frosted,
  templado: choices.glass.tempered,
  panelFillType: choices.panelType,
  panelFillColor: choices.plankColor,
});

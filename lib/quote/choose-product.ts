import { createEmptyDoorAccessories, isSwingDoorProduct } from '@/lib/engine/door-accessories';
import { summarizeGridMaterials } from '@/lib/engine/grid/grid-materials';
import type { LineId, PanelFillType, ProductId, ProfileInches } from '@/lib/engine/types';
import { getAvailableSheets, needsSheetSelection } from './leaf-counts';
import { takeUpPiece } from './left-pieces';
import { NO_PANELS_AND_GRID } from './panels-and-grid';
import type { LeftPiece, QuoteState } from './types';

/** What a card of the product step chooses. */
export interface ProductChoice {
  producto: ProductId;
  linea?: LineId;
  pulgadas?: ProfileInches;
  hojas?: number;
}

/** Makes the piece in front another product, as it was left if it was that one before. */
export function withProduct(before: QuoteState, choice: ProductChoice): QuoteState {
  const { producto } = choice;
  const isWanted = (piece: LeftPiece) => piece.producto === producto;
  const state = isWanted(before) ? before : takeUpPiece(before, isWanted);
  const isBath = producto === 'cancel_bano';
  // A fixed window is made of the profiles that were chosen before it. Those of a light door nobody chose.
  const keepsInches = producto === 'ventana_fija' && state.producto !== 'puerta_abatible';
  return {
    ...state,
    ...(!isWanted(state) && newDesign(producto, state)),
    // What isn't asked for this product has its usual value, as it names the configuration that hardware is saved for.
    pulgadas: keepsInches ? state.pulgadas : '2_pulgadas',
    dosHojasConfig: producto === 'ventana_corrediza' ? state.dosHojasConfig : 'fija_corrediza',
    banoConfig: isBath ? state.banoConfig : 'fijo_corredizo',
    mosquiteroCantidad: isBath ? 0 : state.mosquiteroCantidad,
    ...choice,
    hojas: leavesOf(choice, state),
    horizontalProfilesConfirmed: false,
  };
}

/** What the product before it leaves to a new one. */
const newDesign = (producto: ProductId, state: QuoteState): Partial<QuoteState> => ({
  ...NO_PANELS_AND_GRID,
  windowOpening: 'abatible',
  doorAccessories: isSwingDoorProduct(producto) ? state.doorAccessories : createEmptyDoorAccessories(),
  panelFillType: fillOf(producto, state),
  panelFillColor: producto === 'cancel_bano' ? 'blanco' : state.panelFillColor,
});

/** Only bath enclosures are filled with plastic, and planks that were chosen for single panes go with the grid. */
function fillOf(producto: ProductId, { panelFillType, gridSections }: QuoteState): PanelFillType {
  if (producto === 'cancel_bano') return 'plastico';
  return panelFillType === 'plastico' || summarizeGridMaterials(gridSections).hasDuela ? 'vidrio' : panelFillType;
}

/** As many as the line makes. */
function leavesOf({ producto, linea, hojas }: ProductChoice, state: QuoteState): number {
  const leaves = hojas ?? state.hojas;
  // The two that a quotation starts with are those of a sliding window.
  if (producto === 'puerta_abatible' && state.producto !== producto && leaves === 2) return 1;
  const offered = getAvailableSheets(linea ?? state.linea);
  return needsSheetSelection(producto) && !offered.includes(leaves) ? 2 : leaves;
}

import { createEmptyDoorAccessories, isSwingDoorProduct } from '@/lib/engine/door-accessories';
import { summarizeGridMaterials } from '@/lib/engine/grid/grid-materials';
import type { LineId, ProductId, ProfileInches } from '@/lib/engine/types';
import type { QuoteActions } from '@/lib/quote/actions';
import { getAvailableSheets, needsSheetSelection } from '@/lib/quote/leaf-counts';
import { takeUpPiece } from '@/lib/quote/left-pieces';
import type { LeftPiece, QuoteState } from '@/lib/quote/types';

/** What a card of the product step writes; the rest of the piece stays as it was. */
export interface ProductChoice {
  producto: ProductId;
  linea?: LineId;
  pulgadas?: ProfileInches;
  hojas?: number;
}

/**
 * Puts the product into the quotation, and takes away what only the product before it could have. One that was left for that
 * is taken up again.
 */
export function chooseProduct(choice: ProductChoice, before: QuoteState, actions: QuoteActions): void {
  const isWanted = ({ producto }: LeftPiece) => producto === choice.producto;
  const state = isWanted(before) ? before : takeUpPiece(before, isWanted);
  if (state !== before) actions.takeUpPiece(isWanted);
  if (choice.linea) actions.setLinea(choice.linea);
  actions.setProducto(choice.producto);
  actions.setHojas(leavesOf(choice, state));
  chooseArrangement(choice, state, actions);
  if (choice.producto !== state.producto) dropEarlierDesign(choice.producto, state, actions);
  // The papers name a window by the way in which it opens.
  else actions.setWindowOpening(state.windowOpening);
  // It has none, but would pay for that of the window before it.
  if (choice.producto === 'cancel_bano') actions.setMosquiteroCantidad(0);
}

/**
 * What only other products ask for takes its usual value. Inches or sliding leaves of an earlier choice would make the
 * piece another configuration: hardware prices saved for it would be missed, and its bars not shared with equal pieces.
 */
function chooseArrangement({ producto, pulgadas }: ProductChoice, held: QuoteState, actions: QuoteActions): void {
  if (pulgadas) actions.setPulgadas(pulgadas);
  // A fixed window is made of the profiles that were chosen before it. Those of a light door nobody chose.
  else if (producto !== 'ventana_fija' || held.producto === 'puerta_abatible') actions.setPulgadas('2_pulgadas');
  if (producto !== 'ventana_corrediza') actions.setDosHojasConfig('fija_corrediza');
  if (producto !== 'cancel_bano') actions.setBanoConfig('fijo_corredizo');
}

/** A count that the line doesn't make would cut a window without leaves. */
function leavesOf({ producto, linea, hojas }: ProductChoice, state: QuoteState): number {
  const leaves = hojas ?? state.hojas;
  // The two that a quotation starts with are those of a sliding window.
  if (producto === 'puerta_abatible' && state.producto !== producto && leaves === 2) return 1;
  const offered = getAvailableSheets(linea ?? state.linea);
  return needsSheetSelection(producto) && !offered.includes(leaves) ? 2 : leaves;
}

function dropEarlierDesign(producto: ProductId, state: QuoteState, actions: QuoteActions): void {
  actions.dropPanelsAndGrid();
  if (!isSwingDoorProduct(producto)) actions.setDoorAccessories(createEmptyDoorAccessories());
  // Only bath enclosures are filled with plastic, and planks that were chosen for single panes go with the grid.
  const fillGoes = state.panelFillType === 'plastico' || summarizeGridMaterials(state.gridSections).hasDuela;
  if (producto === 'cancel_bano') actions.setPanelFill('plastico', 'blanco');
  else if (fillGoes) actions.setPanelFill('vidrio', state.panelFillColor);
}

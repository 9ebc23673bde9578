/*
 * Freezes what a quotation needs to be read later: the line's revision, the choices made and the
 * cost of the chosen panel. The definition is narrowed to the quoted variant, and the panel fields
 * appear only if a panel was selected for the piece.
 */
import { isPlankSelection } from './glass-pieces';
import type {
  CustomLineSnapshot,
  CustomPanelCost,
  CustomPieceBundle,
  CustomPieceInput,
  CustomSelectedProfileFinish,
} from '../piece-types';
import type { CustomGridTemplate, CustomVariant } from '../types';

interface CalculatedPiece extends Pick<CustomPieceBundle, 'glass' | 'panelFill' | 'costs'> {
  input: CustomPieceInput;
  variant: CustomVariant;
  template: CustomGridTemplate | null;
  profileFinishes: CustomSelectedProfileFinish[];
}

/** The line as it is quoted, which later changes of it leave alone. */
export function bundleSnapshot(piece: CalculatedPiece): CustomLineSnapshot {
  const { input, variant, template, profileFinishes } = piece;
  const { line, panelSelection, capturedAt } = input;
  return {
    schemaVersion: 2,
    sourceId: line.id,
    sourceRevision: line.revision,
    capturedAt,
    selectedVariantId: variant.id,
    selectedGridTemplateId: template?.id ?? null,
    selectedProfileFinishes: profileFinishes,
    ...(panelSelection && { selectedPanel: panelSelection, selectedPanelCost: panelCost(piece) }),
    definition: { ...line, variants: [variant] },
  };
}

function panelCost({ input: { panelSelection }, glass, panelFill, costs }: CalculatedPiece): CustomPanelCost {
  // Glass pairs the first pane's price with the cost of the panes together: 1.65 m² at 300 gives
  // 495. Planks take both figures from the panel calculation, so they are not priced again.
  if (!isPlankSelection(panelSelection)) {
    return { unit: 'm2', unitPrice: glass[0]?.pricePerM2 ?? 0, totalCost: costs.glass };
  }
  return {
    unit: 'bar',
    unitPrice: panelFill?.pricePerBar ?? 0,
    totalCost: panelFill?.selectedCost ?? 0,
    chargeMethod: panelSelection.chargeMethod,
  };
}

import { pdfMeasure, withCutPrecision, type DocumentPreferences } from '@/lib/documents/document-texts';
import { materialNames } from '@/lib/inventory/material-name';
import type { PurchaseLine } from '@/lib/inventory/purchase-types';
import type { InventoryState } from '@/lib/inventory/types';
import { uiText } from '@/lib/localization/ui-text';
import { joined } from '@/lib/records/joined';

type Need = Pick<PurchaseLine, 'materialId' | 'workOrderId' | 'reservationId' | 'directToWorkOrder' | 'rectangles'>;

/**
 * Whose job a need is for, and which material it is of. What it is called doesn't tell: every series has a "Riel ·
 * natural", and so has every client. Glass that is bought finished says its kind and sizes, as exactly as the papers: the
 * glazier asks for them, and tempered panes can't be corrected.
 */
export function needOrigins(
  { items, workOrders, reservations }: Pick<InventoryState, 'items' | 'workOrders' | 'reservations'>,
  preferences: DocumentPreferences,
): (need: Need) => string {
  const toCutBy = withCutPrecision(preferences);
  const materialNameOf = materialNames(items);
  const clients = new Map(workOrders.map(({ id, clientName }) => [id, clientName]));
  const requirements = new Map(reservations.map(({ id, requirement }) => [id, requirement]));

  const panesOf = ({ reservationId, rectangles = [] }: Need): string[] => {
    const requirement = requirements.get(reservationId);
    const glass = (requirement && 'rectangles' in requirement && requirement.note) || '';
    const sizes = rectangles.map(({ widthCm, heightCm, quantity, isOuterSize }) => {
      const size = `${pdfMeasure(toCutBy, widthCm)} × ${pdfMeasure(toCutBy, heightCm)} x${quantity}`;
      return isOuterSize ? `${size} (${uiText('medida exterior')})` : size;
    });
    return [glass.replace(/\.$/, ''), ...sizes];
  };

  return (need) => {
    const { materialId, workOrderId = '', directToWorkOrder } = need;
    const material = materialId === null ? '' : materialNameOf(materialId);
    return joined([clients.get(workOrderId), material, ...(directToWorkOrder ? panesOf(need) : [])]);
  };
}

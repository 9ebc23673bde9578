/*
 * Reduces a quotation to the pieces that take material and passes these to one builder for each
 * kind of stock, joining the results into a single list.
 */
import type { Quotation } from '@/lib/quote/quotation';
import type { InventoryRequirement } from '../types';
import { buildGlassRequirements } from './glass-requirements';
import { buildHardwareRequirements } from './hardware-requirements';
import type { Catalog } from './material-of-source';
import { piecesToMake } from './pieces-to-make';
import { buildDuelaRequirements } from './plank-requirements';
import { buildProfileRequirements } from './profile-requirements';

/** What a saved quotation takes of each material: profiles, then glass, planks and hardware. */
export function buildQuotationInventoryRequirements(quotation: Quotation, catalog: Catalog): InventoryRequirement[] {
  const pieces = piecesToMake(quotation);
  // The order of the builders is the order of the result. All take the same arguments, and none
  // sees what another returns.
  return [
    buildProfileRequirements,
    buildGlassRequirements,
    buildDuelaRequirements,
    buildHardwareRequirements,
  ].flatMap<InventoryRequirement>((build) => build(pieces, quotation.id, catalog));
}

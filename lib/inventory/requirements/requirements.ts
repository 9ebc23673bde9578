import type { Quotation } from '@/lib/history/types';
import type { InventoryRequirement, InventoryState } from '../types';
import { glassRequirements } from './glass-requirements';
import { hardwareRequirements } from './hardware-requirements';
import { linearRequirements } from './linear-needs';
import { piecesToMake } from './pieces-to-make';
import { plankNeeds } from './plank-needs';
import { profileNeeds } from './profile-needs';

/** What a saved quotation takes of each material: profiles, then glass, planks and hardware. */
export function buildQuotationInventoryRequirements(
  quotation: Quotation,
  catalog: Pick<InventoryState, 'items' | 'links'>,
): InventoryRequirement[] {
  const pieces = piecesToMake(quotation);
  return [
    ...linearRequirements(pieces.flatMap(profileNeeds), 'profile', quotation.id, catalog),
    ...glassRequirements(pieces, quotation.id, catalog),
    ...linearRequirements(pieces.flatMap(plankNeeds), 'duela', quotation.id, catalog),
    ...hardwareRequirements(pieces, quotation.id, catalog),
  ];
}

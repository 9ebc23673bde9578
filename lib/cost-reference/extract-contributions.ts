import type { AppSettings } from '@/lib/settings/types';
import { hasAmount } from './contribution';
import { materialPrices } from './material-prices';
import { isCostReferenceRegion } from './notice';
import type { CostReferenceContribution } from './types';

/** What a workshop that takes part sends of its settings: each standard material with a price once, by key. */
export function extractCostReferenceContributions(settings: AppSettings): CostReferenceContribution[] {
  if (!isCostReferenceRegion(settings.regionalConfig)) return [];
  const byKey = new Map(materialPrices(settings).map((contribution) => [contribution.materialKey, contribution]));
  // Keys hold letters and signs of ASCII only: no language orders them differently.
  return [...byKey.values()].filter(hasAmount).sort((a, b) => (a.materialKey < b.materialKey ? -1 : 1));
}

import { plainText } from '@/lib/records/plain-text';
import { COST_REFERENCE_CURRENCY, COST_REFERENCE_TAX_TREATMENT } from './notice';
import type { CostReferenceContribution, CostReferenceMaterialType, CostReferenceUnit } from './types';

/** Ten million pesos: whatever costs more was mistyped. */
const MAX_AMOUNT_MINOR = 1_000_000_000;

/** One price under the key by which the server knows the material. `names` tell it apart within its type. */
export const contributionOf = (
  materialType: CostReferenceMaterialType,
  names: readonly string[],
  unit: CostReferenceUnit,
  price: unknown,
): CostReferenceContribution => ({
  materialKey: [materialType, ...names, unit, COST_REFERENCE_TAX_TREATMENT].join('|'),
  materialType,
  unit,
  amountMinor: toAmountMinor(price),
  currency: COST_REFERENCE_CURRENCY,
  taxTreatment: COST_REFERENCE_TAX_TREATMENT,
});

/** In hundredths of a peso; 0 for what can't be the price of a material. */
function toAmountMinor(price: unknown): number {
  if (typeof price !== 'number' || !(price > 0)) return 0;
  const amount = Math.round(price * 100);
  return amount <= MAX_AMOUNT_MINOR ? amount : 0;
}

export const hasAmount = ({ amountMinor }: CostReferenceContribution): boolean => amountMinor > 0;

/** A name of the settings as keys hold it: "Tensor / Espárrago" gives "tensor_esparrago". */
export const canonicalSegment = (name: string): string =>
  plainText(name)
    .replace(/[^a-z0-9]+/g, '_')
    .replace(/^_|_$/g, '')
    .slice(0, 80);

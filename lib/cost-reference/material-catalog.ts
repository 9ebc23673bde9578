import { DEFAULT_SETTINGS } from '@/lib/settings/defaults';
import { GLASS_THICKNESSES } from '@/lib/settings/glass';
import { materialPrices } from './material-prices';
import { COST_REFERENCE_CURRENCY, COST_REFERENCE_TAX_TREATMENT } from './notice';
import type {
  CostReferenceContribution,
  CostReferenceMaterialDefinition,
  CostReferenceMaterialType,
  CostReferenceUnit,
} from './types';

let catalog: ReadonlyMap<string, CostReferenceMaterialDefinition> | undefined;

/** The materials of the standard settings by key. Built when it is first asked for: a start has no use for it. */
const materialCatalog = () =>
  (catalog ??= new Map(
    materialPrices(DEFAULT_SETTINGS).map(({ materialKey, materialType, unit }) => [
      materialKey,
      definitionOf(materialKey, materialType, unit),
    ]),
  ));

const definitionOf = (
  materialKey: string,
  materialType: CostReferenceMaterialType,
  unit: CostReferenceUnit,
): CostReferenceMaterialDefinition => ({
  materialKey,
  materialType,
  unit,
  currency: COST_REFERENCE_CURRENCY,
  taxTreatment: COST_REFERENCE_TAX_TREATMENT,
});

export const getCostReferenceMaterialCatalog = (): CostReferenceContribution[] =>
  [...materialCatalog().values()].map((definition) => ({ ...definition, amountMinor: 0 }));

export const isCostReferenceMaterialKey = (key: string): boolean => getCostReferenceMaterialDefinition(key) !== null;

export const getCostReferenceMaterialDefinition = (key: string): CostReferenceMaterialDefinition | null =>
  materialCatalog().get(key) ?? (isStandardLaminatedKey(key) ? definitionOf(key, 'glass_process', 'm2') : null);

/** Workshops put laminated glass together as they like, so the catalog can't list it: two or three usual thicknesses. */
export function isStandardLaminatedKey(key: string): boolean {
  const [type, process, layers = '', unit, taxTreatment, ...more] = key.split('|');
  const thicknesses = layers.split('-').map(Number);
  return (
    type === 'glass_process' &&
    process === 'laminado' &&
    (thicknesses.length === 2 || thicknesses.length === 3) &&
    thicknesses.every((thickness) => GLASS_THICKNESSES.includes(thickness)) &&
    unit === 'm2' &&
    taxTreatment === COST_REFERENCE_TAX_TREATMENT &&
    more.length === 0
  );
}

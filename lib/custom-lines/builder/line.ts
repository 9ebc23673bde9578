import type { CustomLineDefinitionV2 } from '../types';

/** Lines of the builder are calculated by their own formulas, all others as in the earlier form. */
export function isBuilderLine({ builder }: Pick<CustomLineDefinitionV2, 'builder'>): boolean {
  return builder?.origin === 'v2_builder';
}

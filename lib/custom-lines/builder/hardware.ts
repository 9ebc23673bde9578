/*
 * Makes blank hardware items and blank uses of them, and takes an item out of the line again. The
 * two create functions only answer the new record, with an id that is free in the line as passed.
 * It has to be put into the line before another is made with the same seed and path, or both get
 * the same id.
 */
import { isoNow } from '@/lib/records/iso-now';
import { nextNestedId } from './ids';
import type { CustomHardwareDefinition, CustomHardwareUsage, CustomLineDefinitionV2, CustomVariant } from '../types';

/** The builder's catalogue of hardware, and how many of each item a variant takes. */

export function createEmptyHardwareDefinition(line: CustomLineDefinitionV2, seed = isoNow()): CustomHardwareDefinition {
  return {
    id: nextNestedId(line, 'hardware-definition', seed),
    name: '',
    unitPrice: null,
    baseQuantity: null,
    quantityScope: { type: 'modulation_total' },
    enabledByDefault: false,
  };
}

export function createEmptyHardwareUsage(
  line: CustomLineDefinitionV2,
  variant: CustomVariant,
  hardwareId: string,
  seed = isoNow(),
): CustomHardwareUsage {
  return {
    id: nextNestedId(line, `variant:${variant.id}:hardware`, seed),
    hardwareId,
    quantity: null,
    scope: { type: 'modulation_total' },
  };
}

/** With the item goes every variant's use of it. */
export function removeCustomHardwareDefinition(
  line: CustomLineDefinitionV2,
  hardwareId: string,
): CustomLineDefinitionV2 {
  // Usages know the item by its id only, so both lists are filtered in one step. A variant without
  // `hardwareUsages` stays without them.
  return {
    ...line,
    hardware: line.hardware.filter(({ id }) => id !== hardwareId),
    variants: line.variants?.map((variant) => ({
      ...variant,
      hardwareUsages: variant.hardwareUsages?.filter((usage) => usage.hardwareId !== hardwareId),
    })),
  };
}

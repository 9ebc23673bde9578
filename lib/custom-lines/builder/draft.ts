/*
 * Builds the blank line that the builder starts from, with every list empty and the status at
 * draft. Its id is derived from the creation time and the index together. The bar length and the
 * test measures start at the defaults exported here.
 */
import { isoNow } from '@/lib/records/iso-now';
import { STANDARD_BAR } from '@/lib/settings/profiles';
import { CUSTOM_LINE_SCHEMA_VERSION } from '../definition-shape';
import { deterministicCustomLineId } from '../line-id';
import type { CustomLineDefinitionV2, CustomTestMeasures } from '../types';

/** What profiles usually come in. */
export const DEFAULT_CUSTOM_BAR_LENGTH_CM = STANDARD_BAR;

export const DEFAULT_CUSTOM_TEST_MEASURES: Readonly<CustomTestMeasures> = { baseCm: 120, heightCm: 150 };

/** A line to be filled in by the builder, at its place in the workshop's list. */
export function createEmptyCustomLineDraft(index: number, createdAt = isoNow()): CustomLineDefinitionV2 {
  // One time goes into the id, `createdAt` and `updatedAt`, so a new draft has equal stamps. The
  // test measures are spread into a new object, or drafts would share the default one and a change
  // in one would reach the others.
  return {
    schemaVersion: CUSTOM_LINE_SCHEMA_VERSION,
    id: deterministicCustomLineId('custom-builder', `draft:${createdAt}`, index, { createdAt, index }),
    revision: 1,
    name: '',
    series: '',
    profiles: [],
    gridProfiles: [],
    glassRules: [],
    hardware: [],
    fillDefinitions: [],
    modulations: [],
    supportedApertures: [],
    supportedLeafCounts: [],
    variants: [],
    builder: {
      origin: 'v2_builder',
      status: 'draft',
      currentStep: 'identity',
      completedSteps: [],
      uxVersion: 2,
      barLengthCm: DEFAULT_CUSTOM_BAR_LENGTH_CM,
      testMeasures: { ...DEFAULT_CUSTOM_TEST_MEASURES },
    },
    review: { status: 'requires_review', issues: [] },
    createdAt,
    updatedAt: createdAt,
  };
}

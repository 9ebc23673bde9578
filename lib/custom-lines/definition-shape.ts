/*
 * Checks values of unknown type against the structure of a custom line, with two predicates built
 * from the same small tests. `isLine` looks at the top level: the version, the id, the revision
 * and which fields are arrays. `areParts` goes down into those arrays and takes a value already
 * typed as a line, so it belongs after the first. Both only answer true or false and leave the
 * value as it is.
 */
import { isRecord } from '@/lib/records/is-record';
import type { CustomLineDefinitionV2 } from './types';

export const CUSTOM_LINE_SCHEMA_VERSION = 2;

/** As many lines as a workshop can keep. */
export const CUSTOM_LINES_MAX = 10;

/** Stands for a time that was never recorded. */
export const CUSTOM_LINE_LEGACY_TIMESTAMP = '1970-01-01T00:00:00.000Z';

type Test = (value: unknown) => boolean;

const isText: Test = (value) => typeof value === 'string';

/**
 * An empty list passes, since `every` holds where there are no entries.
 */
const listOf =
  (entry: Test): Test =>
  (value) =>
    Array.isArray(value) && value.every(entry);

/**
 * Only undefined counts as absent. Null goes on to the test, so a list that is null fails.
 */
const optional =
  (test: Test): Test =>
  (value) =>
    value === undefined || test(value);

/**
 * A missing field reaches its test as undefined, so it fails unless that test accepts undefined.
 * Fields that aren't named here are ignored.
 */
const recordWith =
  (fields: Record<string, Test>): Test =>
  (value) =>
    isRecord(value) && Object.entries(fields).every(([name, test]) => test(value[name]));

/** Whether a value read from outside looks like a line. What its lists hold is for the validation. */
export function isCustomLineDefinitionV2(value: unknown): value is CustomLineDefinitionV2 {
  return isLine(value);
}

/** Whether what its lists hold has the lists, records and ids that every reader of a line relies on. */
export function hasSoundParts(line: CustomLineDefinitionV2): boolean {
  return areParts(line);
}

/**
 * A revision of 0 or below passes here, as any integer does; the validation is what reports it.
 */
const isLine = recordWith({
  schemaVersion: (value) => value === CUSTOM_LINE_SCHEMA_VERSION,
  id: isText,
  revision: Number.isInteger,
  profiles: Array.isArray,
  gridProfiles: Array.isArray,
  glassRules: Array.isArray,
  hardware: Array.isArray,
  modulations: Array.isArray,
  review: recordWith({ issues: Array.isArray }),
});

const ids = listOf(isText);
const hasOperations = recordWith({ operations: listOf(isRecord) });
/** One that isn't filled in yet is null. */
const formula: Test = (value) => value === undefined || value === null || hasOperations(value);
const leafSlots = listOf(recordWith({ verticalProfileIds: ids, horizontalProfileIds: ids }));

/**
 * Also covers what `isLine` doesn't look at: `variants: [{ id: 'window' }]` passes there and fails
 * here, as `leafSlots` and `profileUsages` are undefined.
 */
const areParts = recordWith({
  profiles: listOf(
    recordWith({
      formula,
      quantityScope: isRecord,
      pricing: isRecord,
      finishPrices: optional(listOf(recordWith({ finishId: isText }))),
    }),
  ),
  gridProfiles: listOf(isRecord),
  glassRules: listOf(isRecord),
  hardware: listOf(recordWith({ quantityScope: isRecord })),
  fillDefinitions: optional(listOf(recordWith({ parameters: isRecord }))),
  modulations: listOf(
    recordWith({
      leafSlots,
      frameProfileIds: ids,
      leafProfileIds: ids,
      additionalProfileIds: ids,
      gridProfileIds: ids,
      glassRuleIds: ids,
    }),
  ),
  supportedApertures: optional(Array.isArray),
  supportedLeafCounts: optional(Array.isArray),
  variants: optional(
    listOf(
      recordWith({
        leafSlots,
        profileUsages: listOf(recordWith({ formula, scope: isRecord })),
        gridTemplates: optional(listOf(recordWith({ id: isText }))),
        gridUsages: optional(listOf(recordWith({ leafSlotIds: ids, formula }))),
        glassUsages: optional(
          listOf(recordWith({ leafSlotIds: ids, reference: isRecord, widthFormula: formula, heightFormula: formula })),
        ),
        fillUsages: optional(
          listOf(recordWith({ leafSlotIds: ids, measureFormula: formula, quantityFormula: formula })),
        ),
        hardwareUsages: optional(listOf(recordWith({ scope: isRecord }))),
      }),
    ),
  ),
  builder: optional(recordWith({ completedSteps: Array.isArray })),
});

import { isRecord } from './is-record';

/**
 * Whether two values are stored as the same JSON, whatever the order of their fields. Parts that are the very same
 * object aren't looked into: a small change of a large record is found at once.
 */
export function sameJson(one: unknown, other: unknown): boolean {
  if (Object.is(one, other)) return true;
  if (Array.isArray(one) && Array.isArray(other)) {
    return one.length === other.length && one.every((value, index) => sameJson(value, other[index]));
  }
  if (!isRecord(one) || !isRecord(other)) return false;
  // A field without a value isn't stored.
  return Object.keys({ ...one, ...other }).every((key) => sameJson(one[key], other[key]));
}

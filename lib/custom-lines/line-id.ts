import { fnv1a32 } from '@/lib/records/fnv1a32';
import { isRecord } from '@/lib/records/is-record';

/**
 * The id of an element that brings none: the same element always gets the same. Stored lines hold such ids, so the
 * hash and the text it reads never change.
 */
export function deterministicCustomLineId(namespace: string, path: string, index: number, value: unknown): string {
  const hash = fnv1a32([namespace, path, index, canonicalize(value)].join('|'));
  return `legacy_${hash.toString(36).padStart(7, '0')}`;
}

/** JSON with its keys in order; an absent value reads "undefined". */
function canonicalize(value: unknown): string {
  if (Array.isArray(value)) return `[${value.map(canonicalize).join(',')}]`;
  if (!isRecord(value)) return String(JSON.stringify(value));
  const members = Object.keys(value)
    .sort()
    .map((key) => `${JSON.stringify(key)}:${canonicalize(value[key])}`);
  return `{${members.join(',')}}`;
}

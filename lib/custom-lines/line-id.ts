import { isRecord } from '@/lib/records/is-record';

/**
 * The id of an element that brings none: the same element always gets the same. Stored lines hold such ids, so the
 * hash and the text it reads never change.
 */
export function deterministicCustomLineId(namespace: string, path: string, index: number, value: unknown): string {
  const hash = fnv1a32([namespace, path, index, canonicalize(value)].join('|'));
  return `legacy_${hash.toString(36).padStart(7, '0')}`;
}

/** Over UTF-16 units, not bytes. */
export function fnv1a32(text: string): number {
  let hash = 0x811c9dc5;
  for (let position = 0; position < text.length; position += 1) {
    hash = Math.imul(hash ^ text.charCodeAt(position), 0x01000193);
  }
  return hash >>> 0;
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

import { isRecord } from '@/lib/records/is-record';

/**
 * The id of an element that brings none: the same element always gets the same. Stored lines hold such ids, so the
 * hash and the text it reads never change.
 */
export function deterministicCustomLineId(namespace: string, path: string, index: number, value: unknown): string {
  return `legacy_${hashText([namespace, path, index, canonicalText(value)].join('|'))}`;
}

/** 32-bit FNV-1a over UTF-16 units, as seven digits of base 36. */
export function hashText(text: string): string {
  let hash = 0x811c9dc5;
  for (let position = 0; position < text.length; position += 1) {
    hash = Math.imul(hash ^ text.charCodeAt(position), 0x01000193);
  }
  return (hash >>> 0).toString(36).padStart(7, '0');
}

/** JSON with its keys in order; an absent value reads "undefined". */
function canonicalText(value: unknown): string {
  if (Array.isArray(value)) return `[${value.map(canonicalText).join(',')}]`;
  if (!isRecord(value)) return String(JSON.stringify(value));
  const members = Object.keys(value)
    .sort()
    .map((key) => `${JSON.stringify(key)}:${canonicalText(value[key])}`);
  return `{${members.join(',')}}`;
}

import { isOwnFile } from '@/lib/platform/files/addresses';
import type { Quotation } from '@/lib/quote/quotation';
import { isRecord } from '@/lib/records/is-record';
import { isoNow } from '@/lib/records/iso-now';
import { newestFirst } from '@/lib/records/newest-first';
import { APP_TAG } from '@/lib/storage/app-tag';
import { changeHistory, readHistory, type History } from './history-store';
import { cleanImportedQuotation, readNumberField } from './import-quotation';

/** The saved quotations on their way to another device. */
interface HistoryExport {
  version: 2;
  app: typeof APP_TAG;
  exportDate: string;
  totalQuotations: number;
  quotations: History;
}

/** Rejects when the history can't be read: an empty backup would be taken for a good one. */
export async function exportHistoryJson(): Promise<string> {
  const quotations = await readHistory();
  const exportDate = isoNow();
  const file: HistoryExport = { version: 2, app: APP_TAG, exportDate, totalQuotations: quotations.length, quotations };
  return JSON.stringify(file, null, 2);
}

/** Adds the quotations of a file that the history doesn't hold yet, and counts them and the others. */
export async function importHistoryJson(text: string): Promise<{ imported: number; duplicates: number }> {
  const quotations = quotationsOf(JSON.parse(text, readField)).flatMap(cleanImportedQuotation);
  let added: Quotation[] = [];
  await changeHistory((history) => {
    // Damaged entries may be null, or have a number for an id.
    const idOf = (entry: Quotation | null) => String(entry?.id ?? '');
    const storedIds = new Set(history.map(idOf));
    const unknown = quotations.filter(({ id }) => !storedIds.has(id));
    added = withOwnIds(unknown, storedIds);
    return newestFirst([...history, ...added], (entry) => leadingNumber(idOf(entry)));
  });
  return { imported: added.length, duplicates: quotations.length - added.length };
}

/** An export of the app, or a bare list. */
function quotationsOf(file: unknown): unknown[] {
  if (Array.isArray(file)) return file;
  if (isRecord(file) && file.app === APP_TAG && Array.isArray(file.quotations)) return file.quotations;
  throw new Error('Formato de archivo no reconocido');
}

/** Photos are files of the device that took them; any other address could show or share a foreign file. */
function readField(field: string, value: unknown): unknown {
  if (field !== 'photoUris') return readNumberField(field, value);
  return Array.isArray(value) ? value.filter((uri) => typeof uri === 'string' && isOwnFile(uri)) : [];
}

/**
 * Of two quotations with one id the later takes the next free number: changing one would change both. No other quotation
 * of the file loses its id for that, as payments and work orders know it by its id.
 */
function withOwnIds(quotations: Quotation[], storedIds: ReadonlySet<string>): Quotation[] {
  const taken = new Set([...storedIds, ...quotations.map(({ id }) => id)]);
  const given = new Set<string>();
  return quotations.map((quotation) => {
    let { id } = quotation;
    if (given.has(id)) while (taken.has(id)) id = String(leadingNumber(id) + BigInt(1));
    taken.add(id);
    given.add(id);
    return { ...quotation, id };
  });
}

/** An id begins with the time of creation. Files may hold numbers of any length, so they are counted exactly. */
const leadingNumber = (id: string): bigint => BigInt(/^\d+/.exec(id)?.[0] ?? 0);

import type { Quotation } from '@/lib/quote/quotation';
import type { QuotationStatus } from '@/lib/quote/types';
import { rememberLast } from '@/lib/records/remember-last';
import { recordCopies } from '@/lib/storage/record-copies';
import { serialChain } from '@/lib/storage/serial-chain';
import { enqueueSyncOperation } from '@/lib/sync/queue';
import { requestSyncAfterSave } from '@/lib/sync/requests';
import type { SyncChange } from '@/lib/sync/types';
import { readableQuotation } from './import-quotation';
import { withLocalPhotos } from './local-photos';

/**
 * Newest first. The list is kept with its stored text, so nobody changes it in place. Entries may be damaged, even null:
 * they stay stored as they are, for a later version or a hand to mend.
 */
export type History = readonly Quotation[];

const copies = recordCopies<History>({
  name: 'history',
  key: '@tolvarinesca_history',
  backupKey: '@tolvarinesca_history_backup_v2',
  backupFile: 'tolvarinesca_history_backup_v2.json',
  version: 2,
  field: 'quotations',
  isValid: (value): value is History => Array.isArray(value),
});

/** Every change reads the whole list and writes it back: two at a time would lose one of them. */
const inTurn = serialChain('@tolvarinesca_history');

/** The stored history, empty when nothing is stored. Rejects when it can't be read. */
export const readHistory = (): Promise<History> => inTurn(read);

/** The readable quotations, whatever happens: after a failed read those of the newest backup, else none. */
export const loadHistory = (): Promise<History> => inTurn(async () => readableOnes((await copies.load(write)) ?? []));

/** Every screen that shows the history loads it again, mostly unchanged. */
const readableOnes = rememberLast((history: History): History => history.flatMap(readableQuotation));

/** Replaces the whole history. */
export const persistHistory = (history: History): Promise<void> => inTurn(() => write(asStored(history)));

/** Reads, changes and writes the history in one step. Rejects when the change isn't stored. */
export const changeHistory = (change: (history: History) => History): Promise<void> =>
  inTurn(() => applyChange('Error changing history:', (history) => ({ history: change(history) })));

/** Puts a new quotation at the front. Answers whether it was stored. */
export const saveQuotation = (quotation: Quotation): Promise<boolean> =>
  storeChange('Error saving quotation:', (history) => {
    const saved = asStored(quotation);
    return { history: [saved, ...history], report: upsert(saved) };
  });

/** Rejects when no stored quotation has the id, and when the change can't be stored. */
export const updateQuotation = (quotation: Quotation): Promise<void> =>
  inTurn(async () => {
    const failure = 'Error updating quotation:';
    try {
      await applyChange(failure, (history) => {
        if (!history.some(hasId(quotation.id))) {
          throw new Error('La cotización que se desea actualizar no existe.');
        }
        const saved = asStored(quotation);
        return { history: replace(history, saved), report: upsert(saved) };
      });
    } catch (error) {
      console.error(failure, error);
      throw error;
    }
  });

/** Answers whether the history without the quotation was stored. */
export const deleteQuotation = (id: string): Promise<boolean> =>
  storeChange('Error deleting quotation:', (history) => ({
    history: without(history, id),
    report: { entityType: 'quotation', entityId: id, operation: 'delete', payload: null },
  }));

/** Answers whether the change was stored. What follows from a status is up to the caller. */
export const updateQuotationStatus = (id: string, status: QuotationStatus): Promise<boolean> =>
  storeChange('Error updating quotation status:', (history) => {
    const changed = history.map((quotation) => (hasId(id)(quotation) ? { ...quotation, status } : quotation));
    const first = changed.find(hasId(id));
    return { history: changed, report: first && upsert(first) };
  });

/** Answers whether the empty history was stored. */
export const clearHistory = (): Promise<boolean> => storeChange('Error clearing history:', () => ({ history: [] }));

/** Stores a quotation of another device with the photos of this one. */
export const upsertQuotationFromSync = (remote: Quotation): Promise<void> =>
  changeHistory((history) => {
    const local = history.find(hasId(remote.id));
    // A damaged copy here, or one of the first versions without pieces, must not keep the sound one out.
    const [readable] = readableQuotation(local);
    const saved = withLocalPhotos(asStored(remote), readable);
    return local ? replace(history, saved) : [saved, ...history];
  });

export const deleteQuotationFromSync = (id: string): Promise<void> => changeHistory((history) => without(history, id));

export const replaceQuotationsFromSyncScope = persistHistory;

interface HistoryChange {
  history: History;
  /** What the other devices are told. */
  report?: SyncChange;
}

/** Answers whether the change was stored. */
const storeChange = (failure: string, change: (history: History) => HistoryChange): Promise<boolean> =>
  inTurn(async () => {
    try {
      await applyChange(failure, change);
      return true;
    } catch (error) {
      console.error(failure, error);
      return false;
    }
  });

/** Once the plain copy is written the change holds: on a nearly full disk its backups may fail, and are only logged. */
async function applyChange(failure: string, change: (history: History) => HistoryChange): Promise<void> {
  const { history, report } = change(await read());
  const text = await copies.writePlain(history);
  const log = (error: unknown) => console.error(failure, error);
  await copies.writeBackups(text).catch(log);
  if (!report) return;
  try {
    await enqueueSyncOperation(report);
    requestSyncAfterSave();
  } catch (error) {
    log(error);
  }
}

const read = async (): Promise<History> => (await copies.read())?.record ?? [];

const write = async (history: History): Promise<void> => copies.writeBackups(await copies.writePlain(history));

/** The record as it will be read back. The kept list must not follow later changes of the caller's record. */
const asStored = <T>(record: T): T => JSON.parse(JSON.stringify(record));

const upsert = (quotation: Quotation): SyncChange => ({
  entityType: 'quotation',
  entityId: quotation.id,
  operation: 'upsert',
  payload: quotation,
});

/** Screens know a quotation whose id was stored as a number by its text. */
const hasId = (id: string) => (entry: Quotation | null) => entry !== null && String(entry.id) === id;

const replace = (history: History, saved: Quotation): History =>
  history.map((quotation) => (hasId(saved.id)(quotation) ? saved : quotation));

const without = (history: History, id: string): History => history.filter((quotation) => !hasId(id)(quotation));

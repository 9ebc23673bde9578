import { keyValueStore } from '@/lib/platform/key-value';
import { isRecord } from '@/lib/records/is-record';
import { isoNow } from '@/lib/records/iso-now';
import { readBackupFile, writeBackupFile } from './backup-file';
import { keepDamagedText } from './damaged-text';
import { parseJson } from './parse-json';

interface CopiedRecord<T> {
  /** As the log names it: "Error loading history backup:". */
  name: string;
  /** The plain copy. */
  key: string;
  backupKey: string;
  backupFile: string;
  /** Of the envelope around both backups, and the field in which it holds the record. */
  version: number;
  field: string;
  isValid: (value: unknown) => value is T;
}

interface Backup<T> {
  updatedAt: string;
  record: T;
}

/**
 * One record kept three times: a plain copy, a backup in an envelope, and the same envelope as a file. None of these
 * functions waits its turn; the store that uses them runs them in its serial chain.
 */
export function recordCopies<T>({ name, key, backupKey, backupFile, version, field, isValid }: CopiedRecord<T>) {
  /** A history has megabytes: while its text stays the same, it isn't parsed again. Nobody changes the record in place. */
  let known: { text: string; record: T } | null = null;

  function parsePlain(text: string | null): T | null {
    if (known !== null && text === known.text) return known.record;
    const value = parseJson(text);
    const record = [value, isRecord(value) ? value[field] : undefined].find(isValid);
    if (!text || record === undefined) return null;
    known = { text, record };
    return record;
  }

  function parseBackup(text: string | null): Backup<T> | null {
    const envelope = parseJson(text);
    if (!isRecord(envelope) || envelope.version !== version) return null;
    const { updatedAt, [field]: record } = envelope;
    return typeof updatedAt === 'string' && isValid(record) ? { updatedAt, record } : null;
  }

  function newest(inStore: Backup<T> | null, inFile: Backup<T> | null): Backup<T> | null {
    if (inStore === null || inFile === null) return inStore ?? inFile;
    return Date.parse(inFile.updatedAt) > Date.parse(inStore.updatedAt) ? inFile : inStore;
  }

  /**
   * The record, and whether only a backup still had it. Null means that nothing readable is stored: what can't be
   * parsed has then been set aside. Rejects when a copy that may hold the record can't be read.
   */
  async function read(): Promise<{ record: T; fromBackup: boolean } | null> {
    const plainText = await keyValueStore.get(key);
    const plain = parsePlain(plainText);
    if (plain !== null) return { record: plain, fromBackup: false };

    const backupText = await keyValueStore.get(backupKey);
    const inStore = parseBackup(backupText);
    const fileText = await readBackupFile(backupFile).catch((error: unknown) => {
      // It may hold the only record left, and the next write would replace it.
      if (inStore === null) throw error;
      return null;
    });
    const backup = newest(inStore, parseBackup(fileText));
    if (backup !== null) return { record: backup.record, fromBackup: true };

    await keepDamagedText(key, plainText);
    await keepDamagedText(backupKey, backupText);
    await keepDamagedText(backupFile, fileText);
    return null;
  }

  /** What can still be shown when the record itself can't be read. */
  async function loadNewestBackup(): Promise<T | null> {
    const backupText = await keyValueStore.get(backupKey).catch((error: unknown) => {
      console.error(`Error loading ${name} backup:`, error);
      return null;
    });
    const fileText = await readBackupFile(backupFile).catch(() => null);
    return newest(parseBackup(backupText), parseBackup(fileText))?.record ?? null;
  }

  /** The record for showing: never fails. `restore` stores a record that only a backup still had. */
  async function load(restore: (record: T) => Promise<unknown>): Promise<T | null> {
    try {
      const found = await read();
      if (found?.fromBackup) await restore(found.record);
      return found?.record ?? null;
    } catch (error) {
      console.error(`Error loading ${name}:`, error);
      return loadNewestBackup();
    }
  }

  /** Once this resolves the record is stored. Gives its text, for the backups. */
  async function writePlain(record: T): Promise<string> {
    const text = JSON.stringify(record);
    await keyValueStore.set(key, text);
    known = { text, record };
    return text;
  }

  /** Both backups wrap the text of the plain copy, so that megabytes are written out as JSON only once. */
  async function writeBackups(plainText: string): Promise<void> {
    const updatedAt = isoNow();
    const envelope = `{"version":${version},"updatedAt":"${updatedAt}","${field}":${plainText}}`;
    await keyValueStore.set(backupKey, envelope);
    try {
      await writeBackupFile(backupFile, envelope);
    } catch (error) {
      console.error(`Error backing up ${name} file:`, error);
    }
  }

  return { read, load, writePlain, writeBackups };
}

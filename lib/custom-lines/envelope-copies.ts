import { keyValueStore } from '@/lib/platform/key-value';
import { isRecord } from '@/lib/records/is-record';
import { readBackupFile, writeBackupFile } from '@/lib/storage/backup-file';
import { parseJson } from '@/lib/storage/parse-json';
import { CUSTOM_LINE_SCHEMA_VERSION, CUSTOM_LINES_MAX, isCustomLineDefinitionV2 } from './definition-shape';
import { CustomLinesStorageError } from './storage-error';
import type { CustomLinesEnvelopeV2 } from './types';
import { validateCustomLineDefinitionV2 } from './validate-definition';
import { normalizeCustomLineDesign } from './variant-design';

/** All lines are one text, kept three times: under two keys and in a file of the documents folder. */

export const CUSTOM_LINES_V2_KEY = '@tolvarinesca_custom_lines_v2';
export const CUSTOM_LINES_V2_BACKUP_KEY = '@tolvarinesca_custom_lines_backup_v2';
export const CUSTOM_LINES_V2_BACKUP_FILENAME = 'tolvarinesca_custom_lines_backup_v2.json';

interface StoredCopy {
  /** In order for use. Kept with its text and given to every reader, so nobody changes it. */
  envelope: CustomLinesEnvelopeV2;
  /** Whether the text says the same already. */
  isInOrder: boolean;
}

interface StoredCopies {
  /** Null: no copy is valid. */
  newest: StoredCopy | null;
  /** Whether all copies should be written anew with what the newest says. */
  needMending: boolean;
  /** Whether a copy failed to answer that may hold newer lines, or the only ones. */
  areUnreadable: boolean;
  /** What stands where no copy is valid. */
  damagedText: string | null;
}

export async function readEnvelopeCopies(): Promise<StoredCopies> {
  // At once, as a page that is reloaded soon ends: after one read more its last save would come too late.
  const [primaryText, backupText, fileText] = await Promise.all([
    readKey(CUSTOM_LINES_V2_KEY, 'No se pudo leer la copia primaria V2 de Líneas Personalizadas:'),
    readKey(CUSTOM_LINES_V2_BACKUP_KEY, 'No se pudo leer el backup V2 de Líneas Personalizadas:'),
    readBackupFile(CUSTOM_LINES_V2_BACKUP_FILENAME).catch(() => undefined),
  ]);

  const primary = readCopy(primaryText);
  const [newest = null] = [primary, readCopy(backupText), readCopy(fileText)]
    .filter((copy) => copy !== null)
    .sort((one, other) => compareEnvelopes(one.envelope, other.envelope));
  return {
    newest,
    needMending: newest !== null && (newest !== primary || !newest.isInOrder),
    areUnreadable: primaryText === undefined || backupText === undefined || (!newest && fileText === undefined),
    damagedText: newest ? null : primaryText || backupText || fileText || null,
  };
}

/**
 * Once the primary copy is written the lines are stored. A save that failed for a backup would be pressed again, and make
 * a second line.
 */
export async function persistCustomLinesEnvelopeV2(envelope: CustomLinesEnvelopeV2): Promise<void> {
  if (!isValidEnvelope(envelope)) {
    throw new CustomLinesStorageError('El envelope V2 de Líneas Personalizadas es inválido.');
  }
  const text = JSON.stringify(envelope);
  await keyValueStore.set(CUSTOM_LINES_V2_KEY, text);
  const logFailure = (error: unknown) => console.error('Error backing up custom lines:', error);
  await keyValueStore.set(CUSTOM_LINES_V2_BACKUP_KEY, text).catch(logFailure);
  await writeBackupFile(CUSTOM_LINES_V2_BACKUP_FILENAME, text).catch(logFailure);
}

/** One damaged line makes the whole text count for nothing: another copy may have it whole. */
export function parseCustomLinesEnvelopeV2(text: string | null): CustomLinesEnvelopeV2 | null {
  const value = parseJson(text);
  return isValidEnvelope(value) ? value : null;
}

function isValidEnvelope(value: unknown): value is CustomLinesEnvelopeV2 {
  if (!isRecord(value)) return false;
  const { schemaVersion, storageRevision, updatedAt, lines } = value;
  return (
    schemaVersion === CUSTOM_LINE_SCHEMA_VERSION &&
    Number.isInteger(storageRevision) &&
    Number(storageRevision) >= 0 &&
    typeof updatedAt === 'string' &&
    Array.isArray(lines) &&
    lines.length <= CUSTOM_LINES_MAX &&
    lines.every((line) => isCustomLineDefinitionV2(line) && validateCustomLineDefinitionV2(line).length === 0)
  );
}

/** The text, null where there is none, undefined where the key can't be read. */
async function readKey(key: string, warning: string): Promise<string | null | undefined> {
  try {
    return await keyValueStore.get(key);
  } catch (error) {
    console.warn(warning, error);
    return undefined;
  }
}

/**
 * The last texts that were read. The live drawing asks for its line at every change of a measure, and reading one text
 * of all lines takes as long as everything else.
 */
let knownTexts: { text: string; copy: StoredCopy | null }[] = [];

function readCopy(text: string | null | undefined): StoredCopy | null {
  if (!text) return null;
  const known = knownTexts.find((one) => one.text === text) ?? { text, copy: parseCopy(text) };
  knownTexts = [known, ...knownTexts.filter((one) => one !== known)].slice(0, 3);
  return known.copy;
}

function parseCopy(text: string): StoredCopy | null {
  const stored = parseCustomLinesEnvelopeV2(text);
  if (!stored) return null;
  const envelope = { ...stored, lines: stored.lines.map(normalizeCustomLineDesign) };
  return { envelope, isInOrder: JSON.stringify(envelope) === text };
}

/** The newest first; equal ones stay in their order. */
function compareEnvelopes(one: CustomLinesEnvelopeV2, other: CustomLinesEnvelopeV2): number {
  const byRevision = other.storageRevision - one.storageRevision;
  return byRevision || Date.parse(other.updatedAt) - Date.parse(one.updatedAt) || 0;
}

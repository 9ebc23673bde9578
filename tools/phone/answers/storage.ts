/*
 * Answers the calls of the secure store, SQLite and the file system out of the maps on the phone's
 * disk, so that what one call writes a later one reads. Files lie in one flat map from URI to
 * content, in which a folder is a key with the value null. A statement object carries its SQL from
 * prepareAsync to runAsync, where the opening words of the statement decide what happens to the
 * map of texts. SQL that isn't known there becomes a fault, not an exception.
 */
import type { ModuleAnswers, NativeObject, Phone } from '../types';

const DOCUMENTS = 'file:///data/files/';
const CACHE = 'file:///data/cache/';
const GRANTED = 'content://com.android.externalstorage.documents/tree/primary%3ADocuments';

/** The key-value store, the secure store and the files, all on the phone's disk. */
export const storageAnswers = ({ disk, faults }: Phone): Record<string, ModuleAnswers> => ({
  ExpoSecureStore: {
    setValueWithKeyAsync: (value: string, key: string) => void disk.secrets.set(key, value),
    getValueWithKeyAsync: (key: string) => disk.secrets.get(key) ?? null,
    deleteValueWithKeyAsync: (key: string) => void disk.secrets.delete(key),
  },
  ExpoSQLite: keyValueTable(disk.texts, (text) => void faults.add(text)),
  ExponentFileSystem: files(disk.files),
});

/** The few statements with which the key-value store keeps its only table. */
function keyValueTable(texts: Map<string, string>, fault: (text: string) => void): ModuleAnswers {
  // Gives the column values of the first row as a flat list, and an empty list for no row.
  // Statements are told apart by their exact opening words, so another spelling or spacing of the
  // same SQL ends as a fault.
  const run = (source: string, key: string, value: string): unknown[] => {
    if (source.startsWith('PRAGMA user_version')) return [1];
    if (source.startsWith('SELECT value FROM storage WHERE key')) return texts.has(key) ? [texts.get(key)] : [];
    if (source.startsWith('INSERT INTO storage')) texts.set(key, value);
    else if (source.startsWith('DELETE FROM storage WHERE key')) texts.delete(key);
    else fault(`the phone has no SQL: ${source}`);
    return [];
  };
  return {
    defaultDatabaseDirectory: '/data/files/SQLite',
    bundledExtensions: {},
    ensureDatabasePathExistsAsync() {},
    NativeDatabase: {
      initAsync() {},
      // Makes the table, which is there.
      execAsync() {},
      prepareAsync: (statement: NativeObject, source: string) => Object.assign(statement, { source }),
    },
    NativeStatement: {
      // Bound values are taken by position: { 0: 'a', 1: 'b' } gives the key 'a' and the value
      // 'b', and a statement without values gets two empty strings. Both counts stay 1 whatever
      // the statement did.
      runAsync(this: NativeObject, _database: unknown, values: Record<string, string>) {
        const [key = '', value = ''] = Object.values(values);
        return { lastInsertRowId: 1, changes: 1, firstRowValues: run(String(this.source).trim(), key, value) };
      },
      getColumnNamesAsync(this: NativeObject) {
        return [/SELECT (\w+)|PRAGMA (\w+)/.exec(String(this.source))?.slice(1).find(Boolean)];
      },
      // There is no second row to step to, as runAsync has already handed over the first.
      stepAsync: () => null,
      resetAsync() {},
      finalizeAsync() {},
    },
  };
}

function files(disk: Phone['disk']['files']): ModuleAnswers {
  // The check is on the type, so an empty file is read as '' while a folder's null fails just like
  // a missing entry.
  const contentOf = (uri: string) => {
    const content = disk.get(uri);
    if (typeof content === 'string') return content;
    throw Object.assign(new Error(`no file ${uri}`), { code: 'ERR_FILESYSTEM_CANNOT_READ_FILE' });
  };
  const folder = (uri: string) => (uri.endsWith('/') ? uri : `${uri}/`);
  return {
    documentDirectory: DOCUMENTS,
    cacheDirectory: CACHE,
    bundleDirectory: 'asset:///',
    getInfoAsync: (uri: string) => ({
      exists: disk.has(uri) || disk.has(folder(uri)),
      isDirectory: disk.get(folder(uri)) === null,
      uri,
      size: disk.get(uri)?.length ?? 0,
      modificationTime: Math.floor(Date.now() / 1000),
    }),
    readDirectoryAsync: (uri: string) =>
      [...disk.keys()].filter((key) => key !== uri && key.startsWith(uri)).map((key) => key.slice(uri.length)),
    readAsStringAsync: contentOf,
    writeAsStringAsync: (uri: string, text: string) => void disk.set(uri, text),
    makeDirectoryAsync: (uri: string) => void disk.set(folder(uri), null),
    deleteAsync: (uri: string) => void disk.delete(uri),
    // contentOf throws before anything is set, so a missing source leaves the target as it was.
    copyAsync: ({ from, to }: { from: string; to: string }) => void disk.set(to, contentOf(from)),
    getContentUriAsync: (uri: string) =>
      uri.replace('file://', 'content://com.tolvarinesca.erp.FileSystemFileProvider'),
    // The system's picker lets nobody choose the downloads, where it would open: the user goes back.
    requestDirectoryPermissionsAsync: (start: string) =>
      start.endsWith('primary:Download') ? { granted: false } : { granted: true, directoryUri: GRANTED },
    readSAFDirectoryAsync: (uri: string) => [...disk.keys()].filter((key) => key.startsWith(`${uri}/document/`)),
    makeSAFDirectoryAsync: (uri: string, name: string) => {
      disk.set(`${uri}/document/${name}`, null);
      return `${uri}/document/${name}`;
    },
    createSAFFileAsync: (uri: string, name: string) => {
      // Within a content URI the document is a single escaped segment, hence %2F for the slash. An
      // entry that already has this URI is emptied.
      disk.set(`${uri}%2F${name}`, '');
      return `${uri}%2F${name}`;
    },
  };
}

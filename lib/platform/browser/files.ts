import { pathOf } from '../files/path-of';
import { randomSource } from '../random';
import { browserTable } from './database';

export const DOCUMENTS = 'file:///documents/';
export const CACHE = 'file:///cache/';

const DAY = 24 * 60 * 60 * 1000;

/** What private windows of Safari take in place of a `File`, which they refuse to store. */
interface FileBytes {
  bytes: ArrayBuffer;
  name: string;
  /** Milliseconds. */
  lastModified: number;
}

type Entry = File | FileBytes | 'folder';

/** Files and folders by their path. A file keeps its name and the time of its last change. */
const entries = browserTable<Entry>('files');

/** Addresses under which the page shows files: one for each file, given back when the file changes. */
const shown = new Map<string, string>();

const isRoot = (path: string) => path === '/documents' || path === '/cache';
const parentOf = (path: string) => path.slice(0, path.lastIndexOf('/'));
const isFile = (entry: Entry | undefined) => typeof entry === 'object';
/** Everything inside a folder; "0" is the character after "/". */
const inside = (path: string) => IDBKeyRange.bound(`${path}/`, `${path}0`, false, true);

function ownPath(uri: string): string {
  const path = pathOf(uri);
  if (path === null || !/^\/(documents|cache)(\/|$)/.test(path)) throw new Error(`Not a file of the app: ${uri}`);
  return path;
}

function forget(path: string) {
  for (const [file, address] of shown) {
    if (file !== path && !file.startsWith(`${path}/`)) continue;
    URL.revokeObjectURL(address);
    shown.delete(file);
  }
}

export async function entryExists(uri: string): Promise<boolean> {
  const path = pathOf(uri);
  return path !== null && (isRoot(path) || (await entries.get(path)) !== undefined);
}

export async function readFile(uri: string): Promise<File> {
  const entry = await entries.get(ownPath(uri));
  if (!isFile(entry)) throw new Error(`No such file: ${uri}`);
  return entry instanceof File ? entry : new File([entry.bytes], entry.name, { lastModified: entry.lastModified });
}

export async function writeFile(uri: string, content: BlobPart): Promise<void> {
  const path = ownPath(uri);
  const folder = parentOf(path);
  // As on the device, where a file cannot be written into a folder that nobody made.
  if (!isRoot(folder) && (await entries.get(folder)) !== 'folder') throw new Error(`No such folder: ${uri}`);
  const file = new File([content], path.slice(folder.length + 1));
  await entries.set(path, file).catch(async () => entries.set(path, await bytesOf(file)));
  forget(path);
}

const bytesOf = async (file: File): Promise<FileBytes> => ({
  bytes: await file.arrayBuffer(),
  name: file.name,
  lastModified: file.lastModified,
});

export async function makeFolder(uri: string): Promise<void> {
  for (let path = ownPath(uri); !isRoot(path); path = parentOf(path)) {
    if (isFile(await entries.get(path))) throw new Error(`A file stands in the way: ${uri}`);
    await entries.set(path, 'folder');
  }
}

export async function deleteEntry(uri: string): Promise<void> {
  const path = ownPath(uri);
  await entries.remove(path);
  await entries.remove(inside(path));
  forget(path);
}

export async function addressOnPage(uri: string): Promise<string> {
  const path = ownPath(uri);
  const file = await readFile(uri);
  const address = shown.get(path) ?? URL.createObjectURL(file);
  shown.set(path, address);
  return address;
}

let swept = false;

/** A new place in the cache folder. No system empties it here, so what is older than a day goes first. */
export async function newCacheFile(extension: string, content: BlobPart): Promise<string> {
  if (!swept) {
    swept = true;
    for (const path of await entries.keys(inside('/cache'))) {
      const entry = await entries.get(String(path));
      if (isFile(entry) && entry.lastModified < Date.now() - DAY) await entries.remove(String(path));
    }
  }
  const uri = `${CACHE}${randomSource.uuid()}${extension}`;
  await writeFile(uri, content);
  return uri;
}

/*
 * Keeps files and folders in memory under their decoded paths, so that differently encoded
 * addresses of one path meet in one entry. Each operation that a test can refuse goes through
 * attempt, which gives the path or throws; read and write build on it, and copy and move on those.
 * The state belongs to the module, so reset has to run between cases.
 */
import { pathOf } from './path-of';
import type { FileStore } from './types';

type Operation = 'makeFolder' | 'copy' | 'move' | 'readText' | 'writeText' | 'readBase64' | 'delete';

const documents = 'file:///documents/';
const cache = 'file:///cache/';

const texts = new Map<string, string>();
const folders = new Set<string>();
const missing = { documents: false, cache: false };
let refuses: (operation: Operation, uri: string) => boolean = () => false;

function attempt(operation: Operation, uri: string): string {
  const path = pathOf(uri);
  if (path === null || refuses(operation, uri)) throw new Error(`file store refuses to ${operation} ${uri}`);
  return path;
}

function read(operation: Operation, uri: string): string {
  const text = texts.get(attempt(operation, uri));
  if (text === undefined) throw new Error(`no such file: ${uri}`);
  return text;
}

/**
 * The parent folder must exist: "/documents/a/b.json" fails until "/documents/a" was made.
 */
function write(operation: Operation, uri: string, text: string) {
  const path = attempt(operation, uri);
  if (!folders.has(parentOf(path))) throw new Error(`no such folder: ${uri}`);
  texts.set(path, text);
}

const parentOf = (path: string) => path.slice(0, path.lastIndexOf('/'));

/**
 * Climbs until no parent is left: "/documents/a" adds itself and "/documents".
 */
function addFolder(path: string) {
  for (let folder = path; folder !== ''; folder = parentOf(folder)) folders.add(folder);
}

export const fileStore = {
  documentsFolder: () => (missing.documents ? null : documents),
  cacheFolder: () => (missing.cache ? null : cache),
  makeFolder: async (uri) => addFolder(attempt('makeFolder', uri)),
  async exists(uri) {
    const path = pathOf(uri);
    return path !== null && (texts.has(path) || folders.has(path));
  },
  copy: async (from, to) => write('copy', to, read('copy', from)),
  async move(from, to) {
    write('move', to, read('move', from));
    // Comes last, so a move whose write fails keeps its source. A test's refusal is asked for the
    // source, the target, then the source again.
    texts.delete(attempt('move', from));
  },
  readText: async (uri) => read('readText', uri),
  writeText: async (uri, text) => write('writeText', uri, text),
  readBase64: async (uri) => Buffer.from(read('readBase64', uri)).toString('base64'),
  async delete(uri) {
    const path = attempt('delete', uri);
    // Takes along all that lies below a folder. The slash spares "/documents/ab" when
    // "/documents/a" goes.
    for (const other of [...texts.keys(), ...folders]) {
      if (other === path || other.startsWith(`${path}/`)) {
        texts.delete(other);
        folders.delete(other);
      }
    }
  },
  contentUri: async (uri) => uri.replace('file:', 'content:'),
} satisfies FileStore;

/** What a test sees and steers. `texts` holds the files by their decoded path, as "/documents/Torre #5.json". */
export const memoryFiles = {
  texts,
  /** A platform may give no documents or no cache folder. */
  missing,
  refuse(test: typeof refuses) {
    refuses = test;
  },
  reset() {
    texts.clear();
    folders.clear();
    addFolder('/documents');
    addFolder('/cache');
    missing.documents = false;
    missing.cache = false;
    refuses = () => false;
  },
};
// Makes both root folders at import, since writes need them.
memoryFiles.reset();

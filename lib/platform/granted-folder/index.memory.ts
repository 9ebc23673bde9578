/*
 * Plays the granted folder with one map from address to content. Whatever makes, lists or writes
 * passes through attempt first, so a refusal throws before the map changes.
 */
import type { GrantedFolder } from './types';

type Operation = 'makeSubfolder' | 'list' | 'createFile' | 'writeBase64';

/** What a test sees and steers: contents by address, the folder that the user grants, and what fails. */
export const memoryGrantedFolder = {
  contents: new Map<string, string>(),
  granted: 'content://tree/Documents' as string | null,
  refuses: (_operation: Operation): boolean => false,
};

/**
 * Folders and files alike become entries with empty content. The name is encoded, so "a/b" stays
 * one part as "a%2Fb"; a name that is taken is emptied and gives the same address.
 */
function create(operation: Operation, folder: string, name: string) {
  attempt(operation);
  const uri = `${folder}/${encodeURIComponent(name)}`;
  memoryGrantedFolder.contents.set(uri, '');
  return uri;
}

function attempt(operation: Operation) {
  if (memoryGrantedFolder.refuses(operation)) throw new Error(`granted folder refuses to ${operation}`);
}

export const grantedFolder = {
  available: true,
  ask: async () => memoryGrantedFolder.granted,
  makeSubfolder: async (parent, name) => create('makeSubfolder', parent, name),
  async list(folder) {
    attempt('list');
    // Gives entries at every depth below the folder, but not the folder itself.
    return [...memoryGrantedFolder.contents.keys()].filter((uri) => uri.startsWith(`${folder}/`));
  },
  createFile: async (folder, name) => create('createFile', folder, name),
  async writeBase64(uri, base64) {
    attempt('writeBase64');
    memoryGrantedFolder.contents.set(uri, base64);
  },
} satisfies GrantedFolder;

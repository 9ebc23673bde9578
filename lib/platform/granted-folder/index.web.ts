/*
 * Tells callers that no folder is available; ask gives null and the other calls reject.
 */
import type { GrantedFolder } from './types';

const refuse = () => Promise.reject(new Error('The browser has no public folder.'));

export const grantedFolder = {
  available: false,
  ask: async () => null,
  makeSubfolder: refuse,
  list: refuse,
  createFile: refuse,
  writeBase64: refuse,
} satisfies GrantedFolder;

import { StorageAccessFramework as Storage, writeAsStringAsync } from 'expo-file-system/legacy';
import type { GrantedFolder } from './types';

export const grantedFolder = {
  available: true,
  async ask(hint) {
    const answer = await Storage.requestDirectoryPermissionsAsync(Storage.getUriForDirectoryInRoot(hint));
    return answer.granted ? answer.directoryUri : null;
  },
  async makeSubfolder(parent, name) {
    // Where the name is taken, the system would make a second folder "name (1)" without a word. In the root of a
    // memory card a colon stands before the name ("1A2B-3C4D:Cotizaciones").
    const children = await Storage.readDirectoryAsync(parent);
    const existing = children.find((child) => decodeURIComponent(child).split(/[/:]/).at(-1) === name);
    return existing ?? Storage.makeDirectoryAsync(parent, name);
  },
  list: (folder) => Storage.readDirectoryAsync(folder),
  createFile: (folder, name, mimeType) => Storage.createFileAsync(folder, name, mimeType),
  writeBase64: (uri, base64) => writeAsStringAsync(uri, base64, { encoding: 'base64' }),
} satisfies GrantedFolder;

import { fileStore } from '@/lib/platform/files';
import { grantedFolder } from '@/lib/platform/granted-folder';
import { keyValueStore } from '@/lib/platform/key-value';

import { withTimeSuffix } from './pdf-file-name';
import { PDF_MIME_TYPE } from './saved-pdf';

export const PDF_FOLDER_NAME = 'Cotizaciones Orbe';
/** Android gives no app the folder of the downloads. This one is granted with a tap. */
const PUBLIC_FOLDER = 'Documents';
const FOLDER_KEY = 'tolvarinesca_orbe_pdf_public_folder_uri';

/**
 * Copies a private PDF file to the folder that the user granted, where other apps find it. Null when there is none. A
 * folder that fails is forgotten, so that the next document asks for one again.
 */
export async function writePublicAndroidCopy(privateUri: string, fileName: string) {
  if (!grantedFolder.available) return null;
  try {
    const folder = await requestPublicPdfDirectory();
    return folder ? await copyInto(folder, privateUri, fileName) : null;
  } catch (error) {
    console.warn('No se pudo crear la copia pública del PDF:', error);
    await keyValueStore.remove(FOLDER_KEY).catch(() => undefined);
    return null;
  }
}

async function requestPublicPdfDirectory(): Promise<string | null> {
  const remembered = await keyValueStore.get(FOLDER_KEY);
  if (remembered) return remembered;
  const granted = await grantedFolder.ask(PUBLIC_FOLDER);
  if (!granted) return null;
  const folder = decoded(granted).includes(PDF_FOLDER_NAME) ? granted : await subfolder(granted);
  await keyValueStore.set(FOLDER_KEY, folder);
  return folder;
}

async function subfolder(parent: string): Promise<string> {
  try {
    return await grantedFolder.makeSubfolder(parent, PDF_FOLDER_NAME);
  } catch (cause) {
    const existing = await findExistingChildFolder(parent);
    if (existing) return existing;
    throw new Error(`No se pudo crear la carpeta ${PDF_FOLDER_NAME}.`, { cause });
  }
}

async function findExistingChildFolder(parent: string): Promise<string | undefined> {
  const children = await grantedFolder.list(parent);
  return children.find((child) => decoded(child).includes(`/${PDF_FOLDER_NAME}`));
}

async function copyInto(folder: string, privateUri: string, fileName: string) {
  const content = await fileStore.readBase64(privateUri);
  const create = async (name: string) => {
    const publicUri = await grantedFolder.createFile(folder, name, PDF_MIME_TYPE);
    return { publicUri, fileName: nameGivenBySystem(publicUri) ?? name };
  };
  const copy = await create(fileName).catch(() => create(withTimeSuffix(fileName)));
  await grantedFolder.writeBase64(copy.publicUri, content);
  return copy;
}

/** Where a name is taken, the system writes "Contrato (1).pdf" without a word. Some folders name files by numbers. */
function nameGivenBySystem(uri: string): string | undefined {
  const name = decoded(uri).split('/').at(-1);
  return name?.endsWith('.pdf') ? name : undefined;
}

function decoded(uri: string): string {
  try {
    return decodeURIComponent(uri);
  } catch {
    return uri.replaceAll('%20', ' ');
  }
}

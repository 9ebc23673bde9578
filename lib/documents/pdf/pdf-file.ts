import { uiText } from '@/lib/localization/ui-text';
import { fileStore } from '@/lib/platform/files';
import { fileUri } from '@/lib/platform/files/addresses';
import { printer } from '@/lib/platform/print';
import { PageTooLongError } from '@/lib/platform/print/page-too-long';
import { serialChain } from '@/lib/storage/serial-chain';
import { normalizePdfFileName, withTimeSuffix } from './pdf-file-name';
import { PDF_FOLDER_NAME, writePublicAndroidCopy } from './public-pdf-copy';
import type { SavedPdf } from '../types';

type PdfListener = (pdf: SavedPdf) => void;

const listeners = new Set<PdfListener>();

/** Hears of every document that is made. Gives the function that ends it. */
export function subscribeToPdfExports(listener: PdfListener): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/**
 * Prints a page to a PDF file, stores it and tells the listeners. Null when there is no file to store, because the
 * browser's own print dialog took the page.
 */
export async function generatePdfFile(page: string, fileName: string): Promise<SavedPdf | null> {
  const printed = await printer.printToFile(page).catch(refusal);
  if (printed === null) return null;
  try {
    const saved = await saveGeneratedPdf(printed, fileName);
    announcePdfExport(saved);
    return saved;
  } finally {
    // Nobody waits for it.
    fileStore.delete(printed).catch((error) => console.warn('The printed file stays in the cache:', error));
  }
}

/** Only photos make a page so long. */
function refusal(error: unknown): never {
  if (!(error instanceof PageTooLongError)) throw error;
  throw new Error(uiText('El documento tiene demasiadas fotos. Quita algunas e intenta de nuevo.'), { cause: error });
}

function announcePdfExport(pdf: SavedPdf) {
  for (const listener of listeners) {
    try {
      listener(pdf);
    } catch (error) {
      // The file is stored all the same.
      console.error('PDF listener error:', error);
    }
  }
}

const inTurn = serialChain();

/** One after another: two documents of one name would take the same free name, and each would ask for the folder. */
export const saveGeneratedPdf = (uri: string, requestedName: string): Promise<SavedPdf> =>
  inTurn(async () => {
    const folder = await ensurePrivatePdfDirectory();
    const name = normalizePdfFileName(requestedName);
    const fileName = (await fileStore.exists(fileUri(folder, name))) ? withTimeSuffix(name) : name;
    const privateUri = fileUri(folder, fileName);
    await fileStore.copy(uri, privateUri);

    const publicCopy = await writePublicAndroidCopy(privateUri, fileName);
    return publicCopy
      ? {
          uri: privateUri,
          ...publicCopy,
          storageKind: 'public',
          locationLabel: inFolder(uiText('Almacenamiento del dispositivo')),
        }
      : {
          uri: privateUri,
          fileName,
          storageKind: 'app',
          locationLabel: inFolder(uiText('Documentos de Tolvarinesca ORBE')),
        };
  });

const inFolder = (place: string) => `${place} / ${PDF_FOLDER_NAME}`;

async function ensurePrivatePdfDirectory(): Promise<string> {
  const documents = fileStore.documentsFolder();
  if (documents === null) throw new Error(uiText('El almacenamiento local no está disponible.'));
  const folder = fileUri(documents, PDF_FOLDER_NAME);
  await fileStore.makeFolder(folder);
  return folder;
}

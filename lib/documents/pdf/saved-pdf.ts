/*
 * Hands a stored PDF to the user in three ways: the share sheet, another app that opens it, or a
 * message that says where it lies. Sharing uses the private file, while opening prefers the public
 * copy.
 */
import { uiText } from '@/lib/localization/ui-text';
import { alerts } from '@/lib/platform/alert';
import { opener } from '@/lib/platform/open';
import { sharing } from '@/lib/platform/share';
import type { SavedPdf } from '../types';

/**
 * Also the type under which the public copy is created.
 */
export const PDF_MIME_TYPE = 'application/pdf';

/** Ends when the share sheet is closed. */
export async function shareGeneratedPdf({ uri, fileName }: SavedPdf): Promise<void> {
  if (!(await sharing.isAvailable())) {
    throw new Error(uiText('El menú para compartir no está disponible en este dispositivo.'));
  }
  await sharing.shareFile(uri, { mimeType: PDF_MIME_TYPE, title: `${uiText('Compartir')} ${fileName}` });
}

/**
 * Without a public copy, publicUri is undefined and the private file is opened instead.
 */
export async function openGeneratedPdf({ uri, publicUri }: SavedPdf): Promise<void> {
  await opener.openFile(publicUri ?? uri, PDF_MIME_TYPE);
}

export function showGeneratedPdfLocation({ locationLabel, fileName, storageKind }: SavedPdf): void {
  // Only a file stored as 'public' is promised to be in the file manager; otherwise the hint tells
  // how to get a public copy next time.
  const hint =
    storageKind === 'public'
      ? uiText('El archivo está disponible desde el administrador de archivos del dispositivo.')
      : uiText('En Android, selecciona Documents cuando se solicite acceso para crear una copia pública.');
  alerts.show(uiText('Ubicación del PDF'), [locationLabel, fileName, hint].join('\n\n'), [
    { text: uiText('Entendido') },
  ]);
}

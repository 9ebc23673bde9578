/*
 * Gets one photo from the library or the camera and gives its uri, or null when none was picked,
 * none was taken or the camera was not allowed.
 */
import { uiText } from '@/lib/localization/ui-text';
import { alerts } from '@/lib/platform/alert';
import { pictures } from '@/lib/platform/pictures';

export type PhotoSource = 'camera' | 'library';

const PHOTO = { quality: 0.72 };

/** The address of one photo; null when the user gives none. */
export async function choosePhoto(source: PhotoSource): Promise<string | null> {
  // An empty pick has no first item, and the missing uri becomes null.
  if (source === 'library') return (await pictures.pick(PHOTO))[0]?.uri ?? null;
  if (await pictures.askForCamera()) return (await pictures.take(PHOTO))?.uri ?? null;
  alerts.show(
    uiText('Permiso requerido'),
    uiText('Activa el permiso de cámara para tomar fotografías del levantamiento.'),
  );
  return null;
}

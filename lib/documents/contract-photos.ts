import { uiText } from '@/lib/localization/ui-text';
import { alerts } from '@/lib/platform/alert';
import { pictures } from '@/lib/platform/pictures';
import type { Picture } from '@/lib/platform/pictures/types';

/** They are printed less than half a page wide, and a phone prints no more than some 15 MB at once. */
const CONTRACT_PHOTO = { quality: 0.6, base64: true, longestSide: 800 };

/** The photo that the user takes, as a data address; none when cancelled. */
export async function photosFromCamera(): Promise<string[]> {
  try {
    if (!(await pictures.askForCamera())) {
      alerts.show(uiText('Permiso requerido'), uiText('Se necesita acceso a la cámara para tomar fotos.'));
      return [];
    }
    const picture = await pictures.take(CONTRACT_PHOTO);
    return picture ? dataAddresses([picture]) : [];
  } catch (error) {
    console.error('Error taking photo:', error);
    return [];
  }
}

/** The photos that the user picks, in their order. */
export async function photosFromAlbum(): Promise<string[]> {
  try {
    return dataAddresses(await pictures.pick({ ...CONTRACT_PHOTO, several: true }));
  } catch (error) {
    console.error('Error picking images:', error);
    return [];
  }
}

const dataAddresses = (chosen: Picture[]): string[] =>
  chosen.flatMap(({ base64 }) => (base64 ? [`data:image/jpeg;base64,${base64}`] : []));

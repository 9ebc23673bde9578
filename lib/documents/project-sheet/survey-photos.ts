import { fileStore } from '@/lib/platform/files';
import { isOwnFile } from '@/lib/platform/files/addresses';
import { pictures } from '@/lib/platform/pictures';

/** Photos by the address of their file, as data addresses. */
export type SurveyPhotos = ReadonlyMap<string, string>;

/** They are printed small, and a survey can have hundreds. */
const PRINTED_PHOTO = { longestSide: 600, base64: true };

/**
 * Reads photos for a page, which can load no files. Those that can't be read are left out, and so are files outside the
 * app's folders: a project may have come from another device.
 */
export async function readSurveyPhotos(uris: readonly string[]): Promise<SurveyPhotos> {
  const photos = new Map<string, string>();
  // One after another: a phone has no memory for all of them opened.
  for (const uri of new Set(uris.filter(isOwnFile))) {
    try {
      const small = await pictures.shrink(uri, PRINTED_PHOTO);
      if (small.base64) photos.set(uri, `data:image/jpeg;base64,${small.base64}`);
      await fileStore.delete(small.uri);
    } catch (error) {
      console.warn('Could not read a survey photo:', error);
    }
  }
  return photos;
}

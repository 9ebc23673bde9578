/*
 * Answers the app's calls for printing, sharing, picking files, taking photos and changing
 * pictures, without a real device. Whatever produces a file enters it in the phone's disk and
 * returns its address, so the app can read it back from there. The choices of the user come from
 * the phone object, and picture sizes travel along on the native objects.
 */
import type { ModuleAnswers, NativeObject, Phone } from '../types';

const PHOTO = { width: 4000, height: 3000 };

/** What the app prints, shares, opens and gets from the user: files and pictures. */
export function exchangeAnswers(phone: Phone): Record<string, ModuleAnswers> {
  const { files } = phone.disk;
  const newFile = (ending: string, content: string, folder = '') => {
    // The number of entries serves as the name. With 12 on the disk, a first photo becomes
    // ImagePicker/12.jpg; folder and photo make 14, so the second is 14.jpg.
    const uri = `file:///data/cache/${folder}${files.size}${ending}`;
    if (folder) files.set(`file:///data/cache/${folder}`, null);
    files.set(uri, content);
    return uri;
  };
  const photos = (count: number) => ({
    canceled: false,
    assets: Array.from({ length: count }, () => ({
      ...PHOTO,
      uri: newFile('.jpg', 'photo', 'ImagePicker/'),
      type: 'image',
    })),
  });
  return {
    ExpoPrint: {
      Orientation: { portrait: 'portrait', landscape: 'landscape' },
      // The file holds the HTML itself, so what was printed can be read as text.
      printToFileAsync: ({ html }: { html: string }) => ({ uri: newFile('.pdf', html), numberOfPages: 1 }),
    },
    ExpoSharing: { shareAsync: () => ({}) },
    ExpoIntentLauncher: { startActivity: () => ({ resultCode: 0 }) },
    ExpoDocumentPicker: {
      // Files of other types are grey.
      getDocumentAsync: ({ type }: { type: string[] }) => {
        // The type has to be in the list literally; a file of another type ends as a canceled
        // choice with null for its assets.
        const picked = phone.pickedFile && type.includes(phone.pickedFile.mimeType) ? phone.pickedFile : null;
        return { canceled: !picked, assets: picked && [picked] };
      },
    },
    ExponentImagePicker: {
      requestCameraPermissionsAsync: () => ({ granted: true, status: 'granted', canAskAgain: true, expires: 'never' }),
      launchCameraAsync: () => {
        const taken = photos(1);
        // A deep copy, made once the photo is on the disk: it holds the photo, and later changes
        // don't reach it.
        phone.diskBehindCamera = structuredClone(phone.disk);
        return taken;
      },
      launchImageLibraryAsync: (options: { allowsMultipleSelection?: boolean }) =>
        photos(options.allowsMultipleSelection ? 2 : 1),
    },
    ExpoImageManipulator: {
      manipulate: (source: NativeObject) => {
        // A source without a width counts as a camera photo of 4000 by 3000.
        const { width, height } = source.width ? source : PHOTO;
        return Object.assign(phone.newObject('ExpoImageManipulator', 'Context'), { width, height });
      },
      Context: {
        resize(this: NativeObject, size: { width?: number; height?: number }) {
          // Returns the context itself, so calls can be chained. A side that isn't given keeps its
          // value.
          return Object.assign(this, size);
        },
        renderAsync(this: NativeObject) {
          const { width, height } = this;
          // The size is copied to a new object, so resizing the context later leaves this image as
          // it is.
          return Object.assign(phone.newObject('ExpoImageManipulator', 'Image'), { width, height });
        },
      },
      Image: {
        isReference: true,
        saveAsync(this: NativeObject, { base64, format }: { base64?: boolean; format?: string }) {
          const { width, height } = this;
          return { uri: newFile(`.${format}`, 'picture'), width, height, base64: base64 ? 'AAAA' : null };
        },
      },
    },
  };
}

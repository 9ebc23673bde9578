/*
 * Takes, picks and shrinks pictures on a device through the system's camera and photo library.
 * What the picker returns runs through prepare, which has save write a scaled copy and then
 * deletes the source file. A photo that newestPhoto finds in the cache takes the same path as a
 * fresh one. shrink is save itself, so its source stays.
 */
import * as FileSystem from 'expo-file-system/legacy';
import { ImageManipulator, SaveFormat, type ImageRef } from 'expo-image-manipulator';
import {
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
  type ImagePickerOptions,
} from 'expo-image-picker';
import { fileStore } from '../files';
import { isPng, shrunkenSize, USUAL_QUALITY } from './rules';
import type { Picture, PictureOptions, Pictures } from './types';

export const pictures = {
  askForCamera: async () => (await requestCameraPermissionsAsync()).granted,
  async take(options = {}) {
    // Cancelling gives null for assets; prepare makes an empty list of it, so picture is undefined
    // and the answer null.
    const { assets } = await launchCameraAsync(pickerOptions(options));
    const [picture] = await prepare(assets, options);
    return picture ?? null;
  },
  async takeLost(since, options = {}) {
    const uri = await newestPhoto(since);
    const [picture] = uri ? await prepare([{ uri }], options) : [];
    return picture ?? null;
  },
  async pick({ several = false, ...options } = {}) {
    const picker = { ...pickerOptions(options), allowsMultipleSelection: several };
    return prepare((await launchImageLibraryAsync(picker)).assets, options);
  },
  shrink: save,
} satisfies Pictures;

/** Full quality: the picture is compressed once, when it has its size. */
const pickerOptions = ({ square = false }: PictureOptions): ImagePickerOptions => ({
  mediaTypes: 'images',
  quality: 1,
  allowsEditing: square,
  aspect: [1, 1],
});

/** One after another: a phone has no memory for ten opened photographs. */
async function prepare(assets: readonly { uri: string }[] | null, options: PictureOptions): Promise<Picture[]> {
  const prepared: Picture[] = [];
  for (const { uri } of assets ?? []) {
    prepared.push(await save(uri, options));
    // Must follow save, which reads this file; when save rejects, the source is still there.
    await fileStore.delete(uri);
  }
  return prepared;
}

/** The picker's package has the camera write here, and empties nothing. */
async function newestPhoto(since: number): Promise<string | undefined> {
  const folder = `${FileSystem.cacheDirectory}ImagePicker/`;
  const { exists } = await FileSystem.getInfoAsync(folder);
  const names = exists ? await FileSystem.readDirectoryAsync(folder) : [];
  // Size and time of each file serve the filter below. A photo written at 10.7 s reads as 10; with
  // since at 10500 the added second makes it 11000, which passes, where 10000 would lose it.
  const files = await Promise.all(names.map((name) => FileSystem.getInfoAsync(`${folder}${name}`)));
  // The system gives whole seconds.
  const isPhoto = (file: FileSystem.FileInfo) =>
    file.exists && file.size > 0 && (file.modificationTime + 1) * 1000 > since;
  const timeOf = (file: FileSystem.FileInfo) => (file.exists ? file.modificationTime : 0);
  return files.filter(isPhoto).sort((one, other) => timeOf(other) - timeOf(one))[0]?.uri;
}

async function save(uri: string, { longestSide, quality, base64 }: PictureOptions): Promise<Picture> {
  const original = await render(uri);
  // 4000 × 3000 with a longestSide of 2000 becomes 2000 × 1500 and is rendered again; 800 × 600
  // keeps its size, and the first render is saved.
  const size = shrunkenSize(original, longestSide);
  const image = size.width === original.width ? original : await render(original, size);
  const saved = await image.saveAsync({
    format: isPng(uri) ? SaveFormat.PNG : SaveFormat.JPEG,
    compress: quality ?? USUAL_QUALITY,
    base64,
  });
  // Both hold native memory and are needed until the file is written. Without a resize they are
  // one object, which is released only once.
  image.release();
  if (image !== original) original.release();
  return { uri: saved.uri, width: saved.width, height: saved.height, base64: saved.base64 };
}

async function render(source: string | ImageRef, size?: { width: number; height: number }): Promise<ImageRef> {
  const context = ImageManipulator.manipulate(source);
  const image = await (size ? context.resize(size) : context).renderAsync();
  // Only the context ends here. The image belongs to the caller, and save releases it.
  context.release();
  return image;
}

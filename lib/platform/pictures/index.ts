import { ImageManipulator, SaveFormat, type ImageRef } from 'expo-image-manipulator';
import {
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
  type ImagePickerOptions,
  type ImagePickerResult,
} from 'expo-image-picker';
import { fileStore } from '../files';
import { isPng, shrunkenSize, USUAL_QUALITY } from './rules';
import type { Picture, PictureOptions, Pictures } from './types';

export const pictures = {
  askForCamera: async () => (await requestCameraPermissionsAsync()).granted,
  async take(options = {}) {
    const [picture] = await prepare(await launchCameraAsync(pickerOptions(options)), options);
    return picture ?? null;
  },
  async pick({ several = false, ...options } = {}) {
    const picker = { ...pickerOptions(options), allowsMultipleSelection: several };
    return prepare(await launchImageLibraryAsync(picker), options);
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
async function prepare({ assets }: ImagePickerResult, options: PictureOptions): Promise<Picture[]> {
  const prepared: Picture[] = [];
  for (const { uri } of assets ?? []) {
    prepared.push(await save(uri, options));
    await fileStore.delete(uri);
  }
  return prepared;
}

async function save(uri: string, { longestSide, quality, base64 }: PictureOptions): Promise<Picture> {
  const original = await render(uri);
  const size = shrunkenSize(original, longestSide);
  const image = size.width === original.width ? original : await render(original, size);
  const saved = await image.saveAsync({
    format: isPng(uri) ? SaveFormat.PNG : SaveFormat.JPEG,
    compress: quality ?? USUAL_QUALITY,
    base64,
  });
  image.release();
  if (image !== original) original.release();
  return { uri: saved.uri, width: saved.width, height: saved.height, base64: saved.base64 };
}

async function render(source: string | ImageRef, size?: { width: number; height: number }): Promise<ImageRef> {
  const context = ImageManipulator.manipulate(source);
  const image = await (size ? context.resize(size) : context).renderAsync();
  context.release();
  return image;
}

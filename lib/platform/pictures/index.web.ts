import { toBase64 } from '../browser/base64';
import { chooseFiles } from '../browser/choose-files';
import { newCacheFile, readFile } from '../browser/files';
import { isPng, shrunkenSize, USUAL_QUALITY } from './rules';
import type { Picture, PictureOptions, Pictures } from './types';

/** A drawing, as a logo in SVG, is a picture too, but the browser gives it no pixels to save. */
const READABLE = 'image/jpeg,image/png,image/webp,image/avif,image/gif,image/bmp';

export const pictures = {
  // The file dialog that opens the camera asks by itself.
  askForCamera: async () => true,
  async take(options = {}) {
    const [file] = await chooseFiles({ accept: 'image/*', camera: true });
    return file ? save(file, options) : null;
  },
  // The page waits behind the file dialog.
  takeLost: async () => null,
  async pick({ several, ...options } = {}) {
    const files = await chooseFiles({ accept: READABLE, several });
    return Promise.all(files.map((file) => save(file, options)));
  },
  shrink: async (uri, options) => save(await readFile(uri), options),
} satisfies Pictures;

async function save(file: File, { longestSide, quality, base64, square }: PictureOptions): Promise<Picture> {
  const image = await createImageBitmap(file);
  const cut = square ? middleSquare(image) : { x: 0, y: 0, width: image.width, height: image.height };
  const { width, height } = shrunkenSize(cut, longestSide);

  const canvas = new OffscreenCanvas(width, height);
  canvas.getContext('2d')?.drawImage(image, cut.x, cut.y, cut.width, cut.height, 0, 0, width, height);
  image.close();

  const png = isPng(file.name);
  const type = png ? 'image/png' : 'image/jpeg';
  const content = await canvas.convertToBlob({ type, quality: quality ?? USUAL_QUALITY });
  const uri = await newCacheFile(png ? '.png' : '.jpg', content);
  return { uri, width, height, base64: base64 ? await toBase64(content) : undefined };
}

/** The browser offers no cropping; where a square picture is shown, its middle is what would be seen. */
function middleSquare({ width, height }: ImageBitmap) {
  const side = Math.min(width, height);
  return { x: (width - side) / 2, y: (height - side) / 2, width: side, height: side };
}

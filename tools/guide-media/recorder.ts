import { readFileSync, writeFileSync } from 'node:fs';
import type { Locator, Page } from '@playwright/test';

/** Seconds that a picture stays. */
const PAUSE = { tap: 1, screen: 2, letters: 0.3, word: 1, end: 1 };
const LETTERS_AT_ONCE = 3;

interface Frame {
  /** Address of the picture's data. */
  picture: string;
  seconds: number;
  /** Where the finger taps, in points of the window. */
  finger?: { x: number; y: number };
}

/** Takes a picture after each tap and every few letters, and makes a clip of them. */
export function createRecorder(page: Page) {
  const frames: Frame[] = [];

  const take = async (seconds: number, finger?: Frame['finger']) => {
    const picture = await page.screenshot({ type: 'jpeg', quality: 90, scale: 'device', animations: 'disabled' });
    frames.push({ picture: `data:image/jpeg;base64,${picture.toString('base64')}`, seconds, finger });
  };

  return {
    /** The first picture is the clip's cover, so it stays as long as the last. */
    begin: () => take(PAUSE.end),
    /** Then scrolls to `shown`, where the tap shows more than the window holds. */
    async tap(target: Locator, shown?: Locator) {
      await target.scrollIntoViewIfNeeded();
      await target.evaluate(uncover);
      const box = await target.boundingBox();
      if (!box) throw new Error('nothing to tap');
      await take(PAUSE.tap, { x: box.x + box.width / 2, y: box.y + box.height / 2 });
      await target.click();
      await atRest(page);
      if (shown) await scrollToTop(shown);
      await take(PAUSE.screen);
    },
    async type(target: Locator, text: string) {
      await target.click();
      await target.fill('');
      for (let at = 0; at < text.length; at += LETTERS_AT_ONCE) {
        await target.pressSequentially(text.slice(at, at + LETTERS_AT_ONCE));
        await take(PAUSE.letters);
      }
      await take(PAUSE.word);
    },
    async end(file: string) {
      await take(PAUSE.end);
      writeFileSync(file, await encode(page, frames));
    },
  };
}

/** A screen that is opened has been loaded, and what slides in or unfolds has ended. */
export async function atRest(page: Page) {
  await page.getByRole('button').filter({ visible: true }).first().waitFor();
  await page.waitForTimeout(700);
}

export const scrollToTop = (part: Locator) =>
  part.evaluate((element: HTMLElement) => {
    element.style.scrollMarginTop = '12px';
    element.scrollIntoView({ block: 'start' });
  });

/** Runs in the browser: the drawing of the piece stays in sight over what is scrolled. */
function uncover(part: Element) {
  const { x, y, width, height } = part.getBoundingClientRect();
  const onTop = document.elementFromPoint(x + width / 2, y + height / 2);
  if (!part.contains(onTop)) part.scrollIntoView({ block: 'end' });
}

const BUNDLE = 'node_modules/mediabunny/dist/bundles/mediabunny.min.mjs';

/** The browser's own encoder makes the film; its page must come from this machine, or it has no encoder. */
async function encode(page: Page, frames: readonly Frame[]): Promise<Buffer> {
  const studio = await page.context().newPage();
  await studio.route('**/studio/**', (route) =>
    route.request().url().endsWith('.mjs')
      ? route.fulfill({ contentType: 'text/javascript', body: readFileSync(BUNDLE) })
      : route.fulfill({ contentType: 'text/html', body: '<canvas></canvas>' }),
  );
  await studio.goto('/studio/');
  const film = await studio.evaluate(filmOf, { frames, window: page.viewportSize() ?? { width: 0, height: 0 } });
  await studio.close();
  return Buffer.from(film, 'base64');
}

/** Runs in the browser: draws the frames on a canvas, ten a second, and gives the MP4 in base 64. */
async function filmOf({
  frames,
  window: size,
}: {
  frames: readonly Frame[];
  window: { width: number; height: number };
}) {
  const scale = 2;
  const perSecond = 10;
  const address = '/studio/mediabunny.mjs';
  const { BufferTarget, CanvasSource, Mp4OutputFormat, Output } = (await import(
    address
  )) as typeof import('mediabunny');
  const canvas = document.querySelector('canvas');
  const pen = canvas?.getContext('2d');
  if (!canvas || !pen) throw new Error('no canvas');
  canvas.width = size.width * scale;
  canvas.height = size.height * scale;

  const output = new Output({ format: new Mp4OutputFormat({ fastStart: 'in-memory' }), target: new BufferTarget() });
  const source = new CanvasSource(canvas, { codec: 'avc', fullCodecString: 'avc1.42E01F', bitrate: 600_000 });
  output.addVideoTrack(source, { frameRate: perSecond });
  await output.start();
  let drawn = 0;
  let until = 0;
  for (const { picture, seconds, finger } of frames) {
    const image = new Image();
    image.src = picture;
    await image.decode();
    pen.drawImage(image, 0, 0, canvas.width, canvas.height);
    if (finger) {
      pen.beginPath();
      pen.arc(finger.x * scale, finger.y * scale, 18 * scale, 0, 2 * Math.PI);
      pen.fillStyle = 'rgba(232, 134, 42, 0.55)';
      pen.fill();
    }
    until += seconds;
    for (; drawn < until * perSecond; drawn += 1) await source.add(drawn / perSecond, 1 / perSecond);
  }
  await output.finalize();
  const bytes = new Uint8Array(output.target.buffer ?? new ArrayBuffer(0));
  let text = '';
  for (const byte of bytes) text += String.fromCharCode(byte);
  return btoa(text);
}

import type { Page } from '@playwright/test';

interface Point {
  x: number;
  y: number;
}

export interface Finger {
  /** In small steps, as a hand moves. */
  moveBy(x: number, y: number): Promise<void>;
  lift(): Promise<void>;
}

/** Puts a finger on the page. */
export async function putFinger(page: Page, at: Point): Promise<Finger> {
  const hand = await putFingers(page, [at]);
  const point = { ...at };
  return {
    moveBy: (x, y) => {
      point.x += x;
      point.y += y;
      return hand.moveTo([{ ...point }]);
    },
    lift: hand.lift,
  };
}

/** Puts several fingers on the page, which then move together. Playwright's own touchscreen only taps. */
export async function putFingers(page: Page, at: readonly Point[]) {
  const session = await page.context().newCDPSession(page);
  const send = (type: 'touchStart' | 'touchMove' | 'touchEnd', fingers: readonly Point[]) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints: fingers.map((point, id) => ({ ...point, id })) });
  let from = at;
  await send('touchStart', at);
  return {
    moveTo: async (to: readonly Point[]) => {
      const steps = 8;
      for (let step = 1; step <= steps; step++) {
        const part = (start: number, end = start) => start + ((end - start) * step) / steps;
        await send(
          'touchMove',
          from.map(({ x, y }, finger) => ({ x: part(x, to[finger]?.x), y: part(y, to[finger]?.y) })),
        );
      }
      from = to;
    },
    lift: async () => {
      // At rest, or the page would run on and the browser take the next tap for the one that stops it.
      await page.waitForTimeout(100);
      await send('touchEnd', []);
      await session.detach();
    },
  };
}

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

/** Puts a finger on the page. Playwright's own touchscreen only taps. */
export async function putFinger(page: Page, at: Point): Promise<Finger> {
  const session = await page.context().newCDPSession(page);
  const send = (type: 'touchStart' | 'touchMove' | 'touchEnd', touchPoints: Point[]) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints });
  const point = { ...at };
  await send('touchStart', [point]);
  return {
    moveBy: async (x, y) => {
      const steps = 8;
      for (let step = 0; step < steps; step++) {
        point.x += x / steps;
        point.y += y / steps;
        await send('touchMove', [point]);
      }
    },
    lift: async () => {
      await send('touchEnd', []);
      await session.detach();
    },
  };
}

import type { Page, ViewportSize } from '@playwright/test';

/**
 * Gives an open window another size, and waits until the app has drawn itself anew: it hears of the size later than the
 * browser has it. What is scrolled or measured before would still stand where it stood in the old window.
 */
export async function resizeWindow(page: Page, size: ViewportSize) {
  const current = page.viewportSize();
  // The browser tells only of a change.
  if (current?.width === size.width && current.height === size.height) return;
  const heard = await page.evaluateHandle(() => {
    // Where the app listens too, and after it.
    const resized = new Promise((resolve) =>
      window.visualViewport?.addEventListener('resize', resolve, { once: true }),
    );
    // React draws when a message to itself arrives. After the next frame the page is idle once nothing more follows.
    const message = () =>
      new Promise((resolve) => {
        const { port1, port2 } = new MessageChannel();
        port1.addEventListener('message', resolve);
        port1.start();
        port2.postMessage(null);
      });
    const frame = () => new Promise((resolve) => requestAnimationFrame(resolve));
    const idle = () => new Promise<void>((resolve) => requestIdleCallback(() => resolve()));
    return { drawn: resized.then(message).then(frame).then(idle) };
  });
  await page.setViewportSize(size);
  await heard.evaluate(({ drawn }) => drawn);
}

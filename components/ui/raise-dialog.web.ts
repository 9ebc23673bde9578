/** Above what floats over the screens. */
let uppermost = 9999;

/**
 * Lays a dialog over all others. Browsers lay them over each other in the order in which they were made, but the one that
 * opened last has the focus: Enter would press a button that nobody sees. It keeps its place in the page, as a dialog that
 * is moved there comes in a second time and loses the focus.
 */
export function raiseDialog(content: unknown): void {
  const layer = content instanceof Element ? content.closest<HTMLElement>('body > *') : null;
  if (!layer) return;
  layer.style.position = 'relative';
  layer.style.zIndex = String((uppermost += 1));
}

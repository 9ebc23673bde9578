/**
 * Lays a dialog over all others. The one that opens last gets the focus, but those that were made later lie above it:
 * Enter pressed a button that nobody saw.
 */
export function raiseDialog(content: unknown): void {
  const layer = content instanceof Element ? content.closest('body > *') : null;
  // To move it for nothing would let it fade in once more.
  if (layer && layer !== document.body.lastElementChild) document.body.append(layer);
}

/**
 * Lays a dialog over all others. Of those that open together, as at the first start, the one that is ready last gets the
 * focus, but the one that was made last lies on top: Enter pressed a button that nobody saw.
 */
export function raiseDialog(content: unknown): void {
  const layer = content instanceof Element ? content.closest('body > *') : null;
  // To move it for nothing would let it come in a second time.
  if (layer && layer !== document.body.lastElementChild) document.body.append(layer);
}

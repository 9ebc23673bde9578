interface Tap {
  pageX: number;
  pageY: number;
  /** Milliseconds. */
  timestamp: number;
  /** Browsers count the taps of a double tap themselves. */
  detail?: number;
}

const DOUBLE_TAP_MS = 300;
const SAME_PLACE = 24;

let last: { button: object; tap: Tap } | null = null;

/**
 * Whether a tap is the second of a double tap that began on another button. The first one opened a screen, and the second
 * lands on what the new screen shows in that place: "Continuar" again, and a step would be skipped. Where a button removes
 * a row, the next row may have taken over the very same button.
 */
export function isStrayTap(button: object, tap: Tap, removes = false): boolean {
  const first = last;
  last = { button, tap };
  if (!first || (first.button === button && !removes)) return false;
  // Two neighbours pressed one after the other are meant; browsers count a double tap even then.
  if (Math.hypot(tap.pageX - first.tap.pageX, tap.pageY - first.tap.pageY) >= SAME_PLACE) return false;
  return tap.detail === undefined ? tap.timestamp - first.tap.timestamp < DOUBLE_TAP_MS : tap.detail > 1;
}

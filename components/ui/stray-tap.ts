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
 * lands on what the new screen shows in that place: "Continuar" again, and a step would be skipped.
 */
export function isStrayTap(button: object, tap: Tap): boolean {
  const first = last;
  last = { button, tap };
  if (!first || first.button === button) return false;
  if (tap.detail !== undefined) return tap.detail > 1;
  const distance = Math.hypot(tap.pageX - first.tap.pageX, tap.pageY - first.tap.pageY);
  return tap.timestamp - first.tap.timestamp < DOUBLE_TAP_MS && distance < SAME_PLACE;
}

/** React Native Web does it in a timer: on a slow machine that fires after the first digit, and the next one replaces it. */
export const FIELD_SELECTS_TEXT = false;

/** What a press is about to give the focus. */
let pressed: EventTarget | null = null;
document.addEventListener(
  'mousedown',
  ({ button, target }) => {
    pressed = button === 0 && target !== document.activeElement ? target : null;
  },
  true,
);

/** What had the focus when another window or tab came to the front. */
let left: Element | null = null;
window.addEventListener('blur', () => {
  left = document.activeElement;
});

/**
 * Selects the whole text of a field that gets the focus, but not when its window is in front again: there a number goes on.
 * For a mouse it waits until the button is let go: a hand that moves a little marks a digit, or drags the selected text.
 * For a finger it can't: the next tap would only mark the text again, and not place the cursor.
 */
export function selectText(field: unknown): void {
  if (!(field instanceof HTMLInputElement)) return;
  const isBack = field === left;
  const isPressed = field === pressed;
  left = null;
  pressed = null;
  if (isBack) return;
  const isFinger = matchMedia('(pointer: coarse)').matches;
  if (!isPressed || isFinger) field.select();
  if (!isPressed) return;
  const letGo = (event: MouseEvent) => {
    // Safari would place the cursor in the selected text.
    event.preventDefault();
    if (!isFinger || field.selectionStart === field.selectionEnd) field.select();
  };
  document.addEventListener('mouseup', letGo, { capture: true, once: true });
}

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

/**
 * Selects the whole text of a field that gets the focus. A mouse may mark a part on the way, so for one it waits until the
 * button is let go. For a finger it can't: the next tap would only mark the text again, and not place the cursor.
 */
export function selectText(field: unknown): void {
  if (!(field instanceof HTMLInputElement)) return;
  const isPressed = field === pressed;
  pressed = null;
  if (!isPressed || matchMedia('(pointer: coarse)').matches) field.select();
  if (!isPressed) return;
  const letGo = (event: MouseEvent) => {
    // Safari would place the cursor in the selected text.
    event.preventDefault();
    if (field.selectionStart === field.selectionEnd) field.select();
  };
  document.addEventListener('mouseup', letGo, { capture: true, once: true });
}

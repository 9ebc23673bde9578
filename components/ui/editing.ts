/**
 * On Android a tap on a button leaves the focus in the text field, so a value that the field reports on being left would
 * miss what the button does. The kit's fields tell here when they are edited; its buttons end the editing first.
 */
export interface EditedField {
  blur(): void;
}

/** A field that never answers (its view is gone) must not make the button dead. */
const LONGEST_WAIT_MS = 500;

let edited: EditedField | null = null;
let waiting: (() => void)[] = [];

export function editingStarted(field: EditedField): void {
  edited = field;
}

/** To be called after the field has reported its value, and when it disappears. */
export function editingEnded(field: EditedField): void {
  if (edited !== field) return;
  edited = null;
  for (const resolve of waiting) resolve();
  waiting = [];
}

/** Null when no field is being edited; else resolves once the field has reported and the screen has drawn the result. */
export function endEditing(): Promise<void> | null {
  if (!edited) return null;
  const field = edited;
  return new Promise<void>((resolve) => {
    const patience = setTimeout(() => editingEnded(field), LONGEST_WAIT_MS);
    waiting.push(() => {
      clearTimeout(patience);
      resolve();
    });
    field.blur();
  }).then(nextTask);
}

/** React draws what the field reported before the next task starts. */
const nextTask = () => new Promise<void>((resolve) => setTimeout(resolve, 0));

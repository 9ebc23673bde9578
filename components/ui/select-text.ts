/** Android's field selects its text itself. */
export const FIELD_SELECTS_TEXT = true;

export function selectText(_field: unknown): void {}

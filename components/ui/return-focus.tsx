/** Android itself gives the focus back when a dialog closes. */
export const ReturnFocus = (): null => null;

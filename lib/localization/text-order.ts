const collator = new Intl.Collator('es');

/** The order in which lists of the app's own Spanish names stand, the same on every device. */
export const compareTexts = (one: string, other: string): number => collator.compare(one, other);

/** Screens name what is used here, but the app reports it to nobody. */
export function track(_event: string, _category: string, _properties: Record<string, unknown>): void {}

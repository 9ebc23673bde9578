/** A parameter that an address names twice arrives as a list; its first value counts. */
export const routeParam = (value: string | string[] | undefined): string =>
  (Array.isArray(value) ? value[0] : value) ?? '';

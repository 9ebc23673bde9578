/** "Casa Ruiz · Calle 5": texts that are empty are left out. */
export const joined = (texts: readonly (string | null | undefined)[]): string => texts.filter(Boolean).join(' · ');

const HINGED_WINDOWS: ReadonlySet<string> = new Set([
  'ventana_abatible_1400',
  'ventana_2hojas_1400',
  'ventana_1hoja_4000',
  'ventana_2hojas_4000',
]);

/** Windows whose leaves the user may also have projecting or tilting. */
export const isHingedWindow = (product: string): boolean => HINGED_WINDOWS.has(product);

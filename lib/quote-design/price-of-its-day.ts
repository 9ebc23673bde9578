/**
 * Whether a piece that was opened again still has the price of its day, which isn't that of the next piece. Where the
 * quotation `held` another one until now, that was a typing error and is remembered already: the corrected price replaces it.
 */
export const isPriceOfItsDay = (price: number, opened: number | undefined, held = price): boolean =>
  price === opened && price === held;

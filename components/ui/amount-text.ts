const THREE_DIGITS_AFTER_POINT = /^([1-9]\d*)\.(\d{3})$/;

/**
 * The text of an amount as the field holds it: digits and at most one point. Where the region has decimal points, commas
 * only group thousands and are dropped. Where it has decimal commas, the comma becomes the point; amounts have two
 * decimals, so a point before three digits groups thousands: "15.000" is fifteen thousand.
 */
export function amountText(typed: string, hasDecimalComma: boolean): string {
  const marked = typed.replace(/[^\d.,]/g, '');
  if (!hasDecimalComma) return keepFirstPoint(marked.replaceAll(',', ''));
  const ungrouped = marked.replace(/\.(?=\d{3}[.,])/g, '');
  return keepFirstPoint(ungrouped.replaceAll(',', '.')).replace(THREE_DIGITS_AFTER_POINT, '$1$2');
}

function keepFirstPoint(text: string): string {
  const [whole = '', ...rest] = text.split('.');
  return rest.length === 0 ? whole : `${whole}.${rest.join('')}`;
}

const THREE_DIGITS_AFTER_POINT = /^([1-9]\d*)\.(\d{3})$/;
const AFTER_TWO_DECIMALS = /(\.\d\d)\d+$/;

/**
 * Reads what is typed into one field that holds an amount, change after change: digits and at most one point. Where the
 * region has decimal points, commas only group thousands and are dropped. Where it has decimal commas, the comma becomes
 * the point.
 */
export function amountReader(hasDecimalComma: boolean, held = ''): (typed: string) => string {
  if (!hasDecimalComma) return (typed) => keepFirstPoint(typed.replace(/[^\d.]/g, ''));
  // The point in "12.34" was written for a comma, so a third decimal is a slip; typed as a point, it groups thousands:
  // "15.000" is fifteen thousand.
  let pointIsDecimal = held.includes('.');
  return (typed) => {
    pointIsDecimal = typed.includes(',') || (pointIsDecimal && keepsPoint(held, typed));
    const ungrouped = typed.replace(/[^\d.,]/g, '').replace(/\.(?=\d{3}[.,])/g, '');
    const amount = keepFirstPoint(ungrouped.replaceAll(',', '.'));
    held = pointIsDecimal ? amount.replace(AFTER_TWO_DECIMALS, '$1') : amount.replace(THREE_DIGITS_AFTER_POINT, '$1$2');
    return held;
  };
}

/** An edit leaves the digits before or behind the point alone; a pasted amount brings a point of its own. */
function keepsPoint(held: string, typed: string): boolean {
  const point = held.indexOf('.');
  return typed.startsWith(held.slice(0, point + 1)) || typed.endsWith(held.slice(point));
}

function keepFirstPoint(text: string): string {
  const [whole = '', ...rest] = text.split('.');
  return rest.length === 0 ? whole : `${whole}.${rest.join('')}`;
}

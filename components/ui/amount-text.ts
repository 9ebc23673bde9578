const THREE_DIGITS_AFTER_POINT = /^([1-9]\d*)\.(\d{3})$/;
const AFTER_TWO_DECIMALS = /(\.\d\d)\d+$/;
const SIGN_OF_A_GROUP_BEFORE_ANOTHER = /[.,](?=\d{3}[.,])/g;
/** As "1.250,": before a comma points group thousands, in every region. */
const GROUPED_BY_POINTS = /[1-9]\d{0,2}(\.\d{3})+,/;

/**
 * Reads what is typed into one field that holds an amount, change after change: digits and at most one point. The sign
 * that groups thousands in this region does so only before three digits: in Mexico "1,250" is 1250, but "12,5" is 12.5,
 * as many write it.
 */
export function amountReader(hasDecimalComma: boolean, held = ''): (typed: string) => string {
  // The field shows a point for either sign, so it is remembered which one it stands for. Once three digits follow, the
  // point of a grouping sign is gone; after a decimal comma a third digit is a slip.
  let pointIsDecimal = held.includes('.');
  return (text) => {
    const typed = text.replace(GROUPED_BY_POINTS, (grouped) => grouped.replaceAll('.', ''));
    const staysDecimal = pointIsDecimal && keepsPoint(held, typed);
    const bringsDecimalSign = hasDecimalComma ? typed.includes(',') : typed.includes('.') && !keepsPoint(held, typed);
    pointIsDecimal = staysDecimal || bringsDecimalSign;

    const signs = typed.replace(/[^\d.,]/g, '');
    const ungrouped =
      pointIsDecimal && !hasDecimalComma
        ? signs.replaceAll(',', '')
        : signs.replace(SIGN_OF_A_GROUP_BEFORE_ANOTHER, '').replaceAll(',', '.');
    const amount = keepFirstPoint(ungrouped);
    if (!pointIsDecimal) held = amount.replace(THREE_DIGITS_AFTER_POINT, '$1$2');
    else held = hasDecimalComma ? amount.replace(AFTER_TWO_DECIMALS, '$1') : amount;
    return held;
  };
}

/** An edit leaves the digits before or behind the point alone; a pasted amount brings a point of its own. */
function keepsPoint(held: string, typed: string): boolean {
  const point = held.indexOf('.');
  return point >= 0 && (typed.startsWith(held.slice(0, point + 1)) || typed.endsWith(held.slice(point)));
}

function keepFirstPoint(text: string): string {
  const [whole = '', ...rest] = text.split('.');
  return rest.length === 0 ? whole : `${whole}.${rest.join('')}`;
}

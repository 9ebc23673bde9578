const THREE_DIGITS_AFTER_POINT = /^([1-9]\d*)\.(\d{3})$/;
const AFTER_TWO_DECIMALS = /(\.\d\d)\d+$/;
const SIGN_OF_A_GROUP_BEFORE_ANOTHER = /[.,](?=\d{3}[.,])/g;
/** As "1,250.75" or "1.250,75": with both signs in it an amount reads alike in every region. */
const GROUPED_WITH_DECIMALS = /^([1-9]\d{0,2}([.,])\d{3}(?:\2\d{3})*)(?!\2)[.,](\d*)$/;
/** As "1,250,000": a sign that stands twice groups in every region. */
const GROUPED_TWICE = /^[1-9]\d{0,2}([.,])\d{3}(?:\1\d{3})+$/;

/**
 * Reads what is typed into one field that holds an amount, change after change: digits and at most one point. The sign
 * that groups thousands in this region does so only before three digits: in Mexico "1,250" is 1250, but "12,5" is 12.5,
 * as many write it.
 */
export function amountReader(hasDecimalComma: boolean, held = ''): (typed: string) => string {
  // The field shows a point for either sign, so it is remembered which one it stands for. Once three digits follow, the
  // point of a grouping sign is gone; after a decimal comma a third digit is a slip.
  let pointIsDecimal = held.includes('.');
  const withoutSlip = (amount: string) => (hasDecimalComma ? amount.replace(AFTER_TWO_DECIMALS, '$1') : amount);
  // With the signs and digits that the field has dropped: a later sign can say that they counted.
  let entered = held;
  return (typed) => {
    if (held.startsWith(typed)) entered = beginningOf(entered, typed);
    else entered = (typed.startsWith(held) ? entered + typed.slice(held.length) : typed).replace(/[^\d.,]/g, '');
    const [isGrouped, whole = '', , decimals] = GROUPED_WITH_DECIMALS.exec(entered) ?? [];
    if (isGrouped) {
      pointIsDecimal = true;
      held = withoutSlip(`${whole.replace(/[.,]/g, '')}.${decimals}`);
      return held;
    }

    if (GROUPED_TWICE.test(entered)) {
      pointIsDecimal = false;
      held = entered.replace(/[.,]/g, '');
      return held;
    }

    const staysDecimal = pointIsDecimal && keepsPoint(held, typed);
    const bringsDecimalSign = hasDecimalComma ? typed.includes(',') : typed.includes('.') && !keepsPoint(held, typed);
    pointIsDecimal = staysDecimal || bringsDecimalSign;

    const signs = typed.replace(/[^\d.,]/g, '');
    const ungrouped =
      pointIsDecimal && !hasDecimalComma
        ? signs.replaceAll(',', '')
        : signs.replace(SIGN_OF_A_GROUP_BEFORE_ANOTHER, '').replaceAll(',', '.');
    const amount = keepFirstPoint(ungrouped);
    held = pointIsDecimal ? withoutSlip(amount) : amount.replace(THREE_DIGITS_AFTER_POINT, '$1$2');
    return held;
  };
}

/** What is left of the entered text once its end is deleted. Its comma must stay one, though the field shows a point. */
function beginningOf(entered: string, shown: string): string {
  const digits = shown.replace('.', '').length;
  const [beginning = ''] = new RegExp(`^[.,]*(?:\\d[.,]*){${digits}}`).exec(entered) ?? [];
  return shown.endsWith('.') ? beginning : beginning.replace(/[.,]+$/, '');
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

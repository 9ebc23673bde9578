/** They end with the number, or before the other sign, where its fraction begins. */
const GROUPED_THOUSANDS = /^([+-]?[1-9]\d{0,2})([.,])(\d{3})(?=$|(?!\2)[.,])/;

/** "1,500" or "1.500" without its sign, for a number of which nobody writes thousandths; any other text as it is. */
export const ungrouped = (typed: string): string => typed.replace(GROUPED_THOUSANDS, '$1$3');

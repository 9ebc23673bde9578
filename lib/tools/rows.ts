import { ungrouped } from '@/lib/records/ungrouped';

/** More copies than a run can hold: without a limit, a quantity of 99999999 ended the app. */
export const MOST_COPIES = 20_000;

/** Ids only have to differ, so rows count on: two made in the same millisecond would be edited as one. */
export const nextRowId = (rows: readonly { id: string }[]): string =>
  String(1 + Math.max(0, ...rows.map(({ id }) => Number(id))));

/** How many pieces a typed quantity stands for, 1200 for "1,200": one where it says nothing, none where it is negative. */
export const countedCopies = (typed: string): number => parseInt(ungrouped(typed.trim()), 10) || 1;

/** What a length field reports, as the rows keep it: the text of its centimetres, empty without a length. */
export const lengthText = (centimeters: number | null): string => (centimeters === null ? '' : String(centimeters));

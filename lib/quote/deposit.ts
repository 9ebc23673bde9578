import { roundMoney } from '@/lib/records/rounding';

/** What the contract asks for before the work begins: a percentage of the total, or an amount. 0 asks for nothing. */
export interface Deposit {
  anticipoPorcentaje?: number;
  anticipoMonto?: number;
}

export const USUAL_DEPOSIT_PERCENT = 70;

/** The deposit of a saved quotation. One that names none asks for the usual part. */
export const agreedDeposit = ({ anticipoMonto, anticipoPorcentaje = USUAL_DEPOSIT_PERCENT }: Deposit): Deposit =>
  anticipoMonto === undefined ? { anticipoPorcentaje } : { anticipoMonto };

/** The deposit as a quotation stores it: the usual one is left out. */
export function storedDeposit(deposit: Deposit): Deposit {
  const agreed = agreedDeposit(deposit);
  return agreed.anticipoPorcentaje === USUAL_DEPOSIT_PERCENT ? {} : agreed;
}

/** May be more than the total. */
export const depositAmount = ({ anticipoMonto, anticipoPorcentaje = 0 }: Deposit, total: number): number =>
  anticipoMonto ?? roundMoney((total * anticipoPorcentaje) / 100);

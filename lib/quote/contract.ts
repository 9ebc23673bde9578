import { readNumber } from '@/lib/records/read-number';
import { agreedDeposit, type Deposit, USUAL_DEPOSIT_PERCENT } from './deposit';

/** The deposit, which is saved and also stands in the terms of the client's quotation, and the contract's photos. */
export interface ContractExtras {
  depositMode: 'porcentaje' | 'monto';
  depositPercentText: string;
  depositAmountText: string;
  /** Pictures as data addresses. */
  projectPhotos: string[];
}

/** What it asks for until the user says otherwise. */
export const newContract = (): ContractExtras => ({
  depositMode: 'porcentaje',
  depositPercentText: String(USUAL_DEPOSIT_PERCENT),
  depositAmountText: '',
  projectPhotos: [],
});

/** What it asks for when a saved quotation is opened again. */
export function contractWith(deposit: Deposit): ContractExtras {
  const { anticipoMonto, anticipoPorcentaje } = agreedDeposit(deposit);
  return anticipoMonto === undefined
    ? { ...newContract(), depositPercentText: String(anticipoPorcentaje) }
    : { ...newContract(), depositMode: 'monto', depositAmountText: String(anticipoMonto) };
}

/** The deposit as it was typed: nothing is none. */
export const typedDeposit = ({ depositMode, depositPercentText, depositAmountText }: ContractExtras): Deposit =>
  depositMode === 'monto'
    ? { anticipoMonto: readNumber(depositAmountText) }
    : { anticipoPorcentaje: readNumber(depositPercentText) };

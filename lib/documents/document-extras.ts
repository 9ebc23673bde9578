import { agreedDeposit, type Deposit } from '@/lib/quote/deposit';
import { readNumber } from '@/lib/quote/totals';
import { DEFAULT_SETTINGS } from '@/lib/settings/defaults';
import type { AppSettings } from '@/lib/settings/types';
import type { ContractExtras, DocumentExtras } from './types';

/** What the contract asks for until the user says otherwise. */
export const NEW_CONTRACT: ContractExtras = {
  depositMode: 'porcentaje',
  depositPercentText: '70',
  depositAmountText: '',
  projectPhotos: [],
};

/** What it asks for when a saved quotation is opened again. */
export function contractWith(deposit: Deposit): ContractExtras {
  const { anticipoMonto, anticipoPorcentaje } = agreedDeposit(deposit);
  return anticipoMonto === undefined
    ? { ...NEW_CONTRACT, depositPercentText: String(anticipoPorcentaje) }
    : { ...NEW_CONTRACT, depositMode: 'monto', depositAmountText: String(anticipoMonto) };
}

/** The deposit as it was typed: nothing is none. */
export const typedDeposit = ({ depositMode, depositPercentText, depositAmountText }: ContractExtras): Deposit =>
  depositMode === 'monto'
    ? { anticipoMonto: readNumber(depositAmountText) }
    : { anticipoPorcentaje: readNumber(depositPercentText) };

/** The company's name and line as documents carry them: never blank. */
export const documentBranding = ({
  pdfNombreEmpresa,
  pdfSubtitulo,
}: Pick<AppSettings, 'pdfNombreEmpresa' | 'pdfSubtitulo'>): Pick<
  DocumentExtras,
  'pdfBrandName' | 'pdfBrandSubtitle'
> => ({
  pdfBrandName: pdfNombreEmpresa.trim() || DEFAULT_SETTINGS.pdfNombreEmpresa,
  pdfBrandSubtitle: pdfSubtitulo.trim() || DEFAULT_SETTINGS.pdfSubtitulo,
});

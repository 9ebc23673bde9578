/*
 * Holds the state of a budget of free concepts and the one calculation of its figures. A budget
 * starts from the settings, which supply its brand texts and its tax switch, while the tax rate is
 * read anew at each calculation. budgetFigures narrows the concepts in two steps, first to those
 * with a description and then to those with a price, and sums the second list. The printed papers,
 * the shared text and the history build on that result, so a change to the filters reaches them
 * together.
 */
import { type Client, NO_CLIENT } from '@/lib/quote/client';
import { type ContractExtras, newContract, typedDeposit } from '@/lib/quote/contract';
import { depositAmount } from '@/lib/quote/deposit';
import type { LastSaved } from '@/lib/quote/types';
import { roundMoney } from '@/lib/records/rounding';
import type { AppSettings } from '@/lib/settings/types';
import { documentBranding } from '../document-branding';
import type { BudgetConcept } from '../types';

/** A quotation of free concepts, which the calculation engine doesn't price. */
export interface Budget extends LastSaved {
  /** Every text may be empty. */
  client: Client;
  /** At least one. */
  concepts: BudgetConcept[];
  /**
   * Copied from the settings when the budget is created, so a later change there leaves this
   * budget as it is. It may be empty.
   */
  brandName: string;
  brandSubtitle: string;
  ivaActivo: boolean;
  contract: ContractExtras;
}

export interface BudgetFigures {
  /** The concepts with a description. */
  namedConcepts: BudgetConcept[];
  /** Those among them that cost something: only they count, and only they are printed. */
  completeConcepts: BudgetConcept[];
  subtotal: number;
  /**
   * The rate of the settings even when the budget charges no tax; taxAmount is then 0 all the
   * same.
   */
  taxPercent: number;
  taxAmount: number;
  total: number;
}

export type BudgetSettings = Pick<AppSettings, 'porcentajeIva' | 'regionalConfig' | 'pdfCondiciones'>;

/**
 * Blank and priced at 0, so a new concept stays out of both lists of BudgetFigures until the user
 * fills it in.
 */
export const newConcept = (id: string): BudgetConcept => ({ id, cantidad: 1, descripcion: '', precioUnitario: 0 });

export function newBudget(settings: Pick<AppSettings, 'ivaDefault' | 'pdfNombreEmpresa' | 'pdfSubtitulo'>): Budget {
  const { pdfBrandName, pdfBrandSubtitle } = documentBranding(settings);
  return {
    client: NO_CLIENT,
    concepts: [newConcept('1')],
    brandName: pdfBrandName,
    brandSubtitle: pdfBrandSubtitle,
    ivaActivo: settings.ivaDefault,
    contract: newContract(),
    savedQuotationId: null,
    savedVersion: null,
  };
}

export const conceptAmount = ({ cantidad, precioUnitario }: BudgetConcept): number => cantidad * precioUnitario;

export const hasDescription = ({ descripcion }: BudgetConcept): boolean => descripcion.trim() !== '';

export function budgetFigures(
  { concepts, ivaActivo }: Pick<Budget, 'concepts' | 'ivaActivo'>,
  { porcentajeIva }: Pick<AppSettings, 'porcentajeIva'>,
): BudgetFigures {
  const namedConcepts = concepts.filter(hasDescription);
  // Prices of zero, below zero or NaN all fail this comparison, so none of them can reach the
  // subtotal.
  const completeConcepts = namedConcepts.filter(({ precioUnitario }) => precioUnitario > 0);
  const subtotal = completeConcepts.reduce((sum, concept) => sum + conceptAmount(concept), 0);
  // Only the tax is rounded; the subtotal is the plain sum. With 300 at 8% this gives 2400 / 100 =
  // 24.
  const taxAmount = ivaActivo ? roundMoney((subtotal * porcentajeIva) / 100) : 0;
  return {
    namedConcepts,
    completeConcepts,
    subtotal,
    taxPercent: porcentajeIva,
    taxAmount,
    total: subtotal + taxAmount,
  };
}

/** May be more than the total. */
export const budgetDeposit = (contract: ContractExtras, total: number): number =>
  depositAmount(typedDeposit(contract), total);

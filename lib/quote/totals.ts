import { MAX_EQUAL_PIECES, MIN_EQUAL_PIECES } from '@/lib/engine/equal-pieces';
import { clamp } from '@/lib/records/clamp';
import { readNumber } from '@/lib/records/read-number';
import { shareOutCents } from '@/lib/records/share-out-cents';
import { roundMoney } from '@/lib/records/rounding';
import type { AdditionalConcept, AreaShare, QuotePiece, QuoteTotals, QuoteTotalsInput } from './types';

/** From the recommended prices of all pieces to what the client pays, every step rounded to cents. */
export function calculateQuoteTotals(input: QuoteTotalsInput): QuoteTotals {
  const baseAmount = nonNegativeMoney(input.baseAmount);
  const additionalConcepts = normalizeAdditionalConcepts(input.additionalConcepts);
  const additionalConceptsTotal = roundMoney(additionalConcepts.reduce((sum, { monto }) => sum + monto, 0));
  const otherExpenses = nonNegativeMoney(input.otherExpenses);
  const grossSubtotal = roundMoney(baseAmount + additionalConceptsTotal + otherExpenses);
  const discountAmount = roundMoney(Math.min(grossSubtotal, rawDiscount(input, grossSubtotal)));
  const netSubtotal = roundMoney(grossSubtotal - discountAmount);
  const taxPercent = Math.max(0, readNumber(input.taxPercent));
  const taxAmount = input.taxActive ? roundMoney((netSubtotal * taxPercent) / 100) : 0;
  return {
    baseAmount,
    additionalConcepts,
    additionalConceptsTotal,
    otherExpenses,
    grossSubtotal,
    discountAmount,
    netSubtotal,
    taxAmount,
    total: roundMoney(netSubtotal + taxAmount),
  };
}

function rawDiscount({ discountType, discountValue }: QuoteTotalsInput, grossSubtotal: number): number {
  const value = Math.max(0, readNumber(discountValue));
  return discountType === 'porcentaje' ? (grossSubtotal * Math.min(100, value)) / 100 : value;
}

/** The concepts that say what they are for and cost something. */
export function normalizeAdditionalConcepts(concepts: QuoteTotalsInput['additionalConcepts']): AdditionalConcept[] {
  // Quotations of earlier versions hold null for what they don't have.
  return (concepts ?? [])
    .map(({ concepto, monto }) => ({ concepto: concepto.trim(), monto: nonNegativeMoney(monto) }))
    .filter(({ concepto, monto }) => concepto !== '' && monto > 0);
}

/** Spreads the other expenses over the pieces by their area, in whole cents that add up exactly. */
export function allocateOtherExpensesByArea(
  pieces: readonly Partial<Pick<QuotePiece, 'ancho' | 'alto' | 'cantidad'>>[],
  amount: number | string,
): AreaShare[] {
  const areas = pieces.map(areaM2);
  const shares = shareOutMoney(amount, areas);
  return areas.map((area, index) => ({ areaM2: area, amount: shares[index] ?? 0 }));
}

/** An amount in proportion to the weights, in whole cents that add up exactly. */
export const shareOutMoney = (amount: number | string, weights: readonly number[]): number[] =>
  shareOutCents(Math.round(nonNegativeMoney(amount) * 100), weights).map((cents) => cents / 100);

function areaM2({ ancho, alto, cantidad }: Partial<Pick<QuotePiece, 'ancho' | 'alto' | 'cantidad'>>): number {
  const units = clamp(readNumber(cantidad), MIN_EQUAL_PIECES, MAX_EQUAL_PIECES);
  return (Math.max(0, readNumber(ancho)) * Math.max(0, readNumber(alto)) * units) / 10_000;
}

const nonNegativeMoney = (value: unknown): number => roundMoney(Math.max(0, readNumber(value)));

import type { ProjectPanelFill } from '@/lib/engine/fill/fill-types';
import type { DiscountType, PieceLineData } from '@/lib/quote/types';

export interface RollUp {
  rolledUpPieces: PieceLineData[];
  projectPanelFill: ProjectPanelFill;
}

/** What the user agrees with the client beside the pieces. Amounts are texts with a decimal point, as typed. */
export interface CommercialTerms {
  otherExpensesText: string;
  otherExpensesConcept: string;
  conceptRows: ConceptRow[];
  discountKind: DiscountType;
  /** A percentage or an amount. */
  discountText: string;
  clientNotes: string;
  summaryIvaActivo: boolean;
}

export interface ConceptRow {
  concepto: string;
  monto: string;
}

import { normalizeOpeningReference } from '@/lib/projects/normalize-project';
import { contractWith } from './contract';
import { createDefaultQuoteState } from './default-state';
import { beginEditingSavedPieceState } from './edit-piece';
import { unitsOfSavedPiece } from './free-form-piece';
import { versionOf } from './last-saved';
import type { Quotation } from './quotation';
import { savedLinePrices } from './saved-prices';
import { quotationTaxPercent } from './tax-percent';
import type { QuoteEditing, QuoteState, SavedPieceData } from './types';
import { unitPieces } from './unit-pieces';

/** Reopens a saved quotation on its first piece. */
export function beginEditingQuotationState(quotation: Quotation, mode: string): QuoteState {
  const [first, ...others] = piecesOf(quotation);
  const state = { ...stateOfQuotation(quotation, mode), savedPieces: others };
  // Standing first, it is where an edited piece would return to.
  return first
    ? beginEditingSavedPieceState(
        { ...state, activePieceId: first.pieza.id, activePiecePosition: 0 },
        first.pieza.id,
        first,
      )
    : state;
}

/** Reopens a saved quotation on one of its pieces, or on the first when it doesn't have that one. */
export function beginEditingQuotationPieceState(quotation: Quotation, mode: string, pieceId: string): QuoteState {
  const state = beginEditingQuotationState(quotation, mode);
  const first = state.activePieceBefore;
  return first && first.pieza.id !== pieceId ? beginEditingSavedPieceState(state, pieceId, first) : state;
}

/** Reopens a saved quotation with a new piece, which will be its last. It isn't for the quotation's surveyed opening. */
export const beginAddingQuotationPieceState = (quotation: Quotation): QuoteState => ({
  ...stateOfQuotation(quotation, 'edit'),
  openingId: null,
  openingReference: null,
  savedPieces: piecesOf(quotation),
});

function stateOfQuotation(quotation: Quotation, mode: string): QuoteState {
  const { cliente, projectId, openingId, openingReference, ivaActivo, colorAluminio, panelFillChargeMethod } =
    structuredClone(quotation);
  return {
    ...createDefaultQuoteState(),
    cliente,
    projectId: projectId ?? null,
    openingId: openingId ?? null,
    openingReference: normalizeOpeningReference(openingReference),
    ivaActivo,
    colorAluminio: colorAluminio ?? 'natural',
    panelFillChargeMethod: panelFillChargeMethod ?? 'linear',
    quoteEditing: quoteEditingOf(quotation, mode),
    savedVersion: versionOf(quotation),
    contract: contractWith(quotation),
  };
}

/** The terms of a saved quotation, and in mode "edit" the place that the next save writes to. */
function quoteEditingOf(quotation: Quotation, mode: string): QuoteEditing {
  return {
    sourceQuotationId: mode === 'edit' ? quotation.id : null,
    mode,
    originalDate: mode === 'edit' ? quotation.fecha : null,
    originalStatus: quotation.status,
    costosAdicionales: quotation.costosAdicionales ?? 0,
    conceptosAdicionales: (quotation.conceptosAdicionales ?? []).map((concept) => ({ ...concept })),
    // A discount that doesn't say its kind is an amount, as the papers have it.
    descuentoTipo: quotation.descuentoTipo ?? (quotation.descuentoValor ? 'monto' : 'porcentaje'),
    descuentoValor: quotation.descuentoValor ?? 0,
    notasCliente: quotation.notasCliente ?? '',
    porcentajeIva: quotationTaxPercent(quotation),
  };
}

/**
 * The pieces at the prices that they were saved with, and with what older ones leave to the quotation: their finish and,
 * where only it names one, the opening they are for.
 */
function piecesOf(quotation: Quotation): SavedPieceData[] {
  const { colorAluminio, openingId, openingReference } = quotation;
  const units = unitPieces(quotation);
  const prices = savedLinePrices(quotation);
  const opening = openingId && !units.some(({ pieza }) => pieza.openingId) ? { openingId, openingReference } : {};
  return units.map((unit, index) => ({
    ...unit,
    savedPrice: prices && (prices[index] ?? 0) / unitsOfSavedPiece(unit.pieza),
    pieza: {
      ...unit.pieza,
      ...(index === 0 && opening),
      colorAluminio: unit.pieza.colorAluminio ?? colorAluminio,
    },
  }));
}

/*
 * Runs fixture units through the whole chain of a save, from the roll-up through terms and totals
 * to the document and the record, and checks what the record then holds. The helper takes only
 * what differs in a piece, so a test shows just the fields it is about. The tests look at the
 * identity of a quotation, at its prices on either side of the terms and at the openings that its
 * pieces refer to.
 */
import { expect, test } from 'vitest';
import { createDefaultQuoteState } from '@/lib/quote/default-state';
import { sampleOpening, sampleQuotation, sampleUnit } from '@/lib/quote/quotation-fixture';
import { beginAddingQuotationPieceState } from '@/lib/quote/reopen-quotation';
import type { QuotePiece, QuoteState } from '@/lib/quote/types';
import { DEFAULT_SETTINGS } from '@/lib/settings/defaults';
import { termsOfQuotation, totalsOfQuotation } from './commercial-terms';
import { buildPdfData } from './document-data';
import { buildQuotation } from './quotation-record';
import { rollUpPieces } from './price-together';

/**
 * Months count from zero, so this is noon on 9 March.
 */
const NOW = new Date(2026, 2, 9, 12);

function save(state: QuoteState, ...changes: Partial<QuotePiece>[]) {
  const settings = DEFAULT_SETTINGS;
  // Ids follow the order of the pieces, from '1', unless a change brings its own.
  const pieces = changes.map((piece, index) => sampleUnit({ id: String(index + 1), ...piece }, { cortes: [] }));
  const rollUp = rollUpPieces(pieces, state.colorAluminio, settings);
  // The 100 puts a known distance between the prices before and after the terms.
  const terms = { ...termsOfQuotation(state, settings), otherExpensesText: '100' };
  const totals = totalsOfQuotation(rollUp.rolledUpPieces, terms);
  const extras = {
    pdfBrandName: '',
    pdfBrandSubtitle: '',
    depositMode: 'porcentaje',
    depositPercentText: '70',
    depositAmountText: '',
    projectPhotos: [],
  } as const;
  // `as const` makes the photos a readonly tuple, so a fresh array takes their place.
  const document = buildPdfData({ state, settings, rollUp, terms, totals, extras: { ...extras, projectPhotos: [] } });
  return buildQuotation({ state, settings, pieces, document, totals, now: NOW });
}

test('a new quotation is of today and pending, an edited one keeps id, date and status', () => {
  const fresh = save(createDefaultQuoteState(), {});
  expect(fresh).toMatchObject({ id: String(NOW.getTime()), fecha: '9/3/2026', status: 'pendiente' });
  // The key itself has to be missing, not just its value.
  expect(Object.keys(fresh)).not.toContain('projectId');
  expect(fresh).not.toHaveProperty('anticipoPorcentaje');
  // Differs from the status of a new quotation, or the fallback would pass too.
  const source = sampleQuotation({ status: 'aprobado' });
  const { id, fecha, status } = source;
  expect(save(beginAddingQuotationPieceState(source), {})).toMatchObject({ id, fecha, status });
});

test('prices of the pieces stand without the terms, those of the quotation with them', () => {
  const quotation = save(createDefaultQuoteState(), { cantidad: 2 });
  const { precioBase = 0, precioRecomendado, calculationSnapshot } = quotation;
  expect(precioBase).toBeGreaterThan(0);
  expect(precioRecomendado).toBeCloseTo(precioBase + 100);
  // The snapshot counts hardware for one unit, the list below for the line: 4 becomes 8 for two
  // units.
  expect(calculationSnapshot).toMatchObject([{ unitSnapshotVersion: 2, herrajes: [{ cantidad: 4 }] }]);
  expect(quotation.herrajesPorPieza).toMatchObject([[{ cantidad: 8 }]]);
});

test('each surveyed opening is named once, with its newest reference', () => {
  const opening = (openingId: string, label: string) => ({
    openingId,
    openingReference: sampleOpening(openingId, { label }),
  });
  const state = { ...createDefaultQuoteState(), projectId: 'PRJ-1' };
  // Opening a keeps its first place but takes the label of the third piece.
  const quotation = save(state, opening('a', 'Cocina'), opening('b', 'Sala'), opening('a', 'Cocina norte'));
  expect(quotation).toMatchObject({
    projectId: 'PRJ-1',
    openingId: 'a',
    openingIds: ['a', 'b'],
    openingReferences: [{ label: 'Cocina norte' }, { label: 'Sala' }],
  });
});

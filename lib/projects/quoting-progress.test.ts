/*
 * Runs `quotingProgress` on small surveys against hand-built histories and quotations under
 * construction, and compares states, counts and quoted sizes. Histories are listed newest first,
 * since the code under test takes the first match as the newest and doesn't sort. Each quotation
 * under construction is a default state with a few fields laid over it.
 */
import { expect, test } from 'vitest';
import { createDefaultQuoteState } from '@/lib/quote/default-state';
import type { Quotation } from '@/lib/quote/quotation';
import { samplePiece, sampleQuotation } from '@/lib/quote/quotation-fixture';
import type { QuotationStatus, QuoteState, SavedPieceData } from '@/lib/quote/types';
import { normalizeProject } from './normalize-project';
import { openingIdsInQuotations, quotingProgress } from './quoting-progress';
import type { OpeningReference, Project } from './types';

const project = normalizeProject({ id: 'P', survey: { openings: ['a', 'b', 'c'].map((id) => ({ id })) } }) as Project;
/**
 * b is in both quotations and still adds one to `quoted`, which counts openings and not
 * quotations.
 */
const history = [sampleQuotation({ openingIds: ['a', 'b'] }), sampleQuotation({ openingId: 'b' })];
const pieceFor = (openingId?: string) => ({ pieza: samplePiece({ openingId }) }) as SavedPieceData;

const progressWith = (quote: Partial<QuoteState>) => {
  const progress = quotingProgress(project, { ...createDefaultQuoteState(), ...quote }, history);
  return {
    openings: progress.openings.map(({ opening, state, selectable }) => `${opening.id} ${state} ${selectable}`),
    counts: [progress.quoted, progress.inQuote, progress.pending],
    continues: progress.continues,
  };
};

test('quoted openings can be quoted anew, unless a quotation with others is under way', () => {
  const untouched = { openings: ['a quoted true', 'b quoted true', 'c pending true'], counts: [2, 0, 1] };
  expect(progressWith({})).toEqual({ ...untouched, continues: false });
  // The pieces belong to project Q, so they are left out although one carries the id a, which
  // exists in P too.
  expect(progressWith({ projectId: 'Q', savedPieces: [pieceFor('a')] })).toEqual({ ...untouched, continues: false });
  // A piece without an opening makes the quotation go on, but puts no id in the set of openings
  // under way, so a and b stay selectable.
  expect(progressWith({ projectId: 'P', savedPieces: [pieceFor()] })).toEqual({ ...untouched, continues: true });
  // The id `deleted` is not in the survey and still counts as in the quotation; a counts there and
  // as quoted, so 2 + 2 + 1 exceeds the three openings.
  expect(progressWith({ projectId: 'P', savedPieces: [pieceFor('a'), pieceFor('deleted')] })).toEqual({
    openings: ['a inQuote false', 'b quoted false', 'c pending true'],
    counts: [2, 2, 1],
    continues: true,
  });
});

test('a piece that was opened for editing and left is still in the quotation', () => {
  const quote = { projectId: 'P', activePieceBefore: pieceFor('c') };
  expect(progressWith(quote)).toMatchObject({ counts: [2, 1, 0], continues: true });
  const known = openingIdsInQuotations({ ...createDefaultQuoteState(), ...quote, openingId: 'd' }, history);
  // Compared as sets, because the list names b more than once.
  expect(new Set(known)).toEqual(new Set(['a', 'b', 'c', 'd']));
});

// Measured once more before cutting, a window is still cut as it was quoted.
test('an opening says how its newest quotation has it, also the one under construction', () => {
  const measured = (openingId: string, widthCm: number) => ({ openingId, widthCm }) as OpeningReference;
  const pieceMeasured = (openingId: string, widthCm: number) =>
    samplePiece({ openingId, openingReference: measured(openingId, widthCm) });
  const quotations = [
    sampleQuotation({ openingId: 'a', openingReference: measured('a', 140), piezas: [pieceMeasured('b', 90)] }),
    sampleQuotation({ piezas: [pieceMeasured('a', 150), pieceMeasured('c', 60)] }),
  ];
  const widths = (quote: Partial<QuoteState>) =>
    quotingProgress(project, { ...createDefaultQuoteState(), ...quote }, quotations).openings.map(
      ({ quotedAs }) => quotedAs?.widthCm,
    );
  // a is in both and takes 140 from the newer one; c is only in the older one.
  expect(widths({})).toEqual([140, 90, 60]);
  const savedPieces = [{ pieza: pieceMeasured('c', 61) } as SavedPieceData];
  expect(widths({ projectId: 'P', savedPieces })).toEqual([140, 90, 61]);
});

test('an opening measured anew is named as it is cut: corrected, quoted anew, or approved as it was before', () => {
  const survey = { openings: [{ id: 'a', widthCm: 147.5, heightCm: 120 }] };
  const measuredAnew = normalizeProject({ id: 'P', survey }) as Project;
  // `ancho` is the width of the piece, `widthCm` the one measured when it was quoted. The height
  // is left to `samplePiece` and must equal the survey's 120, or no piece would fit.
  const quoted = (ancho: number, status: QuotationStatus = 'pendiente', widthCm = 150) => {
    const openingReference = { openingId: 'a', widthCm } as OpeningReference;
    return sampleQuotation({ status, piezas: [samplePiece({ openingId: 'a', openingReference, ancho })] });
  };
  const widthOf = (...quotations: Quotation[]) =>
    quotingProgress(measuredAnew, createDefaultQuoteState(), quotations).openings[0]?.quotedAs?.widthCm;
  expect(widthOf(quoted(150))).toBe(150);
  // The piece now fits the survey, so `quotedAs` is null although its reference still says 150.
  expect(widthOf(quoted(147.5))).toBeUndefined();
  const anew = quoted(147.5, 'pendiente', 147.5);
  expect(widthOf(anew, quoted(150))).toBeUndefined();
  // An approved quotation goes before a newer pending one; a cancelled one, as below, is passed
  // over.
  expect(widthOf(anew, quoted(150, 'aprobado'))).toBe(150);
  expect(widthOf({ ...anew, status: 'cancelado' }, quoted(150))).toBe(150);
});

test('an opening of several equal windows says when fewer are quoted', () => {
  const survey = { openings: [{ id: 'a', quantity: 3 }] };
  const counted = normalizeProject({ id: 'P', survey }) as Project;
  const quoted = (units: number[], status: QuotationStatus = 'pendiente') =>
    sampleQuotation({
      status,
      openingId: 'a',
      piezas: units.map((cantidad) => samplePiece({ openingId: 'a', cantidad })),
    });
  const onlyQuoted = (...quotations: Quotation[]) =>
    quotingProgress(counted, createDefaultQuoteState(), quotations).openings[0]?.onlyQuoted;
  // Of 3 measured, 1 is fewer; 1 + 2 is all and 4 is more, so both give null. Without pieces the
  // sum is 0, which gives null too and not 0.
  expect([[1], [1, 2], [4], []].map((units) => onlyQuoted(quoted(units)))).toEqual([1, null, null, null]);
  // The others were sold afterwards; an offer only takes the place of the one before it.
  expect(onlyQuoted(quoted([2], 'aprobado'), quoted([1], 'en_proceso'))).toBeNull();
  // The delivered quotation isn't the one that counts, but its unit is added: 2 + 1 = 3.
  expect(onlyQuoted(quoted([2]), quoted([1], 'entregado'))).toBeNull();
  expect(onlyQuoted(quoted([2]), quoted([1]))).toBe(2);
});

/*
 * Puts a single quotation through the history filter at a fixed moment and asks whether it stays,
 * with the criteria not under test left open.
 */
import { describe, expect, test } from 'vitest';
import type { Quotation } from '@/lib/quote/quotation';
import { sampleQuotation } from '@/lib/quote/quotation-fixture';
import { filterHistory, type HistoryFilter } from './filter';

const EVERYTHING: HistoryFilter = { searchText: '', status: 'all', period: 'all' };
/**
 * Months count from zero, so the default moment is 17 December 2026 at nine.
 */
const shows = (quotation: Quotation, filter: Partial<HistoryFilter>, now = new Date(2026, 11, 17, 9)) =>
  filterHistory([quotation], { ...EVERYTHING, ...filter }, now).length === 1;

// The searched text is "juan pérez 555 1234 torre norte 1701234567890". A query must stand in it
// as one unbroken run, so "pérez norte" fails; accents count, so "perez" fails.
test.each([
  ['  PÉREZ ', true],
  ['perez', false],
  ['pérez 555', true],
  ['torre norte', true],
  ['567890', true],
  ['pérez norte', false],
])('the search for "%s" finds Juan Pérez: %s', (searchText, found) => {
  const cliente = { nombre: 'Juan Pérez', telefono: '555 1234', direccion: '', proyecto: 'Torre Norte', notas: '' };
  expect(shows(sampleQuotation({ id: '1701234567890', cliente }), { searchText })).toBe(found);
});

test('a quotation without status is pending', () => {
  expect(shows(sampleQuotation(), { status: 'pendiente' })).toBe(true);
  expect(shows(sampleQuotation({ status: 'aprobado' }), { status: 'pendiente' })).toBe(false);
});

describe('periods count whole days back from today', () => {
  // 11 December is 6 days old and within 7; the 10th is 7 days old and just out. 17 November is 30
  // days old, and tomorrow is -1.
  test.each([
    ['17/12/2026', ['today', '7days', '30days']],
    ['2026-12-17', ['today', '7days', '30days']],
    ['11/12/2026', ['7days', '30days']],
    ['10/12/2026', ['30days']],
    ['17/11/2026', []],
    ['18/12/2026', []],
    ['ayer', []],
  ])('%s', (fecha, periods) => {
    const inPeriod = (['today', '7days', '30days'] as const).filter((period) =>
      shows(sampleQuotation({ fecha }), { period }),
    );
    expect(inPeriod).toEqual(periods);
    expect(shows(sampleQuotation({ fecha }), {})).toBe(true);
  });

  test('the day on which the clocks go forward is yesterday, though it had 23 hours', () => {
    const zone = process.env.TZ;
    process.env.TZ = 'America/New_York';
    try {
      // Between the two midnights lie 23 hours: 23 / 24 = 0.96 rounds to 1 day, where cutting off
      // the fraction would give 0, today.
      const now = new Date(2026, 2, 9, 8);
      expect(shows(sampleQuotation({ fecha: '8/3/2026' }), { period: 'today' }, now)).toBe(false);
    } finally {
      // Assigning undefined would store the text "undefined" as the zone.
      if (zone === undefined) delete process.env.TZ;
      else process.env.TZ = zone;
    }
  });
});

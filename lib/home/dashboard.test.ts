/*
 * Exercises the home screen's summary and titles with incomplete entries, as storage may hold
 * them. The entries are cast without being filled in, so the code under test meets fields that are
 * really absent.
 */
import { expect, test } from 'vitest';
import { createTranslator } from '@/lib/localization/translator';
import type { Quotation } from '@/lib/quote/quotation';
import { quotationTitle, summarizeHistory } from './dashboard';

const stored = (fields: object) => fields as Quotation;
const t = createTranslator('es');

test('recent quotations are the newest by date, day before month, undated ones last', () => {
  // Entry 3 is 12 January 2027. Entry 5 reads month first, 3 December 2026, and so beats 2 and 4
  // on 2 December. Of those two the one listed first takes the last of three places.
  const history = [
    stored({ id: '1', fecha: 'pronto' }),
    stored({ id: '2', fecha: '2/12/2026' }),
    stored({ id: '3', fecha: '12/1/2027' }),
    stored({ id: '4', fecha: '2/12/2026' }),
    stored({ id: '5', fecha: '12/3/2026', regionalConfig: { locale: 'en-US' } }),
  ];
  expect(summarizeHistory(history).recent.map(({ id }) => id)).toEqual(['3', '5', '2']);
});

test('an entry without price, client or date neither stops the counters nor spoils the sum', () => {
  // The price '9' is text and counts as zero; added as it is, it would turn the sum into a string.
  const history = [
    stored({ id: '1', precioRecomendado: 1200.5 }),
    stored({ id: '2' }),
    stored({ precioRecomendado: '9' }),
  ];
  expect(summarizeHistory(history)).toMatchObject({ quotations: 3, quotedValue: 1200.5 });
});

// A blank name or an empty projectId falls through to the next source of a title.
test.each([
  [{ cliente: { nombre: '  Ana  ' }, projectId: 'PRJ-1' }, 'Ana'],
  [{ cliente: { nombre: '   ' }, projectId: 'PRJ-1' }, 'Cotización de proyecto'],
  [{ projectId: '', piezas: [{ producto: 'puerta_abatible' }] }, 'puerta abatible'],
  [{ piezas: [] }, 'Sin nombre'],
  [{ piezas: [{ producto: 5 }] }, 'Sin nombre'],
])('%j is titled %s', (quotation, title) => {
  expect(quotationTitle(stored(quotation), t)).toBe(title);
});

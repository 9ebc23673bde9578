/*
 * Compares two ways of rewriting a large quotation page: the app's functions, expected to work in
 * one pass, and a plain replacement for each value in turn. This is done once for translated
 * labels and once for the colours of a design. Both ways must give the same text before their
 * times count, and the app's way must then be at least four times as fast by the median.
 */
import { expect, test } from 'vitest';
import { fixtureData, fixturePiece } from '@/lib/documents/document-fixture';
import { localizeDocumentHtml } from '@/lib/documents/fixed-labels';
import { applyPdfTheme, PDF_THEMES } from '@/lib/documents/themes';
import { buildHtml } from '@/lib/documents/workshop-quotation';
import { median } from './median.mjs';

const ROUNDS = 9;
/** How much faster one pass must be than one for each value. */
const LEAST_GAIN = 4;

const { ejecutivo } = PDF_THEMES;
/**
 * The lookahead keeps a short colour from matching the start of a longer one: "#333" is found in
 * "#333;" but not in "#333a00". Upper and lower case count alike.
 */
const colour = (value: string) => new RegExp(`${value}(?![0-9a-f])`, 'gi');
/**
 * These run in order on the text that the previous one left, so a value put in early can be
 * matched again by a later entry.
 */
const DESIGN: [RegExp, string][] = [
  [colour('#d4740a'), ejecutivo.accent],
  [colour('#2d2d2d'), ejecutivo.accentDark],
  [colour('#f9f9f9'), ejecutivo.tableAlt],
  [colour('#f8f8f8'), ejecutivo.cardBg],
  [colour('#e0e0e0'), ejecutivo.cardBorder],
  [colour('#eee'), ejecutivo.tableBorder],
  [colour('#333'), ejecutivo.bodyText],
  [colour('#555'), ejecutivo.subtitleColor],
  [colour('#666'), ejecutivo.mutedText],
  [colour('#888'), ejecutivo.mutedText],
  [colour('#999'), ejecutivo.footerColor],
  [/border-radius: ?8px/g, `border-radius:${ejecutivo.borderRadius}`],
  [/font-weight: ?900/g, `font-weight:${ejecutivo.fontWeight}`],
  [/border-bottom: ?3px solid #1A1A1A/g, `border-bottom:${ejecutivo.headerBorderWidth} solid #1A1A1A`],
];
/**
 * A label counts only when it fills the whole text between two tags, apart from white space, so
 * "Total" leaves "Total de barras" alone. The brackets of "Medida (cm)" are escaped, or the
 * pattern would read them as a group and miss the label.
 */
const LABELS = Object.entries({
  'Fecha:': 'Date:',
  COTIZACION: 'QUOTE',
  'Datos del Cliente': 'Customer details',
  'Nombre:': 'Name:',
  'Telefono:': 'Phone:',
  'Direccion:': 'Address:',
  'Proyecto:': 'Project:',
  'Color Aluminio': 'Aluminum finish',
  Perfil: 'Profile',
  'Medida (cm)': 'Measurement (cm)',
  Cantidad: 'Quantity',
  Herraje: 'Hardware',
  Precio: 'Price',
  Total: 'Total',
  Descripcion: 'Description',
  'Subtotal:': 'Subtotal:',
  'TOTAL:': 'TOTAL:',
  'Resumen de Costos': 'Cost summary',
  'Terminos y Condiciones': 'Terms and conditions',
}).map(([label, text]): [RegExp, string] => [
  new RegExp(`>\\s*${label.replace(/[()]/g, '\\$&')}\\s*<`, 'g'),
  `>${text}<`,
]);

/**
 * Goes through the whole page once for each entry: 19 times for the labels and 14 for the design.
 */
const valueAfterValue = (page: string, values: [RegExp, string][]) =>
  values.reduce((text, [value, replacement]) => text.replace(value, replacement), page);

test('labels and design of a workshop quotation with 50 gridded pieces', () => {
  // Widths run from 320 to 369, so the pieces are not all copies of one drawing.
  const pieces = Array.from({ length: 50 }, (_, index) =>
    fixturePiece({
      id: `${index + 1}`,
      hojas: 4,
      ancho: 320 + index,
      alto: 220,
      gridConfig: { intermediosH: 5, intermediosV: 4, firstType: 'V' },
    }),
  );
  // A colour that stands in a text is none to the one pass, and any other to the many.
  const cliente = { nombre: 'Ana Ruiz', telefono: '', direccion: '', proyecto: '', notas: '' };
  const data = fixtureData(pieces, { cliente });
  const page = buildHtml(data);
  // Both steps start from the same untranslated page; the design does not build on the labels'
  // result.
  const steps = {
    labels: {
      onePass: (text: string) => localizeDocumentHtml(text, { language: 'en' }),
      manyPasses: (text: string) => valueAfterValue(text, LABELS),
    },
    design: {
      onePass: (text: string) => applyPdfTheme(text, 'ejecutivo'),
      manyPasses: (text: string) => valueAfterValue(text, DESIGN),
    },
  };

  const rows = Object.entries(steps).map(([step, { onePass, manyPasses }]) => {
    // The comparison is made outside `expect`, which then sees a mere boolean: a mismatch does not
    // print two huge pages.
    expect(onePass(page) === manyPasses(page), `${step}: same result`).toBe(true);
    // The two ways take turns within a round, on texts of equal length. Round 3 adds three spaces
    // at the end, so the text differs from that of the other rounds.
    const times = Array.from({ length: ROUNDS }, (_, round) => [
      milliseconds(onePass, fresh(page, round)),
      milliseconds(manyPasses, fresh(page, round)),
    ]);
    // Column 0 holds the one pass and column 1 the many. Medians of 10 ms and 40 ms give a gain of
    // 4, which just passes.
    const [one = NaN, many = NaN] = [0, 1].map((column) => median(times.map((row) => row[column] ?? NaN)));
    return { step, 'one pass, ms': Math.round(one), 'many passes, ms': Math.round(many), gain: many / one };
  });
  console.log(`${(page.length / 1e6).toFixed(1)} MB`);
  console.table(rows);
  for (const { step, gain } of rows) expect(gain, step).toBeGreaterThanOrEqual(LEAST_GAIN);
});

/** Equal, but new in memory, as each document is. */
const fresh = (page: string, round: number) => Buffer.from(`${page}${' '.repeat(round)}`).toString();

/**
 * The page arrives as a finished argument, so the time to copy it is not counted.
 */
function milliseconds(run: (page: string) => string, page: string): number {
  const start = performance.now();
  run(page);
  return performance.now() - start;
}

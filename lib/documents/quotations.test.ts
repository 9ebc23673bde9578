/*
 * Checks the workshop's quotation, the client's quotation and the shared message against the same
 * fixtures, mostly by comparing runs of neighbouring texts, so that order counts as well as
 * presence. The clock is fixed, and alerts and printer are replaced by in-memory ones, which lets
 * the failure tests read what the user would be told.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { memoryAlerts } from '@/lib/platform/alert/index.memory';
import { memoryPrinter } from '@/lib/platform/print/index.memory';
import { buildClientHtml } from './client-quotation';
import { fixtureData, fixturePiece, textsOf } from './document-fixture';
import { buildAndShareQuotation, buildShareText } from './share-text';
import { buildHtml, generateAndSharePdf } from './workshop-quotation';

beforeEach(() => {
  // Months count from zero, so this is noon on March 1, 2025, the date that the expected texts
  // carry. Only Date is faked; real timers keep running for the asynchronous tests.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2025, 2, 1, 12) });
  memoryAlerts.reset();
});
afterEach(() => void vi.useRealTimers());

const budgetConcept = (id: string, cantidad: number) => fixturePiece({ id, ancho: 0, alto: 0, cantidad });
/**
 * The piece prices of 500 differ on purpose from what the concepts give, 1 × 100 and 3 × 300, so a
 * page that took the wrong list would show. The third concept has no price yet and must not be
 * offered.
 */
const budget = fixtureData([budgetConcept('1', 1), budgetConcept('2', 3), budgetConcept('3', 1)], {
  herrajesPorPieza: [
    [{ nombre: 'Reparar <chapa>', cantidad: 1, precio: 100 }],
    [{ nombre: 'Cambiar felpa', cantidad: 3, precio: 300 }],
    [{ nombre: 'Por definir', cantidad: 1, precio: 0 }],
  ],
  preciosPorPieza: [500, 500, 0],
  precioRecomendado: 1000,
});

// Three units triple the cuts: two jambs each make 6. The discount of 150% stops at what there is
// to pay, 1,000 + 500 + 100 = 1,600, which leaves 0 for both tax and total.
test('the workshop reads cuts and hardware for all units, costs and the total in one paper', () => {
  const page = textsOf(
    buildHtml(
      fixtureData([fixturePiece({ cantidad: 3 })], {
        ivaActivo: true,
        otrosGastos: 500,
        conceptosAdicionales: [{ concepto: 'Andamio', monto: 100 }],
        descuentoValor: 150,
        costoColorExtra: 80,
        herrajesPorPieza: [
          [
            { nombre: 'Kilos de vinil', cantidad: 0.2 * 3, precio: 120 },
            { nombre: 'Escuadra', cantidad: 8, precio: 3, incluido: false },
          ],
        ],
      }),
    ),
  );
  // In floating point 0.2 * 3 is 0.6000000000000001, and the paper must still read 0.6, with 0.6 ×
  // 120 = 72.
  for (const part of [
    '|Fecha:|1 de marzo de 2025|COTIZACIÓN|Datos del cliente|Nombre:|Ana Ruiz|',
    '|Pieza 1:|Ventana Corrediza - Linea Nacional - 2&quot;|Medidas: 150 cm × 120 cm - 2 hojas - 3 pieza(s) iguales|',
    '|Jamba|118.4|6|Cerco chapa|115.25|6|Felpa|—|24|Herraje|Cant.|Precio|Total|Kilos de vinil|0.6|$120.00|$72.00|',
    '|Color (Natural):|$80.00|Precio:|$1,000.00|Otros gastos y maniobras:|+$500.00|Andamio|+$100.00|Descuento (150%):|-$1,600.00|+ IVA (16%):|$0.00|',
    '|TOTAL CON IVA:|$0.00|',
  ]) {
    expect(page).toContain(part);
  }
  // "Escuadra" is in the data with incluido false, so it must not be printed.
  expect(page).not.toMatch(/Junquillo|Escuadra|Mosquitero/);
});

// The piece with planks says "bars" and the quotation "linear": the piece's own method names the
// cost, and the piece without planks has no say in it.
test('planks are named by how they are charged and finishes all together, whichever piece was edited last', () => {
  const planks = fixturePiece({ panelFillType: 'duela_sencilla', panelFillChargeMethod: 'bars' });
  const data = fixtureData([planks, fixturePiece()], { costoPanelRelleno: 80, panelFillChargeMethod: 'linear' });
  expect(buildShareText(data)).toContain('Panel de relleno (barras completas): $80.00');
  const finishes = fixtureData([fixturePiece({ colorAluminio: 'nogal' }), fixturePiece()], { costoColorExtra: 80 });
  expect(textsOf(buildHtml(finishes))).toContain('|Color (Nogal / Natural):|$80.00|');
});

test('fixed labels take the language and unit of the document, money and date those of the region', () => {
  const measurementPreferences = { unit: 'in', inchPrecision: 16 } as const;
  const page = textsOf(buildHtml(fixtureData([fixturePiece()], { language: 'en', measurementPreferences })));
  expect(page).toContain('|Date:|1 de marzo de 2025|QUOTE|Customer details|');
  expect(page).toContain('|Profile|Measurement (″)|Quantity|Riel|59 1/16|1|');
  expect(page).toContain('|TOTAL:|$1,000.00|');
});

// The areas are 1 m² and 2 × 1.5 = 3 m², so the 100 of other expenses is split into 25 and 75.
// That makes 1,025 and 1,075, and with the 850 of the concept the subtotal is 2,950.
test('the client reads prices that carry the other expenses by area and add up to the subtotal', () => {
  const pieces = [fixturePiece({ ancho: 100, alto: 100 }), fixturePiece({ ancho: 100, alto: 150, cantidad: 2 })];
  const concepts = [{ concepto: 'Andamio', monto: 850 }];
  const page = textsOf(
    buildClientHtml(fixtureData(pieces, { otrosGastos: 100, conceptosAdicionales: concepts, ivaActivo: true })),
  );
  expect(page).toContain(
    '|1|Ventana Corrediza 2&quot; - Linea Nacional - 100 cm × 100 cm - Natural - Vidrio Claro - 2 hojas - 1 pieza(s) iguales|1.00 m²|$1,025.00|',
  );
  expect(page).toMatch(/\|3\.00 m²\|\$1,075\.00\|.*\|3\|Andamio\|\$850\.00\|Subtotal:\|\$2,950\.00\|IVA \(16%\):/);
  expect(page).toContain('|Términos y condiciones|Gracias por la Preferencia!!! 1.- ');
  expect(page).not.toContain('Carretilla');
  expect(buildClientHtml(fixtureData([fixturePiece({ alto: 300 })]))).toMatch(/ height="240"/);
});

// Angle brackets are escaped in the two pages but stay as typed in the message, which is plain
// text.
test('a free-form budget shows its concepts and their prices, not windows of 0 × 0 cm', () => {
  const [workshop, client] = [buildHtml(budget), buildClientHtml(budget)].map(textsOf);
  expect(workshop).toContain('|Reparar &lt;chapa&gt;|1|$100.00|$100.00|Cambiar felpa|3|$300.00|$900.00|');
  expect(client).toContain('|1|Reparar &lt;chapa&gt;|$100.00|2|3 × Cambiar felpa|$900.00|Subtotal:|$1,000.00|');
  expect(buildShareText(budget)).toContain(
    '\n\nReparar <chapa>: $100.00\n\n3 × Cambiar felpa: $900.00\n\n*Total:* $1,000.00\n',
  );
  expect(`${workshop}${client}${buildShareText(budget)}`).not.toMatch(
    /Ventana|Concepto|Color del aluminio|Acabados|Aluminio:|Herrajes:|Por definir/,
  );
});

test('the message tells the quotation in lines', () => {
  const data = fixtureData([fixturePiece({ cantidad: 2 })], {
    language: 'en',
    ivaActivo: true,
    descuentoValor: 10,
    notasCliente: ' Por la tarde ',
  });
  // The whole text is compared, blank lines and the final line break included. A tenth off 1,000
  // leaves 900, 16% of that is 144, and the total is 1,044. The note loses the blanks around it.
  expect(buildShareText(data)).toBe(`*QUOTE TOLVARINESCA ORBE*
Date: March 1, 2025

*Customer:* Ana Ruiz
Phone: 55 1234 5678
Address: Calle Juárez #555
Project: Casa
Finishes: Natural

*Piece 1:* Ventana Corrediza
Measurements: 150 cm × 120 cm - 2 sashes - 2 identical piece(s)
_Cuts:_
  Riel: 150 cm ×2
  Jamba: 118.4 cm ×4
  Cerco chapa: 115.25 cm ×4
  Felpa: x16

*COST SUMMARY*
Aluminum: $350.00
Vidrio/Plástico: $100.00
Hardware: $100.00
Discount (10%): -$100.00
IVA (16%): $144.00

*TOTAL WITH TAX:* $1,044.00

*Notes for the customer:*
Por la tarde
`);
});

// The awaited call must resolve although the printer throws; a rejection would fail the test
// before the alert is looked at.
test('a document that fails tells why and lets the screen go on', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  memoryPrinter.error = new Error('Sin memoria.');
  await generateAndSharePdf(budget);
  expect(memoryAlerts.shown.at(-1)).toMatchObject({ title: 'Error al generar PDF', message: 'Sin memoria.' });
  vi.restoreAllMocks();
});

// The error comes from the build callback, before any sharing starts, so the title is that of the
// outer function. Comparing with an array of one also proves that no second alert appears, which
// relies on the reset before each test.
test('a message that a damaged record prevents says so', async () => {
  const log = vi.spyOn(console, 'error').mockReturnValue();
  await buildAndShareQuotation(() => {
    throw new Error('no pieces');
  });
  expect(memoryAlerts.shown).toMatchObject([{ title: 'No se pudo compartir' }]);
  log.mockRestore();
});

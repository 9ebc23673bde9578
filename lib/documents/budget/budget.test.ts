/*
 * Checks a budget from its figures to the places where it ends up: the printed quotation and
 * contract, the shared text, the history and the restored unfinished work. The tests share one
 * sample whose three concepts differ in what they lack, so a wrong filter shows in the totals or
 * in the lists. Pages are compared as bare text, which keeps the tests independent of markup and
 * styles.
 */
import { expect, test } from 'vitest';
import { newContract } from '@/lib/quote/contract';
import { isFreeFormPiece } from '@/lib/quote/free-form-piece';
import { DEFAULT_SETTINGS } from '@/lib/settings/defaults';
import { budgetDeposit, budgetFigures, newBudget, type Budget } from './budget';
import { buildHtml } from './budget-document';
import { buildBudgetQuotation } from './budget-quotation';
import { budgetShareText } from './budget-share-text';
import { budgetFrom } from './unfinished-budget';

const taxed = { ...DEFAULT_SETTINGS, porcentajeIva: 8 };

/**
 * Concept 1 is complete and gives 3 × 100 = 300. Concept 2 has a price but a blank description, so
 * its 5000 must appear nowhere. Concept 3 has a description but no price, so it reaches the
 * history and not the totals.
 */
const budget = (changes: Partial<Budget> = {}): Budget => ({
  ...newBudget(DEFAULT_SETTINGS),
  concepts: [
    { id: '1', cantidad: 3, descripcion: 'Mano de obra <b>', precioUnitario: 100 },
    { id: '2', cantidad: 1, descripcion: ' ', precioUnitario: 5000 },
    { id: '3', cantidad: 2, descripcion: 'Por definir', precioUnitario: 0 },
  ],
  ivaActivo: true,
  ...changes,
});

/**
 * The first alternative removes everything up to the body tag, styles included, and the second
 * removes each remaining tag. Escaped text such as &lt;b&gt; survives, which lets a test see that
 * a description was escaped.
 */
const textOf = (page: string) => page.replace(/^[^]*<body>|<[^>]*>/g, ' ').replace(/\s+/g, ' ');

test('only what has a description and a price is counted, printed and sent', () => {
  const page = textOf(buildHtml('quotation', budget(), taxed));
  // 8% of 300 is 24, hence 324. The description is escaped here but stays as typed in the shared
  // text below, which is not HTML.
  expect(page).toContain('3 Mano de obra &lt;b&gt; $100.00 $300.00 Subtotal: $300.00 IVA (8%): $24.00 TOTAL: $324.00');
  expect(page).not.toMatch(/Datos del Cliente|Anticipo \(|Prestador/);
  expect(budgetShareText(budget(), taxed)).toBe(
    [
      'Presupuesto Personalizado - TOLVARINESCA ORBE',
      '',
      '3x Mano de obra <b> - $100.00 c/u = $300.00',
      '',
      'Subtotal: $300.00',
      'IVA: $24.00',
      'TOTAL: $324.00',
    ].join('\n'),
  );
});

test('a workshop that charges no tax adds none, whatever the switch of the budget says', () => {
  // The sample has its switch on, so the zero can only come from the rate: 300 × 0 / 100.
  expect(budgetFigures(budget(), { porcentajeIva: 0 })).toMatchObject({ taxPercent: 0, taxAmount: 0, total: 300 });
});

test('the contract names the deposit, the balance and who signs, also without a company name', () => {
  const client = { ...budget().client, telefono: '55 1234 5678' };
  const contract = { ...budget().contract, depositPercentText: '50' };
  // With the switch off the total stays at 300, so half of it is 150 and the balance is another
  // 150.
  const agreed = budget({ client, contract, brandName: '', ivaActivo: false });
  const page = textOf(buildHtml('contract', agreed, { ...DEFAULT_SETTINGS, pdfCondiciones: '' }));
  expect(page).toContain('Datos del Cliente Telefono: 55 1234 5678 Cant.');
  expect(page).toContain('TOTAL: $300.00 Anticipo (50%): $150.00 Saldo restante: $150.00');
  expect(page).toContain('2.- Anticipo del 50% antes de la produccion');
  // The empty company name leaves nothing between the two roles, while the missing client name is
  // replaced by a placeholder.
  expect(page).toMatch(/Prestador del Servicio Cliente Nombre del cliente Contrato generado por - Aluminio/);
});

// The rows fill in both texts where they can, to prove that the mode decides which one counts: an
// empty percentage gives 0 despite the 500 beside it. An amount of 500.5 stays whole although the
// total is only 100.
test.each([
  ['porcentaje', '33.333', '500', 33.33],
  ['porcentaje', '', '500', 0],
  ['monto', '70', '500.5', 500.5],
  ['monto', '70', '', 0],
] as const)('a deposit by %s of "%s" or "%s" is %d of 100', (depositMode, percent, amount, deposit) => {
  const contract = { depositMode, depositPercentText: percent, depositAmountText: amount, projectPhotos: [] };
  expect(budgetDeposit(contract, 100)).toBe(deposit);
});

test('the history holds every named concept as a piece without a size', () => {
  const contract = { ...budget().contract, depositPercentText: '50' };
  const saved = buildBudgetQuotation(budget({ contract }), taxed, new Date(1_772_366_400_000));
  // Concept 2 is gone but the others keep their ids, so the ids of the pieces may have gaps.
  expect(saved.piezas.map((piece) => [piece.id, piece.cantidad, isFreeFormPiece(piece)])).toEqual([
    ['1', 3, true],
    ['3', 2, true],
  ]);
  // toMatchObject ignores further properties but compares the length of arrays, so a third
  // hardware list would fail here.
  expect(saved).toMatchObject({
    id: '1772366400000',
    cliente: { nombre: 'Presupuesto Personalizado' },
    herrajesPorPieza: [[{ nombre: 'Mano de obra <b>', cantidad: 3, precio: 100 }], [{ nombre: 'Por definir' }]],
    precioRecomendado: 300,
    precioConIva: 324,
    porcentajeIva: 8,
    anticipoPorcentaje: 50,
  });
});

test('what an earlier version did not store of an unfinished budget is as in a new one', () => {
  const stored = { ...budget(), client: undefined, contract: { depositPercentText: '50' } };
  const contract = { ...newContract(), depositPercentText: '50' };
  // The trip through JSON drops the undefined client, as storage would. Left in place, the key
  // would overwrite the default when budgetFrom spreads the stored budget.
  expect(budgetFrom(JSON.parse(JSON.stringify(stored)), DEFAULT_SETTINGS)).toEqual(budget({ contract }));
});

/*
 * Types an adjustment as a user would, runs it through readAdjustment and
 * applyProductionAdjustment, and checks either the message that refuses it or the lot and movement
 * it leaves. The cases share one record in which the order for a 600 cm rail is already in
 * production, so one of its two bars is gone. Nothing resets that record between cases, which
 * works only while both functions return a new one instead of changing it.
 */
import { describe, expect, test } from 'vitest';
import { at, CLEAR_GLASS, RAIL, railQuotation, RIVETS, stockOf } from '../inventory-fixture';
import { EMPTY_ADJUSTMENT, offeredMaterials, readAdjustment, type AdjustmentKind } from './adjustment-entry';
import { applyProductionAdjustment } from './production-adjustment';
import { startQuotationProduction } from './start-production';

const ORDER = 'work-order:P';
const sheet = { id: 'sheet', materialId: CLEAR_GLASS, kind: 'sheet', widthCm: 180, heightCm: 260 } as const;
const rivets = { id: 'rivets', materialId: RIVETS, kind: 'units', quantity: 2000 } as const;
const stock = startQuotationProduction(
  stockOf({ id: 'bars', materialId: RAIL, quantity: 2 }, sheet, rivets),
  railQuotation('P', 600),
);

/**
 * Lays the typed fields over an entry that lacks only its lot and measures, so a row names just
 * what matters to it. Both steps get the same time, and a refusal may come from either.
 */
const book = (kind: AdjustmentKind, typed: Partial<typeof EMPTY_ADJUSTMENT>) =>
  applyProductionAdjustment(
    stock,
    readAdjustment(stock, ORDER, kind, { ...EMPTY_ADJUSTMENT, materialId: RAIL, note: 'Mal corte', ...typed }, at(9)),
    at(9),
  );

describe('material that an order takes or gives back', () => {
  // Stock without its measures fits no order.
  test.each<[string, AdjustmentKind, Partial<typeof EMPTY_ADJUSTMENT>]>([
    ['La barra o retazo requiere una longitud válida.', 'return_to_stock', {}],
    ['La barra o retazo requiere una longitud válida.', 'return_to_stock', { length: '80 cm' }],
    [
      'La hoja o tramo de vidrio requiere ancho y alto válidos.',
      'return_to_stock',
      { materialId: CLEAR_GLASS, width: '40' },
    ],
    ['La cantidad del ajuste debe ser mayor que cero.', 'return_to_stock', { length: '80', quantity: ' ' }],
    ['La cantidad del ajuste debe ser mayor que cero.', 'consume_extra', { lotId: 'bars', quantity: 'una' }],
    ['Selecciona el lote que realmente se utilizó.', 'consume_extra', {}],
    ['Selecciona material y escribe la nota obligatoria.', 'consume_extra', { lotId: 'bars', note: ' ' }],
    ['Selecciona material y escribe la nota obligatoria.', 'return_to_stock', { materialId: '', length: '80' }],
  ])('is refused with "%s" (%s, %o)', (message, kind, typed) => {
    expect(() => book(kind, typed)).toThrow(message);
  });

  test('leaves the stock, or comes back as what it is now', () => {
    // The comma is decimal: 110.5 comes off the bar and 499.5 stays, together 610.
    const cut = book('consume_extra', { lotId: 'bars', length: ' 110,5 ', quantity: '0,5' });
    expect(cut.lots.find(({ id }) => id === 'bars')).toMatchObject({ quantity: 1, lengthCm: 499.5 });
    const bar = book('return_to_stock', { length: '80,5', width: '5' });
    expect(bar.lots.at(-1)).toMatchObject({
      kind: 'remnant',
      lengthCm: 80.5,
      location: 'Producción',
      note: 'Mal corte',
    });
    // The width typed above means nothing for a bar, so it is dropped and not stored beside the
    // length.
    expect(bar.lots.at(-1)).not.toHaveProperty('widthCm');
    const pane = book('return_to_stock', { materialId: CLEAR_GLASS, width: '40', height: '60' });
    expect(pane.lots.at(-1)).toMatchObject({ kind: 'glass_remnant', widthCm: 40, heightCm: 60 });
  });

  test.each([
    ['1.000', 1000],
    ['0,250', 0.25],
    ['2,5', 2.5],
  ])('%s pieces are %d, and they can be taken and given back in part', (quantity, expected) => {
    // The largest amount, 1000, stays within the 2000 rivets in stock, so the lot covers what each
    // row takes.
    const pieces = { materialId: RIVETS, quantity };
    expect(book('return_to_stock', pieces).lots.at(-1)).toMatchObject({ kind: 'units', quantity: expected });
    expect(book('consume_extra', { ...pieces, lotId: 'rivets' }).movements.at(-1)).toMatchObject({
      quantity: expected,
    });
  });

  test('is offered from all the stock, and back only of what the order has moved', () => {
    const offered = (kind: AdjustmentKind) =>
      offeredMaterials(stock, kind, stock.workOrders[0] ?? { movementIds: [] }).map(({ id }) => id);
    expect(offered('consume_extra')).toEqual(expect.arrayContaining([RAIL, CLEAR_GLASS]));
    // This list is exact: glass and rivets lie in stock too, but the order has no movement of
    // them.
    expect(offered('return_to_stock')).toEqual([RAIL]);
  });
});

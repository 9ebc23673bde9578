/*
 * Changes quantities and removes pieces in saved quotations, then compares the sums, cut lists,
 * hardware and openings that come back. The quotations differ in what they hold: calculations for
 * one unit, calculations for a whole line, saved line prices, or just the hardware of a budget.
 * That decides which path through `piecesAsSold` and `quotationWithPieces` a test takes.
 */
import { expect, test } from 'vitest';
import { createEmptyDoorAccessories } from '@/lib/engine/door-accessories';
import { sampleOpening, samplePiece, sampleQuotation, sampleUnit } from './quotation-fixture';
import { removeQuotationPiece, updateQuotationPieceQuantity } from './saved-quotation-pieces';
import { createUnitCalculationSnapshot } from './unit-snapshot';

test('another quantity changes hardware, costs and totals of the line, not its cut list', () => {
  const unit = sampleUnit({ cantidad: 2 });
  const quotation = sampleQuotation({
    piezas: [unit.pieza],
    calculationSnapshot: [createUnitCalculationSnapshot(unit)],
    ivaActivo: true,
    porcentajeIva: 16,
    costosAdicionales: 50,
    descuentoTipo: 'porcentaje',
    descuentoValor: 10,
  });
  // Five units at 200 make 1000. The other expenses of 50 come in before the discount, so 10% of
  // 1050 is 105, and 16% tax on 945 gives 1096.2. Cuts stay those of one unit, while 4 wheels a
  // unit become 20.
  expect(updateQuotationPieceQuantity(quotation, '1', 5)).toMatchObject({
    piezas: [{ cantidad: 5 }],
    cortesPorPieza: [[{ cantidad: 2 }]],
    herrajesPorPieza: [[{ cantidad: 20 }]],
    costoTotal: 500,
    preciosPorPieza: [1000],
    descuentoMonto: 105,
    precioRecomendado: 945,
    precioConIva: 1096.2,
  });
  // A quantity below one is raised to one.
  expect(updateQuotationPieceQuantity(quotation, '1', -2).piezas[0]?.cantidad).toBe(1);
  expect(() => updateQuotationPieceQuantity(quotation, '9', 2)).toThrow('no existe en la cotización');
});

test('calculations of the whole line, as older quotations hold them, become those of one unit', () => {
  const panelFillAreas = [{ ancho: 50, alto: 50, piezaId: '1' }];
  const line = sampleUnit({ cantidad: 4 }, { costoTotal: 1000, precioRecomendado: 2000, panelFillAreas });
  // The line goes in as it is, without `createUnitCalculationSnapshot`, so its sums are read as
  // those of all 4 units: 1000 / 4 is 250, 2000 / 4 is 500, and 2 cuts become 0.5.
  const quotation = sampleQuotation({ piezas: [line.pieza], calculationSnapshot: [line] });
  expect(updateQuotationPieceQuantity(quotation, '1', 1)).toMatchObject({
    cortesPorPieza: [[{ cantidad: 0.5 }]],
    panelFillAreas: [{ cantidad: 1 }],
    costoTotal: 250,
    precioBase: 500,
  });
});

test('the prices of the pieces are whole cents that add up to their sum', () => {
  const thirds = ['1', '2', '3'].map((id) => sampleUnit({ id, cantidad: 3 }, { precioRecomendado: 100 }));
  const quotation = sampleQuotation({ piezas: thirds.map(({ pieza }) => pieza), calculationSnapshot: thirds });
  expect(updateQuotationPieceQuantity(quotation, '3', 1)).toMatchObject({
    precioBase: 233.33,
    preciosPorPieza: [100, 100, 33.33],
  });
  // Rounding comes after multiplying: two thirds of 100 are 66.67, where twice a rounded 33.33
  // would lead to 266.66.
  expect(updateQuotationPieceQuantity(quotation, '3', 2)).toMatchObject({ precioBase: 266.67 });
});

test('a piece whose calculation lacks its price keeps that of its line', () => {
  const units = [sampleUnit({ cantidad: 2 }, { precioRecomendado: 0 }), sampleUnit({ id: '2' })];
  // The saved prices add up to `precioBase`, so they are kept. The first piece has no calculated
  // price to scale, so its 400 is divided by its 2 units and multiplied again.
  const quotation = sampleQuotation({
    piezas: units.map(({ pieza }) => pieza),
    calculationSnapshot: units.map(createUnitCalculationSnapshot),
    precioBase: 600,
    preciosPorPieza: [400, 200],
  });
  expect(updateQuotationPieceQuantity(quotation, '2', 2).preciosPorPieza).toEqual([400, 400]);
});

// Sill bars for 700 are bought once, a handle for 200 goes on every door.
test('more doors need no more sill bars', () => {
  const accessories = createEmptyDoorAccessories();
  const handle = { id: 'h', leafIndex: 0, orientation: 'vertical', lengthRatio: 0.5, xRatio: 0, yRatio: 0 } as const;
  const door = sampleUnit(
    {
      producto: 'puerta_abatible',
      doorAccessories: {
        ...accessories,
        solera: { ...accessories.solera, enabled: true, barQuantity: 2, unitPricePerBar: 350 },
        handles: [{ ...handle, rotationDeg: 90, finishId: 'oro', unitPrice: 200 }],
      },
    },
    { costoAccesoriosPuerta: 900, costoTotal: 1000, precioRecomendado: 2000 },
  );
  const quotation = sampleQuotation({
    piezas: [door.pieza],
    calculationSnapshot: [createUnitCalculationSnapshot(door)],
  });
  // Accessories cost 700 + 3 × 200 = 1300, and the other 100 of each door brings the total to
  // 1600. Three separate doors would cost 3000 and sell for 6000; the price shrinks in the same
  // ratio, to 3200.
  expect(updateQuotationPieceQuantity(quotation, '1', 3)).toMatchObject({
    costoAccesoriosPuerta: 1300,
    costoTotal: 1600,
    precioBase: 3200,
  });
});

test('a free-form budget keeps the price of each concept and the tax that it was saved with', () => {
  const concept = (id: string, precio: number) => ({
    pieza: samplePiece({ id, ancho: 0, alto: 0 }),
    herrajes: [{ nombre: `Concepto ${id}`, cantidad: 1, precio }],
  });
  const concepts = [concept('1', 100), concept('2', 900)];
  // No `porcentajeIva` is given, but the totals imply it: 1080 on 1000 is 8%, which makes 972 of
  // 900.
  const budget = sampleQuotation({
    piezas: concepts.map(({ pieza }) => pieza),
    herrajesPorPieza: concepts.map(({ herrajes }) => herrajes),
    costoTotal: 1000,
    precioRecomendado: 1000,
    precioConIva: 1080,
    ivaActivo: true,
  });
  expect(removeQuotationPiece(budget, '1')).toMatchObject({ precioRecomendado: 900, precioConIva: 972 });
  // Only the first concept grows: 3 × 100 + 900.
  const more = updateQuotationPieceQuantity(budget, '1', 3);
  expect(more).toMatchObject({ precioRecomendado: 1200 });
  // Shares of its costs aren't calculations.
  expect(more.calculationSnapshot).toBeUndefined();
});

test('a concept of a budget may count more units than a line of windows', () => {
  const concept = (id: string, cantidad: number) => samplePiece({ id, ancho: 0, alto: 0, cantidad });
  const budget = sampleQuotation({
    piezas: [concept('1', 2500), concept('2', 49), concept('3', 1)],
    herrajesPorPieza: [2500, 49, 1].map((cantidad) => [{ nombre: 'Pija', cantidad, precio: 10 }]),
    precioRecomendado: 25_500,
  });
  // Removing the single unit takes off 10 and must leave the 2500 units of the first concept
  // uncut.
  expect(removeQuotationPiece(budget, '3')).toMatchObject({
    precioRecomendado: 25_490,
    herrajesPorPieza: [[{ cantidad: 2500 }], [{ cantidad: 49 }]],
  });
  expect(updateQuotationPieceQuantity(budget, '1', 2501)).toMatchObject({ precioRecomendado: 25_510 });
});

test('a surveyed opening is open again once its last piece is removed', () => {
  const references = [sampleOpening('a'), sampleOpening('b')];
  const pieces = ['a', 'a', 'b'].map((openingId, index) => samplePiece({ id: String(index + 1), openingId }));
  const quotation = sampleQuotation({
    piezas: pieces,
    openingId: 'a',
    openingReference: references[0],
    openingIds: ['a', 'b'],
    openingReferences: references,
  });
  // Piece 2 is still for opening "a", so nothing is released yet.
  const withoutOne = removeQuotationPiece(quotation, '1');
  expect(withoutOne).toMatchObject({ openingId: 'a', openingIds: ['a', 'b'] });
  // Now "a" has no piece left. The quotation's own opening moves to the first reference that
  // remains.
  const withoutA = withoutOne && removeQuotationPiece(withoutOne, '2');
  expect(withoutA).toMatchObject({
    openingId: 'b',
    openingReference: { openingId: 'b' },
    openingIds: ['b'],
    openingReferences: [{ openingId: 'b' }],
  });
  // Without pieces there is no quotation to return, so the caller gets null.
  expect(withoutA && removeQuotationPiece(withoutA, '3')).toBeNull();
});

/*
 * Checks which lots may enter the stock, and how those that did are booked, counted and described.
 * The catalog has one material for each way of tracking, plus an inactive one, and lots are added
 * to it through a short helper.
 */
import { expect, test } from 'vitest';
import { createManualInventoryItem } from './catalog-items';
import { createEmptyInventoryState } from './empty-state';
import { addInventoryLot } from './lots';
import { describeInventoryStock, inventorySummary } from './stock-summary';
import type { InventoryLot, InventoryState } from './types';

const bars = createManualInventoryItem('bars', 'Riel', 'profile', 'linear_lots');
const sheets = createManualInventoryItem('sheets', 'Claro', 'glass', 'rectangular_lots');
const pieces = createManualInventoryItem('pieces', 'Chapa', 'hardware', 'units');
const retired = { ...pieces, id: 'retired', active: false };
const workshop = { ...createEmptyInventoryState('then'), items: [bars, sheets, pieces, retired] };

/**
 * The identifier is built from the material and the given fields, so different fields give
 * different lots and the same call repeated gives the same identifier.
 */
const lotOf = (materialId: string, fields: Partial<InventoryLot>): InventoryLot => ({
  id: `${materialId} ${JSON.stringify(fields)}`,
  materialId,
  kind: 'units',
  quantity: 1,
  location: '',
  note: 'Proveedor',
  createdAt: 'now',
  updatedAt: 'now',
  ...fields,
});
const add = (state: InventoryState, lot: InventoryLot) => addInventoryLot(state, { lot, movementId: 'movement' });

const BAR = { kind: 'full_bar', lengthCm: 610 } as const;

// Material and quantity are checked before the measures, so each row is valid up to the rule that
// it breaks. The 2.5 pieces, for example, are a positive quantity and fail only for not being
// whole.
test.each<[string, string, Partial<InventoryLot>, string]>([
  ['of a retired material', 'retired', {}, 'El artículo seleccionado no existe o está inactivo.'],
  ['of nothing', 'bars', { ...BAR, quantity: 0 }, 'La cantidad debe ser mayor que cero.'],
  ['of half a piece', 'pieces', { quantity: 2.5 }, 'Los herrajes y artículos por pieza requieren una cantidad entera.'],
  ['of bars without a length', 'bars', { kind: 'remnant' }, 'La barra o retazo requiere una longitud válida.'],
  ['of bars as sheets', 'bars', { ...BAR, kind: 'sheet' }, 'La barra o retazo requiere una longitud válida.'],
  [
    'of sheets without a height',
    'sheets',
    { kind: 'sheet', widthCm: 180, heightCm: Number.NaN },
    'La hoja o tramo de vidrio requiere ancho y alto válidos.',
  ],
])('a lot %s is refused', (_name, materialId, fields, message) => {
  expect(() => add(workshop, lotOf(materialId, fields))).toThrow(message);
});

test('what comes in is booked, and counted by what it is', () => {
  const lots = [
    lotOf('bars', { ...BAR, quantity: 2 }),
    lotOf('bars', { kind: 'remnant', lengthCm: 95 }),
    lotOf('sheets', { kind: 'sheet', widthCm: 180, heightCm: 260 }),
    lotOf('sheets', { kind: 'glass_remnant', widthCm: 50, heightCm: 40, quantity: 2 }),
    lotOf('pieces', {}),
  ];
  const stocked = lots.reduce(add, workshop);
  expect(stocked.movements[0]).toEqual({
    id: 'movement',
    type: 'entry',
    materialId: 'bars',
    lotId: lots[0]?.id,
    quantity: 2,
    lengthCm: 610,
    note: 'Proveedor',
    createdAt: 'now',
  });
  // Remnants of bars and glass are counted together: 1 + 2 = 3. The glass pieces are 1 sheet + 2
  // remnants = 3. The retired material is left out of the catalog count, and the 4 is the number
  // passed in.
  expect(inventorySummary(stocked, 4)).toEqual({
    catalogItems: 3,
    stockedItems: 3,
    fullBars: 2,
    remnants: 3,
    glassPieces: 3,
    units: 1,
    pendingLinks: 4,
  });
  // The bars make 2 × 6.10 + 0.95 = 13.15 m, and the glass 1.80 × 2.60 + 2 × 0.50 × 0.40 = 5.08
  // m².
  expect([bars, sheets, pieces].map((item) => describeInventoryStock(stocked, item))).toEqual([
    '3 barras/retazos · 13.15 m',
    '3 hojas/tramos · 5.08 m²',
    '1 pieza',
  ]);
  expect(describeInventoryStock(workshop, bars)).toBe('0 barras/retazos · 0.00 m');
  // These fields were used for a lot above, so the identifier is already taken.
  expect(() => add(stocked, lotOf('pieces', {}))).toThrow('Ya existe un lote con ese identificador.');
});

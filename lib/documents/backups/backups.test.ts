/*
 * Checks the printed backups: first the page with its escaping and file name, then the documents
 * made from finances, purchases, production, inventory, work orders and installations. Records
 * hold only the fields that a case needs and are cast to the full types. Most expectations compare
 * rows of the first section, so the order of sections and columns is part of what is tested.
 */
import { expect, test } from 'vitest';
import type { FinanceTransaction } from '@/lib/finance/types';
import { createEmptyInventoryState } from '@/lib/inventory/empty-state';
import type { PurchaseOrder } from '@/lib/inventory/purchase-types';
import type { Installation, InventoryState } from '@/lib/inventory/types';
import { buildOperationalBackupHtml, operationalBackupFileName } from './backup-page';
import { buildFinancesBackupDocument } from './finances-backup';
import { buildInstallationsBackupDocument } from './installations-backup';
import { buildInventoryBackupDocument } from './inventory-backup';
import { buildProductionBackupDocument } from './production-backup';
import { buildPurchasesBackupDocument } from './purchases-backup';
import { buildWorkOrdersBackupDocument } from './work-orders-backup';

/**
 * Lists are typed as unknown so that cases can pass partial records. The empty state beneath them
 * supplies the lists that a case leaves out.
 */
const operations = (lists: { [List in keyof InventoryState]?: unknown }) =>
  ({ ...createEmptyInventoryState(''), ...lists }) as InventoryState;

// The row has two cells for three columns: markup must come out as text, the empty string as an
// empty cell, and the absent third as a dash. White space between tags is removed first, so that
// the indentation of the template does not matter.
test('a page shows every cell as text, and says what is missing', () => {
  const page = buildOperationalBackupHtml({
    title: 'Compras',
    subtitle: '',
    sections: [
      { title: 'Una', columns: ['A', 'B', 'C'], rows: [['<img src=x>', '']] },
      { title: 'Otra', columns: ['A'], rows: [] },
    ],
  }).replace(/>\s+</g, '><');
  expect(page).toContain('<td class="">&lt;img src=x&gt;</td><td class=""></td><td class="">—</td>');
  expect(page).toContain('Sin registros para este respaldo.');
  // 19:00 at six hours behind UTC is 01:00 of the next day in UTC, so the name carries the 18th
  // and not the 17th.
  expect(operationalBackupFileName('Compras', new Date('2026-12-17T19:00-06:00'))).toBe(
    'Respaldo_Compras_2026-12-18.pdf',
  );
});

// Of 350 transactions the 175 even ones pay in 3 and the 175 odd ones spend 1: 525 less 175 leaves
// 350. Balances made from the 300 listed ones would be smaller.
test('balances cover every transaction in its currency, the list only the newest 300', () => {
  const transactions = Array.from({ length: 350 }, (_, index) => ({
    type: index % 2 ? 'manual_expense' : 'quote_payment',
    amount: index % 2 ? 1 : 3,
    currency: 'pesos',
    occurredAt: new Date(index * 1e9).toISOString(),
    concept: `Pago ${index}`,
    paymentMethod: 'transfer',
  })) as FinanceTransaction[];
  const [balances, recent] = buildFinancesBackupDocument(transactions).sections;
  expect(balances?.rows).toEqual([['pesos', 'pesos 525.00', 'pesos 175.00', 'pesos 350.00']]);
  expect(recent?.rows).toHaveLength(300);
  // The times rise with the index, so number 349 is the newest and must come first although it was
  // passed last. Being odd, it is an expense of 1.
  expect(recent?.rows[0]?.slice(1, 5)).toEqual(['Gasto manual', 'Pago 349', 'pesos 1.00', 'Transferencia']);
});

// Each line orders 4 and has received 1. Prices of 10 and 2.5 give 4 × 10 + 4 × 2.5 = 50; a line
// without a price leaves the total open; the cancelled purchase counts 1 × 10 = 10.
test('a purchase has a total once all its lines have prices, and a cancelled one that of what had come', () => {
  const purchase = (updatedAt: string, unitPrices: (number | null)[], status = 'partially_received') =>
    ({
      updatedAt,
      supplierId: 's',
      status,
      lines: unitPrices.map((unitPrice) => ({ description: 'Riel', quantity: 4, receivedQuantity: 1, unitPrice })),
    }) as PurchaseOrder;
  const purchases = [
    purchase('2026-01-01T00:00', [10, null]),
    purchase('2026-02-01T00:00', [10, 2.5]),
    purchase('2026-03-01T00:00', [10], 'cancelled'),
  ];
  const [table] = buildPurchasesBackupDocument(operations({ purchases })).sections;
  // The rows run from the latest update to the earliest, the reverse of the input. The supplier is
  // in no list, so a phrase stands in for the name.
  expect(table?.rows.map((row) => row.slice(1))).toEqual([
    ['Proveedor no disponible', 'Cancelada', 'Riel (1/4)', '$10.00', '—'],
    ['Proveedor no disponible', 'Parcial', 'Riel (1/4) · Riel (1/4)', '$50.00', '—'],
    ['Proveedor no disponible', 'Parcial', 'Riel (1/4) · Riel (1/4)', 'Por definir', '—'],
  ]);
});

// Both movements concern the same material; the type alone decides whether the quantity reads as
// cm² or as pieces.
test('what is cut away of a sheet is an area, not a number of pieces', () => {
  const movements = [
    { type: 'waste', materialId: 'm', quantity: 450, createdAt: '2' },
    { type: 'production_consume', materialId: 'm', quantity: 8, createdAt: '1' },
  ];
  const [table] = buildProductionBackupDocument(operations({ movements })).sections;
  expect(table?.rows.map((row) => [row[2], row[4]])).toEqual([
    ['Desperdicio', '450 cm²'],
    ['Consumo', '8 pieza(s)'],
  ]);
});

// One inventory serves both the stock and the work order document. Its lots cover a sheet with two
// measures, a bar with a length only, and an empty lot that must not be printed.
test('stock, missing materials and signatures are told in words', () => {
  const inventory = operations({
    items: [
      { id: 'none', canonicalName: 'Riel', alias: '', category: 'profile', active: true, system: true },
      { id: 'm', canonicalName: 'Vidrio claro', alias: '', category: 'glass', active: true, system: false },
    ],
    lots: [
      { materialId: 'm', quantity: 2, widthCm: 244, heightCm: 183 },
      { materialId: 'm', quantity: 1, lengthCm: 610 },
      { materialId: 'm', quantity: 0 },
    ],
    workOrders: [
      {
        id: 'work-order:1772366400123',
        clientName: 'Ana',
        status: 'ready',
        requirements: [],
        reservationIds: ['a', 'b'],
      },
      { id: 'work-order:2', status: 'completed', requirements: [], reservationIds: ['c'] },
      { id: 'work-order:3', status: 'cancelled', requirements: [], reservationIds: ['c'] },
    ],
    reservations: [
      { id: 'a', requirement: {}, shortageQuantity: 0, status: 'manual' },
      { id: 'b', requirement: {}, shortageQuantity: 0, status: 'active' },
      { id: 'c', requirement: {}, shortageQuantity: 5, status: 'shortage' },
    ],
  });
  const installation = {
    status: 'installed',
    photoUris: [],
    checklist: [{ completed: true }, {}],
    signatureUri: 'firma.svg',
    signedBy: '',
  };
  // The first row of the first section, whichever document it is.
  const rowOf = ({ sections }: { sections: { rows: unknown[][] }[] }) => sections[0]?.rows[0];
  // The glass comes first although the profile without lots precedes it in the input.
  expect(rowOf(buildInventoryBackupDocument(inventory))).toEqual([
    'Vidrio claro',
    'Vidrio',
    'Manual',
    '2 × 244 × 183 cm; 1 × 610 cm',
  ]);
  // Of the long id the last ten digits are shown. Of the two reservations the "manual" one counts
  // as pending although its shortage is 0; the "active" one does not.
  expect(rowOf(buildWorkOrdersBackupDocument(inventory))).toEqual([
    '2366400123',
    'Ana',
    'Lista para producción',
    'Sin asignar',
    0,
    '1 pendiente(s)',
  ]);
  const [orders] = buildWorkOrdersBackupDocument(inventory).sections;
  // Both orders point to a reservation that lacks 5, yet a completed or cancelled order reports no
  // shortage.
  expect(orders?.rows.slice(1).map((row) => row.at(-1))).toEqual(['Sin faltantes', 'Sin faltantes']);
  // A check without `completed` counts as open, hence 1/2. The signature file alone makes the
  // answer "Sí", even with an empty name of the signer.
  expect(rowOf(buildInstallationsBackupDocument([installation as unknown as Installation]))?.slice(-2)).toEqual([
    '1/2 completadas',
    '0 foto(s) · Firma: Sí',
  ]);
});

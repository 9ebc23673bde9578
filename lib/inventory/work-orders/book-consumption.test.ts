/*
 * Starts production from a single lot and compares the note of its consumption with what the
 * cutter has to read there: nothing after the label for whole stock, otherwise the kind, size and
 * place of the leftover.
 */
import { expect, test } from 'vitest';
import type { Quotation } from '@/lib/quote/quotation';
import { CLEAR_GLASS, paneQuotation, RAIL, railQuotation, stockOf } from '../inventory-fixture';
import type { InventoryLot } from '../types';
import { startQuotationProduction } from './start-production';

const pane = paneQuotation('1', { ancho: 60, alto: 40 });

test.each<[string, Partial<InventoryLot>, Quotation, string]>([
  ['a remnant', { kind: 'remnant', lengthCm: 404.7 }, railQuotation('1', 150), ' · de retazo 404.7 cm · Almacén'],
  ['a remnant that lies nowhere', { kind: 'remnant', location: '' }, railQuotation('1', 150), ' · de retazo 610 cm'],
  ['a whole bar', {}, railQuotation('1', 150), ''],
  ['what is left of one', { kind: 'full_bar', lengthCm: 360 }, railQuotation('1', 150), ' · de barra 360 cm · Almacén'],
  [
    'an offcut of a sheet',
    { materialId: CLEAR_GLASS, kind: 'glass_remnant', widthCm: 100, heightCm: 70 },
    pane,
    ' · de tramo 100 × 70 cm · Almacén',
  ],
  ['a whole sheet', { materialId: CLEAR_GLASS, kind: 'sheet', widthCm: 180, heightCm: 260 }, pane, ''],
])('who cuts is told whether a leftover is meant: %s', (_, lot, quotation, expected) => {
  // The fields of the row win over the rail and its 610 cm. That length equals the planned bar, so
  // a whole bar adds nothing to the note, while a "full_bar" of 360 cm is named as a leftover.
  const stock = stockOf({ id: 'lot', materialId: RAIL, lengthCm: 610, ...lot });
  const { movements, reservations } = startQuotationProduction(stock, quotation);
  expect(movements.find(({ type }) => type === 'production_consume')?.note).toBe(
    `Consumo automático · ${reservations[0]?.requirement.label}${expected}`,
  );
});

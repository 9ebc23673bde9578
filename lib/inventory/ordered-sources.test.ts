/*
 * Checks that the profiles and hardware that open work orders take from custom lines are offered
 * for linking, and that a link made later gives the waiting order free stock and leaves the rest
 * to purchasing. One quotation is turned into a work order once, and both tests start from that
 * same `ordered` record. They therefore rely on every step returning a new record instead of
 * changing the one it gets.
 */
import { expect, test } from 'vitest';
import type { CustomPieceBundle } from '@/lib/custom-lines/piece-types';
import { buildPurchaseCandidates } from '@/lib/purchases/candidates';
import { samplePiece, sampleQuotation } from '@/lib/quote/quotation-fixture';
import { DEFAULT_SETTINGS as settings } from '@/lib/settings/defaults';
import { at, RAIL, stockOf } from './inventory-fixture';
import { linkOwnMaterial, resolveLinkedMaterialId, setInventoryMaterialLink } from './material-links';
import { buildOrderedSourceOptions } from './ordered-sources';
import { shareFreeStock } from './reservations/share-free-stock';
import type { InventoryState } from './types';
import { createQuotationWorkOrder } from './work-orders/work-orders';

const frame = { profileId: 'marco', profileName: 'Marco · A', finishId: 'natural', finishName: 'Natural' };
/**
 * The id holds a colon, a space and a percent sign on purpose: a source is read back from its key,
 * so these characters must survive the round trip. Each 400 cm cut needs a 600 cm bar of its own,
 * as only 200 cm are left beside it, so two bars are planned.
 */
const customLineBundle = {
  ok: true,
  lineId: 'deleted: 50%',
  lineName: 'Corrediza 70',
  hardware: [
    { name: 'Carretilla', hardwareId: 'roller' },
    { name: 'Felpa', hardwareId: 'seal' },
  ],
  glass: [],
  panelAreas: [],
  optimization: { groups: [{ ...frame, barLengthCm: 600, bars: [{ cutsCm: [400] }, { cutsCm: [400] }] }] },
} as unknown as CustomPieceBundle;
const piece = { producto: 'custom_line', linea: 'linea_personalizada', panelFillType: 'plastico' } as const;
/** A window of a line that the workshop no longer has, and one of the earlier form. */
const quotation = sampleQuotation({
  id: '1',
  piezas: [
    samplePiece({ ...piece, customLineBundle }),
    samplePiece({ ...piece, id: '2', customLineId: 'early', colorAluminio: 'natural' }),
  ],
  cortesPorPieza: [[], [{ perfil: 'Marco: Riel', medida: 150, cantidad: 2 }]],
  herrajesPorPieza: [['Carretilla', 'Felpa', '100% suelto'].map((nombre) => ({ nombre, cantidad: 4, precio: 1 })), []],
});
const ordered = createQuotationWorkOrder(stockOf({ id: 'bar', materialId: RAIL }), quotation, at(2));
/**
 * With no lines passed in, a line's name can only come from the quotation's bundle.
 */
const optionsOf = (record: InventoryState, history = [quotation]) =>
  buildOrderedSourceOptions({ record, lines: [], history, settings });

test('what open orders take of a line that is gone can be linked: its profiles, those of an earlier line, its hardware', () => {
  const options = optionsOf(ordered);
  // An array must match in length too, so "Felpa" and "100% suelto" may not yield an option.
  expect(options).toMatchObject([
    { lineName: 'Corrediza 70', materialName: 'Marco · A', finishName: 'Natural', defaultLengthCm: 600 },
    { materialName: 'Marco: Riel', finishName: 'Natural', defaultLengthCm: 610 },
    { lineName: 'Corrediza 70', materialName: 'Carretilla', finishName: '' },
  ]);
  // Each link builds on the record that the one before returned, so all of them end up in
  // `linked`.
  const linked = options.reduce((state, option) => linkOwnMaterial(state, option, at(3), option.sourceKey), ordered);
  expect(options.map(({ source }) => resolveLinkedMaterialId(source, linked.items, linked.links))).not.toContain(null);
  expect(linked.items.at(-1)).toMatchObject({ canonicalName: 'Carretilla · Corrediza 70', trackingMode: 'units' });
  // Options follow from reservations, not from links, so a linked source stays in the list and can
  // be linked anew.
  expect(optionsOf(linked)).toEqual(options);
  // A delivered quotation and one that is gone from the history both end the job, although the
  // work order itself is unchanged.
  for (const over of [[{ ...quotation, status: 'entregado' as const }], []])
    expect(optionsOf(linked, over)).toEqual([]);
});

test('an order that was approved before the link gets what is free of the material, and buys the rest', () => {
  const [option] = optionsOf(ordered);
  if (!option) throw new Error('Nothing can be linked.');
  // The need has no material yet, so there is nothing that could be ordered for it.
  expect(buildPurchaseCandidates(ordered)).toEqual([]);
  const linked = setInventoryMaterialLink(ordered, option.source, RAIL, at(3), 'link');
  const shared = shareFreeStock(ordered, linked, () => false, at(3));
  // Of the two bars that are needed, the one in stock is reserved and the other stays short, which
  // makes the single candidate below.
  expect(shared.reservations[0]).toMatchObject({ reservedLotIds: ['bar'], reservedQuantity: 1, shortageQuantity: 1 });
  expect(buildPurchaseCandidates(shared)).toMatchObject([{ materialId: RAIL, quantity: 1 }]);
});

/*
 * Checks what happens to purchases when the bar length of a workshop's own line is corrected after
 * work was sold or ordered. Profiles of the line are linked to materials, a quotation becomes a
 * work order, and the bars to buy are counted before and after the correction. The second test
 * goes on through supplier, purchase and receipt, to see which length the delivered bar has.
 */
import { expect, test } from 'vitest';
import { setCustomBuilderBarLength } from '@/lib/custom-lines/builder/profiles';
import { fixtureLine, usageOf } from '@/lib/custom-lines/line-fixture';
import { fixtureBundle } from '@/lib/custom-lines/piece/bundle-fixture';
import { buildPurchaseCandidates } from '@/lib/purchases/candidates';
import { createPurchaseOrder } from '@/lib/purchases/purchasing';
import { receivePurchaseLine } from '@/lib/purchases/receiving';
import { saveInventorySupplier, saveSupplierMaterialOffer } from '@/lib/purchases/suppliers';
import { samplePiece, sampleQuotation } from '@/lib/quote/quotation-fixture';
import { DEFAULT_SETTINGS } from '@/lib/settings/defaults';
import { buildCustomInventorySourceOptions } from './custom-sources';
import { at, stockOf } from './inventory-fixture';
import { linkOwnMaterial, updateOwnBarLengths } from './material-links';
import { createQuotationWorkOrder } from './work-orders/work-orders';

test('a line whose bars got shorter has enough of them bought, also for what was sold before', () => {
  const line = fixtureLine({ profileUsages: [usageOf('marco')] });
  // A second line with the same profiles shows that a correction stays with the line it was made
  // for.
  const other = { ...line, id: 'other' };
  const stock = buildCustomInventorySourceOptions([line, other], DEFAULT_SETTINGS).reduce(
    (state, option) => linkOwnMaterial(state, option, at(1), option.sourceKey),
    stockOf(),
  );
  // Two cuts of 295: with the head and the saw they need 595.6.
  const customLineBundle = fixtureBundle({ line, baseCm: 295 });
  const piece = { producto: 'custom_line', linea: 'linea_personalizada', panelFillType: 'plastico' } as const;
  const sold = sampleQuotation({ piezas: [samplePiece({ ...piece, customLineBundle })] });
  // Only materials kept as bars are counted; whatever else the piece needs is left out.
  const barsToBuy = (state: typeof stock) =>
    buildPurchaseCandidates(state)
      .filter(({ trackingMode }) => trackingMode === 'linear_lots')
      .map(({ quantity }) => quantity);
  // No lots are in stock, so all that the order needs has to be bought.
  const ordered = createQuotationWorkOrder(stock, sold, at(2));
  expect(barsToBuy(ordered)).toEqual([1]);

  // The order is not made again. At 580 the two cuts no longer share a bar, so the need rises from
  // one bar to two.
  const corrected = updateOwnBarLengths(ordered, setCustomBuilderBarLength(line, 580), at(3));
  expect(barsToBuy(corrected)).toEqual([2]);
  // The materials linked above stand at the end of the catalog, three of each line in the order of
  // linking.
  const lengths = corrected.items.slice(-6).map(({ defaultLengthCm }) => defaultLengthCm);
  expect(lengths).toEqual([580, 580, 580, 600, 600, 600]);
  // The length is already 580, so the same object comes back despite the later time.
  expect(updateOwnBarLengths(corrected, setCustomBuilderBarLength(line, 580), at(4))).toBe(corrected);
});

// The last column counts the entries still to be bought after the receipt. A bar of 580 leaves one
// of the two cuts without material, whereas a bar of 600 covers both.
test.each([
  ['in the corrected length', undefined, 580, 1],
  ['in the length that its supplier sells', 600, 600, 0],
])('a bar that is ordered before its line is corrected comes %s', (_name, offered, lengthCm, missing) => {
  const line = fixtureLine();
  const [option] = buildCustomInventorySourceOptions([line], DEFAULT_SETTINGS);
  if (!option) throw new Error('the line has no profile');
  const linked = linkOwnMaterial(stockOf(), option, at(1), 'link');
  // The material just linked is the last of the catalog.
  const bar = { materialId: linked.items.at(-1)?.id ?? '', presentation: 'Barra', unitPrice: 1, currency: 'MXN' };
  // The identifier of a supplier comes from the time at which it is saved, so this must be the
  // same hour as in the call below.
  const supplierId = `supplier:${at(1)}`;
  const supplied = saveSupplierMaterialOffer(
    saveInventorySupplier(linked, { name: 'Aluminios' }, at(1)),
    supplierId,
    { ...bar, leadTimeDays: null, lengthCm: offered },
    at(2),
  );
  // Two cuts of 290 find room on a bar of 600, but not on one of 580.
  const customLineBundle = fixtureBundle({ line, baseCm: 290 });
  const sold = sampleQuotation({ piezas: [samplePiece({ producto: 'custom_line', customLineBundle })] });
  const approved = createQuotationWorkOrder(supplied, sold, at(3));
  const barsToBuy = (state: typeof approved) =>
    buildPurchaseCandidates(state).filter(({ materialId }) => materialId === bar.materialId);
  // The purchase is made from candidates, so their identifiers are read before ordering.
  const ids = barsToBuy(approved).map(({ id }) => id);
  const ordered = createPurchaseOrder(approved, supplierId, ids, '', at(4));

  // The correction has to fall between order and receipt: the purchase line is still open here,
  // and its length may still change when the supplier offers none of its own.
  const corrected = updateOwnBarLengths(ordered, setCustomBuilderBarLength(line, 580), at(5));
  const { id: purchaseId = '', lines = [] } = corrected.purchases[0] ?? {};
  const receipt = { purchaseId, lineId: lines[0]?.id ?? '', quantity: 1, location: '' };
  const received = receivePurchaseLine(corrected, receipt, at(6));
  expect(received.lots).toMatchObject([{ lengthCm }]);
  expect(barsToBuy(received)).toHaveLength(missing);
  // What has come was as long as its order says.
  expect(updateOwnBarLengths(received, setCustomBuilderBarLength(line, 570), at(7)).purchases).toEqual(
    received.purchases,
  );
});

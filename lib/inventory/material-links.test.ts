import { expect, test } from 'vitest';
import { setCustomBuilderBarLength } from '@/lib/custom-lines/builder/profiles';
import { fixtureLine, usageOf } from '@/lib/custom-lines/line-fixture';
import { fixtureBundle } from '@/lib/custom-lines/piece/bundle-fixture';
import { buildPurchaseCandidates } from '@/lib/purchases/candidates';
import { samplePiece, sampleQuotation } from '@/lib/quote/quotation-fixture';
import { DEFAULT_SETTINGS } from '@/lib/settings/defaults';
import { buildCustomInventorySourceOptions } from './custom-sources';
import { at, stockOf } from './inventory-fixture';
import { linkOwnMaterial, updateOwnBarLengths } from './material-links';
import { createQuotationWorkOrder } from './work-orders/work-orders';

test('a line whose bars got shorter has enough of them bought, also for what was sold before', () => {
  const line = fixtureLine({ profileUsages: [usageOf('marco')] });
  const other = { ...line, id: 'other' };
  const stock = buildCustomInventorySourceOptions([line, other], DEFAULT_SETTINGS).reduce(
    (state, option) => linkOwnMaterial(state, option, at(1), option.sourceKey),
    stockOf(),
  );
  // Two cuts of 295: with the head and the saw they need 595.6.
  const customLineBundle = fixtureBundle({ line, baseCm: 295 });
  const piece = { producto: 'custom_line', linea: 'linea_personalizada', panelFillType: 'plastico' } as const;
  const sold = sampleQuotation({ piezas: [samplePiece({ ...piece, customLineBundle })] });
  const barsToBuy = (state: typeof stock) =>
    buildPurchaseCandidates(state)
      .filter(({ trackingMode }) => trackingMode === 'linear_lots')
      .map(({ quantity }) => quantity);
  const ordered = createQuotationWorkOrder(stock, sold, at(2));
  expect(barsToBuy(ordered)).toEqual([1]);

  const corrected = updateOwnBarLengths(ordered, setCustomBuilderBarLength(line, 580), at(3));
  expect(barsToBuy(corrected)).toEqual([2]);
  const lengths = corrected.items.slice(-6).map(({ defaultLengthCm }) => defaultLengthCm);
  expect(lengths).toEqual([580, 580, 580, 600, 600, 600]);
  expect(updateOwnBarLengths(corrected, setCustomBuilderBarLength(line, 580), at(4))).toBe(corrected);
});

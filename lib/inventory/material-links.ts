import { barLengthsOf } from '@/lib/custom-lines/bar-parameters';
import type { CustomLineDefinitionV2 } from '@/lib/custom-lines/types';
import type { IsOver } from '@/lib/quote/finished-quotations';
import { joined } from '@/lib/records/joined';
import { rememberLast } from '@/lib/records/remember-last';
import { withEntry } from '@/lib/records/with-entry';
import { addManualCatalogItem, createManualInventoryItem } from './catalog-items';
import { isOpenLine } from './incoming/on-the-way';
import type { PurchaseLine } from './purchase-types';
import { takeLinkedMaterial } from './reservations/take-linked-material';
import { inventorySourceKey, ownSourceOfKey } from './source-key';
import type {
  CustomInventorySourceOption,
  InventoryItem,
  InventoryMaterialLink,
  InventorySource,
  InventoryState,
} from './types';

/** The material that covers a need: the one that the user linked, else the one that was built from the same source. */
export function resolveLinkedMaterialId(
  source: InventorySource,
  items: readonly InventoryItem[],
  links: readonly InventoryMaterialLink[],
): string | null {
  return materialIdsByKey(items, links).get(inventorySourceKey(source)) ?? null;
}

/** An order asks for hundreds of sources in a row, and the catalog has a thousand materials. */
const materialIdsByKey = rememberLast((items: readonly InventoryItem[], links: readonly InventoryMaterialLink[]) => {
  const active = items.filter((item) => item.active);
  const activeIds = new Set(active.map(({ id }) => id));
  // Of equal keys the first material counts, and a link counts more than any.
  return new Map<string | null, string>([
    ...active.map(({ sourceKey, id }) => [sourceKey, id] as const).toReversed(),
    ...links
      .filter(({ materialId }) => activeIds.has(materialId))
      .map((link) => [link.sourceKey, link.materialId] as const),
  ]);
});

/**
 * Says which material covers a source from now on, also to the orders that wait for it. A source that is linked already
 * keeps its link's id.
 */
export function setInventoryMaterialLink(
  state: InventoryState,
  source: InventorySource,
  materialId: string,
  updatedAt: string,
  linkId: string,
  isOver: IsOver = () => false,
): InventoryState {
  if (!state.items.some((item) => item.id === materialId && item.active)) {
    throw new Error('El artículo de inventario no existe o está inactivo.');
  }
  const sourceKey = inventorySourceKey(source);
  const earlier = state.links.find((link) => link.sourceKey === sourceKey);
  const link: InventoryMaterialLink = {
    id: earlier?.id ?? linkId,
    sourceKey,
    source,
    materialId,
    createdAt: earlier?.createdAt ?? updatedAt,
    updatedAt,
  };
  const links = withEntry(state.links, earlier, link);
  return takeLinkedMaterial({ ...state, updatedAt, links }, link, isOver);
}

/** Begins the id of a material that was made from a profile or the hardware of a custom line; the source's key follows. */
const MADE_FROM = 'manual:';

/** Makes a material of its own for a profile or the hardware of a custom line. Pressed twice, it still makes one. */
export function linkOwnMaterial(
  state: InventoryState,
  option: CustomInventorySourceOption,
  updatedAt: string,
  linkId: string,
  isOver: IsOver = () => false,
): InventoryState {
  const { materialName, lineName, finishName, defaultLengthCm } = option;
  const id = `${MADE_FROM}${option.sourceKey}`;
  const name = joined([materialName, lineName, finishName]);
  const material =
    option.source.kind === 'custom_hardware'
      ? createManualInventoryItem(id, name, 'hardware', 'units')
      : createManualInventoryItem(id, name, 'profile', 'linear_lots', defaultLengthCm);
  const stocked = state.items.some((item) => item.id === id) ? state : addManualCatalogItem(state, material, updatedAt);
  return setInventoryMaterialLink(stocked, option.source, id, updatedAt, linkId, isOver);
}

/**
 * Gives the materials that were made from a line's profiles the bars that it has now: bars are bought and entered by their
 * material's length, which no screen changes. Not for a draft, whose length may be half typed.
 */
export function updateOwnBarLengths(
  state: InventoryState,
  line: CustomLineDefinitionV2,
  updatedAt: string,
): InventoryState {
  const lengths = barLengthsOf(line);
  return state.items.reduce((changed, item) => {
    const source = item.id.startsWith(MADE_FROM) ? ownSourceOfKey(item.id.slice(MADE_FROM.length)) : null;
    const isOfLine = source?.kind === 'custom_profile' && source.lineId === line.id;
    const lengthCm = isOfLine ? lengths.get(source.profileId) : undefined;
    const isCorrected = lengthCm !== undefined && lengthCm !== item.defaultLengthCm;
    return isCorrected ? withBarLength(changed, item, lengthCm, updatedAt) : changed;
  }, state);
}

/** Bars that are still to come get it as well, but for those that their supplier sells in a length of its own. */
function withBarLength(
  state: InventoryState,
  item: InventoryItem,
  lengthCm: number,
  updatedAt: string,
): InventoryState {
  const inEarlierLength = (bars: { materialId: string | null; lengthCm?: number }) =>
    bars.materialId === item.id && bars.lengthCm === item.defaultLengthCm;
  const sellers = state.suppliers.filter(({ offers }) => offers.some(inEarlierLength));
  const keepLength = new Set(sellers.map(({ id }) => id));
  const purchases = state.purchases.map((purchase) => {
    if (keepLength.has(purchase.supplierId)) return purchase;
    const isCorrected = (line: PurchaseLine) => inEarlierLength(line) && isOpenLine(purchase, line);
    return { ...purchase, lines: purchase.lines.map((line) => (isCorrected(line) ? { ...line, lengthCm } : line)) };
  });
  const items = withEntry(state.items, item, { ...item, defaultLengthCm: lengthCm });
  return { ...state, updatedAt, items, purchases };
}

import { joined } from '@/lib/records/joined';
import { rememberLast } from '@/lib/records/remember-last';
import { withEntry } from '@/lib/records/with-entry';
import { addManualCatalogItem, createManualInventoryItem } from './catalog-items';
import { takeLinkedMaterial } from './reservations/take-linked-material';
import { inventorySourceKey } from './source-key';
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
  finishedQuotations: ReadonlySet<string>,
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
  return takeLinkedMaterial({ ...state, updatedAt, links }, link, finishedQuotations);
}

/** Makes a material of its own for a profile or the hardware of a custom line. Pressed twice, it still makes one. */
export function linkOwnMaterial(
  state: InventoryState,
  option: CustomInventorySourceOption,
  updatedAt: string,
  linkId: string,
  finishedQuotations: ReadonlySet<string>,
): InventoryState {
  const { materialName, lineName, finishName, defaultLengthCm } = option;
  const id = `manual:${option.sourceKey}`;
  const name = joined([materialName, lineName, finishName]);
  const material =
    option.source.kind === 'custom_hardware'
      ? createManualInventoryItem(id, name, 'hardware', 'units')
      : createManualInventoryItem(id, name, 'profile', 'linear_lots', defaultLengthCm);
  const stocked = state.items.some((item) => item.id === id) ? state : addManualCatalogItem(state, material, updatedAt);
  return setInventoryMaterialLink(stocked, option.source, id, updatedAt, linkId, finishedQuotations);
}

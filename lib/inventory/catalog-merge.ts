import { isoNow } from '@/lib/records/iso-now';
import { sameJson } from '@/lib/records/same-json';
import type { InventoryItem, InventoryMaterialLink, InventoryState } from './types';

type Items = readonly InventoryItem[];

/**
 * The record with the materials of the present settings. What the workshop set on a material stays, and so do those
 * that the settings no longer have: their stock still lies there.
 */
export function mergeSystemCatalog(
  state: InventoryState,
  catalog: Items,
  updatedAt: string = isoNow(),
): InventoryState {
  const storedAs = findStored(state.items, catalog);
  const found = new Set(storedAs.values());
  const ids = new Set(state.items.map(({ id }) => id));
  const items = [
    ...catalog.map((item) => {
      const { id, alias, active } = storedAs.get(item) ?? { ...item, id: freeId(item.id, ids) };
      return { ...item, id, alias, active };
    }),
    ...withoutTwins(
      state.items.filter((item) => !found.has(item)),
      catalog,
    ),
  ];
  const links = withEarlierNames(state.links, storedAs, catalog, updatedAt);
  return sameJson([items, links], [state.items, state.links]) ? state : { ...state, updatedAt, items, links };
}

/**
 * The materials of the catalog that are stored, each with its stored form. Hardware is known by the rows of the settings
 * that name it: given another name, it keeps its stock and its suppliers' prices. What several rows share stays with
 * those that still use the name.
 */
function findStored(stored: Items, catalog: Items): ReadonlyMap<InventoryItem, InventoryItem> {
  // Of equal names and rows the first counts: what the settings still have stands first.
  const byName = new Map(stored.map((item) => [item.sourceKey, item] as const).toReversed());
  const byRow = new Map(
    stored.flatMap((item) => (item.hardwareRows ?? []).map((row) => [row, item] as const)).toReversed(),
  );
  const storedAs = new Map<InventoryItem, InventoryItem>();
  const left = new Set(stored);
  const find = (search: (item: InventoryItem) => InventoryItem | undefined) => {
    for (const item of catalog) {
      const form = storedAs.has(item) ? undefined : search(item);
      if (form && left.delete(form)) storedAs.set(item, form);
    }
  };
  find((item) => {
    const named = byName.get(item.sourceKey);
    return named && sharesRow(named, item) ? named : undefined;
  });
  find(({ hardwareRows = [] }) => hardwareRows.map((row) => byRow.get(row)).find((form) => form && left.has(form)));
  // A row that was deleted and entered anew.
  find(({ sourceKey }) => byName.get(sourceKey));
  return storedAs;
}

/** Only hardware has rows, and what an earlier version stored has none yet. */
const sharesRow = (stored: InventoryItem, { hardwareRows = [] }: InventoryItem): boolean =>
  !stored.hardwareRows || stored.hardwareRows.some((row) => hardwareRows.includes(row));

/** The id says the first name of a material. Another that has this name now needs an id of its own. */
function freeId(id: string, taken: ReadonlySet<string>): string {
  return taken.has(id) ? freeId(`${id}:2`, taken) : id;
}

/**
 * The materials that the settings have lost, named apart from those that have their name now: of two equal ones nobody
 * knows which lies in the rack. What the workshop added itself keeps its name.
 */
function withoutTwins(lost: Items, catalog: Items): InventoryItem[] {
  const current = new Set(catalog.map(({ canonicalName }) => canonicalName));
  const taken = new Set([...current, ...lost.map(({ canonicalName }) => canonicalName)]);
  return lost.map((item) => {
    if (!item.system || !current.has(item.canonicalName)) return item;
    const canonicalName = freeName(item.canonicalName, taken);
    taken.add(canonicalName);
    return { ...item, canonicalName };
  });
}

const freeName = (name: string, taken: ReadonlySet<string>): string =>
  taken.has(name) ? freeName(`${name} · Anterior`, taken) : name;

/** Quotations go on asking for hardware by the name that it had: a link leads there, until a row has that name again. */
function withEarlierNames(
  links: readonly InventoryMaterialLink[],
  storedAs: ReadonlyMap<InventoryItem, InventoryItem>,
  catalog: Items,
  updatedAt: string,
): InventoryMaterialLink[] {
  const names = new Set(catalog.map(({ sourceKey }) => sourceKey));
  const linked = new Set(links.filter((link) => !isOfEarlierName(link)).map(({ sourceKey }) => sourceKey));
  const dates = { createdAt: updatedAt, updatedAt };
  const renamed = [...storedAs].flatMap(([item, { id, source, sourceKey }]) =>
    source && sourceKey && sourceKey !== item.sourceKey && !linked.has(sourceKey)
      ? [{ id: `${EARLIER_NAME}${sourceKey}`, sourceKey, source, materialId: id, ...dates }]
      : [],
  );
  const byName = new Map([...links, ...renamed].map((link) => [link.sourceKey, link]));
  return [...byName.values()].filter((link) => !isOfEarlierName(link) || !names.has(link.sourceKey));
}

const EARLIER_NAME = 'renamed:';

/** All other links were made by the workshop, and hold whatever the settings say. */
const isOfEarlierName = ({ id }: InventoryMaterialLink): boolean => id.startsWith(EARLIER_NAME);

/*
 * Checks how settings become stock materials, and how a stored inventory takes over changed
 * settings. The catalog tests replace single fields of DEFAULT_SETTINGS; the link tests put manual
 * bars beside a profile of a custom line. The hardware tests fold several settings through
 * mergeSystemCatalog, where each result is the state that the next merge starts from. Words such
 * as 'then', 'first' and 'now' stand in the date fields, so a comparison shows which step wrote a
 * record.
 */
import { describe, expect, test } from 'vitest';
import { fixtureLine } from '@/lib/custom-lines/line-fixture';
import { DEFAULT_SETTINGS } from '@/lib/settings/defaults';
import type { AppSettings, HardwareTemplate } from '@/lib/settings/types';
import { buildStandardMaterialCatalog } from './catalog';
import { createManualInventoryItem, updateCatalogAlias } from './catalog-items';
import { mergeSystemCatalog } from './catalog-merge';
import { buildCustomInventorySourceOptions } from './custom-sources';
import { createEmptyInventoryState } from './empty-state';
import { isManualOnlyHardwareName } from './hardware-names';
import { linkOwnMaterial, resolveLinkedMaterialId, setInventoryMaterialLink } from './material-links';
import type { InventorySource, InventoryState } from './types';

/**
 * The spread is shallow: a field given here replaces the whole default table. The map keeps the
 * order of the catalog, which the expected lists below rely on.
 */
const catalogOf = (settings: Partial<AppSettings>) =>
  new Map(buildStandardMaterialCatalog({ ...DEFAULT_SETTINGS, ...settings }).map((item) => [item.id, item]));

test('a fixed panel takes the bars of its line, and a consumable is one material, whichever line lists it', () => {
  // A price of 0 still makes a material, since finishesOf reads the keys and not the prices. With
  // two finishes the row is not taken for a full four-finish row, so no further bars are added.
  const row = { 'Riel #5: ancho': { natural: 0, blanco: 12 } };
  const catalog = catalogOf({ perfilesAluminio2pulg: row, perfilesFija2pulg: row, perfilesCompuesto2pulg: {} });
  const rails = [...catalog.values()].filter(({ canonicalName }) => canonicalName.startsWith('Riel #5'));
  // Two tables with the same row would give four bars; equal ids leave two. Blanco comes first
  // because the catalog is sorted by name, though the row lists natural first.
  expect(rails).toMatchObject([
    {
      id: 'material:standard-profile:aluminio_2pulg:Riel%20%235%3A%20ancho:blanco',
      canonicalName: 'Riel #5: ancho · Línea Nacional 2 pulgadas · Blanco',
      trackingMode: 'linear_lots',
      defaultLengthCm: 610,
    },
    { canonicalName: 'Riel #5: ancho · Línea Nacional 2 pulgadas · Natural' },
  ]);

  const silicone = [...catalog.values()].filter(({ canonicalName }) => canonicalName.startsWith('Silicón'));
  expect(silicone).toMatchObject([
    { id: 'material:standard-hardware:universal:Silic%C3%B3n', canonicalName: 'Silicón · Universal' },
  ]);
  // The number of glass types times the number of thicknesses, so it changes with either list.
  expect([...catalog.values()].filter(({ category }) => category === 'glass')).toHaveLength(64);
  expect(catalog.get('material:duela:double:nogal')?.canonicalName).toBe('Duela doble vista · Nogal');
});

test('what a slip left in the settings costs no other material', () => {
  const catalog = catalogOf({
    perfilesSerie50: null as never,
    perfilesSerie80: { Riel: 5 as never, 'Marco \ud83d': { oro: 1 } },
    aluminumFinishes: undefined as never,
  });
  // A lone surrogate cannot be percent-encoded and would make encodeURIComponent throw; the id
  // holds the replacement character instead. Without a list of finishes, the name ends in the bare
  // finish id.
  expect(catalog.get('material:standard-profile:serie_80:Marco%20%EF%BF%BD:oro')?.canonicalName).toMatch(/ · oro$/);
});

test.each([
  ['Kilos de VINIL', true],
  ['Metros de felpa ', true],
  ['Carretilla', false],
])('whether "%s" is booked by hand: %s', (name, expected) => {
  expect(isManualOnlyHardwareName(name)).toBe(expected);
});

const bar = createManualInventoryItem('manual:1', ' Marco 70 ', 'profile', 'linear_lots', 600);
/**
 * Differs from the first bar in its id alone, so only a link can decide between the two.
 */
const other = { ...bar, id: 'manual:2' };

test('a profile of a custom line takes the bars that it is linked to, while the workshop keeps them', () => {
  const [option] = buildCustomInventorySourceOptions([fixtureLine()], DEFAULT_SETTINGS);
  const source = option?.source as InventorySource;
  const empty = { ...createEmptyInventoryState('then'), items: [bar, other] };
  const resolve = ({ items, links }: typeof empty) => resolveLinkedMaterialId(source, items, links);
  expect(resolve(empty)).toBeNull();

  const linked = setInventoryMaterialLink(empty, source, bar.id, 'first', 'link:1');
  // Linking the same source again moves the existing link: it keeps its id and creation date, and
  // 'link:2' goes unused.
  const moved = setInventoryMaterialLink(linked, source, other.id, 'second', 'link:2');
  expect([resolve(linked), resolve(moved)]).toEqual([bar.id, other.id]);
  expect(moved.links).toMatchObject([{ id: 'link:1', createdAt: 'first', updatedAt: 'second' }]);

  const own = { ...bar, id: 'own', sourceKey: option?.sourceKey ?? '' };
  // The link now leads to an inactive material and resolves to null. An item that carries the
  // profile's own source key is found all the same, and a new link to the inactive one is refused.
  const retired = { ...moved, items: [bar, { ...other, active: false }] };
  expect(resolve(retired)).toBeNull();
  expect(resolve({ ...retired, items: [...retired.items, own] })).toBe('own');
  expect(() => setInventoryMaterialLink(retired, source, other.id, 'third', 'link:3')).toThrow('está inactivo');
});

test('a profile gets one material of its own, however often that is asked for', () => {
  const [option] = buildCustomInventorySourceOptions([fixtureLine()], DEFAULT_SETTINGS);
  if (!option) throw new Error('The line has no profile.');
  const once = linkOwnMaterial(createEmptyInventoryState('then'), option, 'first', 'link:1');
  const twice = linkOwnMaterial(once, option, 'second', 'link:2');
  // Only the items are compared here; the second call passes another date and link id, and neither
  // may lead to a second material.
  expect(twice.items).toEqual(once.items);
  expect(once.items).toMatchObject([{ canonicalName: 'Perfil marco · Corrediza 70 · Natural', defaultLengthCm: 600 }]);
  expect(resolveLinkedMaterialId(option.source, twice.items, twice.links)).toBe(`manual:${option.sourceKey}`);
});

test('new settings rename a material, and leave it the workshop’s own name and its place in stock', () => {
  const [item] = buildStandardMaterialCatalog(DEFAULT_SETTINGS);
  if (!item) throw new Error('The catalog is empty.');
  const stored = { ...createEmptyInventoryState('then'), items: [bar, { ...item, active: false }] };
  const named = updateCatalogAlias(stored, item.id, ' Del rack A ', 'then');
  const renamed = { ...item, canonicalName: 'Otro nombre' };
  // The catalog comes first and what it does not name follows, so the bar moves behind the
  // material.
  expect(mergeSystemCatalog(named, [renamed], 'now')).toEqual({
    ...stored,
    updatedAt: 'now',
    items: [{ ...renamed, alias: 'Del rack A', active: false }, bar],
  });
  // With an empty catalog the items stay as they are, and toBe demands the very same object: an
  // unchanged merge must not write a new date.
  expect(mergeSystemCatalog(named, [], 'now')).toBe(named);
});

describe('hardware that gets another name in the settings', () => {
  const first = DEFAULT_SETTINGS.herrajes2Pulg;
  const ROLLER = 'material:standard-hardware:nacional_2:Carretilla';
  /** The list of 2-inch windows with these names in place of the usual ones. */
  const named = (names: Record<string, string>, ...more: HardwareTemplate[]): HardwareTemplate[] =>
    [...first, ...more].map((row) => ({ ...row, nombre: names[row.nombre] ?? row.nombre }));
  // Starts from an empty inventory and merges list after list. The date is the same in each merge,
  // so two paths with the same outcome compare equal.
  const after = (...lists: HardwareTemplate[][]) =>
    lists.reduce(
      (state, herrajes2Pulg) =>
        mergeSystemCatalog(state, buildStandardMaterialCatalog({ ...DEFAULT_SETTINGS, herrajes2Pulg }), 'now'),
      createEmptyInventoryState('then'),
    );
  const materialOf = ({ items, links }: InventoryState, hardwareName: string, family = 'nacional_2') =>
    resolveLinkedMaterialId({ kind: 'standard_hardware', family, hardwareName }, items, links);
  const strong = named({ Carretilla: 'Carretilla reforzada' });

  test('keeps its material, also for quotations that hold an earlier name', () => {
    const renamed = after([...first], strong, named({ Carretilla: 'Rodaja' }));
    for (const name of ['Carretilla', 'Carretilla reforzada', 'Rodaja']) expect(materialOf(renamed, name)).toBe(ROLLER);
    expect(renamed.items.filter(({ id }) => id === ROLLER)).toMatchObject([
      { canonicalName: 'Rodaja · Línea Nacional 2 pulgadas' },
    ]);
    expect(renamed.items).toHaveLength(after([...first]).items.length);
    // Only items are compared: after the way back, a link for the name used in between remains.
    expect(after([...first], strong, [...first]).items).toEqual(after([...first]).items);
    expect(after([...first], strong)).toEqual(after([...first], strong, strong));
  });

  test('leaves its old name to another row, with a material of its own', () => {
    const plain = { nombre: 'Carretilla', cantidadBase: 2, precioDefault: 9, claveTecnica: 'manual:a:1' };
    const state = after([...first], strong, [...strong, plain]);
    expect(materialOf(state, 'Carretilla reforzada')).toBe(ROLLER);
    // The renamed material still holds the id made from its first name, so freeId appends ':2' for
    // the new row.
    expect(materialOf(state, 'Carretilla')).toBe(`${ROLLER}:2`);
    expect(after([...first], strong, [...strong, plain], [...strong, plain])).toEqual(state);
    // Both changed at once, before anybody looked at the stock.
    expect(after([...first], [...strong, plain]).items).toEqual(state.items);
  });

  test('takes the name of one that was deleted, which is listed as the earlier one', () => {
    const latches = (names: Record<string, string>) =>
      Object.entries(names).map(([claveTecnica, nombre]) => ({
        nombre,
        claveTecnica,
        cantidadBase: 1,
        precioDefault: 9,
      }));
    // In the second list b takes the name of the deleted a, and in the third c takes it from b.
    // Each time the row key leads the survivor to its own stored material before the name is
    // tried.
    const lists = [
      latches({ a: 'Pestillo', b: 'Pestillo nuevo', c: 'Pestillo corto' }),
      latches({ b: 'Pestillo', c: 'Pestillo corto' }),
      latches({ c: 'Pestillo' }),
    ];
    const state = after(...lists);
    const label = 'Pestillo · Línea Nacional 2 pulgadas';
    // The order is c, b, a. When b loses its name, a already holds 'Anterior', so b gets the
    // suffix twice while a stays unchanged.
    expect(state.items.filter(({ id }) => id.includes('Pestillo')).map(({ canonicalName }) => canonicalName)).toEqual([
      label,
      `${label} · Anterior · Anterior`,
      `${label} · Anterior`,
    ]);
    expect(after(...lists, latches({ c: 'Pestillo' }))).toEqual(state);
  });

  test('loses no link that the workshop made', () => {
    const source = { kind: 'standard_hardware', family: 'nacional_2', hardwareName: 'Carretilla' } as const;
    const linked = setInventoryMaterialLink(
      { ...after([...first]), items: [...after([...first]).items, bar] },
      source,
      bar.id,
      'then',
      'link:1',
    );
    // Under the second list the name is an earlier one, yet no 'renamed:' link may replace the one
    // to the bar.
    for (const herrajes2Pulg of [[...first], strong]) {
      const catalog = buildStandardMaterialCatalog({ ...DEFAULT_SETTINGS, herrajes2Pulg });
      expect(mergeSystemCatalog(linked, catalog, 'now').links).toEqual(linked.links);
    }
  });

  test('leaves what it shared to the rows that still use the name', () => {
    // Only the 2-inch list changes. The other lists still share a row with the stored silicone and
    // claim it first, so the renamed row finds it gone and gets a new material.
    const state = after([...first], named({ Silicón: 'Silicón neutro' }));
    expect(materialOf(state, 'Silicón', 'universal')).toBe('material:standard-hardware:universal:Silic%C3%B3n');
    expect(materialOf(state, 'Silicón neutro')).toBe('material:standard-hardware:nacional_2:Silic%C3%B3n%20neutro');
  });
});

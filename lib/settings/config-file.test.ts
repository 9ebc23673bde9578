/*
 * Runs export and import against a key-value store in memory, then looks both at what the import
 * returns and at what is stored afterwards. The memories are reset before each test, since
 * settings saved by one would otherwise show up in the next.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { memoryFiles } from '@/lib/platform/files/index.memory';
import { memoryKeyValue } from '@/lib/platform/key-value/index.memory';
import { exportConfigJson, importConfigJson } from './config-file';
import { readSettings, saveSettings } from './settings-store';

beforeEach(() => {
  memoryKeyValue.reset();
  memoryFiles.reset();
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
});

test('an export carries every setting back, but for the logo, whose picture no file holds', async () => {
  await saveSettings({ precioClaro: 321, pdfNombreEmpresa: 'Vidrios Ñandú' });
  const mine = await readSettings();
  const text = await exportConfigJson();
  expect(text).toMatch(/^{\n {2}"version": 2,\n {2}"app": "TolvarinescaOrbe",\n {2}"type": "configuracion",\n/);

  const logoUri = 'file:///documents/company_logo.jpg';
  const combo = { id: 'lam2', capas: [3, 3], precio: 350 };
  // Saved after the export, so the import has to empty the glass prices and the combos again, yet
  // leave the logo alone.
  await saveSettings({ logoUri, preciosVidrio: { claro: { 6: 999 } }, laminadoCombos: [combo] });
  // These prices came after the export, which has none yet.
  const settings = { ...mine, logoUri, preciosVidrio: {}, laminadoCombos: [] };
  // One less than the exported fields, because cleaning drops the logo. The two emptied fields
  // aren't counted either.
  expect(await importConfigJson(text)).toEqual({ fieldsImported: Object.keys(mine).length - 1, settings });
  expect(await readSettings()).toEqual(settings);
});

test('a bare record changes its own fields alone, also while another save is under way', async () => {
  // Both changes start before either has ended: an import that worked on an older copy would lose
  // the 77 or the glass price.
  const [, counts] = await Promise.all([
    saveSettings({ precioTintex: 77, preciosVidrio: { claro: { 6: 320 } } }),
    importConfigJson('{"precioClaro":5,"precioFiltrasol":-1}'),
  ]);
  // The price of -1 is left out, so one field counts.
  expect(counts.fieldsImported).toBe(1);
  expect(await readSettings()).toMatchObject({
    precioClaro: 5,
    precioTintex: 77,
    preciosVidrio: { claro: { 6: 320 } },
  });
});

test('an early file prices the hardware of both national windows, though the device has a list for each', async () => {
  const herrajesNacional = [{ nombre: 'Carretilla', cantidadBase: 2, precioDefault: 61 }];
  const { settings } = await importConfigJson(JSON.stringify({ precioClaro: 5, herrajesNacional }));
  // The single old list fills both, and each line gets the key of the catalog that it went to.
  expect([settings.herrajes2Pulg[0], settings.herrajes3Pulg[0]]).toMatchObject([
    { precioDefault: 61, claveTecnica: 'nacional-2p:Carretilla:0' },
    { precioDefault: 61, claveTecnica: 'nacional-3p:Carretilla:0' },
  ]);
});

test("a file keeps this device's own finishes, in which its custom lines are priced", async () => {
  const finish = (id: string, name: string) => ({ id, name, swatchHex: '#808080', renderHex: '#808080' });
  await saveSettings({ aluminumFinishes: [finish('custom_oro', 'Oro'), finish('custom_bronce', 'Bronce')] as never });
  const aluminumFinishes = [finish('custom_oro', 'Oro viejo')];
  const { settings } = await importConfigJson(JSON.stringify({ precioClaro: 5, aluminumFinishes }));
  // The first eight are the system's. Behind them the file's entries come before the device's, and
  // the first of an id wins: "Oro viejo" replaces "Oro", while "Bronce" stays.
  expect(settings.aluminumFinishes.slice(8).map(({ name }) => name)).toEqual(['Oro viejo', 'Bronce']);
});

// In turn: no record, a list, a record without `precioClaro`, a text cut short, and an export of
// another type, which is refused although its settings hold a price.
test.each([
  'null',
  '[{"precioClaro":5}]',
  '{"precioTintex":5}',
  '{"precioClaro":5,',
  '{"app":"TolvarinescaOrbe","type":"historial","settings":{"precioClaro":5}}',
])('%s is no configuration', async (text) => {
  await expect(importConfigJson(text)).rejects.toThrow('Asegúrate de seleccionar un archivo de configuración');
});

test('what can not be read or written is not called done', async () => {
  // With writes refused, the import fails with its own message; with reads refused, the error of
  // the store comes through.
  memoryKeyValue.refuse((operation) => operation === 'set');
  await expect(importConfigJson('{"precioClaro":5}')).rejects.toThrow('No se pudo guardar la configuración.');
  memoryKeyValue.refuse((operation) => operation === 'get');
  await expect(exportConfigJson()).rejects.toThrow('refuses');
  await expect(importConfigJson('{"precioClaro":5}')).rejects.toThrow('refuses');
  expect(memoryKeyValue.writes).toEqual([]);
});

/*
 * Runs the app state over key-value storage, files and alerts in memory, so that a test can
 * compare what is shown, stored and announced. A state begins on the defaults, start() loads the
 * settings and then the history, and changes go through app.operations. The inventory and purchase
 * steps are replaced by stubs that answer with text, which the mocked changeOperations collects in
 * one shared array. Two states over the same storage play two tabs of a browser, and a direct
 * saveSettings plays a change made elsewhere.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import type { QuotationStatus } from '@/lib/quote/types';
import type { Quotation } from '@/lib/quote/quotation';
import { memoryAlerts } from '@/lib/platform/alert/index.memory';
import { memoryFiles } from '@/lib/platform/files/index.memory';
import { memoryKeyValue } from '@/lib/platform/key-value/index.memory';
import { sampleQuotation } from '@/lib/quote/quotation-fixture';
import { DEFAULT_SETTINGS } from '@/lib/settings/defaults';
import { getProfessionalValue } from '@/lib/settings/professional';
import type { AppSettings } from '@/lib/settings/types';
import { loadHistory, persistHistory } from '@/lib/history/history-store';
import { readSettings, saveSettings } from '@/lib/settings/settings-store';
import { createAppState } from './app-state';
import { changeOperations } from './change-operations';
import { subscribeToPersistedSettings } from './persisted-settings';

// Vitest lifts these mocks above the imports, so app-state gets the stubs. Their factories run
// before this module's variables exist, so the behaviour that needs the operations array is set in
// beforeEach.
vi.mock('./change-operations', () => ({ changeOperations: vi.fn() }));
vi.mock('@/lib/inventory/reservations/reservations', () => ({
  fillShortages: (operations: unknown) => operations,
}));
vi.mock('@/lib/inventory/work-orders/start-production', () => ({
  // The text carries the status, which shows that the step is given the quotation with its new
  // status and not the old one.
  startQuotationProduction: (_: unknown, { id, status }: Quotation) => `produce ${id} ${status}`,
}));
vi.mock('@/lib/inventory/work-orders/work-orders', () => ({
  createQuotationWorkOrder: (_: unknown, { id, status }: Quotation) => `order ${id} ${status}`,
  cancelReadyQuotationWorkOrder: (_: unknown, id: string) => `cancel ${id}`,
  cancelDeletedQuotation: (_: unknown, id: string) => `delete ${id}`,
}));
vi.mock('@/lib/purchases/take-waiting-panes', () => ({
  // Puts the operations it was given in front, so the expected text proves that it ran on the
  // result of the production step.
  takeWaitingPanes: (operations: string, id: string) => `${operations}, panes ${id}`,
}));

const quotation = (id: string) => sampleQuotation({ id });
const SETTINGS_KEY = '@tolvarinesca_settings';

/** What was done to the operations record. */
let operations: unknown[] = [];

beforeEach(() => {
  memoryKeyValue.reset();
  memoryFiles.reset();
  memoryAlerts.reset();
  operations = [];
  vi.mocked(changeOperations).mockImplementation(async (_settings, change) => {
    // Runs the change at once on an empty record and keeps its result. An empty array therefore
    // means that changeOperations wasn't called at all.
    operations.push(change({} as never, () => false));
    return {} as never;
  });
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
});

async function startedApp() {
  const app = createAppState();
  await app.start();
  return app;
}

test('the app starts on the defaults, then shows settings before it has read the history', async () => {
  await saveSettings({ professionalSettings: { ...DEFAULT_SETTINGS.professionalSettings, 'n2.marco_vertical': 9 } });
  await persistHistory([quotation('1')]);
  const app = createAppState();
  // Checked before start(), so whoever draws the first screen gets usable settings, and
  // settingsReady tells that they aren't the stored ones yet.
  expect(app.current()).toEqual({ settings: DEFAULT_SETTINGS, settingsReady: false, history: [], isLoading: true });
  const seen: boolean[][] = [];
  // Notes both flags at each notice; the two expected entries show the settings arriving while the
  // history is still loading.
  app.subscribe(() => seen.push([app.current().settingsReady, app.current().isLoading]));
  await app.start();
  expect(seen).toEqual([
    [true, true],
    [true, false],
  ]);
  expect(app.current()).toMatchObject({ settings: await readSettings(), history: [quotation('1')] });
  // This function is given no settings, so the start must also have handed it the loaded ones.
  expect(getProfessionalValue('n2.marco_vertical')).toBe(9);
});

describe('a change of settings', () => {
  test('joins earlier ones at once, is saved after them and announced once', async () => {
    const app = await startedApp();
    const announced: AppSettings[] = [];
    const listener = (settings: AppSettings) => void announced.push(settings);
    subscribeToPersistedSettings(listener);
    // The same function a second time: it is still called once per save, and this one unsubscribe
    // ends both subscriptions.
    const unsubscribe = subscribeToPersistedSettings(listener);
    const changes = [
      app.operations.updateSettings({ porcentajeUtilidad: 50 }),
      app.operations.updateSettings(({ porcentajeUtilidad }) => ({ porcentajeMinimo: porcentajeUtilidad - 15 })),
    ];
    // Nothing was awaited since the calls, so the shown settings have to change synchronously.
    expect(app.current().settings).toMatchObject({ porcentajeUtilidad: 50, porcentajeMinimo: 35 });
    expect(await Promise.all(changes)).toEqual([true, true]);
    // One entry per save, in the order of the calls; the first still has the earlier minimum of
    // 30.
    expect(announced.map((each) => [each.porcentajeUtilidad, each.porcentajeMinimo])).toEqual([
      [50, 30],
      [50, 35],
    ]);
    unsubscribe();
    await app.operations.updateSettings({ precioClaro: 1 });
    expect(announced).toHaveLength(2);
    expect(await readSettings()).toMatchObject({ porcentajeUtilidad: 50, porcentajeMinimo: 35, precioClaro: 1 });
  });

  test('during the load is laid over the stored settings, not over the defaults', async () => {
    await saveSettings({ precioClaro: 321, precioTintex: 5 });
    const app = createAppState();
    // Made before start() has read anything. Laid over the defaults and saved, it would wipe the
    // stored 321.
    const early = app.operations.updateSettings({ precioTintex: 6 });
    await app.start();
    await early;
    expect(app.current().settings).toMatchObject({ precioClaro: 321, precioTintex: 6 });
    expect(await readSettings()).toMatchObject({ precioClaro: 321, precioTintex: 6 });
  });

  test('of another tab outlasts the start of this one', async () => {
    // Not awaited, so the save below falls into the load. A start that wrote back what it had read
    // could undo it.
    const starting = createAppState().start();
    await saveSettings({ precioClaro: 321 });
    await starting;
    expect(await readSettings()).toMatchObject({ precioClaro: 321 });
  });

  test('is laid over what another tab of the browser has stored meanwhile', async () => {
    const [one, other] = [await startedApp(), await startedApp()];
    await one.operations.updateSettings({ precioClaro: 321, precioTintex: 5 });
    // This tab last read the settings before the other one changed them. The function has to be
    // given the stored 5, not its own older value, to arrive at 6.
    await other.operations.updateSettings(({ precioTintex }) => ({ precioFiltrasol: precioTintex + 1 }));
    const expected = { precioClaro: 321, precioTintex: 5, precioFiltrasol: 6 };
    expect(other.current().settings).toMatchObject(expected);
    expect(await readSettings()).toMatchObject(expected);
  });

  test('of another tab shows when this one is in front again, under what could not be stored here', async () => {
    const app = await startedApp();
    await saveSettings({ precioClaro: 420, precioTintex: 5 });
    // Refuses writing the settings but not reading them, so the refresh further down can still
    // fetch the 420.
    memoryKeyValue.refuse((operation, key) => operation === 'set' && key === SETTINGS_KEY);
    await app.operations.updateSettings({ precioTintex: 6 });
    expect(app.current().settings.precioClaro).toBe(DEFAULT_SETTINGS.precioClaro);
    await app.refreshSettings();
    // The 420 comes from storage, while the 6 that couldn't be stored is kept on top of the stored
    // 5.
    expect(app.current().settings).toMatchObject({ precioClaro: 420, precioTintex: 6 });
    const seen = vi.fn();
    app.subscribe(seen);
    // Nothing has changed since the last refresh, so subscribers aren't called for nothing.
    await app.refreshSettings();
    expect(seen).not.toHaveBeenCalled();
  });

  test('that is not stored is told once, until a save succeeds, and by a button each time', async () => {
    const app = await startedApp();
    const announced = vi.fn();
    const unsubscribe = subscribeToPersistedSettings(announced);
    const update = (options = {}) => app.operations.updateSettings({ precioClaro: 1 }, options);
    const refuse = () => memoryKeyValue.refuse((operation, key) => operation === 'set' && key === SETTINGS_KEY);
    refuse();
    // Both changes fail, yet one alert is shown.
    expect([await update(), await update()]).toEqual([false, false]);
    expect(memoryAlerts.shown.map(({ title }) => title)).toEqual(['No se pudo guardar la configuración.']);
    memoryAlerts.press('OK');
    memoryKeyValue.refuse(() => false);
    // The successful save makes the next failure worth telling again.
    expect(await update()).toBe(true);
    refuse();
    await update();
    memoryAlerts.press('OK');
    // Closing the alert doesn't bring another: of the two failures since the last success one was
    // told, which makes two alerts in all.
    await update();
    expect(memoryAlerts.shown).toHaveLength(2);
    // With this option a failure is shown even though the same trouble was already told.
    await update({ tellEachFailure: true });
    expect(memoryAlerts.shown).toHaveLength(3);
    unsubscribe();
    // Whoever takes part in the cost reference shares saved prices only.
    expect(announced).toHaveBeenCalledTimes(1);
  });

  test('is stored after one failed read at the start', async () => {
    await saveSettings({ precioClaro: 321 });
    let reads = 0;
    // The counter comes last in the condition, so it counts reads of the settings alone; the first
    // fails and later ones succeed.
    memoryKeyValue.refuse((operation, key) => operation === 'get' && key === SETTINGS_KEY && ++reads === 1);
    const app = await startedApp();
    expect(await app.operations.updateSettings({ precioTintex: 1 })).toBe(true);
    expect(await readSettings()).toMatchObject({ precioClaro: 321, precioTintex: 1 });
  });

  test('never replaces settings that could not be read at the start, until an import has replaced them', async () => {
    await saveSettings({ precioClaro: 321 });
    // A copy, as the map itself goes on changing; it is compared below to prove that nothing was
    // written.
    const stored = new Map(memoryKeyValue.texts);
    memoryKeyValue.refuse((operation, key) => operation === 'get' && key === SETTINGS_KEY);
    const app = await startedApp();
    // Every read of the key is refused, so this value has to come from another place than that
    // key.
    expect(app.current().settings.precioClaro).toBe(321);
    memoryKeyValue.refuse(() => false);
    // Reading works again, but the state remembers the failed start: the change is shown and not
    // stored, since saving could destroy settings that were never read.
    expect(await app.operations.updateSettings({ precioTintex: 1 })).toBe(false);
    expect(app.current().settings.precioTintex).toBe(1);
    expect(memoryKeyValue.texts).toEqual(stored);

    const announced: AppSettings[] = [];
    const unsubscribe = subscribeToPersistedSettings((settings) => void announced.push(settings));
    // An import replaces the settings on purpose, so it may write where an ordinary change may
    // not. The text holds two settings, hence 2.
    expect(await app.operations.importSettings('{"precioClaro":5,"precioTintex":7}')).toBe(2);
    unsubscribe();
    // One announcement for the whole import, not one per setting.
    expect(announced).toEqual([app.current().settings]);
    expect(await app.operations.updateSettings({ precioFiltrasol: 9 })).toBe(true);
    const expected = { precioClaro: 5, precioTintex: 7, precioFiltrasol: 9 };
    expect(app.current().settings).toMatchObject(expected);
    expect(await readSettings()).toMatchObject(expected);
  });
});

// Both "pendiente" and "cancelado" withdraw a work order, "en_proceso" takes two steps within one
// change, and "entregado" doesn't touch the operations record.
test.each<[QuotationStatus, string[]]>([
  ['aprobado', ['order 1 aprobado']],
  ['en_proceso', ['produce 1 en_proceso, panes 1']],
  ['pendiente', ['cancel 1']],
  ['cancelado', ['cancel 1']],
  ['entregado', []],
])('status "%s" does to the operations record: %j', async (status, expected) => {
  await persistHistory([quotation('1')]);
  const app = await startedApp();
  await app.operations.updateQuotationStatus('1', status);
  // An id that isn't in the history is passed over without an error and adds nothing to the
  // operations.
  await app.operations.updateQuotationStatus('unknown', status);
  expect(operations).toEqual(expected);
  expect(app.current().history).toEqual([{ ...quotation('1'), status }]);
});

test('the shown history follows what is stored', async () => {
  const app = await startedApp();
  await app.operations.addQuotation(quotation('1'));
  await app.operations.addQuotation(quotation('2'));
  await app.operations.updateQuotation({ ...quotation('1'), fecha: '1/2/2026' });
  // The newest quotation comes first, and updating one leaves it in its place.
  expect(app.current().history).toEqual([quotation('2'), { ...quotation('1'), fecha: '1/2/2026' }]);
  await expect(app.operations.updateQuotation(quotation('9'))).rejects.toThrow('no existe');
  await app.operations.removeFromHistory('2');
  // Adding and updating quotations left no trace here; removing one is the first thing that
  // reaches the operations record.
  expect(operations).toEqual(['delete 2']);
  expect(app.current().history).toEqual([{ ...quotation('1'), fecha: '1/2/2026' }]);
});

test('what the history could not store is reported, and the operations record is left alone', async () => {
  await persistHistory([quotation('1')]);
  const { operations: change } = await startedApp();
  memoryKeyValue.refuse((operation) => operation === 'set');
  const changes = [
    change.addQuotation(quotation('2')),
    change.removeFromHistory('1'),
    change.updateQuotationStatus('1', 'aprobado'),
  ];
  for (const each of changes) await expect(each).rejects.toThrow('No se pudo guardar el historial.');
  // The history has to be stored before the operations record is touched; the other way round, a
  // failed save would leave work orders for a status that the quotation never got.
  expect(operations).toEqual([]);
  expect(await loadHistory()).toEqual([quotation('1')]);
});

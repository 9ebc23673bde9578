/*
 * Checks what a save writes from a sparse draft: fields missing from the draft follow the latest
 * settings, and emptied ones take a fixed fallback. The same calculation decides whether leaving
 * the page loses anything, so several cases turn on the value that would be saved rather than on
 * the text typed. The hardware tests cover lists, which are merged with the stored ones instead of
 * replacing them.
 */
import { describe, expect, test } from 'vitest';
import { DEFAULT_SETTINGS } from './defaults';
import {
  adjustsMargins,
  draftHardware,
  hasUnsaved,
  settingsToSave,
  withoutSaved,
  type SettingsDraft,
} from './settings-draft';
import type { AppSettings, HardwareTemplate } from './types';

/**
 * The standard minimum of 30 would be lifted to 35 by any save, so starting at 35 keeps that
 * change out of the other results.
 */
const SETTINGS: AppSettings = { ...DEFAULT_SETTINGS, porcentajeMinimo: 35 };

test('a save without changes changes only the national hardware, which takes over that of 3 inches', () => {
  const saved = { ...SETTINGS, ...settingsToSave(SETTINGS, {}) };
  expect(saved).toEqual({ ...SETTINGS, herrajesNacional: SETTINGS.herrajes3Pulg });
});

// An amount is read with the region in the same draft: "85.000" is 85 by default but 85,000 once
// Colombia is chosen. A lone "." isn't a number and falls back like an empty field, to the
// standard price, or to 0 for surcharges and planks.
test.each<[SettingsDraft, Partial<AppSettings>]>([
  [
    { precioTemplado: '1250.5', precioEsmerilado: '0' },
    { precioTemplado: 1250.5, precioEsmerilado: 0 },
  ],
  [
    { precioTemplado: '', precioPlastico70x180: '.' },
    { precioTemplado: 200, precioPlastico70x180: 350 },
  ],
  [{ precioColorNogal: '' }, { precioColorNogal: 0 }],
  [{ precioTemplado: '85.000' }, { precioTemplado: 85 }],
  [{ precioTemplado: '85.000', regionalConfig: { countryCode: 'CO', locale: 'es-CO' } }, { precioTemplado: 85_000 }],
  [
    { 'preciosDuelaSencilla.blanco': '', 'preciosDuelaSencilla.pino': '7' },
    { preciosDuelaSencilla: { ...SETTINGS.preciosDuelaSencilla, blanco: 0, pino: 7 } },
  ],
  [{ porcentajeIva: null }, { porcentajeIva: 16 }],
  [
    { regionalConfig: { currencyCode: 'USD' } },
    { regionalConfig: { ...SETTINGS.regionalConfig, currencyCode: 'USD' } },
  ],
  [
    { porcentajeIva: 0, ivaDefault: true },
    { porcentajeIva: 0, ivaDefault: true },
  ],
])('%j is saved as %j', (draft, expected) => {
  // The stored 1 and 8 differ from the standard 200 and 16, which proves that emptied fields
  // return to the standard and not to the latest value.
  expect(settingsToSave({ ...SETTINGS, precioTemplado: 1, porcentajeIva: 8 }, draft)).toMatchObject(expected);
});

test.each<[SettingsDraft, number, boolean]>([
  [{ porcentajeUtilidad: 30 }, 35, true],
  [{ porcentajeUtilidad: 90 }, 80, true],
  [{ porcentajeUtilidad: null }, 45, false],
  [{ porcentajeUtilidad: 50.5 }, 50.5, false],
])('margin %j becomes %d, and the user is told: %s', (draft, saved, told) => {
  // An emptied margin becomes the standard 45 before it is checked, so nothing is adjusted and the
  // user isn't told.
  expect(settingsToSave(SETTINGS, draft).porcentajeUtilidad).toBe(saved);
  expect(adjustsMargins(SETTINGS, draft)).toBe(told);
});

test('the standard minimum margin is raised by the first save', () => {
  expect(adjustsMargins(DEFAULT_SETTINGS, {})).toBe(true);
  expect(settingsToSave(DEFAULT_SETTINGS, {}).porcentajeMinimo).toBe(35);
});

test.each<[SettingsDraft, boolean]>([
  [{}, false],
  [{ precioTemplado: '200.0', ivaDefault: false, regionalConfig: { currencyCode: 'MXN' } }, false],
  [{ precioTemplado: '210' }, true],
  // A save makes 35 of the standard 30, whether it was typed or not.
  [{ porcentajeMinimo: 30 }, false],
  [{ porcentajeMinimo: 35 }, true],
])('leaving with %j typed loses something: %s', (draft, loses) => {
  // Margins are compared with the stored value as well as by outcome. A typed 35 would save the
  // same as an empty draft, yet it differs from the stored 30 and so counts as unsaved.
  expect(hasUnsaved(DEFAULT_SETTINGS, draft)).toBe(loses);
});

test('what is typed while a save is under way stays in the draft', () => {
  const saved: SettingsDraft = { precioTemplado: '5', precioInsulado: '6' };
  // Only a value identical to the saved one leaves the draft, so "66" stays although "6" was saved
  // for that field.
  expect(withoutSaved({ ...saved, precioInsulado: '66', precioMosquiteroM2: '7' }, saved)).toEqual({
    precioInsulado: '66',
    precioMosquiteroM2: '7',
  });
});

describe('hardware edited here, while an import replaced the stored list', () => {
  // The key is set from the first name, so a renamed row still carries its old key.
  const row = (name: string, precioDefault: number, more: Partial<HardwareTemplate> = {}): HardwareTemplate => ({
    nombre: name,
    claveTecnica: `clave:${name}`,
    cantidadBase: 1,
    precioDefault,
    ...more,
  });
  const before = [row('Carretilla', 10), row('Jaladera', 20), row('Propia', 30), row('Otra', 40)];

  test('keeps its own changes alone', () => {
    const [wheel, handle, own] = before as [HardwareTemplate, HardwareTemplate, HardwareTemplate];
    // Against `before`, this renames the first row, reprices the second, leaves Propia alone,
    // drops Otra and adds Nueva.
    const edited = [{ ...wheel, nombre: 'Carretilla doble' }, { ...handle, precioDefault: 25 }, own, row('Nueva', 5)];
    const herrajes4600 = [row('Carretilla', 11), row('Jaladera', 21), row('Otra', 41), row('Importada', 51)];
    // The renamed row takes the imported price 11, as its price wasn't edited here. Otra stays
    // deleted although the import repriced it, and Propia goes because the import lacks it and
    // nothing was changed in it.
    expect(draftHardware({ ...SETTINGS, herrajes4600 }, { before, edited }, 'herrajes4600')).toEqual([
      { ...row('Carretilla', 11), nombre: 'Carretilla doble' },
      row('Jaladera', 25),
      row('Nueva', 5),
      row('Importada', 51),
    ]);
  });
});

test('"Herrajes: 3 Pulgadas" is saved for the whole national line', () => {
  const edited = SETTINGS.herrajes3Pulg.map((item) => ({ ...item, precioDefault: 77 }));
  // `before` equals the stored list, so the merge yields the edited rows unchanged, and both
  // catalogs are filled from this one draft entry.
  const saved = settingsToSave(SETTINGS, { herrajes3Pulg: { before: SETTINGS.herrajes3Pulg, edited } });
  expect([saved.herrajesNacional, saved.herrajes3Pulg]).toEqual([edited, edited]);
});

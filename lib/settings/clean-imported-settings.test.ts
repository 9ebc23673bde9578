/*
 * Gives `cleanImportedSettings` whole exports, damaged fields and numbers written as text, and
 * compares what remains. An unusable field has to be missing from the result, not filled with a
 * default, because the import lays the result over the stored settings.
 */
import { expect, test } from 'vitest';
import { cleanImportedSettings } from './clean-imported-settings';
import { normalizeSettingsProfiles } from './normalize';

test("the system's own export comes back whole, but for the logo, whose picture isn't in it", () => {
  const { logoUri: _none, ...settings } = normalizeSettingsProfiles({});
  const exported = { ...settings, logoUri: 'file:///documents/company_logo.jpg' };
  expect(cleanImportedSettings(exported)).toEqual(settings);
});

test('unusable fields are left out', () => {
  // 0 is a usable price, and the limit below 100 holds for the two margins alone, so a tax of 100
  // passes.
  const usable = { precioClaro: 0, porcentajeIva: 100 };
  expect(cleanImportedSettings(usable)).toEqual(usable);
  // The reasons differ: text that is no number, an amount out of range, a margin that leaves
  // nothing to divide by, or the wrong kind, such as a record where a list belongs.
  const unusable = {
    precioClaro: 'x',
    precioTintex: -1,
    precioFiltrasol: Infinity,
    porcentajeUtilidad: 100,
    porcentajeMinimo: 250,
    logoUri: '',
    pdfCondiciones: ['x'],
    regionalConfig: null,
    herrajesBano: {},
    perfilesSerie80: [],
    preciosVidrio: 5,
  };
  expect(cleanImportedSettings(unusable)).toEqual({});
});

test('a bad price becomes "not set"; where 0 would mean free, it is left out', () => {
  const pulls = { nombre: 'Jaladera', cantidad: 1, precio: 35 };
  const imported = {
    preciosDuelaSencilla: { blanco: 'x', natural: 620 },
    perfilesSerie80: { Traslape: { blanco: -5, natural: 90 } },
    herrajesBano: [{ nombre: 'Pijas', cantidadBase: null, precioDefault: 'x' }, 3],
    hardwarePreferences: { window: [{ nombre: 'Pijas', cantidad: 8, precio: '$ 2' }, pulls], door: null },
    preciosVidrio: { claro: { 6: 'x', 8: 400 } },
    laminadoCombos: [
      { id: 'lam2', capas: [3, 3], precio: -1 },
      { id: 'lam3', capas: [3, 3, 3], precio: 500 },
    ],
  };
  // The profile table gets 0 for its bad price, while planks and glass lose the field. A
  // remembered line or a combo without a usable price goes as a whole.
  expect(cleanImportedSettings(imported)).toEqual({
    preciosDuelaSencilla: { natural: 620 },
    perfilesSerie80: { Traslape: { blanco: 0, natural: 90 } },
    herrajesBano: [{ nombre: 'Pijas' }],
    hardwarePreferences: { window: [pulls], door: [] },
    preciosVidrio: { claro: { 8: 400 } },
    laminadoCombos: [{ id: 'lam3', capas: [3, 3, 3], precio: 500 }],
  });
});

test('numbers are read where they stand as text, and names stay as they are', () => {
  const hardware = { nombre: '12', cantidadBase: 2, precioDefault: 90.5 };
  const settings = {
    precioClaro: 450,
    pdfNombreEmpresa: '1910',
    preciosDuelaSencilla: { blanco: 700 },
    perfilesSerie80: { Traslape: { blanco: 90 } },
    herrajesBano: [hardware],
    laminadoCombos: [{ id: '3', capas: [3, 3], precio: 500 }],
  };
  const asText = JSON.parse(JSON.stringify(settings), (_field, value) =>
    typeof value === 'number' ? `${value}` : value,
  );
  // "1910", "12" and "3" have to stay text, as their fields are exempt from the reading of
  // numbers.
  expect(cleanImportedSettings(asText)).toEqual(settings);
});

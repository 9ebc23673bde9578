/*
 * Checks how a stored list of finishes is repaired and how new finishes get their ids.
 */
import { expect, test } from 'vitest';
import {
  activeAluminumFinishes,
  createAluminumFinish,
  DEFAULT_ALUMINUM_FINISHES,
  normalizeAluminumFinishes,
} from './finishes';

test('system finishes cannot be changed, added ones are repaired or dropped', () => {
  // The first id is a system one once it is trimmed, so its new name and `active: false` are
  // ignored. Of the two reds the earlier counts. "#FFF" hasn't six digits and becomes grey, but
  // the valid render colour beside it stays.
  const list = [
    { id: ' blanco ', name: 'Hueso', active: false },
    { id: 'custom_rojo', name: ' Rojo ', swatchHex: '#a1b2c3' },
    { id: 'custom_rojo', name: 'Otro rojo' },
    { id: 'custom_azul', name: 'Azul', swatchHex: '#FFF', renderHex: '#1A2B3C', active: false },
    { id: 'custom_vacio', name: ' ' },
    { name: 'Sin id' },
    null,
  ];
  expect(normalizeAluminumFinishes(list)).toEqual([
    ...DEFAULT_ALUMINUM_FINISHES,
    { id: 'custom_rojo', name: 'Rojo', swatchHex: '#A1B2C3', renderHex: '#A1B2C3', active: true, system: false },
    { id: 'custom_azul', name: 'Azul', swatchHex: '#808080', renderHex: '#1A2B3C', active: false, system: false },
  ]);
  expect(activeAluminumFinishes(list).map((finish) => finish.id)).not.toContain('custom_azul');
});

test('a new finish gets an id of its own', () => {
  const finishes = [createAluminumFinish(' Rojo Óxido ', 'rojo', [])];
  // The list grows before each call, because an id is only checked against the finishes that are
  // passed in.
  finishes.push(createAluminumFinish('rojo oxido', '#ff0000', finishes));
  finishes.push(createAluminumFinish('Rojo-Óxido', '#ff0000', finishes));
  expect(finishes.map((finish) => finish.id)).toEqual([
    'custom_rojo_oxido',
    'custom_rojo_oxido_2',
    'custom_rojo_oxido_3',
  ]);
  expect(finishes[0]).toMatchObject({ name: 'Rojo Óxido', swatchHex: '#808080' });
  // No letter or digit is left of "###", so the slug falls back to a fixed word.
  expect(createAluminumFinish('###', '#ff0000', []).id).toBe('custom_acabado');
});

/*
 * Checks that added rows get free names and numbered keys, feeding each result into the next call.
 */
import { expect, test } from 'vitest';
import { addManualHardware, updateHerrajeField } from './hardware-rows';

const added = (rows: ReturnType<typeof addManualHardware>) =>
  rows.map(({ nombre, claveTecnica }) => [nombre, claveTecnica]);

test('an added row takes the first free name, whatever capitals and blanks the others have', () => {
  // In base 36 this is written 100, the middle part of the expected keys.
  const NOW = 36 ** 2;
  const three = [1, 2, 3].reduce((rows) => addManualHardware(rows, NOW), [] as ReturnType<typeof addManualHardware>);
  expect(added(three)).toEqual([
    ['Nuevo herraje', 'manual:100:1'],
    ['Nuevo herraje 2', 'manual:100:2'],
    ['Nuevo herraje 3', 'manual:100:3'],
  ]);
  // The search starts at 1 again, so the freed 2 is taken although a row 3 exists.
  const renamed = updateHerrajeField(three, 1, { nombre: ' NUEVO herraje 7 ' });
  expect(added(addManualHardware(renamed, NOW)).at(-1)).toEqual(['Nuevo herraje 2', 'manual:100:2']);
  const spaced = updateHerrajeField(three.slice(0, 1), 0, { nombre: 'nuevo herraje ' });
  expect(added(addManualHardware(spaced, NOW)).at(-1)?.[0]).toBe('Nuevo herraje 2');
});

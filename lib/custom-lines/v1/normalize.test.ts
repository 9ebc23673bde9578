/*
 * Checks that normalizing fills gaps from the factory line and reads numbers stored as text. One
 * test covers a nearly empty line, the other the order in which operations are filtered and cut.
 */
import { expect, test } from 'vitest';
import { normalizeCustomLine } from './normalize';

test('a line that lacks almost everything is completed from the factory line', () => {
  const line = normalizeCustomLine(
    {
      id: 'mine',
      perfilesHoja: [{ id: 'v', nombre: 'Traslape', formula: { variable: 'C' }, cantidad: '3' }],
      modulaciones: [null, { hojas: '4', activa: true, horizontales: [{}, {}, {}], vidrioFija: { descuentoBase: 1 } }],
      herrajes: [{ precio: 10 }],
    },
    4,
  );
  // Index 4 gives the number 5 in the default name.
  expect(line).toMatchObject({ id: 'mine', nombre: 'Línea Personalizada 5', tipoApertura: 'corrediza' });
  expect(line.perfilesMarco.map(({ nombre }) => nombre)).toContain('Riel inferior');
  // What an entry doesn't say, the default one at its place does.
  expect(line.perfilesHojaVertical).toEqual([
    {
      id: 'v',
      nombre: 'Traslape',
      formula: { variable: 'A', operations: [{ operator: '-', value: 3 }] },
      cantidad: 3,
      posicion: 'vertical',
    },
  ]);
  expect(line.herrajes).toMatchObject([{ nombre: 'Carretillas', cantidadBase: 2, precio: 10, aplicaPorHoja: true }]);
  // The stored null matches no leaf count, and "4" switches on the third modulation; the others
  // keep their factory state.
  expect(line.modulaciones.map(({ hojas, activa }) => [hojas, activa])).toEqual([
    [2, true],
    [3, false],
    [4, true],
    [6, false],
  ]);
  const ofFourLeaves = line.modulaciones[2];
  expect(ofFourLeaves?.vidrioFija).toEqual({ descuentoAltura: 3, descuentoBase: 1 });
  // Three empty entries must still end up with ids that differ.
  expect(new Set(ofFourLeaves?.horizontales.map(({ id }) => id)).size).toBe(3);
});

test('operations without a known sign are dropped before the first four are taken', () => {
  // Dropping "%" leaves five operations, of which the last "+" is cut. The value "x" is no number
  // and becomes 0.
  const operations = ['%', '+', '-', '*', '/', '+'].map((operator) => ({ operator, value: 'x' }));
  const [profile] = normalizeCustomLine({
    perfilesAdicionales: [{ formula: { variable: 'B', operations } }],
  }).perfilesAdicionales;
  expect(profile?.formula.operations.map(({ operator, value }) => `${operator}${value}`)).toEqual([
    '+0',
    '-0',
    '*0',
    '/0',
  ]);
});

/*
 * Runs the piece calculation on a factory line and compares it with numbers that can be worked out
 * by hand, then checks formulas alone. A change of the starting values in the defaults moves these
 * results too.
 */
import { expect, test } from 'vitest';
import { calcularLineaPersonalizada } from './calculation';
import { createDefaultCustomLine } from './defaults';
import { evaluateFormula, formatFormula } from './formulas';
import type { CustomFormulaV1 } from './types';

const factoryLine = createDefaultCustomLine(0);

test('a window of the factory line', () => {
  const { cortes, herrajes, vidrios, costoHerrajes, totalPerfiles } = calcularLineaPersonalizada(
    factoryLine,
    150,
    120,
    2,
  );
  // A horizontal is 150 / 2 - 2 = 73, one for each of two leaves; a fixed vertical is 120 - 3 =
  // 117, two for each leaf.
  expect(cortes.map(({ perfil, medida, cantidad }) => [perfil, medida, cantidad])).toEqual([
    ['Marco: Cabezal', 150, 1],
    ['Marco: Riel inferior', 150, 1],
    ['Marco: Jamba izquierda', 120, 1],
    ['Marco: Jamba derecha', 120, 1],
    ['Hoja V: Vertical hoja (fijo)', 117, 4],
    ['Hoja V: Vertical hoja (corredizo)', 116, 4],
    ['Hoja H: Horizontal superior', 73, 2],
    ['Hoja H: Horizontal inferior', 73, 2],
  ]);
  expect(herrajes.map(({ cantidad, total }) => [cantidad, total])).toEqual([
    [4, 320],
    [2, 90],
    [1, 120],
  ]);
  // Panes start from the leaf, not from the opening: 73 - 2 = 71 wide and 117 - 3 = 114 high.
  expect(vidrios).toEqual([
    { etiqueta: 'Vidrio hoja fija', ancho: 71, alto: 114, cantidad: 1 },
    { etiqueta: 'Vidrio hoja corrediza', ancho: 71, alto: 114, cantidad: 1 },
  ]);
  // Frame 540, verticals 468 + 464 and horizontals 292 make 1764 centimetres.
  expect([costoHerrajes, totalPerfiles]).toEqual([530, 1764]);
});

test.each([
  ['one leaf has no panes', { tipoApertura: 'corrediza' }, 1, []],
  ['fixed', { tipoApertura: 'fija' }, 2, [['Vidrio hoja fija', 4]]],
  [
    'three leaves',
    { tipoApertura: 'corrediza' },
    3,
    [
      ['Vidrio hoja fija', 2],
      ['Vidrio hoja corrediza', 4],
    ],
  ],
] as const)('panes of two units: %s', (_name, changes, leaves, expected) => {
  // Two units of three leaves have 4 sliding and 2 fixed panes. The factory modulation for three
  // leaves is inactive, and the calculation reads it all the same.
  const { vidrios } = calcularLineaPersonalizada({ ...factoryLine, ...changes }, 150, 120, leaves, 2);
  expect(vidrios.map(({ etiqueta, cantidad }) => [etiqueta, cantidad])).toEqual(expected);
});

const formula = (...operations: [CustomFormulaV1['operations'][number]['operator'], number][]): CustomFormulaV1 => ({
  variable: 'B',
  operations: operations.map(([operator, value]) => ({ operator, value })),
});

test.each([
  [formula(['/', 2], ['-', 2]), 147, 71.5, '(B) ÷ 2 - 2'],
  [formula(['+', 1], ['*', 2]), 10, 22, '(B + 1) × 2'],
  [formula(['/', 0]), 12.25, 12.3, '(B) ÷ 0'],
  [formula(['*', -1]), 12.25, -12.2, '(B) × -1'],
])('formula %#: halves round up, a division by zero does nothing', (given, base, value, text) => {
  // A half goes towards the greater number, so 12.25 gives 12.3 but -12.25 gives -12.2.
  expect([evaluateFormula(given, 0, base), formatFormula(given)]).toEqual([value, text]);
});

/*
 * Checks how a composite design and the entered measures become a piece, when its fixed panels
 * leave no room for the part that opens, and which size is still to be entered.
 */
import { expect, test } from 'vitest';
import { DEFAULT_HORIZONTAL_PROFILES_2PULG } from '@/lib/settings/profiles';
import {
  COMPOSITE_DESIGN_TYPES,
  compositePiece,
  filledSide,
  missingSize,
  type SlidingChoices,
} from './composite-design';

/**
 * All three fixed sizes are filled in, so one that a design has no field for would show up in the
 * comparison below.
 */
const measures = { width: 200, height: 240, altoFijo: 60, altoFijoInferior: 50, anchoFijo: 80 };
const sliding: SlidingChoices = {
  line: 'linea_nacional',
  inches: '3_pulgadas',
  leaves: 6,
  twoLeafConfig: 'dos_corredizas',
};

test.each([
  ['travesano_superior', { altoFijo: 60 }],
  ['fijo_ambos', { altoFijo: 60, altoFijoInferior: 50 }],
  ['fijo_lateral_puerta', { anchoFijo: 80 }],
])('%s takes only the sizes that it has fields for', (type, sizes) => {
  const design = COMPOSITE_DESIGN_TYPES.find((option) => option.type === type);
  const piece = compositePiece(design, measures, sliding, DEFAULT_HORIZONTAL_PROFILES_2PULG);
  expect(piece.compositeConfig).toEqual({ tipo: type, anchoTotal: 200, altoTotal: 240, ...sizes });
  // Six leaves were chosen for another line, and a door has one.
  expect(piece.hojas).toBe(design?.isWindow ? 2 : 1);
});

// The limit itself counts as filled: 120 + 119 leaves 1 of the 240, while 120 + 120 leaves none.
test.each([
  [{ altoFijo: 120, altoFijoInferior: 119 }, null],
  [{ altoFijo: 120, altoFijoInferior: 120 }, 'height'],
  [{ anchoFijo: 200 }, 'width'],
] as const)('panels of %o fill: %s', (sizes, side) => {
  expect(filledSide({ tipo: 'fijo_ambos', anchoTotal: 200, altoTotal: 240, ...sizes })).toBe(side);
});

test('a design with two panels needs both heights', () => {
  const design = COMPOSITE_DESIGN_TYPES.find(({ type }) => type === 'fijo_ambos');
  expect(design && missingSize(design, measures)).toBeUndefined();
  // Also proves that the design was found, as a missing one would give undefined here.
  expect(design && missingSize(design, { ...measures, altoFijoInferior: null })).toBe('altoFijoInferior');
});

/*
 * Checks how the fixed panels around a swing door turn into a composite configuration and back,
 * and when their sizes are missing or leave no room for the door.
 */
import { expect, test } from 'vitest';
import { doorPanelsConfig, missingDoorPanel, sideWithoutDoor, startingDoor, type DoorPanels } from './door-panels';

/**
 * All three sizes are filled in, so a test shows whether a design ignores those it has no panel
 * for. Both sides together take 60 cm.
 */
const typed: DoorPanels['sizes'] = { altoFijo: 40, anchoFijo: 30, anchoFijoDer: 30 };

test('a design takes only the sizes that it has', () => {
  const config = doorPanelsConfig({ design: 'antepecho', sizes: typed }, 160, 240);
  expect(config).toEqual({ tipo: 'travesano_puerta', anchoTotal: 160, altoTotal: 240, altoFijo: 40 });
  expect(doorPanelsConfig({ design: 'sin_fijo', sizes: typed }, 160, 240)).toBeNull();
});

// Opened only for a corrected width, it must not come out cheaper.
test('a door that is measured again keeps its leaves and panels', () => {
  const panels: DoorPanels = { design: 'dos_laterales_antepecho', sizes: typed };
  const held = { hojas: 2, compositeConfig: doorPanelsConfig(panels, 160, 240) };
  expect(startingDoor(held)).toEqual({ leaves: 2, panels });
});

test('every panel of the design needs its size', () => {
  const sizes = { ...typed, anchoFijoDer: null };
  expect(missingDoorPanel({ design: 'dos_laterales_antepecho', sizes })).toBe('anchoFijoDer');
  expect(missingDoorPanel({ design: 'fijo_lateral_antepecho', sizes })).toBeUndefined();
});

// Such a door is cut with negative lengths.
test.each([
  ['dos_laterales_antepecho', 61, 41, null],
  ['dos_laterales_antepecho', 60, 41, 'width'],
  ['dos_laterales_antepecho', 61, 40, 'height'],
  ['fijo_lateral', 31, 40, null],
  ['sin_fijo', 10, 10, null],
] as const)('%s in %i × %i leaves no door in its %s', (design, width, height, side) => {
  // A door needs more than nothing: side panels of 30 + 30 fill a width of 60, while 61 still
  // passes. With only a left panel, the height of 40 is free, as altoFijo isn't counted.
  expect(sideWithoutDoor({ design, sizes: typed }, width, height)).toBe(side);
});

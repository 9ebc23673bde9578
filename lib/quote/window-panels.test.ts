/*
 * Checks that window panels survive the way into a stored configuration and back, and when they
 * are entered or fill the whole opening.
 */
import { expect, test } from 'vitest';
import {
  leavesNoWindow,
  panelsAreEntered,
  windowPanelsConfig,
  windowPanelsOf,
  type WindowPanels,
} from './window-panels';

const above: WindowPanels = { on: true, kind: 'travesano_superior', height: 40, lowerHeight: 30 };
const both: WindowPanels = { ...above, kind: 'fijo_ambos' };

// The lower height stays typed while only one panel is chosen, but that panel alone is made.
test('a piece that is opened again has the panels that it was saved with', () => {
  const saved = windowPanelsConfig(above, 120, 150);
  expect(saved).toEqual({ tipo: 'travesano_superior', anchoTotal: 120, altoTotal: 150, altoFijo: 40 });
  expect(windowPanelsOf(saved)).toEqual({ ...above, lowerHeight: null });
  expect(windowPanelsOf(windowPanelsConfig(both, 120, 150))).toEqual(both);
  // A kind that isn't among those for windows reads as no panels.
  expect(windowPanelsOf({ tipo: 'fijo_lateral_puerta', anchoTotal: 90, altoTotal: 210 }).on).toBe(false);
});

// Both panels take 40 + 30 = 70 cm, so 71 leaves a window and 70 none. With one panel only its 40
// counts, whatever the lower height says.
test.each([
  [above, 150, true, false],
  [above, 40, true, true],
  [both, 71, true, false],
  [both, 70, true, true],
  [{ ...both, lowerHeight: null }, 150, false, false],
])('%o in %i cm: entered %s, no window left %s', (panels, height, entered, noWindow) => {
  expect([panelsAreEntered(panels), leavesNoWindow(panels, height)]).toEqual([entered, noWindow]);
});

/*
 * Checks weights for typed measures, including a decimal comma and an empty quantity.
 */
import { expect, test } from 'vitest';
import { weighGlass } from './glass-weight';

// The second row weighs 0.126 kg, rounded to 0.13 before multiplying, so ten panes give 1.3, not
// 1.26.
test.each([
  [['120', '80', '6', '3'], { paneWeight: 14.4, totalWeight: 43.2, paneArea: 0.96 }],
  [['10', '10.08', '5', '10'], { paneWeight: 0.13, totalWeight: 1.3 }],
  [['100', '100', '6,38', ''], { paneWeight: 15.95, totalWeight: 15.95, panes: 1 }],
  [['100', '', '6', '1'], { paneWeight: 0 }],
])('%j', ([base = '', altura = '', thickness = '', quantity = ''], weight) => {
  expect(weighGlass({ base, altura, thickness, quantity })).toMatchObject(weight);
});

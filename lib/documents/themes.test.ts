/*
 * Themes one small page in two designs and compares the whole result, so that an unwanted change
 * shows as much as a missing one.
 */
import { expect, test } from 'vitest';
import { applyPdfTheme } from './themes';

/**
 * The same values stand in the style element, in attributes and in text. #555A5D begins like the
 * base colour #555 but is another colour and must stay.
 */
const PAGE =
  '<html><head><style>th{color:#D4740A}b{color:#555A5D}</style></head><body class="a">' +
  '<p style="border-bottom:3px solid #D4740A;border-radius: 8px;font-weight:900;color:#EEE">Calle Juárez #555</p>' +
  '<i style="border-bottom:3px solid #2d2d2d;color:#ddd">#333</i></body></html>';

// #ddd isn't among the base values and stays in both designs. The second border keeps its 3px,
// since only the one in the accent colour changes width.
test.each([
  [
    'ejecutivo',
    '<html><head><style>th{color:#1A1A1A}b{color:#555A5D}</style></head><body class="a">' +
      '<p style="border-bottom:1px solid #1A1A1A;border-radius:4px;font-weight:700;color:#E8E8E8">Calle Juárez #555</p>' +
      '<i style="border-bottom:3px solid #000000;color:#ddd">#333</i></body></html>',
  ],
  [
    'industrial',
    '<html><head><style>th{color:#D4740A}b{color:#555A5D}</style></head><body class="a">' +
      '<div style="height:4px;margin:-20px -20px 16px;background:#D4740A"></div>' +
      '<p style="border-bottom:3px solid #D4740A;border-radius:8px;font-weight:800;color:#E5E7EB">Calle Juárez #555</p>' +
      '<i style="border-bottom:3px solid #2D2D2D;color:#ddd">#333</i></body></html>',
  ],
] as const)('%s changes colours and lines, and never a text', (design, themed) => {
  expect(applyPdfTheme(PAGE, design)).toBe(themed);
});

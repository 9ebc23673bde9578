/*
 * Checks how a draft is laid over the quotation's state, when panes are added to the drawn piece,
 * and how the product is put into words. Each test starts from the default state and overrides
 * what it needs.
 */
import { expect, test } from 'vitest';
import type { GridPerSheet } from '@/lib/engine/types';
import { createDefaultQuoteState } from '@/lib/quote/default-state';
import { previewPiece, previewProductLabel, type PieceDraft } from './preview-piece';

test('a draft changes what it names, also to nothing', () => {
  const composite = { tipo: 'travesano_superior', anchoTotal: 120, altoTotal: 150, altoFijo: 40 } as const;
  // The state holds a composite so that the null in the second draft has something to take away.
  const state = { ...createDefaultQuoteState(), ancho: 120, alto: 150, compositeConfig: composite };
  expect(previewPiece(state, { ancho: 90 })).toMatchObject({ ancho: 90, alto: 150, compositeConfig: composite });
  expect(previewPiece(state, { compositeConfig: null })).not.toHaveProperty('compositeConfig');
});

// The muntins of series 1400 part its panes, whether or not planks are chosen for one of them.
test.each<[string, PieceDraft, string[]]>([
  ['glass', { panelFillType: 'vidrio' }, ['vidrio', 'vidrio']],
  ['planks', { panelFillType: 'duela_sencilla' }, []],
  [
    'planks below glass',
    { panelFillType: 'duela_sencilla', gridSections: { '0-1-0': { tipo: 'duela' } } },
    ['vidrio', 'duela'],
  ],
])('a door of series 1400 with a muntin is drawn with its %s', (_fill, draft, materials) => {
  const door = { producto: 'puerta_1hoja_1400', linea: 'serie_1400', hojas: 1, ancho: 90, alto: 210 } as const;
  // One horizontal bar parts the only leaf into two panes, hence two materials where panes are
  // expected.
  const gridPerSheet: GridPerSheet = { 0: { intermediosH: 1, intermediosV: 0, firstType: 'H' } };
  const state = {
    ...createDefaultQuoteState(),
    ...door,
    gridSystem1400: 'barrotillo_recercado' as const,
    gridPerSheet,
  };
  // `previewPiece` leaves the field out when there are no panes, as in the case of planks alone;
  // the default turns that into an empty list.
  const { panelFillAreas = [] } = previewPiece(state, draft);
  expect(panelFillAreas.map(({ material }) => material)).toEqual(materials);
});

// The rows cover the three ways: "abatible" is replaced, the opening is added at the end, or it is
// ignored because the product is no hinged window.
test.each([
  ['ventana_abatible_1400', 'proyeccion', 'ventana proyección 1400'],
  ['ventana_2hojas_4000', 'basista', 'ventana 2 hojas 4000 vasista'],
  ['puerta_1hoja_1400', 'basista', 'puerta 1 hoja 1400'],
] as const)('%s opening as %s reads "%s"', (producto, windowOpening, label) => {
  const piece = previewPiece({ ...createDefaultQuoteState(), producto, windowOpening });
  expect(previewProductLabel(piece)).toBe(label);
});

import { expect, test } from 'vitest';
import { createDefaultQuoteState } from '@/lib/quote/default-state';
import { previewPiece, previewProductLabel } from './preview-piece';

test('a draft changes what it names, also to nothing', () => {
  const composite = { tipo: 'travesano_superior', anchoTotal: 120, altoTotal: 150, altoFijo: 40 } as const;
  const state = { ...createDefaultQuoteState(), ancho: 120, alto: 150, compositeConfig: composite };
  expect(previewPiece(state, { ancho: 90 })).toMatchObject({ ancho: 90, alto: 150, compositeConfig: composite });
  expect(previewPiece(state, { compositeConfig: null })).not.toHaveProperty('compositeConfig');
});

test.each([
  ['ventana_abatible_1400', 'proyeccion', 'ventana proyección 1400'],
  ['ventana_2hojas_4000', 'basista', 'ventana 2 hojas 4000 vasista'],
  ['puerta_1hoja_1400', 'basista', 'puerta 1 hoja 1400'],
] as const)('%s opening as %s reads "%s"', (producto, windowOpening, label) => {
  const piece = previewPiece({ ...createDefaultQuoteState(), producto, windowOpening });
  expect(previewProductLabel(piece)).toBe(label);
});

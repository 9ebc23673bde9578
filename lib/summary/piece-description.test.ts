/*
 * Checks the texts that describe a piece in the summary and the label under which its glass is
 * charged. Rows change only a few options of the default quote state, and what they don't name
 * comes from there: no change at all reads as the 2-inch sliding window.
 */
import { expect, test } from 'vitest';
import { createDefaultQuoteState } from '@/lib/quote/default-state';
import type { QuoteState } from '@/lib/quote/types';
import { glassCostLabel, hasGlassCost } from './glass-cost-line';
import { describeComposite, describeGrid, describeProduct } from './piece-description';

const piece = (changes: Partial<QuoteState>): QuoteState => ({ ...createDefaultQuoteState(), ...changes });

test.each<[Partial<QuoteState>, string]>([
  [{}, 'Ventana Corrediza — Línea Nacional (2")'],
  [{ pulgadas: '3_pulgadas' }, 'Ventana Corrediza — Línea Nacional (3")'],
  [{ producto: 'cancel_bano' }, 'Cancel de Baño — Fijo + Corredizo'],
  [{ producto: 'corrediza_8500', linea: 'serie_8500' }, 'Corrediza Pesada — Serie 8500'],
  [{ producto: 'custom_line', linea: 'linea_personalizada' }, 'Línea Personalizada — Línea Personalizada'],
])('%o reads "%s"', (changes, text) => {
  // With neither line loaded, a custom line falls back to the labels of its product and its line,
  // which is why that row reads the same words twice.
  expect(describeProduct(piece(changes), { customLine: null, earlierLine: null })).toBe(text);
});

test('a lower panel is not called an upper one, and a grid names its system', () => {
  // For this type altoFijo is the height of the panel below, so the 40 must follow "Fijo inf" and
  // no upper panel may be listed.
  const compositeConfig = { tipo: 'fijo_inferior', anchoTotal: 120, altoTotal: 150, altoFijo: 40 } as const;
  expect(describeComposite({ compositeConfig }, (size) => `${size} cm`)).toBe('Diseño compuesto — Fijo inf: 40 cm');
  const gridConfig = { intermediosH: 0, intermediosV: 2, firstType: 'V' } as const;
  expect(describeGrid(piece({ gridConfig, gridSystem1400: 'pilastra_ventana' }))).toBe(
    'Cuadrícula — Pilastra ventana: 0 intermedio(s) horizontal(es) + 2 intermedio(s) vertical(es)',
  );
});

test.each<[Partial<QuoteState>, 'vidrio' | 'duela' | undefined, string | null]>([
  [{}, undefined, 'Vidrio'],
  [{ tipoVidrio: 'acrilico' }, undefined, 'Acrílico'],
  [{ producto: 'cancel_bano', panelFillType: 'plastico' }, 'duela', 'Plástico'],
  [{ panelFillType: 'duela_sencilla' }, 'duela', null],
  // One section of its grid is glass.
  [{ panelFillType: 'duela_sencilla' }, 'vidrio', 'Vidrio'],
])('the panes of %o with an area of %s cost as %s', (changes, material, label) => {
  // Without a material there are no areas, and the options of the piece decide alone. A label of
  // null means that no glass is charged.
  const panelFillAreas = material ? [{ ancho: 50, alto: 50, material }] : [];
  const state = piece(changes);
  expect(hasGlassCost(state, { panelFillAreas }) ? glassCostLabel(state) : null).toBe(label);
});

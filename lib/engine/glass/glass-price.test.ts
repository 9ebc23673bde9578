/*
 * Checks the price of glass per square metre and what openings and lists of areas cost with it.
 * Laminated glass takes one of two paths: with a chosen combination the layers bring their own
 * price and processes, without one the settings supply a price and the flags of the piece add
 * theirs.
 */
import { expect, test } from 'vitest';
import { DEFAULT_SETTINGS } from '@/lib/settings/defaults';
import type { AppSettings } from '@/lib/settings/types';
import { calcCostoVidrioComercial, calcCostoVidrioPorAreas, getPrecioVidrioComercialM2 } from './glass-price';
import {
  createLaminatedGlassConfig,
  formatLaminatedComposition,
  formatLaminatedLayerProcesses,
  getLaminatedGlassPriceBreakdown,
} from './laminated-glass';
import type { GlassType } from '../types';

const combo = { id: 'a', capas: [6, 6], precio: 350 };
/**
 * The combination of three layers stands first to show that it is passed over: the usual laminated
 * price comes from the first one with exactly two.
 */
const withCombo = { ...DEFAULT_SETTINGS, laminadoCombos: [{ id: 'b', capas: [3, 3, 3], precio: 1 }, combo] };

/** "eti" is frosted, tempered and insulated; "l" laminated. */
const price = (type: GlassType, processes: string, settings: AppSettings = DEFAULT_SETTINGS, config = null) =>
  getPrecioVidrioComercialM2(
    type,
    6,
    processes.includes('e'),
    processes.includes('t'),
    processes.includes('l'),
    processes.includes('i'),
    settings,
    config,
  );

// With the combination, "eli" adds up as 350 for the laminate, 100 for frosting and 350 for
// insulation. In the last row the stored 0 holds as a price and does not fall back to the general
// one.
test.each<[GlassType, string, AppSettings, number]>([
  ['claro', '', DEFAULT_SETTINGS, 300],
  ['tintex', '', DEFAULT_SETTINGS, 400],
  ['pavia', 'et', DEFAULT_SETTINGS, 600],
  ['claro', 'l', DEFAULT_SETTINGS, 550],
  ['claro', 'l', withCombo, 350],
  ['claro', 'eli', withCombo, 800],
  ['claro', '', { ...DEFAULT_SETTINGS, preciosVidrio: { claro: { 6: 0, 8: 90 } } }, 0],
])('%s glass with the processes "%s" costs', (type, processes, settings, expected) => {
  expect(price(type, processes, settings)).toBe(expected);
});

test('the layers of a chosen combination pay for their own processes, the piece for none', () => {
  const chosen = createLaminatedGlassConfig({ ...combo, precio: 900 });
  const frosted = { ...chosen, capas: chosen.capas.map((layer, index) => ({ ...layer, esmerilado: index === 0 })) };
  expect(getLaminatedGlassPriceBreakdown(frosted, DEFAULT_SETTINGS)).toEqual({
    basePriceM2: 900,
    esmeriladoLayers: 1,
    templadoLayers: 0,
    processPriceM2: 100,
    totalPriceM2: 1000,
  });
  // The flags for frosting and tempering are set but add nothing, as the layers decide. Insulation
  // belongs to the whole pane and still adds its 350 to the 1000.
  expect(getPrecioVidrioComercialM2('claro', 6, true, true, true, true, DEFAULT_SETTINGS, frosted)).toBe(1350);
  expect(formatLaminatedComposition(frosted)).toBe('6+6 mm');
  expect(formatLaminatedLayerProcesses(frosted)).toEqual(['Vidrio 1: Esmerilado', 'Vidrio 2: Sin proceso']);
});

test('choosing another combination keeps what was set on the layers', () => {
  // The earlier layer of 4 mm and the price of 720 win over the combination's 6 mm and 350; only
  // the second layer, which had no earlier counterpart, is filled from it.
  const earlier = { comboId: 'a', capas: [{ espesor: 4, esmerilado: false, templado: true }], precioM2: 720 };
  expect(createLaminatedGlassConfig(combo, earlier)).toEqual({
    comboId: 'a',
    capas: [
      { espesor: 4, esmerilado: false, templado: true },
      { espesor: 6, esmerilado: false, templado: false },
    ],
    precioM2: 720,
  });
});

test('an opening is charged by the part that is glass, areas by their number', () => {
  const opening = calcCostoVidrioComercial(90, 210, 'claro', 6, false, false, false, false, DEFAULT_SETTINGS, 0.5);
  // Half of 0.9 × 2.1 m is 0.945 square metres, at 300 each.
  expect(opening).toEqual({ areaM2: 0.945, precioM2: 300, precioTotal: 283.5 });
  const areas = [
    { ancho: 100, alto: 50, cantidad: 2 },
    { ancho: 100, alto: 50 },
    { ancho: -5, alto: 50 },
  ];
  const panes = calcCostoVidrioPorAreas(areas, 'claro', 6, false, false, false, false, DEFAULT_SETTINGS);
  // Two panes of 0.5 and one without a quantity make 1.5; the negative width counts as 0 and takes
  // nothing away.
  expect(panes.areaM2).toBe(1.5);
});

/*
 * Compares the quick estimate with known amounts and, for a swing door, with the price that
 * calculateCurrentPiece gives for the same measures and settings. If the door's price changes in
 * one of the two calculations and not in the other, the door test fails.
 */
import { expect, test } from 'vitest';
import { createDefaultQuoteState } from '@/lib/quote/default-state';
import { DEFAULT_SETTINGS } from '@/lib/settings/defaults';
import { calculateCurrentPiece, defaultPieceHardware } from './current-piece';
import { calcCotizacionRapida } from './quick-price';
import type { LineId, ProductId } from './types';

const estimate = (product: ProductId, line: LineId) =>
  calcCotizacionRapida(150, 120, 2, product, line, '3_pulgadas', 'claro', 'fijo_corredizo', DEFAULT_SETTINGS);

// Each cost is written as its three parts, so that a difference can be traced to one of them: the
// first row is 1391.28 + 540 + 463 = 2394.28. The two windows share the 540 of glass, as 150 by
// 120 cm is 1.8 m² in either line.
test.each<[ProductId, LineId, number]>([
  // Aluminium or frames, glass or plastic, hardware.
  ['ventana_corrediza', 'linea_nacional', 1391.28 + 540 + 463],
  ['ventana_corrediza', 'serie_4600', 1666.5 + 540 + 579],
  ['cancel_bano', 'linea_nacional', 817.89 + 780 + 404],
])('%s of %s is estimated at %d', (product, line, cost) => {
  expect(estimate(product, line).costoEstimado).toBeCloseTo(cost, 2);
});

test.each([1, 2])(
  'a light door with leaves: %d costs what it does in the wizard, whatever line a window had',
  (hojas) => {
    // Only a workshop's own prices tell the two rails apart that a door can have below.
    const perfilesPuertaAbatible = { ...DEFAULT_SETTINGS.perfilesPuertaAbatible, 'Zoclo 2 venas': { blanco: 2000 } };
    const settings = { ...DEFAULT_SETTINGS, perfilesPuertaAbatible };
    const door = { producto: 'puerta_abatible', pulgadas: '3_pulgadas', hojas, ancho: 160, alto: 210 } as const;
    const state = { ...createDefaultQuoteState(), ...door, colorAluminio: 'blanco' };
    const { precioRecomendado } = calculateCurrentPiece({
      state,
      settings,
      customLine: null,
      earlierLine: null,
      hardware: defaultPieceHardware(state, settings, null),
      pieceId: '1',
      capturedAt: '',
    });
    // The estimate is given 2_pulgadas although the wizard's door has 3_pulgadas, so the inches
    // must not change the price either.
    const ofDoor = (line: LineId) =>
      calcCotizacionRapida(160, 210, hojas, 'puerta_abatible', line, '2_pulgadas', 'claro', 'fijo_corredizo', settings);
    expect(ofDoor('linea_nacional').precioRecomendado).toBe(precioRecomendado);
    expect(ofDoor('serie_4600')).toEqual(ofDoor('linea_nacional'));
  },
);

/*
 * Sends a piece on the round trip of saving and reopening and checks that no choice is lost.
 * `pieceOf` calculates the piece in a given state and builds the saved form from both;
 * `beginEditingSavedPieceState` then puts that back into a fresh state, which has to hold
 * `CHOICES` again. The second test covers the other end, a state where little has been chosen.
 */
import { expect, test } from 'vitest';
import { calculateCurrentPiece } from '@/lib/engine/current-piece';
import { createEmptyDoorAccessories } from '@/lib/engine/door-accessories';
import { createDefaultQuoteState } from '@/lib/quote/default-state';
import { beginEditingSavedPieceState } from '@/lib/quote/edit-piece';
import { sampleOpening, sampleUnit } from '@/lib/quote/quotation-fixture';
import type { PieceChoices, QuoteState } from '@/lib/quote/types';
import { DEFAULT_SETTINGS } from '@/lib/settings/defaults';
import { buildCurrentPieceData } from './current-piece-data';

const accessories = createEmptyDoorAccessories();
const pane = { glassType: 'reflecta', thicknessMm: 4, templado: true } as const;

/** No piece has them all at once, but each is one that somebody makes. */
const CHOICES: PieceChoices = {
  openingId: 'a',
  openingReference: sampleOpening('a', { label: 'Cocina' }),
  producto: 'puerta_2hojas_1400',
  linea: 'serie_1400',
  lineCategory: 'espanola',
  customLineId: 'line',
  customVariantId: 'window',
  customFinishId: 'nogal',
  customGridEnabled: false,
  customGridTemplateId: 'template',
  customProfileFinishSelections: { marco: 'nogal' },
  pulgadas: '3_pulgadas',
  hojas: 4,
  banoConfig: 'corredizo_corredizo',
  ancho: 150,
  alto: 210,
  cantidad: 3,
  mosquiteroCantidad: 2,
  tipoVidrio: 'reflecta',
  panelFillType: 'duela_sencilla',
  panelFillColor: 'nogal',
  panelFillChargeMethod: 'bars',
  espesorVidrio: 9,
  esmerilado: true,
  templado: true,
  laminado: true,
  laminadoConfig: { comboId: '3+3', capas: [{ espesor: 3, esmerilado: true, templado: false }], precioM2: 900 },
  insulado: true,
  templadoSupplyMode: 'cut_in_shop',
  insulatedGlassConfig: { supplyMode: 'assembled_in_shop', exterior: pane, interior: pane },
  colorAluminio: 'nogal',
  gridProfileColor: 'blanco',
  doorAccessories: { ...accessories, solera: { ...accessories.solera, enabled: true, barQuantity: 2 } },
  puertaModulacion: 'mitad_vidrio_duela',
  cantidadDuelas: 5,
  dosHojasConfig: 'dos_corredizas',
  windowOpening: 'proyeccion',
  horizontalProfiles: { inferior: 'Zoclo 1 vena', superior: 'Zoclo 1 vena' },
  compositeConfig: { tipo: 'travesano_superior', anchoTotal: 150, altoTotal: 210, altoFijo: 40 },
  gridConfig: { firstType: 'H', intermediosH: 1, intermediosV: 0 },
  gridSystem1400: 'pilastra_puerta',
  gridSections: { '0-0-0': { tipo: 'duela', orientacionDuela: 'vertical' } },
  gridPerSheet: { '0': { firstType: 'V', intermediosH: 0, intermediosV: 2 } },
};

const pieceOf = (state: QuoteState) => {
  // No custom line is passed, though `CHOICES` names one: the ids have to survive without its
  // definition. The fixed time keeps the clock out of the result.
  const input = { settings: DEFAULT_SETTINGS, customLine: null, earlierLine: null, hardware: [], pieceId: '5' };
  const calculation = calculateCurrentPiece({ ...input, state, capturedAt: '2026-03-09T12:00:00.000Z' });
  return buildCurrentPieceData(state, calculation, []);
};

test('a piece that was saved and opened again has lost no choice', () => {
  const fresh = createDefaultQuoteState();
  // Tests the fixture, not the code: this fails if a default ever becomes a value used above, and
  // the message names the field.
  for (const field of Object.keys(CHOICES) as (keyof PieceChoices)[]) {
    expect(CHOICES[field], `${field}: a lost default would come back by itself`).not.toEqual(fresh[field]);
  }
  const saved = pieceOf({ ...fresh, ...CHOICES, savedPieces: [sampleUnit({ id: '4' })] });
  // Follows the saved piece '4' and is also the `pieceId` given to the calculation.
  expect(saved.pieza.id).toBe('5');
  // The state starts from `fresh`, so what matches here can have come only from the saved piece.
  expect(beginEditingSavedPieceState(fresh, '5', saved)).toMatchObject(CHOICES);
});

test('what a piece does not have is left out', () => {
  // Looks at the piece's own fields, not into nested objects; a field that is undefined passes
  // too.
  expect(Object.values(pieceOf({ ...createDefaultQuoteState(), ancho: 150, alto: 120 }).pieza)).not.toContain(null);
});

/*
 * Checks which message, if any, keeps a quotation from being saved. Each row puts one piece behind
 * a sound one, so a message has to name the place of the piece in the list. Some rows differ from
 * a neighbour in one value, to show where a rule ends.
 */
import { expect, test } from 'vitest';
import type { GridConfig } from '@/lib/engine/types';
import { sampleUnit } from '@/lib/quote/quotation-fixture';
import type { QuotePiece, SavedPieceData } from '@/lib/quote/types';
import { missingCalculation } from './missing-calculation';

/**
 * Having no cuts is not enough to count as uncalculated: the cost must be 0 too, so the row that
 * sets it to 100 for glass passes.
 */
const uncalculated = sampleUnit({ producto: 'custom_line' }, { cortes: [], costoTotal: 0 });
const cutTo = (medida: number, more?: object) =>
  sampleUnit({}, { cortes: [{ perfil: 'Cerco', medida, cantidad: 2, ...more }] });

const HALF_GLAZED_DOOR = { producto: 'puerta_abatible', hojas: 1, puertaModulacion: 'mitad_vidrio_duela' } as const;

const MUNTIN: GridConfig = { intermediosH: 1, intermediosV: 0, firstType: 'H' };
/**
 * Passes at the height of the sample and fails at 12, so the height alone decides.
 */
const PLANKS_BELOW: Partial<QuotePiece> = {
  gridPerSheet: { 0: MUNTIN, 1: MUNTIN },
  gridSections: { '0-0-0': { tipo: 'vidrio' }, '0-1-0': { tipo: 'duela', orientacionDuela: 'horizontal' } },
};

const UNCALCULATED = 'La pieza 2 no está calculada. Edítala o elimínala.';
const TOO_SMALL = 'La pieza 2 es menor que sus perfiles. Corrige sus medidas.';

test.each<[string, SavedPieceData, string | null]>([
  ['a window', sampleUnit(), null],
  ['a custom line that only has glass', { ...uncalculated, costoTotal: 100 }, null],
  ['a custom line that was copied before it was loaded', uncalculated, UNCALCULATED],
  ['a piece without size', sampleUnit({ ancho: 0, alto: 0 }), UNCALCULATED],
  ['a piece smaller than its profiles', cutTo(-3.5), TOO_SMALL],
  ['a piece as small as its profiles', cutTo(0), TOO_SMALL],
  ['a window whose profiles leave no room for its panes', sampleUnit({ alto: 12 }), TOO_SMALL],
  ['one that has planks below a muntin', sampleUnit({ ...PLANKS_BELOW, alto: 12 }), TOO_SMALL],
  ['a window with planks', sampleUnit(PLANKS_BELOW), null],
  ['a door whose pane is still to be agreed', sampleUnit(HALF_GLAZED_DOOR), null],
  ['beads that are only counted', cutTo(0, { presentacion: 'solo_cantidad' }), null],
])('%s may stop a save', (_piece, second, problem) => {
  // Only a custom error of null lets the pieces be looked at; another value would be returned
  // before them. Index 1 reads as piece 2.
  expect(missingCalculation(null, [sampleUnit(), second])).toBe(problem);
});

/*
 * Checks how pieces that were calculated for one unit become the priced lines of a quotation. Most
 * costs are multiplied by the units, but aluminium is worked out again from the cuts, and whole
 * bars of planks are split among the pieces that share them. A saved price stays as it is, except
 * for what a new piece adds to shared bars.
 */
import { describe, expect, test } from 'vitest';
import type { CustomPieceBundle } from '@/lib/custom-lines/piece-types';
import { createEmptyDoorAccessories } from '@/lib/engine/door-accessories';
import { sampleUnit } from '@/lib/quote/quotation-fixture';
import type { QuotePiece, SavedPieceData } from '@/lib/quote/types';
import { DEFAULT_SETTINGS } from '@/lib/settings/defaults';
import { rollUpPieces } from './price-together';

/**
 * The profit of 50 % is a part of the selling price, so a price is twice its cost, and the IVA of
 * 16 % comes on top: 450.03 becomes 900.06 and then 1044.07.
 */
const settings = { ...DEFAULT_SETTINGS, porcentajeUtilidad: 50, porcentajeMinimo: 20, porcentajeIva: 16 };
const rollUp = (...pieces: SavedPieceData[]) => rollUpPieces(pieces, 'natural', settings).rolledUpPieces;

test('amounts, hardware and areas count all units, the cut list one', () => {
  const area = { ancho: 70, alto: 110, material: 'vidrio' } as const;
  const [line] = rollUp(
    sampleUnit(
      { cantidad: 3 },
      { cortes: [], costoVidrio: 100.01, costoMosquitero: 10, costoHerrajes: 40, panelFillAreas: [area] },
    ),
  );
  expect(line).toMatchObject({
    costoVidrio: 300.03,
    costoMosquitero: 30,
    costoHerrajes: 120,
    costoTotal: 450.03,
    precioRecomendado: 900.06,
    precioConIva: 1044.07,
    herrajes: [{ cantidad: 12 }],
    panelFillAreas: [{ cantidad: 3 }],
    pieza: { cantidad: 3 },
  });
});

test("aluminium is priced from the cuts in the piece's own finish, not from the rounded unit", () => {
  const cortes = [{ perfil: 'Riel', medida: 100.01, cantidad: 1 }];
  // Ten cuts make 1000.1 cm, which cost 1000.1 at 610 for a bar of 610 cm. The natural finish
  // handed to rollUpPieces would give half of that, and the stored 999 for each unit about ten
  // times as much.
  const priced = { ...settings, perfilesAluminio3pulg: { Riel: { natural: 305, negro: 610 } } };
  const unit = sampleUnit({ cantidad: 10, colorAluminio: 'negro' }, { cortes, costoAluminio: 999 });
  expect(rollUpPieces([unit], 'natural', priced).rolledUpPieces[0]?.costoAluminio).toBeCloseTo(1000.1, 1);
});

describe('planks', () => {
  const planks = (id: string, panelFillChargeMethod: 'linear' | 'bars', ancho: number): SavedPieceData =>
    sampleUnit(
      { id, panelFillType: 'duela_sencilla', panelFillColor: 'blanco', panelFillChargeMethod },
      // One plank of 610 cm costs 600.
      { panelFillAreas: [{ ancho, alto: 12.5, material: 'duela' }], panelFillUsedCost: (ancho / 610) * 600 },
    );

  test('whole bars are shared by what each piece uses, the used length is each one its own', () => {
    // 100 and 300 cm fit in one bar of 600, which is split 1 to 3 into 150 and 450. The third pays
    // for 61 of 610 cm, which is 60.
    const costs = rollUp(planks('1', 'bars', 100), planks('2', 'bars', 300), planks('3', 'linear', 61));
    expect(costs.map(({ costoPanelRelleno }) => costoPanelRelleno)).toEqual([150, 450, 60]);
  });

  // With the price that it was saved with, nobody would pay for a bar that the new piece adds.
  test('a piece of a reopened quotation bears its part of a bar that a new one adds, and only of bars that they share', () => {
    // Four beads of 90 cm take 360 of the 610 cm in a bar. Three more make 630, so a second whole
    // bar has to be bought.
    const beads = (id: string, colorAluminio: string, cantidad = 4) =>
      sampleUnit(
        { id, colorAluminio },
        { cortes: [{ perfil: 'Junquillo', medida: 90, cantidad, costoSoloBarrasCompletas: true }] },
      );
    const saved = (unit: SavedPieceData) => ({ ...unit, savedPrice: 12.5 });
    const priceBeside = (unit: SavedPieceData, other: SavedPieceData) =>
      rollUp(saved(unit), other)[0]?.precioRecomendado;
    // It costs 4 / 7 of two bars at 600 instead of one: 85.71 more, with as much profit.
    expect(priceBeside(planks('1', 'bars', 400), planks('2', 'bars', 300))).toBe(12.5 + 171.42);
    expect(priceBeside(beads('1', 'blanco'), beads('2', 'blanco', 3))).toBeGreaterThan(12.5);
    const bead = beads('1', 'blanco');
    // A new copy is priced as if it had no saved price.
    expect(rollUp({ ...saved(bead), isNewCopy: true })).toEqual(rollUp(bead));
    // Each pair lacks one condition for paying more: the planks go by length, only the other's do,
    // both prices were saved, or the finishes differ.
    for (const [unit, other] of [
      [planks('1', 'linear', 400), planks('2', 'linear', 300)],
      [planks('1', 'bars', 400), planks('2', 'linear', 300)],
      [planks('1', 'bars', 400), saved(planks('2', 'bars', 300))],
      [beads('1', 'blanco'), beads('2', 'nogal', 3)],
    ] as const) {
      expect(priceBeside(unit, other)).toBe(12.5);
    }
  });

  test("a custom line's own fills are charged beside its planks", () => {
    const unit = planks('1', 'linear', 61);
    // Fills of 141 less planks of 60 leave 81. With 60 for the length used that is 141 a unit, and
    // 423 for three; the stored 106 must not count.
    const customLineBundle = {
      units: 1,
      panelFill: { selectedCost: 60 },
      costs: { fills: 60 + 81 },
    } as CustomPieceBundle;
    // As an older version stored it: the planks by the piece's part of shared bars.
    const piece = { ...unit, costoPanelRelleno: 25 + 81, pieza: { ...unit.pieza, cantidad: 3, customLineBundle } };
    expect(rollUp(piece)[0]?.costoPanelRelleno).toBe(423);
  });
});

test('accessories of a door are left out where the piece is a door no more', () => {
  const accessories = createEmptyDoorAccessories();
  const doorAccessories = {
    ...accessories,
    solera: { ...accessories.solera, enabled: true, barQuantity: 2, unitPricePerBar: 350 },
  };
  const costs = (producto: QuotePiece['producto']) =>
    rollUp(sampleUnit({ producto, cantidad: 3, doorAccessories }))[0]?.costoAccesoriosPuerta;
  // Two bars at 350 are charged once for the line, not for each of its three units.
  expect(costs('puerta_abatible')).toBe(700);
  expect(costs('ventana_corrediza')).toBe(0);
});

/*
 * Checks how stored door accessories are repaired, and what the repaired record then yields as
 * cuts, panes, bars and costs. Most tests feed raw, incomplete records through
 * normalizeDoorAccessories first, so they also show which defaults fill the gaps. The expected
 * values are worked out by hand from the limits and formulas of the module.
 */
import { expect, test } from 'vitest';
import {
  buildDoorInternalFrameCuts,
  calculateDoorAccessoriesCost,
  calculateDoorAccessoriesQuoteCost,
  createEmptyDoorAccessories,
  doorInternalFrameGlassDetails,
  manualDoorAccessoryBars,
  normalizeDoorAccessories,
} from './door-accessories';

// Each table also holds a decoy price, 1 or 2, under the other's default finish. Mixing up tables
// or finishes would return one of those.
test('each kind of bar starts with the price of its own table and finish', () => {
  const { solera, adaptador } = createEmptyDoorAccessories({
    solera_lisa: { aluminio_brillante: 350, blanco: 1 },
    adaptador_sombrilla: { aluminio_brillante: 2, blanco: 420 },
  });
  expect([solera.unitPricePerBar, adaptador.unitPricePerBar]).toEqual([350, 420]);
});

// The second case has a list where a record belongs, a record where a list belongs, a price as
// text and a number among the frames. None of them may throw or leave a trace.
test.each([
  ['nothing', undefined],
  [
    'lists and prices of the wrong kind',
    { solera: [], adaptador: { unitPricePerBar: '9' }, handles: {}, internalFrames: [3] },
  ],
])('%s reads as a door without accessories', (_, stored) => {
  expect(normalizeDoorAccessories(stored)).toEqual(createEmptyDoorAccessories());
});

test('places outside the leaf, foreign finishes and full turns become usable ones', () => {
  const { solera, handles, internalFrames } = normalizeDoorAccessories({
    solera: {
      enabled: true,
      barQuantity: 2.7,
      unitPricePerBar: -1,
      placements: [
        { id: 'a', rotationDeg: 540, lengthRatio: 0.05, xRatio: -1, yRatio: 'middle' },
        { id: 'b', orientation: 'vertical', leafIndex: 1.5 },
      ],
    },
    handles: [{ id: 'c', orientation: 'horizontal', finishId: 'blanco', unitPrice: 80 }],
    internalFrames: [
      { id: 'd', profile: 'tubo', widthCm: 0.4, finishId: 'oro', glassType: 'cristal', rotationDeg: 270 },
    ],
  });
  // 2.7 bars are cut down to 2, and a negative price becomes 0.
  expect(solera).toMatchObject({ finishId: 'aluminio_brillante', barQuantity: 2, unitPricePerBar: 0 });
  // 540 degrees is one and a half turns, which is written as -180 because 180 itself is outside
  // the range. The ratio given as text gets the middle, 0.5, while the numbers out of range go to
  // the nearest limit. The vertical one has no rotation stored and so gets 90.
  expect(solera.placements).toMatchObject([
    { id: 'a', rotationDeg: -180, lengthRatio: 0.1, xRatio: 0, yRatio: 0.5, orientation: 'horizontal' },
    { id: 'b', rotationDeg: 90, leafIndex: 1 },
  ]);
  // A handle stored as horizontal is turned upright before its rotation is filled in, hence 90 and
  // not 0. White is no handle finish.
  expect(handles).toMatchObject([{ orientation: 'vertical', rotationDeg: 90, finishId: 'satinado', unitPrice: 80 }]);
  // A width of 0.4 is raised to the limit of 1, but the missing height gets the usual 20. 270
  // degrees and -90 are the same position.
  expect(internalFrames).toMatchObject([
    { profile: 'intermedio', widthCm: 1, heightCm: 20, finishId: 'natural', glassType: 'claro', rotationDeg: -90 },
  ]);
});

test('every internal frame brings its bars and its pane, pilasters glazing beads too', () => {
  const frame = { leafIndex: 0, xRatio: 0.5, yRatio: 0.5, rotationDeg: 0, glassType: 'tintex' as const };
  const accessories = normalizeDoorAccessories({
    internalFrames: [
      { ...frame, id: 'a', profile: 'intermedio', widthCm: 30, heightCm: 50, finishId: 'blanco' },
      { ...frame, id: 'b', profile: 'pilastra_ventana', widthCm: 40, heightCm: 60, finishId: 'nogal' },
    ],
  });
  // The source category follows the profile, not the finish: only the intermedio counts as
  // puerta_abatible here.
  const light = { colorAluminio: 'blanco', sourceProfileCategory: 'puerta_abatible' };
  const heavy = { colorAluminio: 'nogal', sourceProfileCategory: 'serie_1400' };
  expect(buildDoorInternalFrameCuts(accessories)).toEqual([
    { perfil: 'Intermedio horizontal · Marco interno 1', medida: 30, cantidad: 2, ...light },
    { perfil: 'Intermedio vertical · Marco interno 1', medida: 50, cantidad: 2, ...light },
    { perfil: 'Pilastra ventana horizontal · Marco interno 2', medida: 40, cantidad: 2, ...heavy },
    { perfil: 'Pilastra ventana vertical · Marco interno 2', medida: 60, cantidad: 2, ...heavy },
    { perfil: 'Junquillo horizontal · Marco interno 2', medida: 40, cantidad: 4, ...heavy },
    { perfil: 'Junquillo vertical · Marco interno 2', medida: 60, cantidad: 4, ...heavy },
  ]);
  // The pane has the full size of its frame: 40 × 60 = 2400 cm², or 0.24 m².
  expect(doorInternalFrameGlassDetails(accessories)[1]).toEqual({
    id: 'b',
    label: 'Vidrio marco interno 2',
    leafIndex: 0,
    ancho: 40,
    alto: 60,
    cantidad: 1,
    tipo: 'tintex',
    areaM2: 0.24,
  });
});

// The adaptador has bars and a price but is switched off, so it must add nothing.
test('three doors need the handles three times, but the bars once', () => {
  const accessories = normalizeDoorAccessories({
    solera: { enabled: true, barQuantity: 2, unitPricePerBar: 350 },
    adaptador: { enabled: false, barQuantity: 3, unitPricePerBar: 500 },
    handles: [{ unitPrice: 120 }, { unitPrice: 80 }],
  });
  expect(manualDoorAccessoryBars(accessories)).toEqual([
    {
      kind: 'solera_lisa',
      label: 'Solera lisa',
      finishId: 'aluminio_brillante',
      quantity: 2,
      barLengthCm: 610,
      unitPrice: 350,
    },
  ]);
  // Two bars at 350 make 700, and the handles 120 + 80 = 200.
  expect(calculateDoorAccessoriesCost(accessories)).toBe(900);
  // 700 stays as it is and the 200 is taken three times: 700 + 600.
  expect(calculateDoorAccessoriesQuoteCost(accessories, 3)).toBe(1300);
});

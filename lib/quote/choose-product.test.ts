/*
 * Checks what `withProduct` keeps, resets or brings back when a product is chosen. Each case goes
 * through `choose`, which lays a few held fields over the default state and applies one choice;
 * chained calls pass the resulting state on, so pieces left on the way can be found again. Design
 * belongs to a product, while measures, finish and glass follow the user to the next one.
 */
import { expect, test } from 'vitest';
import { createEmptyDoorAccessories } from '@/lib/engine/door-accessories';
import { withProduct, type ProductChoice } from './choose-product';
import { createDefaultQuoteState } from './default-state';
import { hardwareConfigurationKey } from './hardware-configuration';
import type { QuoteState } from './types';

/**
 * Fields that a case doesn't name have their default values, so an expectation may rest on a
 * default.
 */
const choose = (choice: ProductChoice, held: Partial<QuoteState>): QuoteState =>
  withProduct({ ...createDefaultQuoteState(), ...held }, choice);

const panels = { tipo: 'travesano_superior', anchoTotal: 120, altoTotal: 150, altoFijo: 40 } as const;

test('another product loses the design of the one before, the same product keeps it', () => {
  const window = { producto: 'ventana_corrediza', compositeConfig: panels, gridProfileColor: 'natural' } as const;
  const door = choose({ linea: 'serie_1400', producto: 'puerta_1hoja_1400' }, window);
  expect(door).toMatchObject({ linea: 'serie_1400', compositeConfig: null, gridProfileColor: null });
  const again = choose({ linea: 'serie_4600', producto: 'ventana_corrediza' }, window);
  expect(again).toMatchObject({ compositeConfig: panels, gridProfileColor: 'natural' });

  const hopper = { producto: 'ventana_1hoja_4000', windowOpening: 'basista' } as const;
  // The way a window opens is kept only for the very same product; even its sibling with two
  // leaves starts from 'abatible'.
  expect(choose({ producto: 'ventana_1hoja_4000' }, hopper).windowOpening).toBe('basista');
  expect(choose({ producto: 'ventana_2hojas_4000' }, hopper).windowOpening).toBe('abatible');
});

const noAccessories = createEmptyDoorAccessories();
/**
 * `solera` is copied too, so enabling it leaves `noAccessories` as it was.
 */
const withSill = { ...noAccessories, solera: { ...noAccessories.solera, enabled: true } };

test.each<Partial<QuoteState>>([
  { producto: 'ventana_corrediza', dosHojasConfig: 'dos_corredizas', compositeConfig: panels, mosquiteroCantidad: 1 },
  { producto: 'cancel_bano', banoConfig: 'corredizo_corredizo', panelFillType: 'plastico' },
  { producto: 'ventana_1hoja_4000', windowOpening: 'basista', panelFillType: 'duela_sencilla' },
  { producto: 'puerta_abatible', hojas: 2, doorAccessories: withSill },
  { producto: 'ventana_fija', pulgadas: '3_pulgadas' },
])('%o is the same again after products that were tapped by mistake', (piece) => {
  const measured = { ...createDefaultQuoteState(), ancho: 150, alto: 120, ...piece };
  // Two other products are tapped and then the piece's own, each on the state left by the one
  // before. For the bath enclosure the first tap repeats its own product.
  const corrected = (['cancel_bano', 'puerta_1hoja_1400', measured.producto] as const).reduce(
    (state, producto) => choose({ producto }, state),
    measured,
  );
  expect(corrected).toMatchObject(piece);
});

test('a product that is taken up again gets the finish and glass that were chosen for another one', () => {
  const measured = { ...createDefaultQuoteState(), ancho: 150, alto: 120 };
  // Colour, tempering and width change while the fixed window is current, after the first product
  // was put aside. They must replace what that one remembers.
  const other = {
    ...choose({ producto: 'ventana_fija' }, measured),
    colorAluminio: 'blanco',
    templado: true,
    ancho: 90,
  };
  const again = choose({ producto: 'ventana_corrediza' }, other);
  expect(again).toMatchObject({ colorAluminio: 'blanco', templado: true, ancho: 90 });
});

test('planks of single panes go with the grid, those of the whole piece stay', () => {
  // One pane of planks marks the fill as part of the grid, so it turns to glass when the grid is
  // dropped. Without sections the same fill covers the whole piece and is kept.
  const planks = { panelFillType: 'duela_sencilla', gridSections: { '0-0-0': { tipo: 'duela' } } } as const;
  expect(choose({ producto: 'ventana_fija' }, planks).panelFillType).toBe('vidrio');
  expect(choose({ producto: 'ventana_fija' }, { ...planks, gridSections: null }).panelFillType).toBe('duela_sencilla');
});

test.each<[ProductChoice, Partial<QuoteState>]>([
  [
    { linea: 'serie_4600', producto: 'ventana_corrediza' },
    { pulgadas: '3_pulgadas', banoConfig: 'corredizo_corredizo' },
  ],
  [{ producto: 'cancel_bano' }, { pulgadas: '3_pulgadas', dosHojasConfig: 'dos_corredizas' }],
])('%o takes the hardware saved for it, though %o was chosen before', (choice, held) => {
  // Inches or a leaf arrangement left from the earlier product would change the key, and hardware
  // saved for this configuration would not be found.
  expect(hardwareConfigurationKey(choose(choice, held))).toBe(hardwareConfigurationKey(choose(choice, {})));
});

// Plastic costs a window nothing, and planks or glass don't fit a bath enclosure.
test('only a bath enclosure is filled with plastic, and it has no insect screen', () => {
  // Entering the enclosure sets planks to plastic and one screen to 0; leaving it turns plastic
  // back to glass.
  const bath = choose({ producto: 'cancel_bano' }, { panelFillType: 'duela_sencilla', mosquiteroCantidad: 1 });
  expect(bath).toMatchObject({ panelFillType: 'plastico', mosquiteroCantidad: 0 });
  expect(choose({ producto: 'ventana_fija' }, bath).panelFillType).toBe('vidrio');
  // Who taps it once more keeps the glass that was chosen for it.
  expect(choose({ producto: 'cancel_bano' }, { ...bath, panelFillType: 'vidrio' }).panelFillType).toBe('vidrio');
});

// The step doesn't ask for them, and nobody chose those of a light door.
test.each([
  ['puerta_abatible', '2_pulgadas'],
  ['ventana_corrediza', '3_pulgadas'],
] as const)('a fixed window that is chosen after %s of 3 inches has %s', (producto, inches) => {
  // A light door's 3 inches fall back to 2, while those of a sliding window are carried over.
  expect(choose({ producto: 'ventana_fija' }, { producto, pulgadas: '3_pulgadas' }).pulgadas).toBe(inches);
});

// Of a count that the line doesn't make the window is cut without leaves.
test.each<[ProductChoice, Partial<QuoteState>, number]>([
  [{ producto: 'ventana_corrediza' }, { hojas: 1 }, 2],
  [{ producto: 'ventana_corrediza' }, { hojas: 6 }, 2],
  [{ linea: 'serie_8500', producto: 'corrediza_8500' }, { hojas: 6 }, 6],
  [{ linea: 'serie_3500', producto: 'corrediza_3500', hojas: 4 }, { hojas: 6 }, 4],
  [{ producto: 'puerta_abatible' }, { producto: 'ventana_corrediza', hojas: 2 }, 1],
  [{ producto: 'puerta_abatible' }, { producto: 'puerta_abatible', hojas: 2 }, 2],
])('%o after %o has %i leaves', (choice, held, leaves) => {
  // 1 and 6 leaves both become 2 for the first sliding window, while 'corrediza_8500' keeps 6. A
  // count in the choice wins over the held one, and a light door keeps 2 leaves only if it had
  // them itself.
  expect(choose(choice, held).hojas).toBe(leaves);
});

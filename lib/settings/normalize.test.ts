/*
 * Runs stored records that are empty, partial, damaged or of earlier versions through
 * normalizeSettingsProfiles and checks the complete settings that come out. Many cases pass only
 * the fields they concern and leave the others to the defaults. Expected rows are often looked up
 * in DEFAULT_SETTINGS by position, so the order of its catalogs matters here. The last test feeds
 * a result back in, which ties the single conversions together: none of them may act again on its
 * own output.
 */
import { describe, expect, test } from 'vitest';
import { DEFAULT_SETTINGS } from './defaults';
import { normalizeSettingsProfiles } from './normalize';

/**
 * Compares names exactly as written, with capitals and blanks. The lists expected from it also fix
 * the number of matches, so an item that ended up twice fails the test.
 */
const byName = (items: { nombre: string }[], nombre: string) => items.filter((item) => item.nombre === nombre);

test('a device that stored nothing works with the defaults, and never changes them', () => {
  const settings = normalizeSettingsProfiles({});
  expect(settings).toEqual(DEFAULT_SETTINGS);
  // Equal content is not enough: a list or table shared with the defaults would let a later change
  // to the settings reach them. The second argument of expect names the field that failed.
  for (const [field, value] of Object.entries(DEFAULT_SETTINGS)) {
    if (typeof value === 'object') expect(settings[field as keyof typeof settings], field).not.toBe(value);
  }
});

describe('profile prices', () => {
  const bars = (perfilesAluminio3pulg: object, perfilesPuertaAbatible: object = {}) =>
    normalizeSettingsProfiles({ perfilesAluminio3pulg, perfilesPuertaAbatible });

  // The last column is the white price expected under the current name. In the first row a price
  // of 0 there doesn't count as a price, so the 120 moves over. In the second the 9 for another
  // colour is enough to keep the row, and its white price stays 0.
  test.each([
    ['move to the current name', { Zoclo: { blanco: 120 }, 'Zoclo 1 vena': { blanco: 0 } }, {}, 120],
    ['stay when the current name has some', { Zoclo: { blanco: 120 }, 'Zoclo 1 vena': { natural: 9 } }, {}, 0],
    ['come from the door when only the door has them', {}, { 'Zoclo 1 vena': { blanco: 80 } }, 80],
    ['come from the 3-inch line when both have them', { Zoclo: { blanco: 120 } }, { Zoclo: { blanco: 80 } }, 120],
  ])('%s', (_, aluminium, door, price) => {
    const settings = bars(aluminium, door);
    // No case stores this colour, so its 0 shows that a moved or kept row is also filled up with
    // the missing colours.
    expect(settings.perfilesAluminio3pulg['Zoclo 1 vena']).toMatchObject({ blanco: price, cerezo: 0 });
    // Both tables must end with the same row, wherever the price came from: with 120 in the 3-inch
    // line and 80 in the door, both hold 120.
    expect(settings.perfilesPuertaAbatible['Zoclo 1 vena']).toEqual(settings.perfilesAluminio3pulg['Zoclo 1 vena']);
    expect(settings.perfilesAluminio3pulg).not.toHaveProperty('Zoclo');
  });

  test('rows that no list knows stay, except the planks of the door', () => {
    const settings = bars({ Especial: { oro: 5 }, '': { blanco: 7 } }, { Duela: { blanco: 5 } });
    // The second row was not stored at all: known rows are filled in beside the unknown one.
    expect(settings.perfilesAluminio3pulg).toMatchObject({ Especial: { oro: 5 }, Riel: { blanco: 0 } });
    expect(settings.perfilesPuertaAbatible).not.toHaveProperty('Duela');
  });
});

describe('hardware', () => {
  test('a catalog item keeps what the workshop gave it, found by key or by name; added items follow, also two of one name', () => {
    // The first item is found by its key despite the new name. The third has a key that no catalog
    // item has, so its name decides, without blanks and capitals. The two items with manual keys
    // stay apart, while the two without a key count as one and the later price, 25, wins. The item
    // named like a catalog item goes into that one instead of being added, and the last two have
    // no name to be found by.
    const { herrajesPuerta } = normalizeSettingsProfiles({
      herrajesPuerta: [
        {
          nombre: 'Bisagra reforzada',
          cantidadBase: 4,
          precioDefault: 60,
          claveTecnica: DEFAULT_SETTINGS.herrajesPuerta[0]?.claveTecnica,
        },
        { nombre: 'Mirilla', cantidadBase: 1, precioDefault: 90, claveTecnica: 'manual:1' },
        { nombre: ' CHAPA ', cantidadBase: 2, precioDefault: 300, claveTecnica: 'otra' },
        { nombre: 'mirilla', cantidadBase: 2, precioDefault: 95, claveTecnica: 'manual:2' },
        { nombre: 'Tope', cantidadBase: 1, precioDefault: 20 },
        { nombre: 'tope', cantidadBase: 1, precioDefault: 25 },
        { nombre: 'Vinil', cantidadBase: 1, precioDefault: 5, claveTecnica: 'manual:3' },
        { cantidadBase: 1 },
        null,
      ],
    });
    expect(herrajesPuerta[0]).toMatchObject({ nombre: 'Bisagra reforzada', precioDefault: 60, manualQuantity: false });
    // The price is the stored one, but the key is the catalog's again, so the next start finds the
    // item by key.
    expect(herrajesPuerta[4]).toMatchObject({ precioDefault: 300, claveTecnica: 'puerta-ligera:Chapa:4' });
    expect(herrajesPuerta.slice(DEFAULT_SETTINGS.herrajesPuerta.length)).toMatchObject([
      { nombre: 'Mirilla', precioDefault: 90, manualQuantity: true },
      { nombre: 'mirilla', precioDefault: 95, manualQuantity: true },
      { nombre: 'tope', precioDefault: 25, manualQuantity: true },
    ]);
  });

  test('a number that can not be read is the one of the catalog: the item would be free', () => {
    const { herrajesPuerta } = normalizeSettingsProfiles({
      herrajesPuerta: [
        { nombre: 'Chapa', precioDefault: null },
        { nombre: 'Vinil', cantidadBase: '1.5', precioDefault: '$ 80.00' },
        { nombre: 'Mirilla', cantidadBase: null, precioDefault: 90 },
      ],
    });
    // Only the price was unreadable or missing, and the quantity wasn't stored, so both come from
    // the catalog.
    expect(byName(herrajesPuerta, 'Chapa')).toMatchObject([{ cantidadBase: 1, precioDefault: 250 }]);
    // The two numbers are judged separately: the quantity is read from its text, while the price
    // with a currency sign is not and falls back to 120.
    expect(byName(herrajesPuerta, 'Vinil')).toMatchObject([{ cantidadBase: 1.5, precioDefault: 120 }]);
    // This item is in no catalog, so its missing quantity becomes 1, as in a row that was just
    // added.
    expect(byName(herrajesPuerta, 'Mirilla')).toMatchObject([{ cantidadBase: 1, precioDefault: 90 }]);
  });

  test('early settings had one list for the national line, which also holds the renamed items', () => {
    const [wheel] = DEFAULT_SETTINGS.herrajesNacional;
    // The first item carries its national key, which leads by position to the key of the 2-inch
    // catalog, so the new name survives. The second has no key and is found by name.
    const settings = normalizeSettingsProfiles({
      herrajesNacional: [
        { ...wheel, nombre: 'Carretilla doble', precioDefault: 60 },
        { nombre: 'Jaladera', cantidadBase: 1, precioDefault: 44 },
      ],
      herrajes3Pulg: [{ nombre: 'Jaladera', cantidadBase: 1, precioDefault: 50 }],
    });
    // An item that was matched neither by key nor by name would be appended and make the list
    // longer.
    expect(settings.herrajes2Pulg).toHaveLength(DEFAULT_SETTINGS.herrajes2Pulg.length);
    expect(settings.herrajes2Pulg.slice(0, 2)).toMatchObject([
      { nombre: 'Carretilla doble', precioDefault: 60 },
      { precioDefault: 44 },
    ]);
    // A 3-inch list was stored, so nothing is taken from the national one: the wheel keeps its
    // default of 25, not 60, and the handle its own 50.
    expect(settings.herrajes3Pulg.slice(0, 2)).toMatchObject([{ precioDefault: 25 }, { precioDefault: 50 }]);
  });

  // The old default of the hinge was 3 at 45: such an item gives way to one under the current name, an edited one wins,
  // but not with a quantity that nobody edited.
  test.each([
    [45, 70],
    [50, 50],
  ])('series 1400: a former hinge at %d ends as one hinge at %d', (formerPrice, price) => {
    // The former item comes first and the current one second, so both compete for one catalog
    // item. The edited 50 replaces the 70, but the quantity stays 2 and not 3.
    const { herrajes1400Ventana } = normalizeSettingsProfiles({
      herrajes1400Ventana: [
        { nombre: 'Bisagra', cantidadBase: 3, precioDefault: formerPrice },
        { nombre: 'Bisagra de 2 palas', cantidadBase: 2, precioDefault: 70 },
      ],
    });
    expect(byName(herrajes1400Ventana, 'Bisagra')).toEqual([]);
    expect(byName(herrajes1400Ventana, 'Bisagra de 2 palas')).toMatchObject([
      { cantidadBase: 2, precioDefault: price },
    ]);
  });

  test('series 1400: a three that earlier versions kept for the hinge and ignored becomes two, one of today stays', () => {
    const hinge = (stored: object) =>
      normalizeSettingsProfiles({ herrajes1400Ventana: [stored] }).herrajes1400Ventana[0];
    const claveTecnica = 'serie-1400-ventana:Bisagra de 2 palas:0';
    // The key finds the hinge under its changed name, and that name must survive the correction of
    // the quantity.
    const earlier = hinge({ nombre: 'Bisagra fuerte', cantidadBase: 3, precioDefault: 45, claveTecnica });
    expect(earlier).toMatchObject({ nombre: 'Bisagra fuerte', cantidadBase: 2 });
    // The item goes back in as it came out, with only the quantity set to 3 again. Each call gets
    // nothing but this one list, so what tells an earlier three from one of today has to be in the
    // item itself.
    expect(hinge({ ...earlier, cantidadBase: 3 })).toMatchObject({ cantidadBase: 3 });
  });

  test('series 1400: retired items go, the same names added by the workshop stay', () => {
    // The first two have no key and count as old catalog items. The last two have the keys of
    // added rows, which protect them even where name, quantity and price are those of the former
    // default.
    const list = [
      { nombre: ' CREMONA', cantidadBase: 1, precioDefault: 180 },
      { nombre: 'Juego Tapón Pilastra', cantidadBase: 1, precioDefault: 40 },
      { nombre: 'Cremona', cantidadBase: 1, precioDefault: 200, claveTecnica: 'manual:7' },
      { nombre: 'Bisagra', cantidadBase: 3, precioDefault: 45, claveTecnica: 'manual:8' },
    ];
    const { herrajes1400Ventana, herrajes1400Puerta } = normalizeSettingsProfiles({
      herrajes1400Ventana: list,
      herrajes1400Puerta: list,
    });
    const added = [{ precioDefault: 200, manualQuantity: true }, { nombre: 'Bisagra' }];
    expect(herrajes1400Ventana.slice(DEFAULT_SETTINGS.herrajes1400Ventana.length)).toMatchObject(added);
    expect(herrajes1400Puerta.slice(DEFAULT_SETTINGS.herrajes1400Puerta.length)).toMatchObject(added);
    // The door still has this item in its catalog, so the stored 40 goes into it, and the name is
    // spelled as in the catalog. In the window list it is gone.
    expect(byName(herrajes1400Puerta, 'Juego tapón pilastra')).toMatchObject([{ precioDefault: 40 }]);
  });

  test('series 1400: catalog items keep the names that the workshop gave them', () => {
    const names = ['Bisagra', 'Bisagra', 'Cremona', 'Chapa'];
    // Former and retired names sit here on items that keep their catalog keys. Prices that rise
    // from 500 by position tell the two items of one name apart, so a mix-up by name would show.
    const herrajes1400Ventana = DEFAULT_SETTINGS.herrajes1400Ventana.map((item, position) => ({
      ...item,
      nombre: names[position] ?? item.nombre,
      precioDefault: 500 + position,
    }));
    expect(normalizeSettingsProfiles({ herrajes1400Ventana }).herrajes1400Ventana).toMatchObject(herrajes1400Ventana);
  });

  test('series 1400: a former hinge leaves the new one that the workshop had added', () => {
    const { herrajes1400Ventana } = normalizeSettingsProfiles({
      herrajes1400Ventana: [
        { nombre: 'Bisagra de 2 palas', cantidadBase: 2, precioDefault: 70, claveTecnica: 'manual:1' },
        { nombre: 'Bisagra', cantidadBase: 3, precioDefault: 45 },
      ],
    });
    // One hinge at 70 is left: the former item, still at its old default of 45, neither replaces
    // the added one nor stands beside it.
    expect(byName(herrajes1400Ventana, 'Bisagra de 2 palas')).toMatchObject([{ precioDefault: 70 }]);
  });
});

test('unusable parts are repaired one by one, the rest stays as stored', () => {
  const settings = normalizeSettingsProfiles({
    language: 'fr',
    precioClaro: 310,
    precioTintex: '340.5',
    precioFiltrasol: null,
    pdfSubtitulo: null,
    pdfNombreEmpresa: 'Vidrios del Norte',
    doorAccessoryPrices: { jaladera_h: { oro: 90 }, otra: { oro: 1 } },
    preciosDuelaSencilla: { oro: 700 },
    hardwarePreferences: {
      ventana: [{ nombre: 'Chapa', cantidad: 2.7, precio: -5, claveTecnica: ' ' }, { cantidad: 1 }, null],
      puerta: 'x',
    },
    preciosVidrio: { claro: { 6: 320 }, pavia: null },
    laminadoCombos: [{ id: 'lam2', capas: [3, 3], precio: 350 }, { id: 'lam3' }],
    perfilesSerie80: { Traslape: null, constructor: 4 },
    herrajesBano: 'x',
  });
  expect(settings).toMatchObject({ language: 'es', precioClaro: 310, pdfNombreEmpresa: 'Vidrios del Norte' });
  const { precioFiltrasol, pdfSubtitulo } = DEFAULT_SETTINGS;
  // A number written as text is read, while null gives way to the default.
  expect(settings).toMatchObject({ precioTintex: 340.5, precioFiltrasol, pdfSubtitulo });
  // Here the known accessory is filled up with 0 for the missing colours, and the unknown one is
  // dropped.
  expect(settings.doorAccessoryPrices).toEqual({
    ...DEFAULT_SETTINGS.doorAccessoryPrices,
    jaladera_h: { satinado: 0, negro: 0, oro: 90 },
  });
  // In this table a missing colour takes its default price instead, so storing one colour leaves
  // the others at theirs.
  expect(settings.preciosDuelaSencilla).toMatchObject({ blanco: 600, oro: 700 });
  expect(settings.hardwarePreferences).toEqual({
    ventana: [
      {
        nombre: 'Chapa',
        cantidad: 2.7,
        precio: 0,
        incluido: true,
        manualQuantity: false,
        typed: ['cantidad', 'precio', 'incluido'],
      },
    ],
    puerta: [],
  });
  // A glass whose prices are unreadable keeps its entry, but an empty one.
  expect(settings.preciosVidrio).toEqual({ claro: { 6: 320 }, pavia: {} });
  expect(settings.laminadoCombos).toEqual([{ id: 'lam2', capas: [3, 3], precio: 350 }]);
  // Neither stored value is a table of prices, so the defaults hold. The second name is also one
  // that plain objects inherit, so looking it up among the known rows must not find it there.
  expect(settings.perfilesSerie80).toEqual(DEFAULT_SETTINGS.perfilesSerie80);
  expect(settings.herrajesBano).toEqual(DEFAULT_SETTINGS.herrajesBano);
});

// Remembered lists of earlier versions: those prices follow the catalog that the user never changed.
test.each([
  [{}, ['cantidad', 'incluido']],
  // As much as other items cost.
  [{ precio: 35 }, ['cantidad', 'precio', 'incluido']],
  [{ claveTecnica: undefined }, ['cantidad', 'precio', 'incluido']],
  [{ precio: 31, pricedAsCalculated: true }, ['cantidad', 'incluido']],
  [{ asCalculated: true }, []],
  [{ typed: ['precio'] }, ['precio']],
])('of a remembered wheel with %j counts as typed %j', (stored, typed) => {
  const [wheel] = DEFAULT_SETTINGS.herrajes2Pulg;
  // The changes of each case are spread last, so they override the catalog's values, and an
  // undefined key takes the key away.
  const line = { ...wheel, cantidad: 2, precio: wheel?.precioDefault, ...stored };
  const { hardwarePreferences } = normalizeSettingsProfiles({ hardwarePreferences: { window: [line] } });
  expect(hardwarePreferences.window).toMatchObject([{ nombre: 'Carretilla', typed }]);
});

test('a record of an earlier version is the same after one start and after many', () => {
  const stored = {
    ...DEFAULT_SETTINGS,
    perfilesAluminio3pulg: { Zoclo: { blanco: 120 } },
    perfilesAluminio2pulg: { Zoclo: { blanco: 90 } },
    perfilesSerie50: { Zoclo: { blanco: 200 } },
    perfilesPuertaAbatible: { Zoclo: { blanco: 80 }, Cabezal: { natural: 70 }, Duela: { blanco: 1 } },
    herrajes1400Puerta: [
      { nombre: 'Bisagra', cantidadBase: 2, precioDefault: 45 },
      { nombre: 'Escuadras Hoja', cantidadBase: 4, precioDefault: 8 },
      { nombre: 'Multipunto', cantidadBase: 1, precioDefault: 8 },
      { nombre: 'Gomas', cantidadBase: 1, precioDefault: 8, claveTecnica: 'manual:1' },
    ],
  };
  const once = normalizeSettingsProfiles(stored);
  // This holds only if the first run leaves nothing to convert. A former name that stayed beside
  // the current one, for example, could move its price again after the user had changed it.
  expect(normalizeSettingsProfiles(once)).toEqual(once);
});

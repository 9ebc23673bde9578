/*
 * Sends histories out as JSON and back in through the history store, on key-value and file stores
 * held in memory. The cases cover which files and entries are taken, how damaged fields and counts
 * are repaired, and which id and place a quotation gets. Most results are read back with
 * readHistory, so they show what was stored and not just the counts returned.
 */
import { beforeEach, expect, test } from 'vitest';
import { memoryFiles } from '@/lib/platform/files/index.memory';
import { memoryKeyValue } from '@/lib/platform/key-value/index.memory';
import type { Quotation } from '@/lib/quote/quotation';
import { exportHistoryJson, importHistoryJson } from './history-file';
import { persistHistory, readHistory, saveQuotation } from './history-store';

/**
 * Just enough to be taken for a quotation; the import fills in the rest, such as an empty fecha.
 */
const quotation = (id: string) => ({ id, piezas: [{ id: '1' }] }) as unknown as Quotation;
const ids = async () => (await readHistory()).map(({ id }) => id);

beforeEach(() => {
  memoryKeyValue.reset();
  memoryFiles.reset();
});

test('an export comes back once, with the quotations of the first versions, which have no pieces', async () => {
  const early = { id: '1700000000001', cliente: { nombre: 'Ana' } } as unknown as Quotation;
  await persistHistory([quotation('1700000000002'), early]);
  const text = await exportHistoryJson();
  expect(JSON.parse(text)).toMatchObject({ version: 2, app: 'TolvarinescaOrbe', totalQuotations: 2 });
  expect(await importHistoryJson(text)).toEqual({ imported: 0, duplicates: 2 });
  await persistHistory([quotation('1700000000002')]);
  expect(await importHistoryJson(text)).toEqual({ imported: 1, duplicates: 1 });
  expect(await ids()).toEqual(['1700000000002', '1700000000001']);
});

test('an import loses no quotation that is saved meanwhile, and orders all by age', async () => {
  await persistHistory([quotation('20')]);
  const file = JSON.stringify([quotation('budget'), quotation('5'), quotation('30')]);
  // Both start before either has finished. Were the import to write back a list read before the
  // save, 40 would be lost. The order below is right whichever goes first.
  const [counts] = await Promise.all([importHistoryJson(file), saveQuotation(quotation('40'))]);
  expect(counts).toEqual({ imported: 3, duplicates: 0 });
  // The id "budget" has no leading digits, so it counts as 0 and comes last.
  expect(await ids()).toEqual(['40', '30', '20', '5', 'budget']);
});

test('of two new quotations with one id the later takes the next free number', async () => {
  await persistHistory([quotation('8')]);
  // Beyond 2^53 a number plus one is the same number.
  const file = JSON.stringify(['7', '7', '8', '9007199254740993', '9007199254740993', 'x', 'x'].map(quotation));
  expect(await importHistoryJson(file)).toEqual({ imported: 6, duplicates: 1 });
  // The 8 is already stored and is the one duplicate. The second 7 tries 8, which is taken, and
  // gets 9; the second x counts from 0 and gets 1. The large id can end in 994 only because BigInt
  // adds exactly.
  expect(await ids()).toEqual(['9007199254740994', '9007199254740993', '9', '8', '7', '1', 'x']);

  await persistHistory([]);
  // All ids of the file are reserved before a new one is given out, so the second 7 skips the 8
  // that follows it and gets 9, and the 8 keeps its own.
  await importHistoryJson(JSON.stringify([quotation('7'), { ...quotation('7'), fecha: 'later' }, quotation('8')]));
  expect((await readHistory()).map(({ id, fecha }) => [id, fecha])).toEqual([
    ['9', 'later'],
    ['8', ''],
    ['7', ''],
  ]);
});

test('only quotations are taken, each with all that the history counts on', async () => {
  // Numeric texts such as '900' become numbers, and the numeric id becomes text. What can't be
  // read falls back to 0 or an empty list, as for precioMinimo and cortesPorPieza, or is left out,
  // as for precioBase, status and anticipoPorcentaje. Of the photos only the app's own file stays.
  const damaged = {
    id: 12,
    piezas: [
      {
        ancho: '150.5',
        openingReference: { photoUris: ['file:///data/other-app/a.jpg', 'file:///documents/b.jpg', 3] },
      },
    ],
    cliente: { nombre: 'Ana', telefono: 55, notas: null },
    cortesPorPieza: [null],
    precioConIva: '900',
    preciosPorPieza: ['775.86'],
    precioMinimo: 'mil',
    precioBase: null,
    status: 'perdido',
    notasCliente: 'Urge',
    anticipoPorcentaje: 'mitad',
    anticipoMonto: '500',
  };
  // These count neither as imported nor as duplicates, since cleaning drops them before ids are
  // compared.
  const others = [null, 7, 'x', {}, { id: '1' }, { id: '', piezas: [] }, { id: '2', piezas: [null] }];
  expect(await importHistoryJson(JSON.stringify([...others, damaged]))).toEqual({ imported: 1, duplicates: 0 });
  expect(await readHistory()).toEqual([
    {
      id: '12',
      fecha: '',
      cliente: { nombre: 'Ana', telefono: '55', direccion: '', proyecto: '', notas: '' },
      piezas: [{ id: '1', ancho: 150.5, openingReference: { photoUris: ['file:///documents/b.jpg'] } }],
      cortesPorPieza: [],
      herrajesPorPieza: [],
      costoAluminio: 0,
      costoVidrio: 0,
      costoHerrajes: 0,
      costosAdicionales: 0,
      costoTotal: 0,
      precioRecomendado: 0,
      precioMinimo: 0,
      precioConIva: 900,
      preciosPorPieza: [775.86],
      ivaActivo: false,
      notasCliente: 'Urge',
      anticipoMonto: 500,
    },
  ]);
});

// The app would stand still each time the quotation is drawn or cut.
test('damaged counts come in as what a piece may hold, cuts without one as one, and the cuts of a thousand older units as they are', async () => {
  const cut = (cantidad: number) => ({ perfil: 'Riel', medida: 100, cantidad });
  const grid = { intermediosH: 1e9, intermediosV: 2, hPerSection: [1, 1e9, 0] };
  const compositeConfig = { altoFijo: 1e9, altoFijoInferior: -1e9 };
  // What a workshop's own line cuts, and a list with a hole.
  const customLineBundle = { profiles: [{ quantity: 1e9 }, { quantity: 4 }] };
  const panelFillAreas = [null, { ancho: 60, alto: 90, cantidad: 1e9 }];
  const choices = { gridConfig: grid, compositeConfig, customLineBundle, panelFillAreas };
  const piece = { id: '1', cantidad: 1000, alto: 1e9, hojas: 20_000, ...choices };
  const uncounted = { perfil: 'Riel', medida: 100 };
  // This calculation lists the cuts of all 1000 units, so its limit is a thousand times that of
  // cortesPorPieza. 40_000 is 40 per unit and stays, 1e9 becomes 1_000_000, and a cut without a
  // count becomes one per unit, 1000.
  const older = { pieza: piece, cortes: [cut(40_000), cut(1e9), uncounted], herrajes: [] };
  const file = {
    id: '1',
    piezas: [piece],
    cortesPorPieza: [[cut(4), cut(1e9), uncounted]],
    calculationSnapshot: [older],
  };
  await importHistoryJson(JSON.stringify([file]));
  const [{ piezas, cortesPorPieza, calculationSnapshot } = quotation('')] = await readHistory();
  expect(piezas).toMatchObject([
    {
      hojas: 20,
      cantidad: 1000,
      alto: 10_000,
      gridConfig: { intermediosH: 100, intermediosV: 2, hPerSection: [1, 100, 0] },
      compositeConfig: { altoFijo: 10_000, altoFijoInferior: -10_000 },
      customLineBundle: { profiles: [{ quantity: 1000 }, { quantity: 4 }] },
      panelFillAreas: [{ ancho: 60, alto: 90, cantidad: 1000 }],
    },
  ]);
  expect(cortesPorPieza).toEqual([[cut(4), cut(1000), cut(1)]]);
  expect(calculationSnapshot?.[0]?.cortes).toEqual([cut(40_000), cut(1_000_000), cut(1000)]);
});

test('a calculation without its lists counts as missing', async () => {
  // Here cortes is an object and no list. The quotation still comes in, but without its
  // calculation.
  const calculation = { pieza: { id: '1' }, cortes: {}, herrajes: [] };
  await importHistoryJson(JSON.stringify([{ ...quotation('1'), calculationSnapshot: [calculation] }]));
  expect((await readHistory())[0]).not.toHaveProperty('calculationSnapshot');
});

// All three are valid JSON, so they get past the parser and it is the check of the file's form
// that rejects them.
test.each(['null', '{"quotations":[]}', '{"app":"Otra","quotations":[]}'])('%s is no history', async (text) => {
  await expect(importHistoryJson(text)).rejects.toThrow('Formato de archivo no reconocido');
});

test('a history that can not be read is neither exported as empty nor replaced by an import', async () => {
  memoryKeyValue.refuse((operation) => operation === 'get');
  await expect(exportHistoryJson()).rejects.toThrow('refuses');
  // An empty list is a valid file, so this rejection comes from reading the stored history inside
  // the change.
  await expect(importHistoryJson('[]')).rejects.toThrow('refuses');
  expect(memoryKeyValue.writes).toEqual([]);
});

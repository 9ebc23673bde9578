/*
 * Measures what loading and saving the quotation history cost beside bare `JSON.parse` and
 * `JSON.stringify` of the same list. The test stores 500 quotations, then times reading in one
 * loop and saving in a second, each step collecting its milliseconds in `times`. The medians are
 * divided by one another, so the speed of the machine largely cancels out, and each ratio has its
 * own limit. The timings go through the memory store, whose `texts` map the test also writes
 * directly.
 */
import { expect, test } from 'vitest';
import type { Quotation } from '@/lib/quote/quotation';
import { memoryKeyValue } from '@/lib/platform/key-value/index.memory';
import { createDefaultQuoteState } from '@/lib/quote/default-state';
import { loadHistory, persistHistory, saveQuotation } from '@/lib/history/history-store';
import { median } from './median.mjs';

/**
 * Must be the key that `persistHistory` writes under: otherwise `text` is empty and parsing it
 * throws.
 */
const KEY = '@tolvarinesca_history';
/**
 * Even, so that `inTurns` runs each order of a pair eight times.
 */
const ROUNDS = 16;

test('500 quotations of five pieces', async () => {
  await persistHistory(Array.from({ length: 500 }, (_, index) => quotation(1_700_000_000_000 + index)));
  const text = memoryKeyValue.texts.get(KEY) ?? '';
  const times = { parse: none(), load: none(), loadAgain: none(), stringify: none(), save: none() };
  const measure = async (step: keyof typeof times, run: () => unknown) => {
    const start = performance.now();
    await run();
    times[step].push(performance.now() - start);
  };

  // Round 0 already adds one blank and round 15 adds sixteen, so no round reads the text first
  // stored. `JSON.parse` ignores blanks at the end.
  for (let round = 0; round < ROUNDS; round += 1) {
    // A blank more makes it another text of the same list.
    const changed = `${text}${' '.repeat(round + 1)}`;
    // The bare parse gets a string of its own, as the store does below, so neither step profits
    // from work done on the other's text.
    const alone = fresh(changed);
    memoryKeyValue.texts.set(KEY, fresh(changed));
    await inTurns(
      round,
      () => measure('parse', () => JSON.parse(alone)),
      () => measure('load', loadHistory),
    );
    // The same characters in another string: the load can recognise them only by comparing, and
    // the limit of 0.2 leaves no room for a second parse.
    memoryKeyValue.texts.set(KEY, fresh(changed));
    await measure('loadAgain', loadHistory);
  }
  for (let round = 0; round < ROUNDS; round += 1) {
    // Loaded outside the timings, so that `stringify` measures writing alone.
    const history = await loadHistory();
    await inTurns(
      round,
      () => measure('stringify', () => JSON.stringify(history)),
      () => measure('save', () => saveQuotation(quotation(1_800_000_000_000 + round))),
    );
  }

  const usual = (step: keyof typeof times) => median(times[step]);
  // A limit is a factor of the bare step: where parsing takes 100 ms, a load may take 130 ms and a
  // repeated one 20 ms.
  const ratios = [
    { step: 'load / JSON.parse', ratio: usual('load') / usual('parse'), limit: 1.3 },
    { step: 'load again / JSON.parse', ratio: usual('loadAgain') / usual('parse'), limit: 0.2 },
    { step: 'save one / JSON.stringify', ratio: usual('save') / usual('stringify'), limit: 1.5 },
  ];
  console.log(`${(text.length / 1e6).toFixed(1)} MB, JSON.parse takes ${usual('parse').toFixed(0)} ms`);
  // Rounded for the table alone. A ratio of 1.3004 is printed as 1.3 and still fails below.
  console.table(ratios.map((row) => ({ ...row, ratio: Number(row.ratio.toFixed(3)) })));
  // Comes after the printing, so the figures are there when a limit is broken; `step` names the
  // culprit in the failure.
  for (const { step, ratio, limit } of ratios) expect(ratio, step).toBeLessThanOrEqual(limit);
});

/**
 * A function, since each step needs an array of its own to push into.
 */
const none = (): number[] => [];

/** Whichever comes first also clears the memory of the round before. */
async function inTurns(round: number, one: () => Promise<void>, other: () => Promise<void>) {
  // Round 0 runs `one` first, round 1 `other`. Each is awaited before the next starts, so their
  // times do not overlap.
  for (const step of round % 2 === 0 ? [one, other] : [other, one]) await step();
}

/** A device's store gives a new text at each reading: equal, but not the same in memory. */
const fresh = (text: string) => Buffer.from(text).toString();

/** About 30 kB, as five windows with their cut lists and snapshots take. */
function quotation(id: number): Quotation {
  const lines = <T>(count: number, line: (index: number) => T) =>
    Array.from({ length: count }, (_, index) => line(index));
  const units = lines(5, (index) => {
    // Takes out what does not belong to a single piece; the client stands once on the quotation
    // below.
    const {
      savedPieces: _savedPieces,
      quoteEditing: _quoteEditing,
      cliente: _cliente,
      ...piece
    } = createDefaultQuoteState();
    // Ids run from 1 to 5 and widths from 150.5 to 154.5, so the pieces are not mere repeats.
    return {
      pieza: { ...piece, id: `${index + 1}`, ancho: 150.5 + index, alto: 120 },
      cortes: lines(14, (line) => ({
        perfil: `Zoclo ${line} venas`,
        medida: 71.33 + line,
        cantidad: 2,
        colorAluminio: 'natural',
      })),
      herrajes: lines(12, (line) => ({
        nombre: `Carretilla ${line}`,
        cantidad: 4,
        precio: 18.5,
        claveTecnica: `n2:${line}`,
        incluido: true,
      })),
      costoTotal: 1834.27,
      precioRecomendado: 3335.04,
    };
  });
  // The units are written twice: whole as the snapshot, and split into three lists in which the
  // same index means the same piece. A change to the units therefore counts double in the size.
  return {
    id: `${id}`,
    fecha: '12/3/2026',
    cliente: {
      nombre: 'Construcciones Ibáñez',
      telefono: '55 1234 5678',
      direccion: 'Av. Juárez 12',
      proyecto: 'Torre #5',
      notas: '',
    },
    piezas: units.map(({ pieza }) => pieza),
    cortesPorPieza: units.map(({ cortes }) => cortes),
    herrajesPorPieza: units.map(({ herrajes }) => herrajes),
    calculationSnapshot: units,
    // All that a stored quotation has: one with gaps is mended at each load, which takes longer than reading it.
    costoAluminio: 5120.4,
    costoVidrio: 2210.75,
    costoHerrajes: 1840.2,
    costosAdicionales: 0,
    costoTotal: 9171.35,
    precioRecomendado: 16675.2,
    precioMinimo: 13101.93,
    precioConIva: 19343.23,
    ivaActivo: true,
  } as unknown as Quotation;
}

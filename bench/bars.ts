import { expect, test } from 'vitest';
import { optimizarBarras } from '@/lib/engine/bars/bars';
import { plainBars } from './reference/plain-bars';

const ROUNDS = 100;

/** One sliding window of 400 × 210 with six leaves, a list for each of its profiles. */
const WINDOW_CUTS = [
  [210, 210, 400, 400],
  [210, 210, 400, 400],
  [...copies(202.8, 12), ...copies(70.33, 12)],
  copies(202.5, 8),
  [201.7],
  [...copies(202.8, 12), ...copies(70.33, 12)],
];

test('65,000 cuts, beside looking through all open bars for each', () => {
  const windows = (count: number) => WINDOW_CUTS.map((cuts) => Array.from({ length: count }, () => cuts).flat());
  const random = (count: number) => [Array.from({ length: count }, nextLength)];
  const rows = [
    { cuts: 'windows', few: windows(100), many: windows(1000) },
    { cuts: 'random', few: random(6500), many: random(65_000) },
  ].map(({ cuts, few, many }) => {
    expect(many.map((list) => optimizarBarras(list).barras)).toEqual(many.map((list) => plainBars(list)));
    const [plain] = fastest(2, () => many.forEach((list) => plainBars(list)));
    const [whole, inTenths] = fastest(
      ROUNDS,
      () => many.forEach((list) => optimizarBarras(list)),
      // Ten runs, so that both sides fill the memory alike.
      () => copies(0, 10).forEach(() => few.forEach((list) => optimizarBarras(list))),
    );
    return { cuts, milliseconds: whole, timesFaster: plain / whole, tenTimesTheCuts: (10 * whole) / inTenths };
  });
  console.table(rows);
  for (const { cuts, timesFaster, tenTimesTheCuts } of rows) {
    expect(timesFaster, cuts).toBeGreaterThanOrEqual(20);
    expect(tenTimesTheCuts, cuts).toBeLessThanOrEqual(15);
  }
});

/** The best time of each. They take turns, so that a busy moment of the machine slows all of them. */
function fastest<Runs extends (() => unknown)[]>(rounds: number, ...runs: Runs): { [Run in keyof Runs]: number } {
  const times = runs.map(() => Infinity);
  for (let round = 0; round < rounds; round += 1) {
    runs.forEach((run, index) => {
      const start = performance.now();
      run();
      times[index] = Math.min(times[index] ?? Infinity, performance.now() - start);
    });
  }
  return times as { [Run in keyof Runs]: number };
}

function copies(length: number, count: number): number[] {
  return Array.from({ length: count }, () => length);
}

let seed = 1;

/** The same lengths in every run, from 10 to 600. */
function nextLength(): number {
  seed = (seed * 48_271) % 2_147_483_647;
  return 10 + (seed % 59_000) / 100;
}

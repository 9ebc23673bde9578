import type { OptimizedBar } from '@/lib/engine/bars/bar-types';

/**
 * The packing rule read word by word: for every cut, all open bars are looked through from the first. The app's own
 * packer must give exactly these bars, only sooner.
 */
export function plainBars(cuts: number[], barLength = 610): OptimizedBar[] {
  const bars: OptimizedBar[] = [];
  for (const cut of cuts.toSorted((one, other) => other - one)) {
    const needed = cut + 0.3;
    const bar = bars.find(({ sobrante }) => sobrante >= needed - 1e-9);
    if (bar) {
      bar.cortes.push(cut);
      bar.sobrante = Number((bar.sobrante - needed).toFixed(2)) + 0;
    } else {
      bars.push({
        barraIndex: bars.length + 1,
        cortes: [cut],
        sobrante: Number((barLength - 5 - needed).toFixed(2)),
      });
    }
  }
  return bars;
}

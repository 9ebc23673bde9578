import { roundTo } from '@/lib/records/rounding';
import { STANDARD_BAR } from '@/lib/settings/profiles';
import { isPlasticCut, mapCutProfileToTableProfile } from '../aluminum-cost';
import type { CutLine, InternalFrameCategory } from '../types';
import type { BarOptimizationResult, OptimizedBar, ProfileBars, ProfileOptimization } from './bar-types';
import { createOpenBars, longestFirst } from './first-fit';

/** Cut off the head of every new bar, in centimetres. */
export const HEAD_TRIM = 5;
/** The saw takes it with every cut. */
export const KERF = 0.3;
/** 302.1 + 0.3 is a hair more than 302.4 in binary: cuts that fill a bar to its end would take another one. */
const TOLERANCE = 1e-9;

/**
 * Packs cuts into bars: the longest first, each into the first bar that has room. Documents, stock and purchases
 * count on exactly these bars, so remnants are rounded after every cut. A cut that is longer than a bar gets one of
 * its own with a negative remnant; `overlongCutMessage` tells the user.
 */
export function optimizarBarras(
  cuts: readonly number[],
  wastePricePerMeter = 80,
  barLength = STANDARD_BAR,
): BarOptimizationResult {
  const usable = barLength - HEAD_TRIM;
  const lengths = longestFirst(cuts);
  const barras: OptimizedBar[] = [];
  const openBars = createOpenBars(lengths.length);

  for (let next = 0; next < lengths.length;) {
    const cut = lengths[next] ?? 0;
    const needed = cut + KERF;
    const place = openBars.firstWithRoom(needed - TOLERANCE);
    const bar = barras[place] ?? { barraIndex: barras.length + 1, cortes: [], sobrante: usable };
    // The bars before this one have no room for the equal cuts that follow either.
    do {
      bar.cortes.push(cut);
      bar.sobrante = roundTo(bar.sobrante - needed, 2);
      next += 1;
    } while (lengths[next] === cut && bar.sobrante >= needed - TOLERANCE);
    if (place < 0) {
      barras.push(bar);
      openBars.open(bar.sobrante);
    } else {
      openBars.setRoom(place, bar.sobrante);
    }
  }

  const used = roundTo(
    lengths.reduce((sum, cut) => sum + cut, 0),
    2,
  );
  const kerfs = roundTo(lengths.length * KERF, 2);
  const wasteMeters = roundTo(barras.length * usable - used - kerfs, 2) / 100;
  return {
    barras,
    totalBarras: barras.length,
    totalUtilizado: roundTo(used / 100, 2),
    totalDesperdicio: roundTo(wasteMeters, 2),
    costoDesperdicio: roundTo(wasteMeters * wastePricePerMeter, 2),
  };
}

/** Whether a line is cut from a bar: plastic sheets, mere counts and lines without a length or a piece are not. */
export function isBarCut({ perfil, presentacion, medida, cantidad }: CutLine): boolean {
  return !isPlasticCut(perfil) && presentacion !== 'solo_cantidad' && medida > 0 && cantidad > 0;
}

/** Cuts of a custom line in its earlier form name the list in which the workshop put the profile. */
const OWN_PROFILE = /^(Marco|Hoja [VH]|Adicional): /;

/**
 * The profile whose bars a cut comes from. Those that the workshop named itself may recall national ones, but "Riel lateral"
 * and "Riel inferior" of its frame aren't cut from one bar.
 */
export const barProfile = (label: string): string =>
  OWN_PROFILE.test(label) ? label : mapCutProfileToTableProfile(label);

/** Of the frame around a light in a door, as bar lists name the line whose bars it is cut from. */
export const FRAME_LINES: Record<InternalFrameCategory, string> = {
  puerta_abatible: 'Puerta Abatible',
  serie_1400: 'Serie 1400',
};

/** The line whose bars a cut comes from: the frame of a light may be of another one than its door. */
export const barLine = ({ sourceProfileCategory }: CutLine, pieceLine: string): string =>
  sourceProfileCategory ? FRAME_LINES[sourceProfileCategory] : pieceLine;

/**
 * The bars of one piece, each profile for itself. Cuts in a finish or of a line of their own can't share the bars of the
 * others.
 */
export function optimizarCortesPorPerfil(
  cortes: readonly CutLine[],
  pieceFinish?: string,
  pieceLine = '',
): ProfileOptimization {
  const groups = new Map<string, Omit<ProfileBars, 'optimizer'> & { cuts: number[] }>();
  for (const cut of cortes.filter(isBarCut)) {
    const { medida, cantidad, colorAluminio = pieceFinish, sourceProfileCategory } = cut;
    const perfil = barProfile(cut.perfil);
    const linea = barLine(cut, pieceLine);
    const key = JSON.stringify([perfil, colorAluminio, linea]);
    const group = groups.get(key) ?? {
      perfil,
      ...(colorAluminio !== pieceFinish && { color: colorAluminio }),
      ...(linea !== pieceLine && { sourceProfileCategory }),
      cuts: [],
    };
    groups.set(key, group);
    addCopies(group.cuts, medida, cantidad);
  }
  const porPerfil = [...groups.values()].map(({ cuts, ...group }) => ({ ...group, optimizer: optimizarBarras(cuts) }));
  return { porPerfil, ...sumBars(porPerfil.map(({ optimizer }) => optimizer)) };
}

/** All cuts in one pool, whatever their profile. */
export function optimizarCortesQuote(cortes: readonly CutLine[]): BarOptimizationResult {
  const cuts: number[] = [];
  for (const line of cortes.filter(isBarCut)) addCopies(cuts, line.medida, line.cantidad);
  return optimizarBarras(cuts);
}

/** The totals of several groups of bars. */
export function sumBars(groups: BarOptimizationResult[]): Omit<ProfileOptimization, 'porPerfil'> {
  const sum = (field: 'totalBarras' | 'totalUtilizado' | 'totalDesperdicio') =>
    groups.reduce((total, group) => total + group[field], 0);
  return {
    totalBarras: sum('totalBarras'),
    totalUtilizado: roundTo(sum('totalUtilizado'), 2),
    totalDesperdicio: roundTo(sum('totalDesperdicio'), 2),
  };
}

export function addCopies(cuts: number[], length: number, copies: number): void {
  for (let copy = 0; copy < copies; copy += 1) cuts.push(length);
}

/*
 * Works out what whole bars of glazing bead cost a quotation and what part each piece bears.
 * `groupBeads` gathers the beads that can share bars, along with the length every piece has in
 * each group; the main function then packs a group, prices its bars and shares the amount out.
 * Money is summed in whole cents and turned back at the end, and the results keep the order of the
 * pieces passed in.
 */
import { roundTo } from '@/lib/records/rounding';
import { shareOutCents } from '@/lib/records/share-out-cents';
import { STANDARD_BAR } from '@/lib/settings/profiles';
import type { AppSettings } from '@/lib/settings/types';
import { calcCostoAluminio, mapCutProfileToTableProfile } from '../aluminum-cost';
import { cut } from '../cuts/cut-line';
import type { CutLine } from '../types';
import type { GlazingBeadCost } from './bar-types';
import { addCopies, optimizarBarras } from './bars';
import type { ProjectBarPiece } from './project-bars';

type BeadPiece = Omit<ProjectBarPiece, 'cantidad' | 'doorAccessories'> & { cantidad?: number };

interface BeadGroup {
  barPrice: number;
  /**
   * One entry for each single bead, with the units of the piece already multiplied in.
   */
  cuts: number[];
  /** By place of the piece, in centimetres. */
  lengths: number[];
}

/**
 * The glazing beads of muntin grids, which are bought by whole bars for the whole quotation. Every piece bears its
 * part by length, to the cent.
 */
export function calcCostoJunquilloProyecto(pieces: readonly BeadPiece[], settings: AppSettings): GlazingBeadCost {
  const groups = groupBeads(pieces, settings);
  const cents = pieces.map(() => 0);
  let totalCents = 0;
  let totalBarras = 0;
  for (const { barPrice, cuts, lengths } of groups) {
    // Packed group by group, since beads of another line or finish can't fill up a bar that is
    // already begun.
    const bars = optimizarBarras(cuts).totalBarras;
    const groupCents = Math.round(bars * barPrice * 100);
    totalBarras += bars;
    totalCents += groupCents;
    shareOutCents(groupCents, lengths).forEach((share, index) => {
      // Added up rather than set, because a piece with beads in two finishes has a share in two
      // groups.
      cents[index] = (cents[index] ?? 0) + share;
    });
  }
  const lengthOf = (index: number) => groups.reduce((sum, { lengths }) => sum + (lengths[index] ?? 0), 0);
  return {
    totalBarras,
    costoTotal: roundTo(totalCents / 100, 2),
    costoPorPieza: cents.map((amount) => roundTo(amount / 100, 2)),
    longitudCmPorPieza: pieces.map((_, index) => roundTo(lengthOf(index), 2)),
  };
}

function groupBeads(pieces: readonly BeadPiece[], settings: AppSettings): BeadGroup[] {
  const groups = new Map<string, BeadGroup>();
  pieces.forEach((piece, index) => {
    // A missing quantity, and also 0, counts as one unit.
    const units = Math.max(1, piece.cantidad ?? 1);
    for (const line of piece.cortes.filter(isWholeBarBead)) {
      const finish = line.colorAluminio ?? piece.color;
      const key = JSON.stringify([piece.linea, piece.pulgadas, finish]);
      const group = groups.get(key) ?? {
        barPrice: barPriceOf(piece, finish, settings),
        cuts: [],
        lengths: pieces.map(() => 0),
      };
      groups.set(key, group);
      addCopies(group.cuts, line.medida, line.cantidad * units);
      group.lengths[index] = (group.lengths[index] ?? 0) + line.medida * line.cantidad * units;
    }
  });
  return [...groups.values()];
}

/** By the metre, as any other profile, until the workshop enters a price for the bar. */
const barPriceOf = ({ linea, pulgadas, producto }: BeadPiece, finish: string, settings: AppSettings): number =>
  calcCostoAluminio([cut('Junquillo', STANDARD_BAR, 1)], settings, linea, pulgadas, finish, producto);

/**
 * The flag has to be set explicitly; other beads stay out of this cost. The label goes through the
 * profile table, so that "Junquillo cuadrícula horizontal (hoja 1)" counts as Junquillo.
 */
const isWholeBarBead = ({ perfil, medida, cantidad, costoSoloBarrasCompletas }: CutLine): boolean =>
  costoSoloBarrasCompletas === true &&
  medida > 0 &&
  cantidad > 0 &&
  mapCutProfileToTableProfile(perfil) === 'Junquillo';

import { compareTexts } from '@/lib/localization/text-order';
import { roundTo } from '@/lib/records/rounding';
import { isSwingDoorProduct, manualDoorAccessoryBars } from '../door-accessories';
import type { CutLine, DoorAccessories, LineId, ProductId, ProfileInches } from '../types';
import type { ManualBarGroup, ProjectBarGroup, ProjectBarOptimization } from './bar-types';
import { addCopies, barLine, barProfile, FRAME_LINES, isBarCut, optimizarBarras, sumBars } from './bars';

export interface ProjectBarPiece {
  /** Of one unit. */
  cortes: CutLine[];
  linea: LineId;
  pulgadas: ProfileInches;
  producto: ProductId;
  /** Of a line that the workshop defined itself. */
  customLineId?: string | null;
  /** Finish id. */
  color: string;
  cantidad: number;
  doorAccessories?: DoorAccessories | null;
}

/** The bars of a quotation: its pieces share them where profile, line and finish are the same. */
export function optimizarBarrasProyecto(pieces: readonly ProjectBarPiece[]): ProjectBarOptimization {
  const grupos = groupCuts(pieces)
    .map((group): ProjectBarGroup => {
      const optimizer = optimizarBarras(group.cortes);
      return { ...group, cantidadBarras: optimizer.totalBarras, optimizer };
    })
    .sort(byLineProfileAndFinish);
  const manualGroups = groupAccessoryBars(pieces).sort(byLineProfileAndFinish);
  const totals = sumBars(grupos.map(({ optimizer }) => optimizer));
  const accessoryBars = manualGroups.reduce((sum, { cantidadBarras }) => sum + cantidadBarras, 0);
  return { grupos, manualGroups, ...totals, totalBarras: totals.totalBarras + accessoryBars };
}

const LINE_DESCRIPTIONS: Record<Exclude<LineId, 'linea_nacional'>, string> = {
  serie_4600: 'Serie 4600',
  serie_1400: FRAME_LINES.serie_1400,
  serie_3500: 'Serie 3500',
  serie_4000: 'Serie 4000',
  serie_8500: 'Serie 8500',
  serie_50: 'Serie 50',
  serie_80: 'Serie 80',
  linea_personalizada: 'Línea Personalizada',
};

/** How bar lists name the line of a piece; undefined for a line that the app doesn't know. */
export function getProjectLineDescription({
  producto,
  linea,
  pulgadas,
}: Pick<ProjectBarPiece, 'producto' | 'linea' | 'pulgadas'>): string | undefined {
  if (producto === 'cancel_bano') return 'Cancel Baño';
  if (producto === 'puerta_abatible') return FRAME_LINES.puerta_abatible;
  if (linea === 'linea_nacional') return pulgadas === '2_pulgadas' ? '2 Pulgadas' : '3 Pulgadas';
  return LINE_DESCRIPTIONS[linea];
}

type CutGroup = Pick<ProjectBarGroup, 'perfil' | 'linea' | 'color' | 'cortes'>;

function groupCuts(pieces: readonly ProjectBarPiece[]): CutGroup[] {
  const groups = new Map<string, CutGroup>();
  for (const piece of pieces) {
    const pieceLine = getProjectLineDescription(piece) ?? '';
    // Two lines of the workshop's own may both have a "Riel", of different metal.
    const ownLine = piece.linea === 'linea_personalizada' ? piece.customLineId : null;
    for (const cut of piece.cortes.filter(isBarCut)) {
      const perfil = barProfile(cut.perfil);
      const linea = barLine(cut, pieceLine);
      const color = cut.colorAluminio ?? piece.color;
      const key = JSON.stringify([perfil, linea, ownLine, color]);
      const group = groups.get(key) ?? { perfil, linea, color, cortes: [] };
      groups.set(key, group);
      addCopies(group.cortes, cut.medida, cut.cantidad * piece.cantidad);
    }
  }
  return [...groups.values()].filter(({ cortes }) => cortes.length > 0);
}

/** These bars are counted once for a piece line, not for each of its units. */
function groupAccessoryBars(pieces: readonly ProjectBarPiece[]): ManualBarGroup[] {
  const groups = new Map<string, ManualBarGroup>();
  // A piece that was a door before may still carry its accessories.
  for (const piece of pieces.filter(({ producto }) => isSwingDoorProduct(producto))) {
    const linea = getProjectLineDescription(piece) ?? '';
    for (const bar of manualDoorAccessoryBars(piece.doorAccessories)) {
      const key = JSON.stringify([bar.kind, linea, bar.finishId]);
      const group = groups.get(key) ?? {
        perfil: bar.label,
        linea,
        color: bar.finishId,
        cantidadBarras: 0,
        longitudBarraCm: bar.barLengthCm,
        costoUnitario: bar.unitPrice,
        costoTotal: 0,
      };
      groups.set(key, group);
      group.cantidadBarras += bar.quantity;
      group.costoTotal = roundTo(group.costoTotal + bar.quantity * bar.unitPrice, 2);
    }
  }
  return [...groups.values()];
}

type BarGroupName = Pick<ProjectBarGroup, 'perfil' | 'linea' | 'color'>;

const byLineProfileAndFinish = (one: BarGroupName, other: BarGroupName): number =>
  compareTexts(one.linea, other.linea) ||
  compareTexts(one.perfil, other.perfil) ||
  compareTexts(one.color, other.color);

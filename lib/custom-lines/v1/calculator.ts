import { calcCostoVidrioComercial } from '@/lib/engine/glass/glass-price';
import type { GlassType } from '@/lib/engine/types';
import { readQuantity } from '@/lib/records/read-quantity';
import type { AppSettings } from '@/lib/settings/types';
import { calcularLineaPersonalizada } from './calculation';
import type { CustomLineV1, CustomPieceV1 } from './types';

/** What is entered for one piece; measures and counts as they were typed. */
export interface CalculatorEntry {
  leaves: number;
  base: string;
  height: string;
  quantity: string;
  glassTone: GlassType;
  glassThickness: number;
  /** Null: no grid. */
  gridProfileId: string | null;
  /** Of each leaf. */
  horizontalBars: string;
  verticalBars: string;
}

export const EMPTY_ENTRY: CalculatorEntry = {
  leaves: 2,
  base: '',
  height: '',
  quantity: '1',
  glassTone: 'claro',
  glassThickness: 6,
  gridProfileId: null,
  horizontalBars: '0',
  verticalBars: '0',
};

/** Cuts, hardware and panes with the bars of the grid. Null: the opening has no usable measures. */
export function calculateEntry(line: CustomLineV1, entry: CalculatorEntry): CustomPieceV1 | null {
  const base = readLength(entry.base);
  const height = readLength(entry.height);
  if (base <= 0 || height <= 0) return null;
  const piece = calcularLineaPersonalizada(line, base, height, entry.leaves, readQuantity(entry.quantity));
  return { ...piece, cortes: [...piece.cortes, ...gridCuts(line, entry)] };
}

/** The bars of a grid have no cost here: `totalPerfiles` is without them. */
function gridCuts({ perfilesCuadricula }: CustomLineV1, entry: CalculatorEntry): CustomPieceV1['cortes'] {
  const profile = perfilesCuadricula.find(({ id }) => id === entry.gridProfileId);
  if (!profile) return [];
  const leaves = entry.leaves * readQuantity(entry.quantity);
  const bars = [
    { direction: 'H', medida: readLength(entry.base), perLeaf: parseInt(entry.horizontalBars, 10) || 0 },
    { direction: 'V', medida: readLength(entry.height), perLeaf: parseInt(entry.verticalBars, 10) || 0 },
  ];
  return bars
    .filter(({ perLeaf }) => perLeaf > 0)
    .map(({ direction, medida, perLeaf }) => ({
      perfil: `Cuadrícula ${direction}: ${profile.nombre}`,
      medida,
      cantidad: perLeaf * leaves,
    }));
}

const ALUMINIUM_PRICE_PER_METRE = 45;

export interface CalculatorCosts {
  aluminium: number;
  glass: number;
  hardware: number;
  total: number;
}

/** The glass is that of the whole opening. */
export function calculateCosts(piece: CustomPieceV1, entry: CalculatorEntry, settings: AppSettings): CalculatorCosts {
  const { precioTotal } = calcCostoVidrioComercial(
    readLength(entry.base),
    readLength(entry.height),
    entry.glassTone,
    entry.glassThickness,
    false,
    false,
    false,
    false,
    settings,
  );
  const aluminium = (piece.totalPerfiles / 100) * ALUMINIUM_PRICE_PER_METRE;
  const glass = precioTotal * readQuantity(entry.quantity);
  const hardware = piece.costoHerrajes;
  return { aluminium, glass, hardware, total: aluminium + glass + hardware };
}

/** In centimetres; 0 when the text says no length. Keyboards of many countries have a comma for the decimal point. */
const readLength = (typed: string): number => parseFloat(typed.replace(',', '.')) || 0;

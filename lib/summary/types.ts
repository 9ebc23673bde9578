import type { ProjectPanelFill } from '@/lib/engine/fill/fill-types';
import type { PieceLineData } from '@/lib/quote/types';

/** `precioRecomendado` is what the line was sold for, as long as it keeps that. */
export interface PricedLine extends PieceLineData {
  /** What it would sell for if it were quoted now. */
  priceOfToday: number;
}

export interface RollUp {
  rolledUpPieces: PricedLine[];
  projectPanelFill: ProjectPanelFill;
}

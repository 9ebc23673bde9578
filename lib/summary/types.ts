import type { ProjectPanelFill } from '@/lib/engine/fill/fill-types';
import type { PieceLineData } from '@/lib/quote/types';

export interface RollUp {
  rolledUpPieces: PieceLineData[];
  projectPanelFill: ProjectPanelFill;
}

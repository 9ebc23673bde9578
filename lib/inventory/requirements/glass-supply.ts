import { formatLaminatedComposition, formatLaminatedLayerProcesses } from '@/lib/engine/glass/laminated-glass';
import { USUAL_THICKNESS } from '@/lib/engine/glass/glass-price';
import type { InsulatedGlassConfig, InsulatedGlassPane } from '@/lib/engine/piece-choices';
import type { GlassType } from '@/lib/engine/types';
import type { QuotePiece } from '@/lib/quote/types';

/** Panes that are cut from the workshop's own sheets. */
export interface StockPanes {
  kind: 'stock';
  /** Tells the two faces of an insulated pane apart. */
  part: string;
  glassType: GlassType;
  thicknessMm: number;
  note?: string;
}

/** Panes that come finished, or whose supply nobody has settled yet. */
export interface OtherPanes {
  kind: 'purchase' | 'unresolved';
  part: string;
  /** Names the need in its key. */
  need: string;
  label: string;
  note: string;
}

/** Where the panes of a piece come from. Tempered and laminated glass can't be cut any more. */
export function glassSupply(piece: QuotePiece): (StockPanes | OtherPanes)[] {
  if (piece.laminado) return laminatedSupply(piece);
  if (piece.insulado) return insulatedSupply(piece);
  const thicknessMm = piece.espesorVidrio || USUAL_THICKNESS;
  if (piece.templado && piece.templadoSupplyMode === 'purchased_to_size') {
    return [toSize('Vidrio templado a medida', `${piece.tipoVidrio} · ${thicknessMm} mm.`, frosting(piece))];
  }
  if (piece.templado && piece.templadoSupplyMode !== 'cut_in_shop') {
    return [
      {
        kind: 'unresolved',
        part: 'tempered-review',
        need: 'unresolved-tempered',
        label: 'Vidrio templado sin método de suministro',
        note: 'Requiere definir comprado a medida o cortado en taller.',
      },
    ];
  }
  const note = piece.templado ? 'Enviar a templar después del corte.' : undefined;
  return [{ kind: 'stock', part: 'vidrio', glassType: piece.tipoVidrio, thicknessMm, note }];
}

/** What a note on laminated glass begins with. Earlier versions said no more. */
export const LAMINATED_NOTE = 'La composición laminada se compra terminada; no descuenta hojas comunes.';

/** The laminated pane is the exterior one where the glass is insulated: the workshop cuts the other, or it comes with it. */
function laminatedSupply(piece: QuotePiece): (StockPanes | OtherPanes)[] {
  const { tipoVidrio, laminadoConfig, insulado, insulatedGlassConfig } = piece;
  const panes = insulado ? insulatedGlassConfig : undefined;
  const isAssembledHere = panes?.supplyMode === 'assembled_in_shop';
  const composition = formatLaminatedComposition(laminadoConfig);
  const layers = formatLaminatedLayerProcesses(laminadoConfig).join('; ');
  return [
    toSize(
      'Vidrio laminado a medida',
      LAMINATED_NOTE,
      composition ? `${tipoVidrio} ${composition} (${layers}).` : frosting(piece),
      insulado && !isAssembledHere ? insulation(panes) : '',
    ),
    ...(isAssembledHere ? [face('cara interior', panes.interior)] : []),
  ];
}

/** Earlier versions didn't ask for the panes. */
const insulation = (panes: InsulatedGlassConfig | null | undefined): string =>
  panes ? `Insulado con interior ${written(panes.interior)}.` : 'Insulado.';

function insulatedSupply(piece: QuotePiece): (StockPanes | OtherPanes)[] {
  const { insulatedGlassConfig } = piece;
  if (!insulatedGlassConfig?.supplyMode) {
    return [
      {
        kind: 'unresolved',
        part: 'insulated-review',
        need: 'unresolved-insulated',
        label: 'Vidrio insulado sin método de suministro',
        note: 'Requiere definir comprado a medida o armado en taller.',
      },
    ];
  }
  const { supplyMode, exterior, interior } = insulatedGlassConfig;
  if (supplyMode === 'purchased_to_size') {
    const panes = `Exterior ${written(exterior)}; interior ${written(interior)}.`;
    return [toSize('Vidrio insulado a medida', panes, frosting(piece))];
  }
  return [face('cara exterior', exterior), face('cara interior', interior)];
}

/** The glazier, and whoever compares panes that have come, knows of the glass what these sentences say. */
const toSize = (label: string, ...sentences: string[]): OtherPanes => ({
  kind: 'purchase',
  part: 'purchase',
  need: 'purchase',
  label,
  note: sentences.filter(Boolean).join(' '),
});

const frosting = ({ esmerilado }: QuotePiece): string => (esmerilado ? 'Esmerilado.' : '');

const written = ({ glassType, thicknessMm, templado }: InsulatedGlassPane): string =>
  `${glassType} ${thicknessMm} mm${templado ? ' templado' : ''}`;

const face = (part: string, { glassType, thicknessMm, templado }: InsulatedGlassPane): StockPanes => ({
  kind: 'stock',
  part,
  glassType,
  thicknessMm,
  note: templado ? 'Enviar esta cara a templar.' : undefined,
});

import type { LineId, ProductId } from '@/lib/engine/types';
import type { QuotePiece, QuoteState } from './types';

/** The steps of the wizard, in the order in which a piece passes them. */
export const QUOTE_ROUTES = {
  client: '/quote/client-data',
  line: '/quote/select-line',
  product: '/quote/select-product',
  measures: '/quote/measures',
  bathMeasures: '/quote/measures-bano',
  fixedWindowMeasures: '/quote/measures-fija',
  doorMeasures: '/quote/measures-puerta',
  customMeasures: '/quote/measures-custom',
  finish: '/quote/select-color',
  grid: '/quote/grid-config',
  customGrid: '/quote/grid-custom',
  glass: '/quote/select-glass',
  doorAccessories: '/quote/door-accessories',
  summary: '/quote/summary',
} as const;

export type QuoteRoute = (typeof QUOTE_ROUTES)[keyof typeof QUOTE_ROUTES];

const MEASURES_ROUTES: Partial<Record<ProductId, QuoteRoute>> = {
  custom_line: QUOTE_ROUTES.customMeasures,
  cancel_bano: QUOTE_ROUTES.bathMeasures,
  puerta_abatible: QUOTE_ROUTES.doorMeasures,
  ventana_fija: QUOTE_ROUTES.fixedWindowMeasures,
};

/** The measures step of a piece: where a new one goes from its product, and where a stored one is opened again. */
export const getQuotePieceEditRoute = ({ producto }: Pick<QuotePiece, 'producto'>): QuoteRoute =>
  MEASURES_ROUTES[producto] ?? QUOTE_ROUTES.measures;

/** The step after the aluminium finish: not every piece can have a grid. */
export function routeAfterAluminumColor(piece: Pick<QuoteState, 'producto' | 'linea' | 'customVariantId'>): QuoteRoute {
  if (piece.producto === 'custom_line') return piece.customVariantId ? QUOTE_ROUTES.customGrid : QUOTE_ROUTES.glass;
  return takesGrid(piece) ? QUOTE_ROUTES.grid : QUOTE_ROUTES.glass;
}

const GRID_LINES: readonly LineId[] = [
  'linea_nacional',
  'serie_4600',
  'serie_3500',
  'serie_1400',
  'serie_4000',
  'serie_8500',
  'serie_50',
  'serie_80',
];

const GRIDLESS_PRODUCTS: readonly ProductId[] = ['cancel_bano', 'ventana_fija', 'custom_line'];

const takesGrid = ({ producto, linea }: Pick<QuoteState, 'producto' | 'linea'>): boolean =>
  GRID_LINES.includes(linea) && !GRIDLESS_PRODUCTS.includes(producto);

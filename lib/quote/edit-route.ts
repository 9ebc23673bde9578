import { isSwingDoorProduct } from '@/lib/engine/door-accessories';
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
  composite: '/quote/composite-design',
  finish: '/quote/select-color',
  grid: '/quote/grid-config',
  customGrid: '/quote/grid-custom',
  glass: '/quote/select-glass',
  doorAccessories: '/quote/door-accessories',
  summary: '/quote/summary',
} as const;

export type QuoteStep = keyof typeof QUOTE_ROUTES;
export type QuoteRoute = (typeof QUOTE_ROUTES)[QuoteStep];

/** What of a piece decides its steps. */
type PassingPiece = Pick<QuoteState, 'producto' | 'linea' | 'customLineId' | 'customVariantId'>;

/** Where the wizard goes on after a step, for the piece as that step leaves it. */
export const nextQuoteRoute = (step: Exclude<QuoteStep, 'summary'>, piece: PassingPiece): QuoteRoute =>
  NEXT_ROUTE[step](piece);

const NEXT_ROUTE: Record<Exclude<QuoteStep, 'summary'>, (piece: PassingPiece) => QuoteRoute> = {
  client: () => QUOTE_ROUTES.line,
  // A custom line is a product of its own.
  line: ({ customLineId }) => (customLineId ? QUOTE_ROUTES.customMeasures : QUOTE_ROUTES.product),
  product: getQuotePieceEditRoute,
  measures: () => QUOTE_ROUTES.finish,
  bathMeasures: () => QUOTE_ROUTES.finish,
  fixedWindowMeasures: () => QUOTE_ROUTES.finish,
  doorMeasures: () => QUOTE_ROUTES.finish,
  customMeasures: () => QUOTE_ROUTES.finish,
  composite: () => QUOTE_ROUTES.finish,
  finish: routeAfterAluminumColor,
  grid: () => QUOTE_ROUTES.glass,
  customGrid: () => QUOTE_ROUTES.glass,
  glass: ({ producto }) => (isSwingDoorProduct(producto) ? QUOTE_ROUTES.doorAccessories : QUOTE_ROUTES.summary),
  doorAccessories: () => QUOTE_ROUTES.summary,
};

const MEASURES_ROUTES: Partial<Record<ProductId, QuoteRoute>> = {
  custom_line: QUOTE_ROUTES.customMeasures,
  cancel_bano: QUOTE_ROUTES.bathMeasures,
  puerta_abatible: QUOTE_ROUTES.doorMeasures,
  ventana_fija: QUOTE_ROUTES.fixedWindowMeasures,
};

/** The measures step of a piece: where a new one goes from its product, and where a stored one is opened again. */
export function getQuotePieceEditRoute({ producto }: Pick<QuotePiece, 'producto'>): QuoteRoute {
  return MEASURES_ROUTES[producto] ?? QUOTE_ROUTES.measures;
}

/** Not every piece can have a grid. */
function routeAfterAluminumColor(piece: PassingPiece): QuoteRoute {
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

/*
 * Translates a piece's product, line and inches into the names under which its profiles and
 * hardware are stocked. Both exported functions read one shared lookup, so the two names can't
 * come from different rules.
 */
import type { LineId } from '@/lib/engine/types';
import type { QuotePiece } from '@/lib/quote/types';
import { ownValue } from '@/lib/records/own-value';

type Piece = Pick<QuotePiece, 'producto' | 'linea' | 'pulgadas'>;

/** Under which names the catalog keeps the profiles and the hardware of a piece. */
interface StockNames {
  profileCategory: string;
  hardwareFamily: string;
}

const ofLine = (name: string): StockNames => ({ profileCategory: name, hardwareFamily: name });

/**
 * Goes by the prefix of the product id: puerta_monumental_1400 is a door, ventana_2hojas_1400 is
 * not.
 */
const isDoor = ({ producto }: Piece): boolean => producto.startsWith('puerta_');

/** Products that have a price table of their own, whatever their line. */
const PRODUCTS: Partial<Record<string, StockNames>> = {
  cancel_bano: { profileCategory: 'canceles_bano', hardwareFamily: 'bano' },
  puerta_abatible: { profileCategory: 'puerta_abatible', hardwareFamily: 'puerta_ligera' },
};

/**
 * The Record type demands an entry for every line but the workshop's own, so a new line id doesn't
 * compile until it is named here.
 */
const LINES: Record<Exclude<LineId, 'linea_personalizada'>, (piece: Piece) => StockNames> = {
  // Whatever isn't marked as 2 inches, a missing value too, counts as 3 inches.
  linea_nacional: ({ pulgadas }) =>
    pulgadas === '2_pulgadas'
      ? { profileCategory: 'aluminio_2pulg', hardwareFamily: 'nacional_2' }
      : { profileCategory: 'aluminio_3pulg', hardwareFamily: 'nacional_3' },
  serie_4600: () => ofLine('serie_4600'),
  serie_3500: ({ producto }) => ({
    profileCategory: 'serie_3500',
    hardwareFamily: producto === 'fijo_tubular_3500' ? 'fijo_3500' : 'serie_3500',
  }),
  serie_1400: (piece) => ({
    profileCategory: 'serie_1400',
    hardwareFamily: isDoor(piece) ? 'serie_1400_puerta' : 'serie_1400_ventana',
  }),
  serie_4000: (piece) => ({
    profileCategory: 'serie_4000',
    hardwareFamily: isDoor(piece) ? 'serie_4000_puerta' : 'serie_4000_ventana',
  }),
  serie_8500: () => ofLine('serie_8500'),
  serie_50: () => ofLine('serie_50'),
  serie_80: () => ofLine('serie_80'),
};

/**
 * The product is asked first, so a puerta_abatible gets its own names whatever its line. A line
 * without an entry ends as undefined, which the exports turn into null.
 */
const stockNames = (piece: Piece): StockNames | undefined =>
  ownValue(PRODUCTS, piece.producto) ?? ownValue(LINES, piece.linea)?.(piece);

/** Null for a line that the workshop defined itself. */
export const standardProfileCategory = (piece: Piece): string | null => stockNames(piece)?.profileCategory ?? null;

export const standardHardwareFamily = (piece: Piece): string | null => stockNames(piece)?.hardwareFamily ?? null;

/*
 * Picks the glass calculation of a piece by its product: a fixed window and a swing door have
 * their own, and whatever is left goes to the one for sliding leaves. All three get the measures
 * that openingPart returns, not ancho and alto of the piece. A sash window takes the sliding
 * calculation too, with width and height exchanged on the way in and again on the way out.
 */
import type { AppSettings } from '@/lib/settings/types';
import { openingPart } from './fixed-panels';
import { leafConfig } from './leaf-config';
import { calcVidrioDetallado, calcVidrioPuerta, calcVidrioVentanaFija } from './piece-glass';
import type { ConfiguredPiece } from './piece-types';
import { leavesOf } from './product-cuts';
import type { GlassCalc } from './types';

/** The glass of the part that opens, leaf by leaf and without a grid. Bath enclosures and custom lines have their own. */
export function calcProductGlass(piece: ConfiguredPiece, settings: AppSettings): GlassCalc | null {
  const { producto, linea, pulgadas, hojas, horizontalProfiles: rails } = piece;
  const { tipoVidrio, esmerilado, templado, laminado, insulado } = piece;
  const { width, height } = openingPart(piece);
  if (producto === 'ventana_fija') {
    return calcVidrioVentanaFija(
      width,
      height,
      tipoVidrio,
      esmerilado,
      templado,
      laminado,
      insulado,
      settings,
      pulgadas,
    );
  }
  // A ConfiguredPiece may lack puertaModulacion; such a door is calculated as all glass.
  if (producto === 'puerta_abatible') {
    return calcVidrioPuerta(
      width,
      height,
      leavesOf(piece),
      piece.puertaModulacion ?? 'puro_vidrio',
      tipoVidrio,
      esmerilado,
      templado,
      laminado,
      insulado,
      settings,
      rails,
    );
  }
  const config = leafConfig(piece);
  const slidingGlass = (across: number, along: number) =>
    calcVidrioDetallado(
      across,
      along,
      hojas,
      tipoVidrio,
      esmerilado,
      settings,
      producto,
      linea,
      pulgadas,
      templado,
      laminado,
      insulado,
      config,
      rails,
    );
  // The leaves of a sash window are those of a sliding one, turned a quarter.
  return config === 'guillotina' ? turned(slidingGlass(height, width)) : slidingGlass(width, height);
}

/**
 * Exchanges width and height of the glass and of each cut in its detail, so 70 by 85 becomes 85 by
 * 70. A missing detail stays undefined.
 */
function turned(glass: GlassCalc): GlassCalc {
  const turn = <Size extends { ancho: number; alto: number }>(size: Size) => ({
    ...size,
    ancho: size.alto,
    alto: size.ancho,
  });
  return { ...turn(glass), detalleCortes: glass.detalleCortes?.map(turn) };
}

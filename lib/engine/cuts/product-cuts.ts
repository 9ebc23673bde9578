import { calcCortesBano } from './bath-cuts';
import {
  calcCortesPuerta2Laterales,
  calcCortesPuerta2LateralesAntepecho,
  calcCortesPuertaFijoAmbos,
  calcCortesPuertaFijoLateral,
  calcCortesPuertaFijoSuperior,
} from './composite-door-cuts';
import {
  calcCortesVentanaFijoAmbos,
  calcCortesVentanaFijoInferior,
  calcCortesVentanaFijoSuperior,
} from './composite-window-cuts';
import { calcCortesPuertaAbatible } from './door-cuts';
import { fixedPanelsOf } from './fixed-panels';
import { calcCortesVentanaFija2Pulg, calcCortesVentanaFija3Pulg, calcCortesVentanaFija4600 } from './fixed-window-cuts';
import { leafConfig } from './leaf-config';
import { calcCortesNacional, calcCortesNacionalGuillotina } from './national-window-cuts';
import type { ConfiguredPiece } from '../piece-types';
import {
  calcCortes4600,
  calcCortes4600FijoAmbos,
  calcCortes4600FijoInferior,
  calcCortes4600FijoSuperior,
} from './series-4600-cuts';
import { calcCortesPorProducto } from './series-cuts';
import type { CutLine } from '../types';

/** The cuts of one unit with its fixed panels, before grids and door accessories. */
export function calcProductCuts(piece: ConfiguredPiece): CutLine[] {
  if (piece.producto === 'ventana_fija') return fixedWindowCuts(piece);
  if (piece.producto === 'cancel_bano') return bathCuts(piece);
  if (piece.producto === 'puerta_abatible') return lightDoorCuts(piece);
  if (piece.linea === 'serie_4600') return series4600Cuts(piece);
  // An empty list, as `ventana_corrediza` gives, is the signal to go on to the national windows,
  // so a series calculator must return at least one cut.
  const seriesCuts = calcCortesPorProducto(piece.producto, piece.ancho, piece.alto, piece.hojas);
  return seriesCuts.length > 0 ? seriesCuts : nationalWindowCuts(piece);
}

function fixedWindowCuts({ linea, pulgadas, ancho, alto }: ConfiguredPiece): CutLine[] {
  if (linea === 'serie_4600') return calcCortesVentanaFija4600(ancho, alto);
  // Every value of `pulgadas` other than '2_pulgadas', a missing one included, is cut as the
  // three-inch window.
  return pulgadas === '2_pulgadas' ? calcCortesVentanaFija2Pulg(ancho, alto) : calcCortesVentanaFija3Pulg(ancho, alto);
}

/** The plastic sheets stand in the list only where plastic fills the leaves. */
function bathCuts({ ancho, alto, banoConfig, panelFillType }: ConfiguredPiece): CutLine[] {
  // The calculator gets no fill type, so the plastic is taken out afterwards by its label. The
  // prefix must match in accent and capital; a renamed profile would stay in the list of a piece
  // without plastic. A piece that names no fill counts as plastic.
  const cuts = calcCortesBano(ancho, alto, banoConfig);
  return (panelFillType ?? 'plastico') === 'plastico'
    ? cuts
    : cuts.filter(({ perfil }) => !perfil.startsWith('Plástico'));
}

/** Light doors of older pieces, which don't say how the leaf is filled, have one leaf whatever they count. */
export const leavesOf = ({ producto, hojas, puertaModulacion }: ConfiguredPiece): number =>
  producto === 'puerta_abatible' && !puertaModulacion ? 1 : hojas;

/**
 * Only the default branch hands on the leaf's division and its plank count; the doors with fixed
 * panels get sizes, leaves and rails.
 */
function lightDoorCuts(piece: ConfiguredPiece): CutLine[] {
  const { ancho, alto, horizontalProfiles: rails, puertaModulacion, cantidadDuelas, compositeConfig } = piece;
  const { above, left, right } = fixedPanelsOf(piece);
  const leaves = leavesOf(piece);
  switch (compositeConfig?.tipo) {
    case 'travesano_puerta':
      return calcCortesPuertaFijoSuperior(ancho, alto, above, leaves, rails);
    case 'fijo_lateral_puerta':
      return calcCortesPuertaFijoLateral(ancho, alto, left, leaves, rails);
    case 'fijo_ambos_puerta':
      return calcCortesPuertaFijoAmbos(ancho, alto, above, left, leaves, rails);
    case 'fijo_2laterales_puerta':
      return calcCortesPuerta2Laterales(ancho, alto, left, right, leaves, rails);
    case 'fijo_2laterales_antepecho_puerta':
      return calcCortesPuerta2LateralesAntepecho(ancho, alto, above, left, right, leaves, rails);
    // Reached also without any composite config. An older piece that lacks `puertaModulacion` is
    // then cut as one leaf, all glass, with no planks.
    default:
      return calcCortesPuertaAbatible(
        ancho,
        alto,
        leaves,
        puertaModulacion ?? 'puro_vidrio',
        cantidadDuelas ?? 0,
        rails,
      );
  }
}

function series4600Cuts(piece: ConfiguredPiece): CutLine[] {
  const { ancho, alto, hojas } = piece;
  const { above, below } = fixedPanelsOf(piece);
  // Both panels are tested first, since either single test would match too and drop the other
  // panel. With a height of 200, 40 above and 30 below, the sliding part is cut at 200 - 40 - 30 =
  // 130.
  if (above > 0 && below > 0) return calcCortes4600FijoAmbos(ancho, alto, above, below, hojas);
  if (above > 0) return calcCortes4600FijoSuperior(ancho, alto, above, hojas);
  if (below > 0) return calcCortes4600FijoInferior(ancho, alto, below, hojas);
  return calcCortes4600(ancho, alto, hojas);
}

function nationalWindowCuts(piece: ConfiguredPiece): CutLine[] {
  const { ancho, alto, hojas, pulgadas, horizontalProfiles: rails } = piece;
  const { above, below } = fixedPanelsOf(piece);
  const config = leafConfig(piece);
  if (above > 0 && below > 0) {
    return calcCortesVentanaFijoAmbos(ancho, alto, above, below, pulgadas, hojas, config, rails);
  }
  if (above > 0) return calcCortesVentanaFijoSuperior(ancho, alto, above, pulgadas, hojas, config, rails);
  if (below > 0) return calcCortesVentanaFijoInferior(ancho, alto, below, pulgadas, hojas, config, rails);
  // Reached only when no panel has a height; with panels, the sash arrangement travels inside
  // `config` instead.
  if (config === 'guillotina') return calcCortesNacionalGuillotina(ancho, alto, pulgadas, rails);
  return calcCortesNacional(ancho, alto, hojas, pulgadas, config, rails);
}

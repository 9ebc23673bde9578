/*
 * Works out the sizes of the panes from the opening, the product and the line, without any price.
 * calcProductPanes chooses the way; the functions for fixed windows, doors and sliding windows can
 * also be called on their own with plain measures. They take the leaf sizes from the cut
 * calculations, correct them by the professional values of the settings and round them through
 * pane. The choice runs in the same order as in calcProductGlass, and the two must stay in step,
 * or the price and the panes of a piece would come from different rules.
 */
import { getProfessionalValue } from '@/lib/settings/professional';
import { calcHorizontalPuerta, calcVerticalPuerta } from '../cuts/door-cuts';
import { openingPart } from '../cuts/fixed-panels';
import { getHorizontalProfilesDiscount, normalizeHorizontalProfiles } from '../cuts/horizontal-profiles';
import { leafConfig } from '../cuts/leaf-config';
import { leavesOfEachKind } from '../cuts/leaf-roles';
import { calcHojasNacionalHorizontal, calcHojasNacionalVertical, nationalValue } from '../cuts/national-window-cuts';
import { leavesOf } from '../cuts/product-cuts';
import { turnPane } from '../cuts/sash-window';
import { calcHojas4600Horizontal, calcHojas4600Vertical } from '../cuts/series-4600-cuts';
import type { ConfiguredPiece } from '../piece-types';
import type {
  DoorModulation,
  GlassCutDetail,
  HorizontalProfiles,
  LineId,
  ProfileInches,
  TwoLeafConfig,
} from '../types';
import { pane } from './pane';
import { seriesPanes } from './series-panes';

/** The panes of the part that opens, without a grid. Bath enclosures and custom lines have their own. */
export function calcProductPanes(piece: ConfiguredPiece): GlassCutDetail[] {
  const { producto, linea, pulgadas, hojas, horizontalProfiles: rails } = piece;
  const { width, height } = openingPart(piece);
  if (producto === 'ventana_fija') return [fixedWindowPane(width, height, pulgadas)];
  if (producto === 'puerta_abatible') {
    return doorPanes(width, height, leavesOf(piece), piece.puertaModulacion ?? 'puro_vidrio', rails);
  }
  // Series 4600 skips seriesPanes, because slidingPanes has its own branch for that line.
  const ofSeries = linea === 'serie_4600' ? null : seriesPanes(producto, width, height, hojas);
  if (ofSeries) return [ofSeries];
  const config = leafConfig(piece);
  // Width and height change places for a guillotina, and turnPane is applied to each result.
  return config === 'guillotina'
    ? slidingPanes(height, width, hojas, linea, pulgadas, config, rails).map(turnPane)
    : slidingPanes(width, height, hojas, linea, pulgadas, config, rails);
}

/** The frame lies on all four sides, and the pane reaches into it. */
export function fixedWindowPane(width: number, height: number, pulgadas: ProfileInches): GlassCutDetail {
  // Any choice other than 2 inches takes the value of the 3 inch frame.
  const frame = getProfessionalValue(pulgadas === '2_pulgadas' ? 'fija2.bolsa_vertical' : 'fija3.bolsa_vertical');
  const hidden = getProfessionalValue('fija.vidrio_adicional');
  // The same correction applies to both sides: with the default settings a 2 inch window of 100 ×
  // 80 gets a pane of 98.6 × 78.6.
  return pane('Vidrio fijo', width - frame + hidden, height - frame + hidden, 1);
}

/** Of a light door. */
export function doorPanes(
  width: number,
  height: number,
  leaves: number,
  modulation: DoorModulation,
  profiles: HorizontalProfiles | null | undefined,
): GlassCutDetail[] {
  // No glass at all gives an empty list, unlike the half-glazed door, which keeps a pane of 0 × 0
  // so that its leaves are still counted.
  if (modulation === 'pura_duela') return [];
  // How high the glass goes is agreed with the client.
  if (modulation === 'mitad_vidrio_duela') return [pane('Vidrio según diseño', 0, 0, leaves)];
  const rails = normalizeHorizontalProfiles(profiles, '3_pulgadas', 'puerta_abatible');
  const paneWidth = calcHorizontalPuerta(width, leaves) + getProfessionalValue('puerta_ligera.vidrio_ancho_adicional');
  // Horizontal profiles take from the height only. The width follows from the number of leaves.
  const paneHeight = calcVerticalPuerta(height) - getHorizontalProfilesDiscount(rails, '3_pulgadas', 'puerta_abatible');
  return [pane('Vidrio puerta', paneWidth, paneHeight, leaves)];
}

/** Of a sliding window of the national line or series 4600. */
export function slidingPanes(
  width: number,
  height: number,
  leaves: number,
  line: LineId,
  pulgadas: ProfileInches,
  twoLeafConfig: TwoLeafConfig,
  profiles: HorizontalProfiles | null | undefined,
): GlassCutDetail[] {
  // Here the professional values are subtracted, and every leaf gets the same pane. The inches,
  // the leaf configuration and the horizontal profiles have no effect on this line.
  if (line === 'serie_4600') {
    const paneWidth = calcHojas4600Horizontal(width, leaves) - getProfessionalValue('s4600.vidrio_ancho');
    const paneHeight = calcHojas4600Vertical(height) - getProfessionalValue('s4600.vidrio_alto');
    return [pane('Vidrio', paneWidth, paneHeight, leaves)];
  }
  // Any other line gets an empty list instead of an error.
  if (line !== 'linea_nacional') return [];
  const rails = normalizeHorizontalProfiles(profiles, pulgadas, 'ventana_corrediza');
  const railHeights = getHorizontalProfilesDiscount(rails, pulgadas, 'ventana_corrediza');
  const paneWidth =
    calcHojasNacionalHorizontal(width, leaves, pulgadas) + nationalValue(pulgadas, 'vidrio_ancho_adicional');
  // All leaves share one width, but the height depends on whether the leaf is fixed: in a 3 inch
  // window 120 high, the sliding pane is 104 and the fixed one 105.
  const panes = (label: string, fixed: boolean, cantidad: number) =>
    pane(label, paneWidth, calcHojasNacionalVertical(height, fixed, pulgadas) - railHeights, cantidad);
  const { sliding, fixed } = leavesOfEachKind(leaves, twoLeafConfig);
  // When both leaves slide there are no fixed ones, and the filter keeps a pane with a quantity of
  // 0 out of the list.
  return [panes('Vidrio hoja corrediza', false, sliding), panes('Vidrio hoja fija', true, fixed)].filter(
    ({ cantidad }) => cantidad > 0,
  );
}

/*
 * Builds one flat list of hardware lines for a configured piece. A custom line goes no further
 * than the lines stored with it, or an empty list when it is null. For the rest the choice narrows
 * step by step: product first, then line, then series, with the inch catalogue as the last resort.
 * Lines for fixed panels are appended afterwards.
 */
import type { CustomLineV1 } from '@/lib/custom-lines/v1/types';
import type { AppSettings } from '@/lib/settings/types';
import {
  calcEscuadras4600,
  calcHerrajesBano,
  calcHerrajesNacional,
  calcHerrajesPuerta,
  calcHerrajesVentanaFija,
} from './hardware-lists';
import type { ConfiguredPiece } from './piece-types';
import { calcHerrajesPorProducto } from './series-hardware';
import type { HardwareLine } from './types';

/** The hardware that the settings foresee for one unit. The builder's lines bring theirs with their calculation. */
export function defaultPieceHardware(
  piece: ConfiguredPiece,
  settings: AppSettings,
  earlierLine: CustomLineV1 | null,
): HardwareLine[] {
  if (piece.producto === 'custom_line') return earlierLine ? earlierLineHardware(earlierLine, piece.hojas) : [];
  // A composite swing door or sliding window gets the fixed window's list on top of its own, so
  // lines of the same name can occur twice.
  const hasFixedPanels =
    Boolean(piece.compositeConfig) && ['puerta_abatible', 'ventana_corrediza'].includes(piece.producto);
  return [
    ...productHardware(piece, settings),
    ...(hasFixedPanels ? calcHerrajesVentanaFija(settings.herrajesVentanaFija) : []),
  ];
}

function productHardware(piece: ConfiguredPiece, settings: AppSettings): HardwareLine[] {
  const { producto, linea, pulgadas, hojas, dosHojasConfig } = piece;
  if (producto === 'ventana_fija') return calcHerrajesVentanaFija(settings.herrajesVentanaFija);
  // More than two leaves read as one: 3 gives 1, not 2.
  if (producto === 'puerta_abatible') return calcHerrajesPuerta(settings.herrajesPuerta, hojas <= 2 ? hojas : 1);
  if (producto === 'cancel_bano') return calcHerrajesBano(settings.herrajesBano);
  if (linea === 'serie_4600') return calcEscuadras4600(settings.herrajes4600, hojas);
  const ofSeries = calcHerrajesPorProducto(producto, hojas, settings);
  // An empty list is the signal to go on to the catalogues.
  if (ofSeries.length > 0) return ofSeries;
  const catalog = pulgadas === '2_pulgadas' ? settings.herrajes2Pulg : settings.herrajes3Pulg;
  return calcHerrajesNacional(catalog, hojas, dosHojasConfig ?? undefined);
}

function earlierLineHardware({ herrajes }: CustomLineV1, leaves: number): HardwareLine[] {
  // Lines with a blank name are dropped. Zero leaves count as one, so 4 per leaf stays 4 instead
  // of vanishing.
  return herrajes
    .filter(({ nombre }) => nombre.trim() !== '')
    .map(({ nombre, cantidadBase, precio, aplicaPorHoja }) => ({
      nombre,
      cantidad: cantidadBase * (aplicaPorHoja ? leaves || 1 : 1),
      precio,
    }));
}

import { roundTo } from '@/lib/records/rounding';
import type { AppSettings } from '@/lib/settings/types';
import type { PricedInternalFrameGlass } from '../cost-types';
import { doorInternalFrameGlassDetails } from '../door-accessories';
import type { ConfiguredPiece } from '../piece-types';
import type { DoorAccessories, GlassCalc, GlassCutDetail, PanelFillArea } from '../types';
import { getPrecioVidrioComercialM2, USUAL_THICKNESS } from './glass-price';
import { shareOfEach } from './piece-glass';

/** Millimetres: as thick as the door's own glass. One that is all planks has none, whatever it still says. */
export function frameGlassThickness(
  { espesorVidrio }: Pick<ConfiguredPiece, 'espesorVidrio'>,
  areas: readonly Pick<PanelFillArea, 'material'>[],
): number {
  const isAllPlanks = areas.length > 0 && areas.every(({ material }) => material === 'duela');
  return (!isAllPlanks && espesorVidrio) || USUAL_THICKNESS;
}

/** The panes of the lights that are set into a door: plain glass. */
export function priceFrameGlass(
  accessories: DoorAccessories | null | undefined,
  thickness: number,
  settings: AppSettings,
): PricedInternalFrameGlass[] {
  return doorInternalFrameGlassDetails(accessories).map((pane) => {
    const precioM2 = getPrecioVidrioComercialM2(pane.tipo, thickness, false, false, false, false, settings);
    return { ...pane, precioM2, precioTotal: roundTo(pane.areaM2 * precioM2, 2) };
  });
}

/** The glass of the door with the panes of its lights; a door of planks has only these. */
export function addFramePanes(
  glass: GlassCalc | null,
  panes: readonly PricedInternalFrameGlass[],
  cost: number,
): GlassCalc | null {
  const [first] = panes;
  if (!first) return glass;
  const details = panes.map(({ label, ancho, alto, cantidad, tipo }): GlassCutDetail => ({
    label,
    ancho,
    alto,
    cantidad,
    tipo,
  }));
  if (glass) {
    return {
      ...glass,
      detalleCortes: [...(glass.detalleCortes ?? []), ...details],
      cantidad: glass.cantidad + panes.length,
      precioTotal: roundTo(glass.precioTotal + cost, 2),
    };
  }
  return {
    tipo: first.tipo,
    esmerilado: false,
    templado: false,
    laminado: false,
    insulado: false,
    ancho: first.ancho,
    alto: first.alto,
    cantidad: panes.length,
    ...shareOfEach(cost, panes.length),
    detalleCortes: details,
    aparecerEnOrdenCortes: true,
  };
}

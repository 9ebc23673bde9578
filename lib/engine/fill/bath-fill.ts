/*
 * Works out what fills the two leaves of a bath enclosure and its cost. The plastic sheets of the
 * cut list give the leaf sizes, whatever the material; these panels become areas with label and
 * material, and the areas feed the glass and plank costs. Plastic is the exception, since it is
 * priced from the width of the opening.
 */
import { roundFillAmount } from '@/lib/records/rounding';
import type { AppSettings } from '@/lib/settings/types';
import { calcCostoPlasticoBano } from '../bath-cost';
import { calcPlasticosBano } from '../cuts/bath-cuts';
import { getPrecioVidrioComercialM2, glassOf } from '../glass/glass-price';
import type {
  BathConfig,
  GlassProcesses,
  GlassType,
  LaminatedGlassConfig,
  PanelFillArea,
  PanelFillChargeMethod,
  PanelFillType,
  PanelMaterial,
} from '../types';
import type { BathFill, BathFillPanel } from './fill-types';
import { calcPanelFillCost, isDuelaFill } from './panel-fill';

export interface BathFillInput extends GlassProcesses {
  ancho: number;
  alto: number;
  config: BathConfig;
  type: PanelFillType;
  /** Finish id of the planks. */
  color: string;
  glassType: GlassType;
  /** Millimetres. */
  glassThickness: number;
  laminatedConfig?: LaminatedGlassConfig | null;
  settings: AppSettings;
  /**
   * Matters for planks alone; linear when left out.
   */
  method?: PanelFillChargeMethod;
}

/** The two leaves of a bath enclosure filled with glass, plastic or planks, and what the fill costs. */
export function calcBathFill(input: BathFillInput): BathFill {
  const { ancho, alto, config, type, color, settings, method = 'linear' } = input;
  const panels = calcBathFillPanels(ancho, alto, config);
  const areas = bathFillAreas(panels, type);
  // Each area stands for one pane, so quantities needn't be multiplied in. Glass is charged on
  // this rounded figure: 55 × 169.5 and 55 × 168.5 cm give 1.859 m².
  const totalAreaM2 = roundFillAmount(areas.reduce((sum, area) => sum + area.ancho * area.alto, 0) / 10000, 4);
  const unitPriceM2 = type === 'vidrio' ? glassPrice(input) : 0;
  const plasticCost = type === 'plastico' ? calcCostoPlasticoBano(ancho, settings) : 0;
  const panelCost = isDuelaFill(type) ? calcPanelFillCost(areas, type, color, settings, method) : null;
  return {
    type,
    panels,
    areas,
    totalAreaM2,
    unitPriceM2,
    plasticCost,
    panelCost,
    // Only one of the three is above 0.
    selectedCost: plasticCost + roundFillAmount(totalAreaM2 * unitPriceM2, 2) + (panelCost?.selectedCost ?? 0),
    totalDuelas: panelCost?.totalDuelas ?? 0,
  };
}

/** Whatever fills the leaves has the size of their plastic sheets. */
export function calcBathFillPanels(width: number, height: number, config: BathConfig): BathFillPanel[] {
  // Sizes are found by the exact name of the cut. If a name here and in calcPlasticosBano differ,
  // the leaf gets 0 without an error, and its area and cost vanish too.
  const sheets = new Map(calcPlasticosBano(width, height, config).map(({ perfil, medida }) => [perfil, medida]));
  const panel = (leafIndex: number, role: BathFillPanel['role'], widthCut: string, heightCut: string) => ({
    leafIndex,
    role,
    ancho: sheets.get(widthCut) ?? 0,
    alto: sheets.get(heightCut) ?? 0,
  });
  if (config === 'corredizo_corredizo') {
    // Both leaves read the same two cuts and are therefore equal.
    return [0, 1].map((leafIndex) => panel(leafIndex, 'corredizo', 'Plástico ancho', 'Plástico corredizo'));
  }
  return [
    panel(0, 'fijo', 'Plástico fijo (ancho)', 'Plástico fijo (alto)'),
    panel(1, 'corredizo', 'Plástico corredizo (ancho)', 'Plástico corredizo (alto)'),
  ];
}

const MATERIAL_NAMES: Record<PanelMaterial, string> = { vidrio: 'Vidrio', plastico: 'Plástico', duela: 'Duela' };

/**
 * Every type other than glass and plastic counts as planks, so a new type would too.
 */
export function fillMaterial(type: PanelFillType): PanelMaterial {
  return type === 'vidrio' || type === 'plastico' ? type : 'duela';
}

export function bathFillAreas(panels: readonly BathFillPanel[], type: PanelFillType): PanelFillArea[] {
  const material = fillMaterial(type);
  // The orientation is present only for planks; for other materials the key is absent, not
  // undefined. The layout covers the whole leaf.
  return panels.map(({ leafIndex, role, ancho, alto }) => ({
    ancho,
    alto,
    cantidad: 1,
    hojaIndex: leafIndex,
    sectionKey: `bano-${leafIndex}`,
    material,
    ...(material === 'duela' && { orientacionDuela: 'horizontal' }),
    label: `${MATERIAL_NAMES[material]} ${role}`,
    layout: { left: 0, top: 0, width: 1, height: 1 },
  }));
}

function glassPrice({ glassType, glassThickness, settings, laminatedConfig, ...processes }: BathFillInput): number {
  // glassOf yields the leading arguments of the price function, so their order must match its
  // parameters.
  const glass = glassOf({ ...processes, tipoVidrio: glassType, espesorVidrio: glassThickness });
  return getPrecioVidrioComercialM2(...glass, settings, laminatedConfig);
}

import { createLaminatedGlassConfig } from '@/lib/engine/glass/laminated-glass';
import type { LaminatedGlassConfig, LaminatedLayer } from '@/lib/engine/types';
import { GLASS_THICKNESSES } from '@/lib/settings/glass';
import type { AppSettings, LaminatedCombo } from '@/lib/settings/types';
import { readPriceText } from './price-text';

export type LayerCount = 2 | 3;

export interface LaminatedComposition {
  /** Its own price only starts the field: what counts is the price text. */
  glass: LaminatedGlassConfig;
  priceText: string;
}

/** One composition of each size, of which one is the piece's. */
export interface LaminatedChoices {
  selected: LayerCount;
  compositions: Record<LayerCount, LaminatedComposition>;
}

type Combos = Pick<AppSettings, 'laminadoCombos'>;

const FIRST_COMBOS: Record<LayerCount, LaminatedCombo> = {
  2: { id: 'lam2', capas: [3, 3], precio: 350 },
  3: { id: 'lam3', capas: [3, 3, 3], precio: 500 },
};

export function laminatedChoicesOf(held: LaminatedGlassConfig | null, settings: Combos): LaminatedChoices {
  const composition = (layers: LayerCount): LaminatedComposition => {
    const own = held?.capas.length === layers ? held : undefined;
    const combo = rememberedCombo(layers, settings);
    return { glass: createLaminatedGlassConfig(combo, own), priceText: String(own?.precioM2 ?? combo.precio) };
  };
  return { selected: held?.capas.length === 3 ? 3 : 2, compositions: { 2: composition(2), 3: composition(3) } };
}

/** The composition with the price that its field says. */
export function pricedComposition(
  { compositions }: LaminatedChoices,
  layers: LayerCount,
  settings: Combos,
): LaminatedGlassConfig {
  const { glass, priceText } = compositions[layers];
  return { ...glass, precioM2: readPriceText(priceText, rememberedCombo(layers, settings).precio) };
}

/**
 * What the settings keep for the next piece: thicknesses and prices, not the processes of single layers. The price with
 * which a piece was opened again is that of its day, whatever thicknesses it has by now.
 */
export function combosToRemember(
  choices: LaminatedChoices,
  settings: Combos,
  opened?: LaminatedGlassConfig,
): LaminatedCombo[] {
  return ([2, 3] as const).map((layers) => {
    const { capas, precioM2 } = pricedComposition(choices, layers, settings);
    const remembered = rememberedCombo(layers, settings);
    if (opened?.capas.length === layers && opened.precioM2 === precioM2) return remembered;
    return {
      id: remembered.id,
      capas: capas.map(({ espesor }) => espesor),
      precio: precioM2,
    };
  });
}

/** Every change of a composition also selects it. */
export function changeComposition(
  choices: LaminatedChoices,
  layers: LayerCount,
  change: Partial<LaminatedComposition> = {},
): LaminatedChoices {
  const composition = { ...choices.compositions[layers], ...change };
  return { selected: layers, compositions: { ...choices.compositions, [layers]: composition } };
}

export function changeLayer(
  choices: LaminatedChoices,
  layers: LayerCount,
  index: number,
  change: (layer: LaminatedLayer) => Partial<LaminatedLayer>,
): LaminatedChoices {
  const { glass } = choices.compositions[layers];
  const capas = glass.capas.map((layer, at) => (at === index ? { ...layer, ...change(layer) } : layer));
  return changeComposition(choices, layers, { glass: { ...glass, capas } });
}

/** The next thickness that glass is sold in, or the one before; after the thickest comes the thinnest. */
export function nextThickness(thickness: number, step: 1 | -1): number {
  const count = GLASS_THICKNESSES.length;
  return GLASS_THICKNESSES[(GLASS_THICKNESSES.indexOf(thickness) + step + count) % count] ?? thickness;
}

function rememberedCombo(layers: LayerCount, { laminadoCombos }: Combos): LaminatedCombo {
  return laminadoCombos?.find(({ capas }) => capas.length === layers) ?? FIRST_COMBOS[layers];
}

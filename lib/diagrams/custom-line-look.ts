import type { CustomRenderModel } from '@/lib/custom-lines/piece-types';
import type { CustomAssemblyRole } from '@/lib/custom-lines/types';
import type { ProductVisualGlassAppearance, ProductVisualScene } from './types';

/** Aluminium and glass of a custom-line piece, and whether it hangs in a door frame. */
export type CustomLineLook = Pick<ProductVisualScene, 'finish' | 'glass' | 'frameType' | 'layout'>;

/** How a line looks that nobody has chosen a finish or a glass for: as its profiles do. */
export const plainLineLook = (model: CustomRenderModel): CustomLineLook => ({
  finish: {
    id: '',
    name: '',
    fill: customProfileColour(model, 'leaf') ?? customProfileColour(model, 'frame') ?? '#334155',
    edge: '#0F172A',
    highlight: '#FFFFFF',
    material: 'brushed',
  },
  glass: { type: 'claro', label: '', fill: '#D9F1FB', stroke: '#64748B', opacity: 0.6, texture: 'clear' },
  frameType: 'perimeter',
  layout: 'ventana_fija',
});

export const isPlanks = ({ texture }: ProductVisualGlassAppearance): boolean =>
  texture === 'duela_single' || texture === 'duela_double';

/** The planks of one leaf: how they run, and the size of the leaf across them in centimetres. */
export function leafPlanks({ widthCm, heightCm, leaves }: CustomRenderModel, glass: ProductVisualGlassAppearance) {
  const run = glass.panelOrientation ?? 'horizontal';
  return { run, measure: run === 'vertical' ? widthCm / Math.max(1, leaves.length) : heightCm };
}

export const customProfileColour = (model: CustomRenderModel, role: CustomAssemblyRole): string | undefined =>
  model.profileFinishes.find(({ assemblyRoles }) => assemblyRoles.includes(role))?.renderHex;

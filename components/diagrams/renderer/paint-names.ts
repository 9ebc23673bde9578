/*
 * Names the paints of a drawing, builds their ids and references, and maps each profile material
 * and pane texture to one of them.
 */
import type { ProductVisualFinishMaterial, ProductVisualTexture } from '@/lib/diagrams/types';

export type PaintName =
  | 'aluminum-brushed'
  | 'aluminum-polished'
  | 'aluminum-matte'
  | 'panel-fill'
  | 'panel-wood'
  | 'glass-depth'
  | 'glass-reflective'
  | 'glass-acrylic'
  | 'glass-frosted'
  | 'glass-glow';

export const paintId = (prefix: string, name: PaintName) => `${prefix}-${name}`;

export const paintUrl = (prefix: string, name: PaintName) => `url(#${paintId(prefix, name)})`;

/**
 * `createRenderContext` gives wood its plain fill before it looks here; the wood entry is there
 * because the `Record` type demands every material.
 */
export const PROFILE_PAINTS: Readonly<Record<ProductVisualFinishMaterial, PaintName>> = {
  brushed: 'aluminum-brushed',
  polished: 'aluminum-polished',
  matte: 'aluminum-matte',
  wood: 'aluminum-brushed',
};

export const PANE_PAINTS: Readonly<Record<ProductVisualTexture, PaintName>> = {
  clear: 'glass-depth',
  tinted: 'glass-depth',
  laminated: 'glass-depth',
  frosted: 'glass-frosted',
  reflective: 'glass-reflective',
  acrylic: 'glass-acrylic',
  duela_single: 'panel-fill',
  duela_double: 'panel-fill',
};

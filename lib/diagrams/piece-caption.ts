import type { LeafMotion, ProductVisualScene } from './types';

/** The first that a leaf of the piece answers to says how it opens. */
const MOTION_CAPTIONS: readonly [(motion: LeafMotion) => boolean, string][] = [
  [({ kind, axis }) => kind === 'sliding' && axis === 'vertical', 'Deslizamiento de abajo hacia arriba'],
  [({ kind, canAnimate }) => kind === 'sliding' && canAnimate, 'Deslizamiento sobre riel'],
  [({ kind }) => kind === 'projecting', 'Apertura desde abajo'],
  [({ kind }) => kind === 'hopper', 'Apertura desde arriba'],
  [({ kind, canAnimate }) => (kind === 'casement' || kind === 'tilt_turn') && canAnimate, 'Giro desde las bisagras'],
];

export function motionCaption({ leaves }: ProductVisualScene): string {
  const found = MOTION_CAPTIONS.find(([matches]) => leaves.some((leaf) => matches(leaf.motion)));
  return found?.[1] ?? 'Apertura proyectante';
}

export function fillLabel({ glass, regionFills }: ProductVisualScene): string {
  const materials = new Set(regionFills.map((region) => region.material));
  if (materials.size > 1) return `Relleno mixto · ${glass.label}`;
  // Beside sections the panes are plain glass, which a leaf of planks or plastic alone doesn't have.
  return regionFills[0]?.appearance.label ?? glass.label;
}

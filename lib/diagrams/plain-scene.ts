import { fixedMotion, hingedMotion, slidingMotion } from './leaf-motion';
import type { ProductVisualLayout, ProductVisualLeaf, ProductVisualScene } from './types';

/** The scene of a drawing that knows a layout and a leaf count, but no piece. */
export function fallbackScene(layout: ProductVisualLayout, leafCount: number): ProductVisualScene {
  const door = layout.startsWith('puerta');
  // A count of zero or less still gives one leaf, so the scene is never empty.
  const count = Math.max(1, leafCount);
  // The composite flag below looks for fijo in the layout's name; ventana_fija doesn't contain it
  // and stays a plain window.
  return {
    version: 1,
    layout,
    finish: {
      id: 'natural',
      name: 'Natural',
      fill: '#B8C0C4',
      edge: '#59636D',
      highlight: '#E7ECEE',
      material: 'brushed',
    },
    glass: {
      type: 'claro',
      label: 'Claro 6 mm',
      fill: '#D9F2F7',
      stroke: '#7FB7C1',
      opacity: 0.56,
      texture: 'clear',
    },
    regionFills: [],
    horizontalProfiles: {
      inferior: { name: 'Zoclo-Cabezal', thicknessRatio: 0.075, grooves: 1 },
      superior: { name: 'Zoclo-Cabezal', thicknessRatio: 0.075, grooves: 1 },
    },
    profiles: {
      frameFaceCm: 3.2,
      leafFaceCm: 5,
      leafVerticalFaceCm: 5,
      leafTopFaceCm: 5,
      leafBottomFaceCm: 5,
      gridFaceCm: 3.2,
      scaleClass: 'standard',
    },
    visualStyle: { family: door ? 'light_door' : 'standard', trackCount: 1, overlapSlidingMeetings: false },
    frameType: door ? 'portal' : 'perimeter',
    miter45: false,
    frameMiter45: false,
    leafMiter45: false,
    leafJoin: { top: 'butt', bottom: 'butt', verticalsContinuous: true },
    leaves: Array.from({ length: count }, (_, index) => plainLeaf(layout, index, count)),
    composite: { enabled: layout.includes('fijo') },
    grid: { enabled: false, perLeaf: true, regional: false },
  };
}

/**
 * The layout goes before the count: in ventana_fija every leaf is fixed. Two door leaves hang on
 * opposite sides, and window leaves slide alternately right and left by 0.72 of their width, all
 * on track 0.
 */
function plainLeaf(layout: ProductVisualLayout, index: number, count: number): ProductVisualLeaf {
  if (layout === 'ventana_fija') return { index, role: 'fixed', motion: fixedMotion(), track: 0 };
  const motion = layout.startsWith('puerta')
    ? hingedMotion(index, count)
    : slidingMotion(index % 2 === 0 ? 'right' : 'left', 0.72);
  return { index, role: 'operable', motion, track: 0 };
}

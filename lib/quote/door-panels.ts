import type { CompositeConfig, CompositeKind } from '@/lib/engine/composite';
import type { QuoteState } from './types';

/** Height of the upper panel, width of the left or only side panel, width of the right one. */
export type DoorPanelSize = 'altoFijo' | 'anchoFijo' | 'anchoFijoDer';

/** Where fixed panels stand around a swing door, and the sizes that they need. An "antepecho" stands above it. */
const DOOR_DESIGNS = {
  sin_fijo: { tipo: null, sizes: [] },
  antepecho: { tipo: 'travesano_puerta', sizes: ['altoFijo'] },
  fijo_lateral: { tipo: 'fijo_lateral_puerta', sizes: ['anchoFijo'] },
  fijo_lateral_antepecho: { tipo: 'fijo_ambos_puerta', sizes: ['altoFijo', 'anchoFijo'] },
  dos_laterales: { tipo: 'fijo_2laterales_puerta', sizes: ['anchoFijo', 'anchoFijoDer'] },
  dos_laterales_antepecho: {
    tipo: 'fijo_2laterales_antepecho_puerta',
    sizes: ['altoFijo', 'anchoFijo', 'anchoFijoDer'],
  },
} as const satisfies Record<string, { tipo: CompositeKind | null; sizes: readonly DoorPanelSize[] }>;

export type DoorDesign = keyof typeof DOOR_DESIGNS;

const DESIGN_NAMES = Object.keys(DOOR_DESIGNS) as DoorDesign[];

/** The fixed panels as the measures step asks for them. Sizes of another design stay held for a change of mind. */
export interface DoorPanels {
  design: DoorDesign;
  /** Centimetres; null until one is entered. */
  sizes: Record<DoorPanelSize, number | null>;
}

/** What the measures step starts with: the door as the quotation holds it. */
export function startingDoor({ hojas, compositeConfig }: Pick<QuoteState, 'hojas' | 'compositeConfig'>): {
  leaves: number;
  panels: DoorPanels;
} {
  return { leaves: hojas === 2 ? 2 : 1, panels: doorPanelsOf(compositeConfig) };
}

function doorPanelsOf(config: CompositeConfig | null): DoorPanels {
  const { tipo, altoFijo = null, anchoFijo = null, anchoFijoDer = null } = config ?? {};
  const design = DESIGN_NAMES.find((name) => tipo && DOOR_DESIGNS[name].tipo === tipo);
  return { design: design ?? 'sin_fijo', sizes: { altoFijo, anchoFijo, anchoFijoDer } };
}

export const doorPanelSizes = (design: DoorDesign): readonly DoorPanelSize[] => DOOR_DESIGNS[design].sizes;

/** Which side of the opening the panels fill, so that no door fits between them. */
export function sideWithoutDoor(
  { design, sizes }: DoorPanels,
  width: number,
  height: number,
): 'width' | 'height' | null {
  const taken = { width: 0, height: 0 };
  for (const size of doorPanelSizes(design)) taken[size === 'altoFijo' ? 'height' : 'width'] += sizes[size] ?? 0;
  if (height > 0 && taken.height >= height) return 'height';
  return width > 0 && taken.width >= width ? 'width' : null;
}

/** The first size that the design asks for and nobody has entered. */
export const missingDoorPanel = ({ design, sizes }: DoorPanels): DoorPanelSize | undefined =>
  doorPanelSizes(design).find((size) => !sizes[size]);

export function doorPanelsConfig(panels: DoorPanels, width: number, height: number): CompositeConfig | null {
  const { tipo, sizes } = DOOR_DESIGNS[panels.design];
  if (!tipo) return null;
  const config: CompositeConfig = { tipo, anchoTotal: width, altoTotal: height };
  for (const size of sizes) {
    const entered = panels.sizes[size];
    if (entered) config[size] = entered;
  }
  return config;
}

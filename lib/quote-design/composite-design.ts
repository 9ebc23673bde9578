import type { HorizontalProfiles, LineId, ProfileInches, TwoLeafConfig } from '@/lib/engine/types';
import { normalizeHorizontalProfiles } from '@/lib/engine/cuts/horizontal-profiles';
import { uiText } from '@/lib/localization/ui-text';
import type { CompositeConfig, CompositeKind } from '@/lib/engine/composite';
import { getAvailableSheets } from '@/lib/quote/leaf-counts';

export type FixedSize = 'altoFijo' | 'altoFijoInferior' | 'anchoFijo';

export interface CompositeDesignTypeOption {
  type: CompositeKind;
  /** Both in the interface's language. */
  readonly title: string;
  readonly desc: string;
  icon: 'vertical-split' | 'unfold-more' | 'door-front';
  /** A sliding window, whose line and leaves are chosen here; else a light door. */
  isWindow: boolean;
  sizes: readonly FixedSize[];
}

/** Each has one part that opens and fixed panels around it. */
export const COMPOSITE_DESIGN_TYPES: readonly CompositeDesignTypeOption[] = [
  {
    type: 'travesano_superior',
    get title() {
      return uiText('Travesaño Superior');
    },
    get desc() {
      return uiText('Fijo arriba + corrediza abajo');
    },
    icon: 'vertical-split',
    isWindow: true,
    sizes: ['altoFijo'],
  },
  {
    type: 'fijo_inferior',
    get title() {
      return uiText('Fijo Inferior');
    },
    get desc() {
      return uiText('Corrediza arriba + fijo abajo');
    },
    icon: 'vertical-split',
    isWindow: true,
    sizes: ['altoFijo'],
  },
  {
    type: 'fijo_ambos',
    get title() {
      return uiText('Fijo Superior + Inferior');
    },
    get desc() {
      return uiText('Fijo arriba + corrediza + fijo abajo');
    },
    icon: 'unfold-more',
    isWindow: true,
    sizes: ['altoFijo', 'altoFijoInferior'],
  },
  {
    type: 'travesano_puerta',
    get title() {
      return uiText('Puerta con Fijo Superior');
    },
    get desc() {
      return uiText('Fijo/antepecho arriba + puerta abatible abajo (2")');
    },
    icon: 'door-front',
    isWindow: false,
    sizes: ['altoFijo'],
  },
  {
    type: 'fijo_lateral_puerta',
    get title() {
      return uiText('Puerta con Fijo Lateral');
    },
    get desc() {
      return uiText('Fijo lateral + puerta abatible (2")');
    },
    icon: 'door-front',
    isWindow: false,
    sizes: ['anchoFijo'],
  },
  {
    type: 'fijo_ambos_puerta',
    get title() {
      return uiText('Puerta con Fijo Superior + Lateral');
    },
    get desc() {
      return uiText('Fijo superior + fijo lateral + puerta (2")');
    },
    icon: 'door-front',
    isWindow: false,
    sizes: ['altoFijo', 'anchoFijo'],
  },
];

/** Lengths in centimetres; null until they are entered. */
export type CompositeMeasures = Record<FixedSize | 'width' | 'height', number | null>;

/** What the user chose for the sliding part. */
export interface SlidingChoices {
  line: Extract<LineId, 'linea_nacional' | 'serie_4600'>;
  inches: ProfileInches;
  leaves: number;
  twoLeafConfig: TwoLeafConfig;
}

/** The piece that the choices make. Sizes of a design that was left again stay out of it. */
export function compositePiece(
  design: CompositeDesignTypeOption | undefined,
  measures: CompositeMeasures,
  sliding: SlidingChoices,
  profiles: HorizontalProfiles,
) {
  const product = design?.isWindow
    ? ({
        producto: 'ventana_corrediza',
        linea: sliding.line,
        pulgadas: sliding.inches,
        hojas: offeredLeaves(sliding),
      } as const)
    : ({ producto: 'puerta_abatible', linea: 'linea_nacional', pulgadas: '2_pulgadas', hojas: 1 } as const);
  return {
    ...product,
    ancho: measures.width ?? 0,
    alto: measures.height ?? 0,
    dosHojasConfig: sliding.twoLeafConfig,
    horizontalProfiles: normalizeHorizontalProfiles(profiles, product.pulgadas, product.producto),
    compositeConfig: design ? compositeConfigOf(design, measures) : null,
  };
}

/** The leaves may have been chosen for another line. */
const offeredLeaves = ({ line, leaves }: SlidingChoices): number =>
  getAvailableSheets(line).includes(leaves) ? leaves : 2;

function compositeConfigOf({ type, sizes }: CompositeDesignTypeOption, measures: CompositeMeasures): CompositeConfig {
  const config: CompositeConfig = { tipo: type, anchoTotal: measures.width ?? 0, altoTotal: measures.height ?? 0 };
  for (const size of sizes) {
    const entered = measures[size];
    if (entered) config[size] = entered;
  }
  return config;
}

/** The side of the opening that the fixed panels fill, so that nothing fits that opens. */
export function filledSide({
  anchoTotal,
  altoTotal,
  altoFijo = 0,
  altoFijoInferior = 0,
  anchoFijo = 0,
}: CompositeConfig): 'width' | 'height' | null {
  if (altoTotal > 0 && altoFijo + altoFijoInferior >= altoTotal) return 'height';
  return anchoTotal > 0 && anchoFijo >= anchoTotal ? 'width' : null;
}

/** The first size that the design asks for and doesn't have yet. */
export const missingSize = (
  { sizes }: CompositeDesignTypeOption,
  measures: CompositeMeasures,
): keyof CompositeMeasures | undefined => (['width', 'height', ...sizes] as const).find((size) => !measures[size]);

import { roundTo } from '@/lib/records/rounding';
import { getProfessionalValue } from '@/lib/settings/professional';
import type { CutLine, HorizontalProfiles, ProfileInches, TwoLeafConfig } from '../types';
import { cut } from './cut-line';
import { buildHorizontalProfileCuts, normalizeHorizontalProfiles } from './horizontal-profiles';

/** A sliding window: its frame, the uprights of its leaves, their rails. */
export function calcCortesNacional(
  width: number,
  height: number,
  leaves: number,
  pulgadas: ProfileInches,
  twoLeafConfig: TwoLeafConfig = 'fija_corrediza',
  profiles?: HorizontalProfiles | null,
): CutLine[] {
  return [
    ...calcMarcoNacional(width, height, pulgadas),
    ...leafCuts(width, height, leaves, pulgadas, twoLeafConfig, profiles),
  ];
}

/** A sash window: the leaves of a window with one fixed and one sliding leaf, turned a quarter. */
export function calcCortesNacionalGuillotina(
  width: number,
  height: number,
  pulgadas: ProfileInches = '2_pulgadas',
  profiles?: HorizontalProfiles | null,
): CutLine[] {
  return [
    ...calcMarcoNacional(width, height, pulgadas),
    ...leafCuts(height, width, 2, pulgadas, 'fija_corrediza', profiles),
  ];
}

export function calcMarcoNacional(width: number, height: number, pulgadas: ProfileInches = '3_pulgadas'): CutLine[] {
  return [
    cut('Chambrana horizontal', width, 1),
    cut('Riel', width, 1),
    cut('Chambrana vertical', height - nationalValue(pulgadas, 'marco_vertical'), 2),
  ];
}

/** The upright of one leaf. A fixed one stands deeper in the frame. */
export function calcHojasNacionalVertical(
  height: number,
  fixed: boolean,
  pulgadas: ProfileInches = '3_pulgadas',
): number {
  return roundTo(height - nationalValue(pulgadas, fixed ? 'hoja_fija_vertical' : 'hoja_corrediza_vertical'), 2);
}

const RAIL_ADJUSTMENTS = {
  2: 'hoja_horizontal_2',
  3: 'hoja_horizontal_3',
  4: 'hoja_horizontal_4',
} as const;

/** The rail of one leaf; 0 for a number of leaves that the line isn't made with. */
export function calcHojasNacionalHorizontal(width: number, leaves: number, pulgadas: ProfileInches): number {
  if (leaves !== 2 && leaves !== 3 && leaves !== 4) return 0;
  return roundTo((width - nationalValue(pulgadas, RAIL_ADJUSTMENTS[leaves])) / leaves, 2);
}

/** Metres of pile weatherstrip: four strips round the frame. */
export function calcFelpaNacional(width: number, height: number): number {
  const upright = height - nationalValue('3_pulgadas', 'marco_vertical');
  return roundTo(((2 * width + 2 * upright) / 100) * 4, 2);
}

type NationalPart =
  | 'marco_vertical'
  | 'hoja_corrediza_vertical'
  | 'hoja_fija_vertical'
  | 'riel_adicional'
  | 'vidrio_ancho_adicional'
  | (typeof RAIL_ADJUSTMENTS)[keyof typeof RAIL_ADJUSTMENTS];

/** The adjustment of one part in the window's own size. */
export function nationalValue(pulgadas: ProfileInches, part: NationalPart): number {
  return getProfessionalValue(`${pulgadas === '2_pulgadas' ? 'n2' : 'n3'}.${part}`);
}

type Upright = readonly [perfil: string, leaf: 'fixed' | 'sliding', cantidad: number];

const UPRIGHTS: Partial<Record<number, readonly Upright[]>> = {
  2: [
    ['Cerco corredizo', 'sliding', 1],
    ['Traslape corredizo', 'sliding', 1],
    ['Cerco fijo', 'fixed', 1],
    ['Traslape fijo', 'fixed', 1],
  ],
  3: [
    ['Cerco corredizo', 'sliding', 2],
    ['Traslape corredizo', 'sliding', 2],
    ['Traslape fijo', 'fixed', 2],
  ],
  4: [
    ['Cerco corredizo', 'sliding', 1],
    ['Cerco OXXO corredizo', 'sliding', 1],
    ['Traslape corredizo', 'sliding', 2],
    ['Cerco fijo', 'fixed', 2],
    ['Traslape fijo', 'fixed', 2],
  ],
};

const UPRIGHTS_OF_TWO_SLIDING_LEAVES: readonly Upright[] = [
  ['Cerco corredizo', 'sliding', 2],
  ['Traslape corredizo', 'sliding', 2],
];

function leafCuts(
  width: number,
  height: number,
  leaves: number,
  pulgadas: ProfileInches,
  twoLeafConfig: TwoLeafConfig,
  profiles: HorizontalProfiles | null | undefined,
): CutLine[] {
  const bothSlide = leaves === 2 && twoLeafConfig === 'dos_corredizas';
  const uprights = bothSlide ? UPRIGHTS_OF_TWO_SLIDING_LEAVES : (UPRIGHTS[leaves] ?? []);
  const rails = normalizeHorizontalProfiles(profiles, pulgadas, 'ventana_corrediza');
  return [
    ...uprights.map(([perfil, leaf, cantidad]) =>
      cut(perfil, calcHojasNacionalVertical(height, leaf === 'fixed', pulgadas), cantidad),
    ),
    // The second sliding leaf needs a track of its own.
    ...(bothSlide ? [cut('Riel adicional', width - nationalValue(pulgadas, 'riel_adicional'), 1)] : []),
    ...buildHorizontalProfileCuts(calcHojasNacionalHorizontal(width, leaves, pulgadas), leaves, rails),
  ];
}

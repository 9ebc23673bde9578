/*
 * Decides the colours, texture and label with which the filling of a piece is drawn: glass, planks
 * or plastic. A piece has one filling for all its panes, or separate ones for sections of its
 * leaves. In both cases the choice is made among the same three looks, which are worked out from
 * the whole piece first. Type, label and surface treatment are added to the basic colours of the
 * glass.
 */
import type { PanelFillArea } from '@/lib/engine/types';
import type { QuotePiece } from '@/lib/quote/types';
import { ownValue } from '@/lib/records/own-value';
import { GLASS_TYPE_LABELS } from '@/lib/settings/glass';
import type {
  ProductVisualFinish,
  ProductVisualGlassAppearance,
  ProductVisualRegionFill,
  ProductVisualScene,
} from './types';

type GlassLook = Pick<ProductVisualGlassAppearance, 'fill' | 'stroke' | 'opacity' | 'texture'>;

const CLEAR_GLASS: GlassLook = { fill: '#D9F2F7', stroke: '#7FB7C1', opacity: 0.56, texture: 'clear' };

const GLASS_LOOKS: Readonly<Record<string, GlassLook>> = {
  claro: CLEAR_GLASS,
  filtrasol: { fill: '#66736E', stroke: '#3B4744', opacity: 0.72, texture: 'tinted' },
  tintex: { fill: '#3F9878', stroke: '#24654F', opacity: 0.74, texture: 'tinted' },
  sol_lite: { fill: '#9FD7E8', stroke: '#3F829B', opacity: 0.82, texture: 'reflective' },
  reflecta: { fill: '#91A8B7', stroke: '#425F70', opacity: 0.92, texture: 'reflective' },
  crista_azul: { fill: '#147EC1', stroke: '#0B4F82', opacity: 0.82, texture: 'tinted' },
  pavia: { fill: '#E2E5E2', stroke: '#ABB1AE', opacity: 0.82, texture: 'frosted' },
  acrilico: { fill: '#EEE9D6', stroke: '#B9B29C', opacity: 0.94, texture: 'acrylic' },
};

/**
 * It has no stroke, so frosted glass keeps the edge colour of its own type.
 */
const FROSTED_LOOK = { fill: '#D9E1E2', opacity: 0.9 };

const PLASTIC: ProductVisualGlassAppearance = {
  type: 'acrilico',
  label: 'Plástico',
  fill: '#D8E5E8',
  stroke: '#81969D',
  opacity: 0.9,
  texture: 'acrylic',
};

/** What the fill of a piece is read from. */
export type FilledPiece = Pick<
  QuotePiece,
  | 'tipoVidrio'
  | 'espesorVidrio'
  | 'esmerilado'
  | 'laminado'
  | 'panelFillType'
  | 'panelFillColor'
  | 'panelFillAreas'
  | 'duelaConfig'
>;

/**
 * A type without a look of its own is drawn as clear glass.
 */
export function getProductVisualGlassAppearance(type: string): GlassLook {
  return ownValue(GLASS_LOOKS, type) ?? CLEAR_GLASS;
}

/** The look of the panes, and that of the sections of gridded leaves, which then leave plain glass to the panes. */
export function fillAppearance(
  piece: FilledPiece,
  plankFinish: ProductVisualFinish,
): Pick<ProductVisualScene, 'glass' | 'regionFills'> {
  const looks = { vidrio: glassLook(piece), duela: plankLook(piece, plankFinish), plastico: PLASTIC };
  // The filter runs before the numbering, so `place` counts usable areas only. It keeps keys apart
  // when a leaf has several areas without a section key: `0-0`, `0-1`. An area's own plank
  // direction goes before that of the piece.
  const regionFills = (piece.panelFillAreas ?? []).filter(isRegionFill).map((area, place) => ({
    key: area.sectionKey || `${area.hojaIndex}-${place}`,
    leafIndex: area.hojaIndex,
    layout: area.layout,
    material: area.material,
    appearance:
      area.material === 'duela' && area.orientacionDuela
        ? { ...looks.duela, panelOrientation: area.orientacionDuela }
        : (ownValue(looks, area.material) ?? looks.vidrio),
  }));
  // One usable area is enough to turn the panes to glass, even if the piece as a whole is set to
  // planks or plastic.
  return { glass: regionFills.length > 0 ? looks.vidrio : looks[wholeFill(piece)], regionFills };
}

type RegionFillArea = PanelFillArea & Pick<ProductVisualRegionFill, 'layout' | 'material'> & { hojaIndex: number };

function isRegionFill(area: PanelFillArea): area is RegionFillArea {
  // The index is tested by its type because 0, the first leaf, is valid and would fail a test for
  // truth.
  return Boolean(area.layout && area.material) && typeof area.hojaIndex === 'number';
}

function wholeFill({ panelFillType }: FilledPiece) {
  if (panelFillType === 'plastico') return 'plastico';
  // Any other value, or none, means glass.
  return panelFillType === 'duela_sencilla' || panelFillType === 'duela_doble_vista' ? 'duela' : 'vidrio';
}

function glassLook(piece: FilledPiece): ProductVisualGlassAppearance {
  const base = getProductVisualGlassAppearance(piece.tipoVidrio);
  const frosted = piece.esmerilado || piece.tipoVidrio === 'pavia';
  const name = ownValue<string>(GLASS_TYPE_LABELS, piece.tipoVidrio) ?? piece.tipoVidrio;
  // The order of the spreads matters: frosting replaces fill and opacity of the base, and the
  // texture is set last. Laminated goes before frosted there, so glass that is both keeps the
  // frosted fill with the laminated texture. Frosted `tintex` is filled #D9E1E2 but edged #24654F.
  // A thickness that is absent or 0 is left out of the label.
  return {
    ...base,
    // Pavía is frosted by nature, and its own look shows it.
    ...(frosted && piece.tipoVidrio !== 'pavia' ? FROSTED_LOOK : undefined),
    type: piece.tipoVidrio,
    label: piece.espesorVidrio ? `${name} ${piece.espesorVidrio} mm` : name,
    texture: piece.laminado ? 'laminated' : frosted ? 'frosted' : base.texture,
  };
}

function plankLook(piece: FilledPiece, finish: ProductVisualFinish): ProductVisualGlassAppearance {
  // Only the setting of the whole piece can give the double look. A plank section in a piece set
  // to anything else is drawn and labelled as single.
  const bothSides = piece.panelFillType === 'duela_doble_vista';
  return {
    type: piece.tipoVidrio,
    label: bothSides ? 'Duela doble vista' : 'Duela sencilla',
    fill: finish.fill,
    stroke: finish.edge,
    opacity: 0.94,
    texture: bothSides ? 'duela_double' : 'duela_single',
    panelMaterial: finish.material,
    panelOrientation: piece.duelaConfig?.orientacion ?? 'horizontal',
  };
}

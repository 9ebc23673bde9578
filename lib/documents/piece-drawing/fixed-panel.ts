import type { ProductVisualBox } from '@/lib/diagrams/geometry-types';
import type { CompositeConfig, CompositeKind } from '@/lib/quote/composite';
import { html, type Html, type HtmlValue } from '../html';
import type { PieceDrawingContext } from './drawing-context';
import { panelSurface } from './panel-surface';
import { bottom, centreX, centreY, right } from './shapes';

const WITH_TOP: readonly CompositeKind[] = [
  'travesano_superior',
  'fijo_ambos',
  'travesano_puerta',
  'fijo_ambos_puerta',
  'fijo_2laterales_antepecho_puerta',
];
const WITH_RIGHT: readonly CompositeKind[] = ['fijo_2laterales_puerta', 'fijo_2laterales_antepecho_puerta'];
const WITH_LEFT: readonly CompositeKind[] = ['fijo_lateral_puerta', 'fijo_ambos_puerta', ...WITH_RIGHT];

/** The fixed panels around the leaves, in the proportions of the whole piece. Side panels stand under the upper one. */
export function fixedPanels(context: PieceDrawingContext): HtmlValue {
  const { piece, geometry } = context;
  if (!piece.compositeConfig) return null;
  const { frame, pixelsPerCm } = geometry;
  const cm = panelSizes(piece.compositeConfig);

  const top = { ...frame, height: cm.top * pixelsPerCm };
  const lower = { ...frame, y: bottom(frame) - cm.bottom * pixelsPerCm, height: cm.bottom * pixelsPerCm };
  const beside = { y: bottom(top), height: lower.y - bottom(top) };
  const left = { ...beside, x: frame.x, width: cm.left * pixelsPerCm };
  const end = { ...beside, x: right(frame) - cm.right * pixelsPerCm, width: cm.right * pixelsPerCm };
  const besideCm = beside.height / pixelsPerCm;

  const panel = (box: ProductVisualBox, widthCm: number, heightCm: number, label: Html) => [
    panelSurface(context, box, widthCm, heightCm, 'fixed'),
    label,
  ];
  return [
    cm.top > 0 && panel(top, piece.ancho, cm.top, lyingLabel(top, `FIJO SUP ${cm.top}cm`)),
    cm.bottom > 0 && panel(lower, piece.ancho, cm.bottom, lyingLabel(lower, `FIJO INF ${cm.bottom}cm`)),
    cm.left > 0 && panel(left, cm.left, besideCm, standingLabel(left, 'FIJO IZQ')),
    cm.right > 0 && panel(end, cm.right, besideCm, standingLabel(end, 'FIJO DER')),
  ];
}

/** In centimetres; 0 where the kind has no such panel. */
function panelSizes({ tipo, altoFijo = 0, altoFijoInferior = 0, anchoFijo = 0, anchoFijoDer = 0 }: CompositeConfig) {
  return {
    top: WITH_TOP.includes(tipo) ? altoFijo : 0,
    bottom: tipo === 'fijo_inferior' ? altoFijo : tipo === 'fijo_ambos' ? altoFijoInferior : 0,
    left: WITH_LEFT.includes(tipo) ? anchoFijo : 0,
    right: WITH_RIGHT.includes(tipo) ? anchoFijoDer : 0,
  };
}

const lyingLabel = (box: ProductVisualBox, label: string): Html =>
  html`<text
    x="${centreX(box)}"
    y="${centreY(box) + 3}"
    text-anchor="middle"
    font-size="7"
    font-weight="bold"
    fill="#1565C0"
    >${label}</text
  >`;

const standingLabel = (box: ProductVisualBox, label: string): Html =>
  html`<text
    x="${centreX(box)}"
    y="${centreY(box) + 3}"
    transform="rotate(-90 ${centreX(box)} ${centreY(box)})"
    text-anchor="middle"
    font-size="6"
    font-weight="bold"
    fill="#1565C0"
    >${label}</text
  >`;

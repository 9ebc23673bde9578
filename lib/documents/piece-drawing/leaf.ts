/*
 * Draws a leaf as one group under a unique id: infill, muntins, glazing, profiles, joints and
 * caption, then door accessories and hardware. The open view repeats that group by its id, so
 * whatever should move with a leaf has to be inside it. drawnLeaves settles which leaves appear
 * and in what order, and pieceLeaf then draws them one at a time.
 */
import type { ProductVisualGeometryLeaf } from '@/lib/diagrams/geometry-types';
import { drawnLeafSize } from '@/lib/diagrams/leaf-size';
import { buildProductVisualMiterCuts, buildProductVisualProfileShapes } from '@/lib/diagrams/profile-shapes';
import type { LeafMotion } from '@/lib/diagrams/types';
import { html, type Html } from '../html';
import { pdfDoorAccessoryLayer } from './door-accessory-layer';
import type { PieceDrawingContext } from './drawing-context';
import { pdfGlazingSystem } from './glazing';
import { leafHardware } from './leaf-hardware';
import { miterLines } from './miter-lines';
import { muntinGrid } from './muntin-grid';
import { panelSurface } from './panel-surface';
import { pdfProfileShape } from './profile-surface';
import { CAPTION, centreX, centreY, inked } from './shapes';

const CAPTIONS: Readonly<Record<LeafMotion['kind'], string>> = {
  fixed: 'Fija',
  sliding: 'Corrediza',
  tilt_turn: 'Oscilobatiente',
  projecting: 'Proyectante',
  hopper: 'Basista',
  casement: 'Abatible',
};

/**
 * The painting order of the bars; where shapes overlap, the sides come out on top.
 */
const SIDES = ['top', 'bottom', 'left', 'right'] as const;

/** The leaves that are drawn, from the rearmost rail to the front. */
export function drawnLeaves({ piece, geometry }: PieceDrawingContext): ProductVisualGeometryLeaf[] {
  // Leaves with an index from piece.hojas on are left out. The filter returns a new array, so
  // sorting it leaves the order in the shared geometry as it was; leaves on the same track keep
  // their order.
  return geometry.leaves.filter((leaf) => leaf.index < piece.hojas).sort((a, b) => a.track - b.track);
}

/** Under this id the open view shows the leaf again. */
export const leafId = ({ ids }: PieceDrawingContext, leafIndex: number): string => `${ids.leaf}-${leafIndex}`;

/** One leaf with everything that moves along with it. */
export function pieceLeaf(context: PieceDrawingContext, leaf: ProductVisualGeometryLeaf): Html {
  // The id also prefixes the clip ids of the four profiles, which keeps them apart from those of
  // other leaves.
  const id = leafId(context, leaf.index);
  return html`<g id="${id}" data-pdf-leaf-visual="${leaf.index}" data-render-track="${leaf.track}"
    >${[completeLeaf(context, leaf, id), pdfDoorAccessoryLayer(context, leaf), leafHardware(context, leaf)]}</g
  >`;
}

function completeLeaf(context: PieceDrawingContext, leaf: ProductVisualGeometryLeaf, id: string): Html {
  const { piece, scene, finish } = context;
  const { top, bottom, verticalsContinuous } = scene.leafJoin;
  // The joints are decided for the whole scene and merged into a copy of the leaf. Shapes and
  // miter lines are both built from this copy, so that the lines fall on the joints the shapes
  // really have.
  const joined = { ...leaf, topMiter45: top === 'miter45', bottomMiter45: bottom === 'miter45', verticalsContinuous };
  const shapes = buildProductVisualProfileShapes(joined);
  const miters = miterLines(buildProductVisualMiterCuts(joined), inked(finish.edge, 0.65, 0.72));
  // The panel surface receives the size in centimetres along with the drawn box, which alone does
  // not tell the real size.
  const { widthCm, heightCm } = drawnLeafSize(piece);
  // The order of the list is the order of painting: muntins lie over the infill, the gasket and
  // bead over the ends of the muntins, and the profiles over all three. The caption comes last so
  // that nothing in this group covers it.
  return html`<g
    data-complete-leaf="${leaf.index}"
    data-leaf-join="${top}-${bottom}"
    data-leaf-verticals="${verticalsContinuous ? 'continuous' : 'between-horizontals'}"
    data-leaf-vertical-face="${leaf.verticalProfileSize}"
    data-leaf-top-face="${leaf.topProfileSize}"
    data-leaf-bottom-face="${leaf.bottomProfileSize}"
    >${[
      panelSurface(context, leaf.glassBox, widthCm, heightCm),
      muntinGrid(context, leaf),
      pdfGlazingSystem(context, leaf.glassBox, leaf.index),
      SIDES.map((side) => pdfProfileShape(context, shapes[side], `leaf-${leaf.index}-${side}`, `${id}-${side}-clip`)),
      miters.length > 0 && html`<g data-leaf-miter="${scene.leafMiter45 ? '45' : 'mixed'}">${miters}</g>`,
      leafCaption(leaf),
    ]}</g
  >`;
}

function leafCaption({ box, index, role, motion }: ProductVisualGeometryLeaf): Html {
  // A leaf that stands still but has the role 'operable' is captioned as sliding. One that is
  // fixed in any other role keeps 'Fija'.
  const caption = motion.kind === 'fixed' && role === 'operable' ? CAPTIONS.sliding : CAPTIONS[motion.kind];
  // Number and caption have their baselines 4 above and 8 below the centre of the leaf, 12 apart.
  const [x, y] = [centreX(box), centreY(box)];
  return html`<g ${CAPTION}
    >${[
      html`<text x="${x}" y="${y - 4}" font-size="8" font-weight="bold" fill="#333">${index + 1}</text>`,
      html`<text x="${x}" y="${y + 8}" font-size="7" fill="#666">${caption}</text>`,
    ]}</g
  >`;
}

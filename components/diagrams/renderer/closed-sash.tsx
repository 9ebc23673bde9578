/*
 * Draws one leaf of a product scene in layers: depth shadow, fill, muntins, glazing, the four
 * profiles, door accessories, miter lines and hinged hardware. Later layers cover earlier ones, so
 * the order of the children is the depth of the picture. Boxes and profile sizes come with the
 * leaf, the way its corners join comes from the scene, and the two together give the profile
 * shapes and the miter cuts.
 */
import { G, Rect } from 'react-native-svg';
import { moveBox } from '@/lib/diagrams/boxes';
import type { ProductVisualGeometryLeaf } from '@/lib/diagrams/geometry-types';
import { buildProductVisualMiterCuts, buildProductVisualProfileShapes } from '@/lib/diagrams/profile-shapes';
import { renderDoorAccessories } from './door-accessories';
import { renderHingedHardware } from './hinged-hardware';
import { renderGlazingSystem, renderLeafFill } from './leaf-fill';
import { renderMiterLines } from './miter-lines';
import { renderGrid } from './muntins';
import { renderProfileShape } from './profile-bar';
import type { RenderContext } from './render-context';

/**
 * Keys into the profile shapes and also their painting order: where profiles overlap, the uprights
 * lie over top and bottom.
 */
const SIDES = ['top', 'bottom', 'left', 'right'] as const;

/** A complete leaf in its closed place; an open leaf is this one, moved. */
export function renderClosedSash(context: RenderContext, leaf: ProductVisualGeometryLeaf) {
  const { scene } = context;
  const { top, bottom, verticalsContinuous } = scene.leafJoin;
  // Top and bottom are judged apart, so a leaf can be mitred above and not below. Shapes and cut
  // lines both start from this object, which keeps the lines on the corners that are mitred.
  const cut = { ...leaf, topMiter45: top === 'miter45', bottomMiter45: bottom === 'miter45' };
  const shapes = buildProductVisualProfileShapes({ ...cut, verticalsContinuous });
  const miterCuts = buildProductVisualMiterCuts(cut);
  // A track above 0 counts as the front here, the reverse of the custom-line drawing, where track
  // 0 stands in front.
  return (
    <G
      data-complete-leaf={leaf.index}
      data-leaf-track={leaf.track}
      data-leaf-depth={leaf.track > 0 ? 'front' : 'rear'}
      data-leaf-join={`${top}-${bottom}`}
      data-leaf-verticals={verticalsContinuous ? 'continuous' : 'between-horizontals'}
      data-leaf-vertical-face={leaf.verticalProfileSize}
      data-leaf-top-face={leaf.topProfileSize}
      data-leaf-bottom-face={leaf.bottomProfileSize}
    >
      {renderDepthShadow(leaf)}
      {renderLeafFill(context, leaf, leaf.glassBox)}
      {renderGrid(context, leaf, leaf.glassBox)}
      {renderGlazingSystem(context, leaf, leaf.glassBox)}
      {SIDES.map((side) => renderProfileShape(context, `leaf-${leaf.index}-${side}`, shapes[side]))}
      {renderDoorAccessories(context, leaf)}
      {miterCuts.length > 0 && (
        <G
          stroke={scene.finish.edge}
          strokeWidth={0.8}
          opacity={0.68}
          data-leaf-miter={scene.leafMiter45 ? '45' : 'mixed'}
        >
          {renderMiterLines(miterCuts)}
        </G>
      )}
      {renderHingedHardware(context, leaf, leaf.box, leaf.verticalProfileSize)}
    </G>
  );
}

/** What a leaf on a front rail throws on the one behind it. */
function renderDepthShadow({ motion, track, box }: ProductVisualGeometryLeaf) {
  // Track 0 is the rearmost rail, with no leaf behind it to shade.
  if (motion.kind !== 'sliding' || track === 0) return null;
  // The further forward the rail, the further and darker the shadow: track 1 is moved by 0.7 at
  // opacity 0.125, track 2 by 1.4 at 0.17. It is painted before the rest of its leaf, so mainly
  // the shifted rim shows.
  return (
    <Rect
      {...moveBox(box, 0.7 * track, 0.7 * track)}
      rx={1.4}
      fill="#020617"
      opacity={0.08 + 0.045 * track}
      data-track-depth-shadow={track}
    />
  );
}

/*
 * Draws a fixed panel as glass surrounded by four profile bars. The glass is inset by the width of
 * a bar and drawn first, so the bars close around it without covering its middle.
 */
import { G } from 'react-native-svg';
import { insetBox } from '@/lib/diagrams/boxes';
import type { ProductVisualFixedRegion } from '@/lib/diagrams/geometry-types';
import { clamp } from '@/lib/records/clamp';
import { renderGlass } from './glass';
import { renderProfileRect } from './profile-bar';
import type { RenderContext } from './render-context';

/** A fixed panel of a composite piece, with a small frame of its own. */
export function renderFramedRegion(context: RenderContext, region: ProductVisualFixedRegion) {
  const { id, box, widthCm, heightCm } = region;
  const { x, y, width, height } = box;
  // The bars take 7% of the shorter side within limits: a box of 80 by 120 gets 5.6, and one of
  // 200 by 200 stops at 6.2.
  const face = clamp(0.07 * Math.min(width, height), 3.6, 6.2);
  // The uprights fit between the top and bottom bars. The minimum of 1 keeps their height positive
  // in a very low box.
  const upright = { y: y + face, width: face, height: Math.max(1, height - 2 * face) };
  const opacity = Math.min(0.92, context.scene.glass.opacity + 0.04);
  return (
    <G key={`fixed-${id}`} data-fixed-region={id}>
      {renderGlass(context, `fixed-glass-${id}`, insetBox(box, face), { opacity, size: { widthCm, heightCm } })}
      {renderProfileRect(context, `fixed-${id}-top`, { x, y, width, height: face })}
      {renderProfileRect(context, `fixed-${id}-bottom`, { x, y: y + height - face, width, height: face })}
      {renderProfileRect(context, `fixed-${id}-left`, { x, ...upright })}
      {renderProfileRect(context, `fixed-${id}-right`, { x: x + width - face, ...upright })}
    </G>
  );
}

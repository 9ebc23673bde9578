/*
 * Gives a custom-line drawing its gradients and the fill values that refer to them. The values
 * from `linePaints` go into the layout's shapes, while `renderLinePaints` puts the definitions
 * into the SVG. Both need the same prefix, or the fills would point to ids that don't exist.
 */
import { Defs, LinearGradient } from 'react-native-svg';
import { isPlanks, type CustomLineLook } from '@/lib/diagrams/custom-line-look';
import { isLightFinish } from '@/lib/diagrams/finish-appearance';
import type { ProductVisualFinish } from '@/lib/diagrams/types';
import { renderStops, type GradientStop } from '../renderer/paint-definitions';

/**
 * Values for an SVG `fill`: a plain colour or a `url(#…)` reference.
 */
interface LinePaints {
  aluminum: string;
  pane: string;
}

/** `prefix` begins the paints' ids: two drawings on one screen would share them otherwise. */
export const linePaints = ({ finish, glass }: CustomLineLook, prefix: string): LinePaints => ({
  aluminum: isLightFinish(finish.id) ? finish.fill : `url(#${prefix}-custom-aluminum)`,
  pane: `url(#${prefix}-custom-${isPlanks(glass) ? 'panel' : 'glass'})`,
});

/**
 * Defines all three gradients whatever the look, so each id that `linePaints` can give is there.
 * `Math.max` keeps the middle of the glass visible: an opacity of 0.4 is raised to 0.72, one of
 * 0.8 stays.
 */
export function renderLinePaints({ finish, glass }: CustomLineLook, prefix: string) {
  return (
    <Defs>
      <LinearGradient id={`${prefix}-custom-aluminum`} x1="0%" y1="0%" x2="100%" y2="100%">
        {renderStops(aluminumStops(finish))}
      </LinearGradient>
      <LinearGradient id={`${prefix}-custom-glass`} x1="0%" y1="0%" x2="100%" y2="100%">
        {renderStops([
          [0, glass.stroke, 0.92],
          [14, glass.fill, 0.96],
          [64, glass.fill, Math.max(0.72, glass.opacity)],
          [100, glass.stroke, 0.94],
        ])}
      </LinearGradient>
      <LinearGradient id={`${prefix}-custom-panel`} x1="0%" y1="0%" x2="100%" y2="0%">
        {renderStops([
          [0, glass.stroke, 0.72],
          [12, glass.fill],
          [72, glass.fill],
          [100, glass.stroke, 0.82],
        ])}
      </LinearGradient>
    </Defs>
  );
}

function aluminumStops({ fill, edge, highlight, material }: ProductVisualFinish): GradientStop[] {
  const matte = material === 'matte';
  // Each stop is an offset from 0 to 100, a colour and, if given, an opacity. A matte finish
  // begins with its own fill instead of the highlight, so its corner has no shine.
  return [matte ? [0, fill] : [0, highlight, 0.48], [30, fill], [82, fill], [100, edge, matte ? 0.72 : 0.62]];
}

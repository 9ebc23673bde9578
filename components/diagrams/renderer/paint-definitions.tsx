/*
 * Builds the gradients and patterns that the shapes of one drawing are filled with, as a single
 * `Defs` block. Each paint takes its id from `paintId` with the context's prefix, and `paintUrl`
 * builds its reference from the same function, so the two can't drift apart. Colours come from the
 * scene's finish and glass, and the full set is defined whichever paints the scene refers to.
 * Local helpers wrap the repeated gradient and pattern markup, and `renderStops` turns the stop
 * tuples into elements.
 */
import { Defs, Line, LinearGradient, Path, Pattern, RadialGradient, Rect, Stop } from 'react-native-svg';
import { paintId, type PaintName } from './paint-names';
import type { RenderContext } from './render-context';

/** Offset in percent, colour, opacity. */
export type GradientStop = [offset: number, colour: string, opacity?: number];

/** Where a gradient ends, in percent of the painted box; it starts in the top left corner. */
const TO_THE_CORNER = { x2: '100%', y2: '100%' };
const ACROSS = { x2: '100%', y2: '0%' };
const DOWN = { x2: '0%', y2: '100%' };

/** The paints of one drawing. */
export function renderPaintDefinitions({ prefix, scene }: RenderContext) {
  const { fill, edge, highlight } = scene.finish;
  const glass = scene.glass;
  // Strengthens the first three stops of 'glass-reflective' alone: the first one has opacity 0.9
  // instead of 0.64. The glow further down depends on `glass.texture`, which is another field, so
  // the two can differ.
  const mirror = glass.type === 'reflecta';

  const linear = (name: PaintName, end: typeof ACROSS, stops: GradientStop[]) => (
    <LinearGradient id={paintId(prefix, name)} x1="0%" y1="0%" {...end}>
      {renderStops(stops)}
    </LinearGradient>
  );
  // A tile is measured in the drawing's own units, not in shares of the painted shape, so its
  // marks keep their size on a small and on a large pane. The `Rect` comes first because the gaps
  // between the marks would be transparent without it.
  const pattern = (name: PaintName, width: number, height: number, marks: React.ReactNode) => (
    <Pattern id={paintId(prefix, name)} patternUnits="userSpaceOnUse" width={width} height={height}>
      <Rect width={width} height={height} fill={glass.fill} />
      {marks}
    </Pattern>
  );

  // Stops must be listed by rising offset, since SVG raises an offset that is lower than the one
  // before it.
  return (
    <Defs>
      {linear('aluminum-brushed', TO_THE_CORNER, [
        [0, highlight, 0.5],
        [30, fill],
        [62, edge, 0.22],
        [86, fill],
        [100, highlight, 0.36],
      ])}
      {linear('aluminum-polished', ACROSS, [
        [0, edge],
        [26, fill],
        [46, highlight, 0.72],
        [58, fill],
        [100, edge],
      ])}
      {linear('aluminum-matte', DOWN, [
        [0, fill],
        [62, fill],
        [100, edge, 0.72],
      ])}
      {linear('panel-fill', ACROSS, [
        [0, glass.stroke, 0.72],
        [12, glass.fill],
        [72, glass.fill],
        [100, glass.stroke, 0.82],
      ])}
      {pattern(
        'panel-wood',
        42,
        12,
        <Path
          d="M0 3 C10 1.8 18 4.2 29 2.8 C34 2.2 38 2.6 42 2.2 M0 8.4 C8 7.2 18 9.3 27 7.8 C33 6.8 38 8.1 42 7.4"
          fill="none"
          stroke={glass.stroke}
          strokeWidth={0.28}
          opacity={0.2}
        />,
      )}
      {linear('glass-depth', DOWN, [
        [0, glass.stroke, 0.9],
        [12, glass.fill, 0.96],
        [54, glass.fill, 0.78],
        [82, glass.fill, 0.88],
        [100, glass.stroke, 0.94],
      ])}
      {linear('glass-reflective', TO_THE_CORNER, [
        [0, '#FFFFFF', mirror ? 0.9 : 0.64],
        [18, glass.fill, mirror ? 0.96 : 0.86],
        [44, mirror ? '#D6E5EC' : '#DFF5FF', mirror ? 0.84 : 0.7],
        [68, glass.fill, 0.94],
        [100, glass.stroke, 0.98],
      ])}
      {pattern(
        'glass-acrylic',
        10,
        10,
        <>
          <Line x1={0} y1={2} x2={10} y2={3} stroke="#FFFFFF" strokeWidth={0.65} opacity={0.34} />
          <Line x1={1} y1={9} x2={9} y2={0} stroke={glass.stroke} strokeWidth={0.45} opacity={0.14} />
        </>,
      )}
      {pattern(
        'glass-frosted',
        7,
        7,
        <>
          <Line x1={0} y1={1} x2={7} y2={4} stroke="#FFFFFF" strokeWidth={0.8} opacity={0.18} />
          <Line x1={1} y1={7} x2={6} y2={0} stroke={glass.stroke} strokeWidth={0.45} opacity={0.08} />
        </>,
      )}
      <RadialGradient id={paintId(prefix, 'glass-glow')} cx="50%" cy="42%" rx="52%" ry="48%" fx="42%" fy="34%">
        {renderStops([
          [0, '#FFFFFF', glass.texture === 'reflective' ? 0.38 : 0.24],
          [46, glass.fill, 0.12],
          [100, glass.stroke, 0],
        ])}
      </RadialGradient>
    </Defs>
  );
}

export function renderStops(stops: GradientStop[]) {
  // The default opacity stands in only for a missing third entry: `[30, fill]` becomes a solid
  // stop at 30%, while the explicit 0 at the end of the glow stays 0. The offset is also the React
  // key, so one gradient can't hold two stops at the same offset.
  return stops.map(([offset, colour, opacity = 1]) => (
    <Stop key={offset} offset={`${offset}%`} stopColor={colour} stopOpacity={opacity} />
  ));
}

/*
 * Turns one layout shape into its SVG element, chosen by `kind`, with position and paint passed on
 * unchanged. Profiles, panes and standing texts all end here, so a change shows in each of them.
 */
import { Line, Polyline, Rect, Text } from 'react-native-svg';
import type { CustomShape } from '@/lib/diagrams/custom-layout-types';

export function renderShape(key: number, shape: CustomShape) {
  // A kind added to `CustomShape` needs a case here, or nothing is drawn for it.
  switch (shape.kind) {
    case 'rect':
      return (
        <Rect
          key={key}
          x={shape.x}
          y={shape.y}
          width={shape.width}
          height={shape.height}
          fill={shape.fill}
          stroke={shape.stroke}
          strokeWidth={shape.strokeWidth}
        />
      );
    case 'line':
      return (
        <Line
          key={key}
          x1={shape.x1}
          y1={shape.y1}
          x2={shape.x2}
          y2={shape.y2}
          stroke={shape.stroke}
          strokeWidth={shape.strokeWidth}
        />
      );
    // `fill="none"` is needed: SVG fills even an open polyline with black by default.
    case 'polyline':
      return (
        <Polyline key={key} points={shape.points} fill="none" stroke={shape.stroke} strokeWidth={shape.strokeWidth} />
      );
    case 'text':
      return (
        <Text
          key={key}
          x={shape.x}
          y={shape.y}
          fill={shape.fill}
          fontSize={shape.fontSize}
          textAnchor={shape.anchor ?? 'start'}
        >
          {shape.text}
        </Text>
      );
  }
}

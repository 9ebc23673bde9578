import { G, Path } from 'react-native-svg';
import type { ProductVisualBox } from '@/lib/diagrams/geometry-types';

/** Where a grain lies across the bar, and its two bends: along the bar, and off its own line. All are fractions. */
const GRAINS = [
  { across: 0.3, bends: [0.22, -0.08, 0.48, 0.11], light: false, width: 0.28, opacity: 0.24 },
  { across: 0.57, bends: [0.3, 0.09, 0.68, -0.07], light: true, width: 0.22, opacity: 0.18 },
  { across: 0.76, bends: [0.36, -0.05, 0.72, 0.06], light: false, width: 0.2, opacity: 0.14 },
] as const;

/** Grain that runs along a bar or a plank. */
export function renderOrientedWoodGrain(
  key: string,
  box: ProductVisualBox,
  vertical: boolean,
  baseStroke: string,
  lightStroke: string,
) {
  const { x, y, width, height } = box;
  const point = (along: number, across: number) =>
    vertical ? `${x + width * across} ${y + along}` : `${x + along} ${y + height * across}`;
  const length = vertical ? height : width;
  return (
    <G key={`${key}-grain`} fill="none" strokeLinecap="round" data-wood-grain={vertical ? 'vertical' : 'horizontal'}>
      {GRAINS.map(({ across, bends: [first, firstOff, second, secondOff], light, ...line }) => (
        <Path
          key={across}
          d={`M${point(1, across)} C${point(length * first, across + firstOff)} ${point(length * second, across + secondOff)} ${point(length - 1, across)}`}
          stroke={light ? lightStroke : baseStroke}
          strokeWidth={line.width}
          opacity={line.opacity}
        />
      ))}
    </G>
  );
}

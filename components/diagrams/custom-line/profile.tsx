import { G, Rect } from 'react-native-svg';
import { insetBox } from '@/lib/diagrams/boxes';
import type { CustomShape } from '@/lib/diagrams/custom-layout-types';
import type { CustomLineLook } from '@/lib/diagrams/custom-line-look';
import { renderShape } from './shape';

/** The profiles around a leaf or the piece. Their edges set them off against each other: all have the same colour. */
export function renderProfile({ finish }: CustomLineLook, key: number, shape: Extract<CustomShape, { kind: 'rect' }>) {
  const { x, y, width, height, strokeWidth } = shape;
  const edgeAt = (inwards: number) => (
    <Rect {...insetBox({ x, y, width, height }, inwards)} fill="none" stroke={finish.edge} strokeWidth={0.45} />
  );
  return (
    <G key={key}>
      {renderShape(key, shape)}
      {edgeAt(-strokeWidth / 2)}
      {edgeAt(strokeWidth / 2)}
    </G>
  );
}

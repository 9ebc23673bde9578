/*
 * Turns miter cuts into lines that inherit their stroke from the group around them.
 */
import { Line } from 'react-native-svg';
import type { ProductVisualMiterCut } from '@/lib/diagrams/geometry-types';

export function renderMiterLines(cuts: readonly ProductVisualMiterCut[]) {
  return cuts.map(({ corner, ...line }) => <Line key={corner} {...line} data-miter-corner={corner} />);
}

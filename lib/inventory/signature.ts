import { roundTo } from '@/lib/records/rounding';

/** Where a finger is, in points from the pad's top left corner. */
export interface PadPoint {
  x: number;
  y: number;
}

/** A stroke is the text of an SVG path: one for each time that the finger comes down. */
export const startStroke = (point: PadPoint): string => `M ${written(point)}`;

export const continueStroke = (stroke: string, point: PadPoint): string => `${stroke} L ${written(point)}`;

const written = ({ x, y }: PadPoint): string => `${roundTo(x, 1).toFixed(1)} ${roundTo(y, 1).toFixed(1)}`;

export const SIGNATURE_INK = '#111827';

/** The signature as a file, in one line. */
export function signatureDrawing(strokes: readonly string[]): string {
  const paths = strokes.map(
    (stroke) =>
      `<path d="${stroke}" fill="none" stroke="${SIGNATURE_INK}" stroke-width="3" stroke-linecap="round" stroke-linejoin="round"/>`,
  );
  return [
    '<svg xmlns="http://www.w3.org/2000/svg" width="600" height="220" viewBox="0 0 600 220">',
    '<rect width="600" height="220" fill="white"/>',
    ...paths,
    '</svg>',
  ].join('');
}

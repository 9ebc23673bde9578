import type { Metrics } from 'react-native-safe-area-context';

const LEAST_TOP = 16;
const LEAST_BOTTOM = 12;

/** The insets of the first drawing. Later ones are used as measured. */
export function firstMetrics(reported: Metrics | null): Metrics {
  const { insets, frame } = reported ?? {
    insets: { top: 0, bottom: 0, left: 0, right: 0 },
    frame: { x: 0, y: 0, width: 0, height: 0 },
  };
  return {
    frame,
    insets: { ...insets, top: Math.max(insets.top, LEAST_TOP), bottom: Math.max(insets.bottom, LEAST_BOTTOM) },
  };
}

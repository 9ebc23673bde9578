import type { ProductVisualFamily } from './types';

/** How deep the profiles of a family look. Sizes are drawing units. */
export interface ProfileRelief {
  shadowX: number;
  shadowY: number;
  shellInset: number;
  gasketWidth: number;
  beadWidth: number;
  /** Opacity of the strongest step line. */
  relief: number;
  /** 0: a flat face, 1: two step lines, 2: a channel as well. */
  steps: 0 | 1 | 2;
  /** Heavy profiles throw darker shadows. */
  strong: boolean;
  /** Wide profiles show the band of their face. */
  monumental: boolean;
}

const MONUMENTAL: ProfileRelief = {
  shadowX: 1.5,
  shadowY: 1.8,
  shellInset: 1.35,
  gasketWidth: 1.6,
  beadWidth: 1.2,
  relief: 0.5,
  steps: 2,
  strong: true,
  monumental: true,
};

const PLAIN: ProfileRelief = {
  shadowX: 0.85,
  shadowY: 1.05,
  shellInset: 0.8,
  gasketWidth: 0.95,
  beadWidth: 0.72,
  relief: 0.24,
  steps: 1,
  strong: false,
  monumental: false,
};

export const PROFILE_RELIEFS: Readonly<Record<ProductVisualFamily, ProfileRelief>> = {
  european: {
    shadowX: 1.7,
    shadowY: 2,
    shellInset: 1.15,
    gasketWidth: 1.45,
    beadWidth: 1.05,
    relief: 0.48,
    steps: 2,
    strong: true,
    monumental: false,
  },
  serie1400_monumental: MONUMENTAL,
  serie50_door: MONUMENTAL,
  serie1400: {
    shadowX: 1.15,
    shadowY: 1.45,
    shellInset: 1.05,
    gasketWidth: 1.25,
    beadWidth: 0.95,
    relief: 0.38,
    steps: 1,
    strong: true,
    monumental: false,
  },
  light_door: {
    shadowX: 0.75,
    shadowY: 1,
    shellInset: 0.72,
    gasketWidth: 0.92,
    beadWidth: 0.72,
    relief: 0.2,
    steps: 0,
    strong: false,
    monumental: false,
  },
  national: {
    shadowX: 0.62,
    shadowY: 0.82,
    shellInset: 0.62,
    gasketWidth: 0.78,
    beadWidth: 0.62,
    relief: 0.17,
    steps: 0,
    strong: false,
    monumental: false,
  },
  custom: PLAIN,
  standard: PLAIN,
};

export interface ProfileStep {
  name: 'inner' | 'outer' | 'channel';
  /** From the bar's left or top edge, as a fraction of its thickness. */
  fraction: number;
  colour: 'edge' | 'highlight';
  width: number;
  opacity: number;
}

/** The lines along a bar where its face steps back: light falls from the top left. */
export function profileSteps({ relief, steps }: ProfileRelief, vertical: boolean): ProfileStep[] {
  const lines: ProfileStep[] = [
    { name: 'inner', fraction: vertical ? 0.22 : 0.78, colour: 'edge', width: 0.72, opacity: relief },
    { name: 'outer', fraction: vertical ? 0.78 : 0.22, colour: 'highlight', width: 0.56, opacity: relief * 0.66 },
    { name: 'channel', fraction: vertical ? 0.38 : 0.62, colour: 'edge', width: 0.38, opacity: relief * 0.65 },
  ];
  return lines.slice(0, steps === 0 ? 0 : steps + 1);
}

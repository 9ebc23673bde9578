import type { CustomApertureType, CustomLeafCount } from './types';

/** What a workshop can build its lines for, in the order in which the builder offers it. */

export const CUSTOM_APERTURE_OPTIONS: readonly CustomApertureType[] = [
  'fija',
  'corrediza',
  'abatible',
  'proyectable',
  'oscilobatiente',
  'plegadiza',
];

export const CUSTOM_LEAF_COUNT_OPTIONS: readonly CustomLeafCount[] = [1, 2, 3, 4, 6];

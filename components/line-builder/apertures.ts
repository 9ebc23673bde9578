/*
 * Holds the Spanish words for apertures and leaves, with titles for the types of both line
 * formats.
 */
import type { CustomApertureType } from '@/lib/custom-lines/types';
import type { CustomApertureTypeV1 } from '@/lib/custom-lines/v1/types';

/** The workshop's words, Spanish in every language. */
export const APERTURE_TITLES: Record<CustomApertureType | CustomApertureTypeV1, string> = {
  fija: 'Fija',
  corrediza: 'Corrediza',
  abatible: 'Abatible',
  proyectable: 'Proyectable',
  oscilobatiente: 'Oscilobatiente',
  plegadiza: 'Plegadiza',
  otro: 'Otro',
};

/**
 * Only exactly 1 is singular, so 0 gives 'hojas' too.
 */
export const leavesWord = (leafCount: number): string => (leafCount === 1 ? 'hoja' : 'hojas');

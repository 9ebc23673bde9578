/*
 * Holds the glass types, their labels and the thicknesses on offer.
 */
import type { GlassType } from '@/lib/engine/types';

/**
 * Unlike the labels, this list compiles without one of the types, so a new type has to be added
 * here by hand.
 */
export const GLASS_TYPES: readonly GlassType[] = [
  'claro',
  'filtrasol',
  'tintex',
  'sol_lite',
  'reflecta',
  'crista_azul',
  'pavia',
  'acrilico',
];

export const GLASS_TYPE_LABELS: Record<GlassType, string> = {
  claro: 'Claro',
  filtrasol: 'Filtrasol',
  tintex: 'Tintex',
  sol_lite: 'Sol Lite',
  reflecta: 'Reflecta',
  crista_azul: 'Crista Azul',
  pavia: 'Pavía',
  acrilico: 'Acrílico',
};

/** In millimetres. */
export const GLASS_THICKNESSES: readonly number[] = [3, 4, 5, 6, 8, 9, 10, 12];

/*
 * Gives each glass tone a Spanish description and a swatch colour. Both tables are records over
 * GlassType, so a tone added there doesn't compile until it has an entry in each.
 */
import type { GlassType } from '@/lib/engine/types';

export const GLASS_TONE_DESCRIPTIONS: Record<GlassType, string> = {
  claro: 'Transparente estándar',
  filtrasol: 'Filtro solar gris',
  tintex: 'Tintado verde oscuro',
  sol_lite: 'Semi-reflectivo plateado',
  reflecta: 'Espejo reflectivo',
  crista_azul: 'Azulado decorativo',
  pavia: 'Opaco tipo esmerilado',
  acrilico: 'Lámina acrílica clara',
};

export const GLASS_TONE_SWATCHES: Record<GlassType, string> = {
  claro: '#E8F8FF',
  filtrasol: '#8A8A8A',
  tintex: '#3D6B4A',
  sol_lite: '#A8B8C8',
  reflecta: '#C0C8D8',
  crista_azul: '#7BA8D4',
  pavia: '#D4CCC0',
  acrilico: '#F0EDE8',
};

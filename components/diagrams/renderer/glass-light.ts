/*
 * Holds the opacities that give each kind of glass its look, in one table for the pane and its
 * main light and another for the finer reflections. Both lookups share one rule: the type decides,
 * then the texture, then a default. The two tables are searched separately, so a glass may find
 * its own entry in one and fall back in the other.
 */
import type { ProductVisualGlassAppearance } from '@/lib/diagrams/types';
import { ownValue } from '@/lib/records/own-value';

type Look = Pick<ProductVisualGlassAppearance, 'type' | 'texture'>;

/** Opacities: of the pane's colour, its main reflection and the light behind it. */
interface GlassFactors {
  /**
   * A multiplier for the pane's opacity, which the renderer then limits to between 0.5 and 0.92.
   */
  fill: number;
  reflection: number;
  glow: number;
}

/** By type of glass, else by texture. */
const FACTORS: Readonly<Record<string, GlassFactors>> = {
  reflecta: { fill: 0.96, reflection: 0.44, glow: 0.58 },
  sol_lite: { fill: 0.84, reflection: 0.3, glow: 0.4 },
  filtrasol: { fill: 0.82, reflection: 0.11, glow: 0.2 },
  pavia: { fill: 0.8, reflection: 0.035, glow: 0.12 },
  reflective: { fill: 0.9, reflection: 0.34, glow: 0.46 },
  tinted: { fill: 0.86, reflection: 0.17, glow: 0.46 },
  laminated: { fill: 0.86, reflection: 0.22, glow: 0.46 },
  frosted: { fill: 0.9, reflection: 0.07, glow: 0.18 },
  acrylic: { fill: 0.9, reflection: 0.22, glow: 0.46 },
};

export const glassFactors = (glass: Look): GlassFactors =>
  lookOf(FACTORS, glass) ?? { fill: 0.7, reflection: 0.22, glow: 0.46 };

/** Opacities of the small reflection and of the two streaks. */
interface GlassStreaks {
  secondary: number;
  streaks: [number, number];
}

/**
 * Types left out here take their texture's entry or the default, even when they have factors of
 * their own.
 */
const STREAKS: Readonly<Record<string, GlassStreaks>> = {
  reflecta: { secondary: 0.34, streaks: [0.31, 0.24] },
  sol_lite: { secondary: 0.17, streaks: [0.23, 0.17] },
  filtrasol: { secondary: 0.055, streaks: [0.11, 0.07] },
  frosted: { secondary: 0.025, streaks: [0.035, 0.02] },
};

export const glassStreaks = (glass: Look): GlassStreaks =>
  lookOf(STREAKS, glass) ?? { secondary: 0.1, streaks: [0.23, 0.18] };

/**
 * A glass of type laminated with texture frosted gets the laminated factors, but the frosted
 * streaks, because laminated has no entry among the streaks.
 */
function lookOf<V>(table: Readonly<Record<string, V>>, { type, texture }: Look): V | undefined {
  return ownValue(table, type) ?? ownValue(table, texture);
}

/*
 * Maps a glass type to three opacities, and any type without an entry to the clear values.
 */
import { ownValue } from '@/lib/records/own-value';

interface GlassLights {
  ambient: number;
  reflection: number;
  glow: number;
}

/**
 * Stands in for unlisted types, so a new glass draws as clear until it gets an entry in LIGHTS.
 */
const CLEAR_LIGHTS: GlassLights = { ambient: 0.46, reflection: 0.18, glow: 0.24 };

const LIGHTS: Readonly<Record<string, GlassLights>> = {
  reflecta: { ambient: 0.58, reflection: 0.44, glow: 0.44 },
  sol_lite: { ambient: 0.4, reflection: 0.3, glow: 0.3 },
  filtrasol: { ambient: 0.2, reflection: 0.11, glow: 0.11 },
  pavia: { ambient: 0.12, reflection: 0.035, glow: 0.035 },
};

/** How strongly a glass mirrors the light: opacities. */
export const glassLights = (glassType: string): GlassLights => ownValue(LIGHTS, glassType) ?? CLEAR_LIGHTS;

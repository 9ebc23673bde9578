/*
 * Holds the fixed table of muntin systems, with a label, a face in centimetres and two drawing
 * widths for each, and a lookup that copes with a missing system.
 */
import { ownValue } from '@/lib/records/own-value';
import type { GridVisualProfile, GridVisualSystem } from './types';

/**
 * Each key is repeated as its entry's system, so the two have to change together.
 */
export const GRID_VISUAL_PROFILES: Readonly<Record<GridVisualSystem, GridVisualProfile>> = {
  barrotillo_recercado: {
    system: 'barrotillo_recercado',
    label: 'Barrotillo con recercado',
    faceCm: 2.8,
    interactiveWidth: 6,
    diagramWidth: 3.5,
  },
  intermedio_nacional: {
    system: 'intermedio_nacional',
    label: 'Intermedio',
    faceCm: 3.5,
    interactiveWidth: 8.5,
    diagramWidth: 5,
  },
  pilastra_ventana: {
    system: 'pilastra_ventana',
    label: 'Pilastra ventana',
    faceCm: 4,
    interactiveWidth: 12.5,
    diagramWidth: 8.5,
  },
  pilastra_puerta: {
    system: 'pilastra_puerta',
    label: 'Pilastra puerta',
    faceCm: 5,
    interactiveWidth: 18.75,
    diagramWidth: 12.5,
  },
  pilastra_monumental: {
    system: 'pilastra_monumental',
    label: 'Pilastra Monumental',
    faceCm: 13,
    interactiveWidth: 26.25,
    diagramWidth: 18,
  },
};

/** Nothing for a system that the app doesn't know; an imported piece may name one. */
export function getGridVisualProfile(system?: GridVisualSystem | null): GridVisualProfile | undefined {
  // Null and undefined become intermedio_nacional before the lookup, so a piece that names no
  // system still gets a face of 3.5 cm.
  return ownValue(GRID_VISUAL_PROFILES, system ?? 'intermedio_nacional');
}

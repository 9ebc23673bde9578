import { usePaletteName } from '@/components/providers/dark-palette';

/**
 * The fixed colours of stock, workshop, installation, purchases and finances, the same on all their screens and in both
 * themes: for icons, edges, bars and badges. A tint of one is the colour with "18" appended, under letters in the same
 * colour with "0C".
 */
export const workColors = {
  /** Main buttons, counters, what is chosen, what is still to be done. */
  accent: '#F28A2E',
  /** Done, in stock, reusable, money that came in. */
  done: '#27C483',
  /** Missing, lost, refused, money that went out. */
  alert: '#EF4444',
  waiting: '#F59E0B',
  underWay: '#3B82F6',
  /** Half way: received in part, being installed, returned. */
  partial: '#8B5CF6',
  cancelled: '#94A3B8',
  glass: '#06B6D4',
} as const;

export type WorkColor = keyof typeof workColors;

/** White letters are readable on them, and they on white. */
const DARKER: Record<WorkColor, string> = {
  accent: '#B45309',
  done: '#15803D',
  alert: '#B91C1C',
  waiting: '#A16207',
  underWay: '#1D4ED8',
  partial: '#6D28D9',
  cancelled: '#475569',
  glass: '#0E7490',
};

/** The `fill` of the main buttons: on the accent itself nobody could read a white label in the sun. */
export const WORK_BUTTON_FILL = DARKER.accent;

/** The same colours for letters and figures: darker on light cards, where orange and green would be too faint. */
export function useWorkInks(): Record<WorkColor, string> {
  return usePaletteName() === 'light' ? DARKER : workColors;
}

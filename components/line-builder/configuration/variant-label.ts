import type { CustomVariant } from '@/lib/custom-lines/types';
import { APERTURE_TITLES, leavesWord } from '../apertures';

/** "Corrediza · 2 hojas", Spanish in every language. */
export const variantLabel = ({ apertureType, leafCount }: CustomVariant): string =>
  `${APERTURE_TITLES[apertureType]} · ${leafCount} ${leavesWord(leafCount)}`;

/*
 * Lists the ready-made lines as constant data, each pairing a line id with the category that is
 * stored beside it when the line is chosen.
 */
import type { IconName } from '@/components/ui/icon';
import type { LineCategory } from '@/lib/engine/piece-choices';
import type { LineId } from '@/lib/engine/types';
import { uiText } from '@/lib/localization/ui-text';

export interface StandardLine {
  /** Of the two makers' lines their first series; the product step may choose another. */
  linea: LineId;
  category: LineCategory;
  title: string;
  description: string;
  icon: IconName;
}

export const STANDARD_LINES: readonly StandardLine[] = [
  {
    linea: 'linea_nacional',
    category: 'nacional',
    title: 'Línea Nacional',
    // A getter, so the text is looked up at each read. A plain value would keep the language that
    // was set when the module loaded.
    get description() {
      return uiText('Ventanas, canceles, puertas y fijos');
    },
    icon: 'home',
  },
  {
    linea: 'serie_4600',
    category: 'espanola',
    title: 'Línea Española',
    description: 'Series 4600, 1400, 4000, 8500',
    icon: 'apartment',
  },
  {
    linea: 'serie_50',
    category: 'zodedivu',
    title: 'Línea Zodedivu',
    description: 'Serie 50 y Serie 80 Premium',
    icon: 'business',
  },
];

import { commonCustomFinishIds } from '@/lib/custom-lines/common-finishes';
import type { CustomLineDefinitionV2 } from '@/lib/custom-lines/types';
import type { QuoteState } from '@/lib/quote/types';
import { activeAluminumFinishes } from '@/lib/settings/finishes';
import type { AluminumFinish } from '@/lib/settings/types';

/** A finish as the finish step offers it. */
export interface FinishOption {
  /** Finish id. */
  key: string;
  label: string;
  /** Of the card: "#" and six hexadecimal digits. */
  hex: string;
}

/**
 * What standard lines are offered, whatever the workshop's catalog holds: their price tables know these eight only. The
 * colours are the cards' own, stronger than those of the catalog.
 */
export const STANDARD_FINISH_OPTIONS: readonly FinishOption[] = [
  { key: 'blanco', label: 'Blanco', hex: '#F5F5F5' },
  { key: 'natural', label: 'Natural', hex: '#C0C0C0' },
  { key: 'duro_e', label: 'Duro E (Negro Mate)', hex: '#333333' },
  { key: 'negro_brillante', label: 'Negro Brillante', hex: '#1A1A1A' },
  { key: 'champagne', label: 'Champagne', hex: '#D4AF37' },
  { key: 'nogal', label: 'Nogal', hex: '#5C3317' },
  { key: 'pino', label: 'Pino', hex: '#8B6914' },
  { key: 'cerezo', label: 'Cerezo', hex: '#8B0000' },
];

/** What a line of the workshop's own offers: the finishes that all profiles of the piece have a price for. */
export function customFinishOptions(
  line: CustomLineDefinitionV2,
  {
    customVariantId,
    customGridEnabled,
    customGridTemplateId,
  }: Pick<QuoteState, 'customVariantId' | 'customGridEnabled' | 'customGridTemplateId'>,
  finishes: readonly AluminumFinish[],
): FinishOption[] {
  const priced = commonCustomFinishIds(line, customVariantId ?? '', customGridEnabled, customGridTemplateId);
  return activeAluminumFinishes(finishes)
    .filter(({ id }) => priced.includes(id))
    .map(({ id, name, swatchHex }) => ({ key: id, label: name, hex: swatchHex }));
}

/** Whether a text on this colour has to be white. */
export function isDarkSwatch(hex: string): boolean {
  const digits = hex.replace('#', '');
  const [red, green, blue] = [0, 2, 4].map((start) => parseInt(digits.slice(start, start + 2), 16) || 0) as [
    number,
    number,
    number,
  ];
  // The eye takes green for brighter than red, and red for brighter than blue.
  return 0.299 * red + 0.587 * green + 0.114 * blue < 135;
}

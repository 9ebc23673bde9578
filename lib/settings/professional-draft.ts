import { isAmount } from '@/lib/records/amount';
import type { ProfessionalSettings } from './types';

/**
 * What was changed in the cut adjustments since the last save, and nothing else: all others show and save what is
 * stored, which another tab may have changed meanwhile. Two sections can show one key: they show one text.
 */
export interface ProfessionalDraft {
  /** In centimetres. */
  values: ProfessionalSettings;
  /** Of the fields that are still being edited. */
  texts: Readonly<Record<string, string>>;
}

export const NOTHING_TYPED: ProfessionalDraft = { values: {}, texts: {} };

/** The changed adjustments, with what the fields that are still being edited become: "2,50" is 2.5. */
export function typedAdjustments({ values, texts }: ProfessionalDraft): ProfessionalSettings {
  const typed = { ...values };
  for (const [key, text] of Object.entries(texts)) {
    const centimetres = parseValue(text, typed[key]);
    if (centimetres !== undefined) typed[key] = centimetres;
  }
  return typed;
}

/** The numbers as their fields show them: the shortest text that reads back as the same number. */
export const toRaw = (values: ProfessionalSettings): Record<string, string> =>
  Object.fromEntries(Object.entries(values).map(([key, centimetres]) => [key, String(centimetres)]));

/** A comma is always decimal here: no adjustment reaches a thousand centimetres. An emptied field takes nothing off. */
export function parseValue<Previous>(text: string, previous: Previous): number | Previous {
  const centimetres = Number(text.trim().replace(',', '.'));
  return isAmount(centimetres) ? centimetres : previous;
}

import { isAmount } from '@/lib/records/amount';
import { normalizeProfessionalSettings, professionalValue } from './professional';
import type { ProfessionalSettings } from './types';

/** The cut adjustments while they are being edited. Two sections can show one key: they show one text. */
export interface ProfessionalDraft {
  /** The last readable number of every key, in centimetres. */
  values: ProfessionalSettings;
  texts: Record<string, string>;
}

export const professionalDraft = (values: ProfessionalSettings): ProfessionalDraft => ({
  values,
  texts: toRaw(values),
});

/** The numbers as their fields show them: the shortest text that reads back as the same number. */
export const toRaw = (values: ProfessionalSettings): Record<string, string> =>
  Object.fromEntries(Object.entries(values).map(([key, centimetres]) => [key, String(centimetres)]));

/** A comma is always decimal here: no adjustment reaches a thousand centimetres. An emptied field takes nothing off. */
export function parseValue(text: string, previous: number): number {
  const centimetres = Number(text.trim().replace(',', '.'));
  return isAmount(centimetres) ? centimetres : previous;
}

export const typeProfessionalValue = (draft: ProfessionalDraft, key: string, text: string): ProfessionalDraft => ({
  ...draft,
  texts: { ...draft.texts, [key]: text },
});

/** What the field becomes once it is left: "2,50" shows 2.5, and "3 cm" the number before it. */
export function commitProfessionalValue({ values, texts }: ProfessionalDraft, key: string): ProfessionalDraft {
  const centimetres = typedValue({ values, texts }, key);
  return { values: { ...values, [key]: centimetres }, texts: { ...texts, [key]: String(centimetres) } };
}

/** With what another tab has stored since `before`, where nothing was typed: a save writes all adjustments. */
export function withStoredMeanwhile(
  draft: ProfessionalDraft,
  before: ProfessionalSettings,
  stored: ProfessionalSettings,
): ProfessionalDraft {
  const isUntouched = (key: string) => typedValue(draft, key) === professionalValue(before, key);
  const taken = Object.fromEntries(Object.entries(stored).filter(([key]) => isUntouched(key)));
  return { values: { ...draft.values, ...taken }, texts: { ...draft.texts, ...toRaw(taken) } };
}

/** Every adjustment as typed, also that of a field which is still being edited. */
export const typedProfessionalValues = (draft: ProfessionalDraft): ProfessionalSettings =>
  normalizeProfessionalSettings(
    Object.fromEntries(Object.keys(draft.values).map((key) => [key, typedValue(draft, key)])),
  );

const typedValue = ({ values, texts }: ProfessionalDraft, key: string): number =>
  parseValue(texts[key] ?? '', professionalValue(values, key));

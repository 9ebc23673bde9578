/*
 * Holds the choices of the quick estimate, the options offered for them, and the rule that keeps
 * the number of leaves possible. Changes go through withChanges, which merges them and then checks
 * the leaves against the same list that the input offers. The labels serve both the chips on
 * screen and the shared message.
 */
import type { BathConfig, GlassType, LineId, ProductId, ProfileInches } from '@/lib/engine/types';
import { uiText } from '@/lib/localization/ui-text';
import { getAvailableSheets } from '@/lib/quote/leaf-counts';
import { GLASS_TYPE_LABELS } from '@/lib/settings/glass';

/** What the estimate is made for, besides the measures. */
export interface QuickChoice {
  /**
   * All fields are filled for all products, also those a product doesn't use. A bath configuration
   * thus survives a switch to a window and back.
   */
  product: ProductId;
  line: LineId;
  inches: ProfileInches;
  leaves: number;
  bathConfig: BathConfig;
  glass: GlassType;
}

export const FIRST_CHOICE: QuickChoice = {
  product: 'ventana_corrediza',
  line: 'linea_nacional',
  inches: '2_pulgadas',
  leaves: 2,
  bathConfig: 'fijo_corredizo',
  glass: 'claro',
};

interface Option<Value> {
  value: Value;
  label: string;
}

export const quickProducts = (): Option<ProductId>[] => [
  { value: 'ventana_corrediza', label: uiText('Ventana / Cancel Corredizo') },
  { value: 'cancel_bano', label: 'Cancel de Baño' },
  { value: 'puerta_abatible', label: uiText('Puerta Abatible') },
];

export const quickBathConfigs = (): Option<BathConfig>[] => [
  { value: 'fijo_corredizo', label: uiText('Fijo + Corredizo') },
  { value: 'corredizo_corredizo', label: uiText('Corredizo + Corredizo') },
];

export const QUICK_LINES: readonly Option<LineId>[] = [
  { value: 'linea_nacional', label: 'Línea Nacional' },
  { value: 'serie_4600', label: 'Serie 4600' },
];

export const QUICK_INCHES: readonly Option<ProfileInches>[] = [
  { value: '2_pulgadas', label: '2"' },
  { value: '3_pulgadas', label: '3"' },
];

/**
 * The const assertion keeps the three values as literals; as plain strings they could neither
 * index the labels nor pass as glass types.
 */
export const QUICK_GLASS: readonly Option<GlassType>[] = (['claro', 'filtrasol', 'tintex'] as const).map((value) => ({
  value,
  label: GLASS_TYPE_LABELS[value],
}));

export const quickLeafCounts = (choice: QuickChoice): Option<number>[] =>
  leafCountsOf(choice).map((count) => ({ value: count, label: count === 1 ? '1 hoja' : `${count} hojas` }));

/**
 * Only doors have a list of their own; for other products the line decides. The fallback of two in
 * withChanges relies on two being in the list.
 */
const leafCountsOf = ({ product, line }: QuickChoice): readonly number[] =>
  product === 'puerta_abatible' ? [1, 2] : getAvailableSheets(line);

/** A product or line that isn't made with the chosen number of leaves takes the usual two. */
export function withChanges(choice: QuickChoice, changes: Partial<QuickChoice>): QuickChoice {
  const changed = { ...choice, ...changes };
  // The check runs on the merged choice, so a new product or line is judged together with the
  // leaves it arrives with.
  return { ...changed, leaves: leafCountsOf(changed).includes(changed.leaves) ? changed.leaves : 2 };
}

/**
 * A value that isn't among the options gives an empty text, not an error.
 */
export const labelOf = <Value>(options: readonly Option<Value>[], value: Value): string =>
  options.find((option) => option.value === value)?.label ?? '';

import type { CustomVariant } from '@/lib/custom-lines/types';
import { activeModulations } from '@/lib/custom-lines/v1/edits';
import type { LoadedCustomLine } from '@/lib/engine/piece-types';
import { uiText } from '@/lib/localization/ui-text';
import type { QuoteState } from '@/lib/quote/types';

/** One way in which a custom line is built. */
export interface LineConfiguration {
  key: string;
  leaves: number;
  /** Null in earlier lines, which know their leaf count only. */
  variantId: string | null;
  label: string;
  description?: string;
}

export function lineConfigurations({ customLine, earlierLine }: LoadedCustomLine): LineConfiguration[] {
  const variants = customLine?.variants ?? [];
  const modulations = earlierLine ? activeModulations(earlierLine) : [];
  return [
    ...variants.map((variant) => ({
      key: variant.id,
      leaves: variant.leafCount,
      variantId: variant.id,
      label: variantLabel(variant),
      description: `${variant.profileUsages.length}${uiText(' usos de perfil')}`,
    })),
    ...modulations.map(({ hojas }) => ({
      key: `${hojas}`,
      leaves: hojas,
      variantId: null,
      label: `${hojas} hojas`,
    })),
  ];
}

type HeldConfiguration = Pick<QuoteState, 'activePieceId' | 'ancho' | 'customVariantId' | 'hojas'>;

/**
 * The one that the step opens with. Where the piece's own is gone from the line there is none: another one would make the
 * piece with other leaves than were chosen, or sold.
 */
export function startingConfiguration(
  configurations: readonly LineConfiguration[],
  { activePieceId, ancho, customVariantId, hojas }: HeldConfiguration,
): LineConfiguration | undefined {
  // A new piece may have been measured for another line: its leaves then name no variant.
  const isChosen = activePieceId !== null || configurations.every(({ variantId }) => variantId === null);
  // The leaves of a piece without measures are only those that a new one starts with.
  const held = customVariantId ?? (isChosen && ancho > 0 ? `${hojas}` : null);
  return held === null ? configurations[0] : configurations.find(({ key }) => key === held);
}

/** "Corrediza · 2 Hojas", the same in every language. */
function variantLabel({ apertureType, leafCount }: CustomVariant): string {
  const opening = apertureType.charAt(0).toUpperCase() + apertureType.slice(1);
  return `${opening} · ${leafCount} ${leafCount === 1 ? 'Hoja' : 'Hojas'}`;
}

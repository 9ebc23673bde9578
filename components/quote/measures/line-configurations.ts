import type { LoadedCustomLine } from '@/lib/engine/piece-types';
import { uiText } from '@/lib/localization/ui-text';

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
  const modulations = earlierLine?.modulaciones.filter(({ activa }) => activa) ?? [];
  return [
    ...variants.map(({ id, apertureType, leafCount, profileUsages }) => ({
      key: id,
      leaves: leafCount,
      variantId: id,
      label: `${capitalized(apertureType)} · ${leafCount} ${leafCount === 1 ? 'Hoja' : 'Hojas'}`,
      description: `${profileUsages.length}${uiText(' usos de perfil')}`,
    })),
    ...modulations.map(({ hojas }) => ({
      key: `${hojas}`,
      leaves: hojas,
      variantId: null,
      label: `${hojas} hojas`,
    })),
  ];
}

const capitalized = (word: string) => word.charAt(0).toUpperCase() + word.slice(1);

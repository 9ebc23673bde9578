import { findCustomFinishReferences } from './commercial-state';
import { loadCustomLinesEnvelopeV2 } from './store';
import type { CustomLineDefinitionV2 } from './types';

/**
 * Why a finish can't be removed from the workshop's list, for the user to read; null when no custom line offers it.
 * `unsaved` are lines with costs that were typed but not saved yet: once they are, they couldn't be quoted without it.
 */
export async function whyFinishStays(
  { id, name }: { id: string; name: string },
  unsaved: readonly CustomLineDefinitionV2[],
): Promise<string | null> {
  try {
    const { lines } = await loadCustomLinesEnvelopeV2();
    const found = findCustomFinishReferences([...lines, ...unsaved], id);
    const references = [...new Map(found.map((one) => [`${one.lineId} ${one.profileId}`, one])).values()];
    if (references.length === 0) return null;
    const profiles = `${references.length} perfil${references.length === 1 ? '' : 'es'}`;
    const lineNames = [...new Set(references.map(({ lineName }) => lineName))].join(', ');
    return `No se puede eliminar “${name}”: está asignado en ${profiles} de ${lineNames}. Retíralo primero desde los costos de esas líneas.`;
  } catch (error) {
    console.error('Could not check whether the finish is in use:', error);
    return 'No se pudo comprobar si el acabado está en uso. No se eliminó ningún dato.';
  }
}

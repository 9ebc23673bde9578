import { findCustomFinishReferences } from './commercial-state';
import { loadCustomLinesEnvelopeV2 } from './store';

/** Why a finish can't be removed from the workshop's list, for the user to read; null when no custom line offers it. */
export async function whyFinishStays({ id, name }: { id: string; name: string }): Promise<string | null> {
  try {
    const { lines } = await loadCustomLinesEnvelopeV2();
    const references = findCustomFinishReferences(lines, id);
    if (references.length === 0) return null;
    const profiles = `${references.length} perfil${references.length === 1 ? '' : 'es'}`;
    const lineNames = [...new Set(references.map(({ lineName }) => lineName))].join(', ');
    return `No se puede eliminar “${name}”: está asignado en ${profiles} de ${lineNames}. Retíralo primero desde los costos de esas líneas.`;
  } catch (error) {
    console.error('Could not check whether the finish is in use:', error);
    return 'No se pudo comprobar si el acabado está en uso. No se eliminó ningún dato.';
  }
}

/*
 * Keeps the list of custom lines in step with storage and offers the actions on it. Each focus
 * triggers a read that replaces the list, while creating and deleting write to storage first and
 * then adjust the list in memory. Failures are logged and reported in an alert instead of being
 * thrown to the caller.
 */
import { useFocusEffect, useRouter } from 'expo-router';
import { useCallback, useState } from 'react';
import { useAskFirst } from '@/components/ui/use-ask-first';
import { isBuilderLine } from '@/lib/custom-lines/builder/line';
import { CUSTOM_LINES_MAX } from '@/lib/custom-lines/definition-shape';
import {
  createCustomLineDraftV2,
  deleteCustomLineDefinitionV2,
  loadCustomLinesEnvelopeV2,
} from '@/lib/custom-lines/store';
import type { CustomLineDefinitionV2 } from '@/lib/custom-lines/types';
import { uiText } from '@/lib/localization/ui-text';
import { alerts } from '@/lib/platform/alert';

/** The workshop's own lines, read at each focus: they are changed on the screens that are opened from here. */
export function useLineList() {
  const router = useRouter();
  const askFirst = useAskFirst();
  const [lines, setLines] = useState<readonly CustomLineDefinitionV2[]>([]);
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');

  // The empty dependency list keeps this function the same between renders. It therefore sees the
  // state of the first render only, which is why the failure branch asks for the current state
  // through an updater.
  const load = useCallback(async () => {
    try {
      const envelope = await loadCustomLinesEnvelopeV2();
      setLines(envelope.lines);
      setState('loaded');
    } catch (error) {
      console.error('Could not read the custom lines:', error);
      // Lines that were read before still serve.
      setState((current) => (current === 'loaded' ? current : 'failed'));
      alerts.show(
        uiText('No se pudieron cargar'),
        uiText('Revisa el almacenamiento del dispositivo e inténtalo nuevamente.'),
      );
    }
  }, []);

  // The inner callback must be stable too, or the effect would run again after each render while
  // focused, and each read sets state.
  useFocusEffect(
    useCallback(() => {
      // The promise is dropped, not returned, because a returned value would be taken for a
      // cleanup function.
      void load();
    }, [load]),
  );

  const remove = async (id: string) => {
    try {
      // Storage goes first: if it fails, the filter below is skipped and the line stays in the
      // list.
      await deleteCustomLineDefinitionV2(id);
      setLines((current) => current.filter((line) => line.id !== id));
    } catch (error) {
      console.error('Could not delete a custom line:', error);
      alerts.show(uiText('No se pudo eliminar'), uiText('La línea sigue guardada. Inténtalo nuevamente.'));
    }
  };

  return {
    lines,
    state,
    retry: load,
    handleCreate: async () => {
      // Counts the lines held in memory. At the limit nothing is written and no screen is opened.
      if (lines.length >= CUSTOM_LINES_MAX) {
        alerts.show(uiText('Límite'), `Sólo pueden guardarse ${CUSTOM_LINES_MAX} Líneas Personalizadas.`);
        return;
      }
      try {
        // The draft must exist before navigating, since the route carries nothing but its id.
        const draft = await createCustomLineDraftV2();
        setLines((current) => [...current, draft]);
        router.push({ pathname: '/custom-line-builder', params: { id: draft.id } });
      } catch (error) {
        console.error('Could not create a custom line:', error);
        alerts.show(uiText('No se pudo crear'), uiText('El borrador no pudo guardarse en el dispositivo.'));
      }
    },
    // Lines that the builder recognises as its own go to the builder, the rest to the editor.
    handleOpen: (line: CustomLineDefinitionV2) =>
      router.push({
        pathname: isBuilderLine(line) ? '/custom-line-builder' : '/custom-line-editor',
        params: { id: line.id },
      }),
    handleDelete: ({ id, name }: CustomLineDefinitionV2) =>
      askFirst({
        title: uiText('Eliminar Línea'),
        message: `¿Eliminar "${name.trim() ? name : 'Borrador sin nombre'}"? Esta acción no se puede deshacer.`,
        onAgree: () => void remove(id),
      }),
  };
}

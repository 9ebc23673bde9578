import { useFocusEffect } from 'expo-router';
import { useCallback, useRef, useState } from 'react';
import { NO_LINES, shownLines, withEdit, withLoadedLines, withSavedLine } from '@/lib/custom-lines/edited-lines';
import { loadCustomLinesEnvelopeV2, saveCustomLineDefinitionV2 } from '@/lib/custom-lines/store';
import type { CustomLineDefinitionV2 } from '@/lib/custom-lines/types';
import { uiText } from '@/lib/localization/ui-text';
import { alerts } from '@/lib/platform/alert';

/** Changes the costs of the line with this id. The same function for ever, for remembered components. */
export type UpdateLine = (id: string, edit: (line: CustomLineDefinitionV2) => CustomLineDefinitionV2) => void;

/** Read at each focus: the guide leads from the settings to the builder, which stores the same lines. */
export function useLineCosts(initialLineId: string | undefined) {
  const [lines, setLines] = useState(NO_LINES);
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');
  const [openLine, setOpenLine] = useState<string | null>(null);
  const watched = useRef(false);

  const load = useCallback(async () => {
    try {
      const { lines: loaded } = await loadCustomLinesEnvelopeV2();
      const first = loaded.find(({ id }) => id === initialLineId) ?? loaded[0];
      setLines((current) => withLoadedLines(current, loaded));
      setOpenLine((open) => open ?? first?.id ?? null);
      setState('loaded');
    } catch (error) {
      console.error('Could not read the custom lines:', error);
      if (!watched.current) return;
      // Lines that were read before still serve.
      setState((current) => (current === 'loaded' ? current : 'failed'));
      alerts.show(
        uiText('No se pudieron cargar'),
        uiText('Las Líneas Personalizadas no pudieron abrirse en este momento.'),
      );
    }
  }, [initialLineId]);

  useFocusEffect(
    useCallback(() => {
      watched.current = true;
      void load();
      return () => {
        watched.current = false;
      };
    }, [load]),
  );

  const updateLine = useCallback<UpdateLine>((id, edit) => setLines((current) => withEdit(current, id, edit)), []);

  const saveLine = async (line: CustomLineDefinitionV2) => {
    try {
      const saved = await saveCustomLineDefinitionV2(line);
      setLines((current) => withSavedLine(current, line, saved));
      alerts.show(uiText('Costos guardados'), `Se actualizó “${saved.name || 'Línea personalizada'}”.`);
    } catch (error) {
      console.error('Could not save the costs of a custom line:', error);
      alerts.show(uiText('No se pudo guardar'), uiText('Los cambios siguen visibles. Intenta guardarlos nuevamente.'));
    }
  };

  return {
    state,
    lines: shownLines(lines),
    isUnsaved: (id: string) => lines.unsaved.has(id),
    openLine,
    toggleLine: (id: string) => setOpenLine((open) => (open === id ? null : id)),
    updateLine,
    saveLine,
    retry: load,
  };
}

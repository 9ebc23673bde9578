import { useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { isBuilderLine } from '@/lib/custom-lines/builder/line';
import { editedCosts, shownLines, withEdit, withLoadedLines, withSavedLine } from '@/lib/custom-lines/edited-lines';
import { isCustomLineQuoteReady } from '@/lib/custom-lines/readiness';
import { loadCustomLinesEnvelopeV2, saveCustomLineCosts } from '@/lib/custom-lines/store';
import type { CustomLineDefinitionV2 } from '@/lib/custom-lines/types';
import { uiText } from '@/lib/localization/ui-text';
import { alerts } from '@/lib/platform/alert';
import { background } from '@/lib/platform/background';
import { useSettingsDraft } from '../settings-draft';

/** Changes the costs of the line with this id. The same function for ever, for remembered components. */
export type UpdateLine = (id: string, edit: (line: CustomLineDefinitionV2) => CustomLineDefinitionV2) => void;

/**
 * Read at each focus: the guide leads from the settings to the builder, which stores the same lines. And when the app is in
 * front again: a save writes all finishes of a profile, of which another tab may have priced some.
 */
export function useLineCosts(initialLineId: string | undefined) {
  const { lineCosts } = useSettingsDraft();
  const lines = useSyncExternalStore(lineCosts.subscribe, lineCosts.current, lineCosts.current);
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');
  const [openLine, setOpenLine] = useState<string | null>(null);
  const watched = useRef(false);

  const load = useCallback(async () => {
    try {
      const { lines: loaded } = await loadCustomLinesEnvelopeV2();
      lineCosts.change((current) => withLoadedLines(current, loaded));
      const { unsaved } = lineCosts.current();
      const first =
        loaded.find(({ id }) => unsaved.has(id)) ?? loaded.find(({ id }) => id === initialLineId) ?? loaded[0];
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
  }, [initialLineId, lineCosts]);

  useFocusEffect(
    useCallback(() => {
      watched.current = true;
      void load();
      return () => {
        watched.current = false;
      };
    }, [load]),
  );

  useEffect(() => background.listenToReturn(() => void load()), [load]);

  const updateLine = useCallback<UpdateLine>(
    (id, edit) => lineCosts.change((current) => withEdit(current, id, edit)),
    [lineCosts],
  );

  const saveLine = async (line: CustomLineDefinitionV2) => {
    try {
      const before = lines.stored.find(({ id }) => id === line.id) ?? line;
      const saved = await saveCustomLineCosts(line, editedCosts(before, line));
      lineCosts.change((current) => withSavedLine(current, line, saved));
      const updated = `Se actualizó “${saved.name || 'Línea personalizada'}”.`;
      // A line that has left quoting for want of a cost doesn't come back with it.
      const isOffered = !isBuilderLine(saved) || isCustomLineQuoteReady(saved);
      alerts.show(
        uiText('Costos guardados'),
        isOffered ? updated : `${updated} ${uiText('Para cotizarla, habilítala en el constructor.')}`,
      );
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

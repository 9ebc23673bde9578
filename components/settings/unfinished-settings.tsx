import { useEffect, useMemo, useSyncExternalStore } from 'react';
import { useUnfinishedEntry } from '@/components/ui/use-unfinished-entry';
import { unsavedCosts, withLeftCosts, withLoadedLines } from '@/lib/custom-lines/edited-lines';
import { loadCustomLinesEnvelopeV2 } from '@/lib/custom-lines/store';
import { sameJson } from '@/lib/records/same-json';
import { unfinishedSettings } from '@/lib/settings/unfinished-settings';
import { useSettingsDraft } from './settings-draft';
import { useHasUnsaved } from './use-ask-to-leave';

/** Keeps what is typed in the settings. It draws nothing: in the page itself each digit would draw all sections again. */
export function UnfinishedSettings() {
  const { current, subscribe, takeUp, lineCosts, fromLastVisit } = useSettingsDraft();
  const draft = useSyncExternalStore(subscribe, current, current);
  const lines = useSyncExternalStore(lineCosts.subscribe, lineCosts.current, lineCosts.current);
  const costs = useMemo(() => unsavedCosts(lines), [lines]);
  const hasUnsaved = useHasUnsaved();

  const loadLines = async () => {
    try {
      const { lines: loaded } = await loadCustomLinesEnvelopeV2();
      lineCosts.change((latest) => withLoadedLines(latest, loaded));
    } catch (error) {
      console.error('Could not read the custom lines:', error);
    }
  };

  useUnfinishedEntry({
    kept: unfinishedSettings,
    entry: useMemo(() => ({ draft, costs }), [draft, costs]),
    hasUnsaved,
    takeUp: async (left) => {
      await loadLines();
      const readAll = () => [current(), unsavedCosts(lineCosts.current())];
      const before = readAll();
      takeUp(left.draft);
      lineCosts.change((latest) => withLeftCosts(latest, left.costs));
      // Settings that the guide opens over the settings read what was typed a moment ago, and hold it already.
      if (!sameJson(before, readAll()) && hasUnsaved()) fromLastVisit.change(() => true);
    },
  });

  // What is typed once all is saved is of this visit.
  useEffect(() => {
    if (fromLastVisit.current() && !hasUnsaved()) fromLastVisit.change(() => false);
  });
  return null;
}

import { useMemo, useSyncExternalStore } from 'react';
import { useUnfinishedEntry } from '@/components/ui/use-unfinished-entry';
import { unsavedCosts, withLeftCosts, withLoadedLines, type UnsavedCosts } from '@/lib/custom-lines/edited-lines';
import { loadCustomLinesEnvelopeV2 } from '@/lib/custom-lines/store';
import { unfinishedSettings } from '@/lib/settings/unfinished-settings';
import { useSettingsDraft } from './settings-draft';
import { useHasUnsaved } from './use-ask-to-leave';

/** Keeps what is typed in the settings. It draws nothing: in the page itself each digit would draw all sections again. */
export function UnfinishedSettings() {
  const { current, subscribe, takeUp, lineCosts } = useSettingsDraft();
  const draft = useSyncExternalStore(subscribe, current, current);
  const lines = useSyncExternalStore(lineCosts.subscribe, lineCosts.current, lineCosts.current);
  const costs = useMemo(() => unsavedCosts(lines), [lines]);

  const takeUpCosts = async (left: UnsavedCosts) => {
    try {
      const { lines: loaded } = await loadCustomLinesEnvelopeV2();
      lineCosts.change((latest) => withLeftCosts(withLoadedLines(latest, loaded), left));
    } catch (error) {
      console.error('Could not read the custom lines:', error);
    }
  };

  useUnfinishedEntry({
    kept: unfinishedSettings,
    entry: useMemo(() => ({ draft, costs }), [draft, costs]),
    hasUnsaved: useHasUnsaved(),
    takeUp: (left) => {
      takeUp(left.draft);
      return takeUpCosts(left.costs);
    },
  });
  return null;
}

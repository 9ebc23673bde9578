/*
 * Keeps the selected region of a leaf and turns counter steps and dropped bars into complete new
 * lists for onChange. Both ways end in report, which puts the list into a ref before calling out,
 * so a change that follows before the next render builds on it. After each render a layout effect
 * writes the props back into that ref, so what the owner holds wins. A step that would clear inner
 * parts asks the user first.
 */
import { useCallback, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { useLocalization } from '@/components/providers/localization-provider';
import { useAskFirst } from '@/components/ui/use-ask-first';
import { buildGridEditorControlModel } from '@/lib/engine/grid/grid-editor-controls';
import { GRID_ROOT_REGION_ID } from '@/lib/engine/grid/grid-topology';
import type { GridBarType, RegionalBar } from '@/lib/engine/types';
import { uiText } from '@/lib/localization/ui-text';
import { clock } from '@/lib/platform/clock';
import type { EditedLeaf } from '@/lib/quote-design/regional-grid-drawing';
import { changeBarCount, withBarMoved } from '@/lib/quote-design/regional-grid-editing';

const CLEARED: Record<GridBarType, string> = {
  H: 'Al reducir horizontales, se reiniciarán sólo las subdivisiones internas de esta zona.',
  V: 'Al reducir verticales, se reiniciarán sólo las subdivisiones internas de esta zona.',
};

/** Which region is being worked on, and what the counters and a dropped bar report. */
export function useRegionalGrid(
  leaf: EditedLeaf,
  bars: readonly RegionalBar[],
  onChange: (bars: readonly RegionalBar[]) => void,
) {
  const { t } = useLocalization();
  const askFirst = useAskFirst();
  const model = useMemo(() => buildGridEditorControlModel(bars, leaf.anchoCm, leaf.altoCm), [bars, leaf]);
  const [selected, select] = useState(GRID_ROOT_REGION_ID);
  // A region can vanish together with its bars. The old id then stays in state while the returned
  // selectedId falls back to the first space, so the selection comes back if the region does.
  const isThere = model.topology.allRegions.some(({ id }) => id === selected);

  // Two quick taps both count: the second one starts from what the first one reported.
  const newest = useRef({ leaf, bars, onChange });
  useLayoutEffect(() => {
    newest.current = { leaf, bars, onChange };
  });
  // Reads all it needs through the ref, which is why the dependency list can be empty and the
  // function stays the same one between renders.
  const report = useCallback((next: readonly RegionalBar[]) => {
    newest.current.bars = next;
    newest.current.onChange(next);
  }, []);

  const stepBars = useCallback(
    (regionId: string, type: GridBarType, step: 1 | -1) => {
      // Selected before any question is asked, and it stays selected when the user declines.
      select(regionId);
      const stamp = String(clock.now().getTime());
      const change = changeBarCount(newest.current.bars, regionId, type, step, newest.current.leaf, stamp);
      if (!change.clearsParts) return report(change.bars);
      askFirst({
        title: uiText('Reorganizar secciones'),
        message: CLEARED[type],
        button: t('common.continue'),
        onAgree: () => report(change.bars),
      });
    },
    [report, t, askFirst],
  );

  const moveBar = (barId: string, position: number) => {
    const held = newest.current.bars;
    // A drop for a bar that is no longer in the newest list is ignored, and onChange isn't called.
    if (held.some(({ id }) => id === barId)) report(withBarMoved(held, barId, position, leaf));
  };

  return {
    model,
    selectedId: isThere ? selected : (model.topology.regions[0]?.id ?? GRID_ROOT_REGION_ID),
    select,
    stepBars,
    moveBar,
  };
}

/*
 * Turns the responder events of a touch into either a selection or the drag of a bar. The grant
 * decides which: a bar under the finger is held with its starting place, its range and the
 * finger's id, and otherwise the deepest region at that point is selected. Moves update the held
 * position, and the release clears it before reporting the drop. The full record sits in a ref,
 * which the handlers read at once, and a smaller copy goes into state so that the component
 * renders.
 */
import { useRef, useState } from 'react';
import type { GestureResponderEvent, View } from 'react-native';
import { findDeepestGridRegionAtPoint, parentRegionOf } from '@/lib/engine/grid/grid-topology';
import type { GridDivision, GridTopology } from '@/lib/engine/grid/grid-types';
import { clamp } from '@/lib/records/clamp';
import { pointInLeaf, type EditedLeaf, type GridDrawing } from '@/lib/quote-design/regional-grid-drawing';
import { dragRange, gridBarAt } from '@/lib/quote-design/regional-grid-editing';
import { useStillPage } from '@/components/ui/still-page';

export interface DraggedBar {
  id: string;
  /** Of its centre line, in centimetres. */
  position: number;
}

interface HeldBar {
  bar: GridDivision;
  finger: string;
  /** Where the finger took it, on the page. */
  from: number;
  /**
   * Stays false until the finger has gone further than TREMBLE.
   */
  moves: boolean;
  position: number;
  range: [least: number, most: number];
}

interface BarDragOptions {
  topology: GridTopology;
  drawing: GridDrawing;
  leaf: EditedLeaf;
  onSelect: (regionId: string) => void;
  onDrop: (barId: string, position: number) => void;
}

/** In screen units: every tap trembles a little. */
const TREMBLE = 5;

/**
 * A finger on a bar drags it; anywhere else it selects the space below it. Nothing is reported before the bar is dropped.
 * `touchArea` goes to the view around the drawing.
 */
export function useBarDrag({ topology, drawing, leaf, onSelect, onDrop }: BarDragOptions) {
  const held = useRef<HeldBar | null>(null);
  const [dragged, setDragged] = useState<DraggedBar | null>(null);
  const area = useRef<View>(null);
  useStillPage(area, held);

  // The one place that writes both the ref and the state, so the two can't drift apart.
  const hold = (bar: HeldBar | null) => {
    held.current = bar;
    setDragged(bar && { id: bar.bar.id, position: bar.position });
  };

  const touchArea = {
    ref: area,
    onStartShouldSetResponder: () => true,
    // While a bar is held no other responder, such as a scrolling parent, gets the touch; with no
    // bar held it may.
    onResponderTerminationRequest: () => held.current === null,
    /** Answers whether the page has to stand still. */
    onResponderGrant: ({ nativeEvent }: GestureResponderEvent) => {
      const { locationX, locationY, pageX, pageY, identifier } = nativeEvent;
      const bar = gridBarAt(topology.divisions, drawing, locationX, locationY);
      if (!bar) {
        const { x, y } = pointInLeaf(drawing, locationX, locationY);
        const region = findDeepestGridRegionAtPoint(topology.allRegions, x, y);
        if (region) onSelect(region.id);
        return false;
      }
      onSelect(parentRegionOf(bar));
      hold({
        bar,
        finger: identifier,
        from: bar.type === 'H' ? pageY : pageX,
        moves: false,
        position: bar.position,
        range: dragRange(bar, topology.divisions, leaf),
      });
      return true;
    },
    onResponderMove: ({ nativeEvent }: GestureResponderEvent) => {
      // Found by its identifier, so a second finger on the drawing doesn't pull the bar.
      const finger = nativeEvent.touches.find(({ identifier }) => identifier === held.current?.finger);
      if (!held.current || !finger) return;
      const { bar, from, moves, range } = held.current;
      const [place, scale] = bar.type === 'H' ? [finger.pageY, drawing.scaleY] : [finger.pageX, drawing.scaleX];
      const shift = place - from;
      // Once the bar moves the threshold no longer counts, so it can be brought back to within 5
      // units of its start.
      if (!moves && Math.abs(shift) <= TREMBLE) return;
      // Counted from the start of the drag and not from the last move, so a finger that overshoots
      // the range leaves no lasting offset. With a bar at 60, a scale of 2 and a finger gone from
      // 200 to 250, the shift is 50 and the position 60 + 25 = 85, or the end of the range if that
      // comes first.
      hold({ ...held.current, moves: true, position: clamp(bar.position + shift / scale, ...range) });
    },
    onResponderRelease: () => {
      // Has to be read before hold(null) empties the ref. A bar that was tapped but not moved also
      // ends here, with the position it already had.
      const dropped = held.current;
      hold(null);
      if (dropped) onDrop(dropped.bar.id, dropped.position);
    },
    onResponderTerminate: () => hold(null),
  };
  return { dragged, touchArea };
}

export type TouchArea = ReturnType<typeof useBarDrag>['touchArea'];

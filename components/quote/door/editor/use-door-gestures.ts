import { useLayoutEffect, useRef } from 'react';
import type { GestureResponderEvent, View } from 'react-native';
import { useStillPage } from '@/components/ui/still-page';
import type { DoorAccessories } from '@/lib/engine/types';
import { doorItemAt, type DoorItem } from '@/lib/quote-design/door-design-stage';
import {
  selectedDoorElement,
  withElementPlaced,
  type DoorDesignSelection,
  type DoorElementPlace,
} from '@/lib/quote-design/door-elements';
import { followDoorTouch, isTap, type DoorTouch, type HeldDoorElement } from '@/lib/quote-design/door-touch';
import { useGatheredSteps } from './use-gathered-steps';

interface EditedDesign {
  record: DoorAccessories;
  items: readonly DoorItem[];
  selection: DoorDesignSelection | null;
  onSelect: (selection: DoorDesignSelection | null) => void;
  onChange: (record: DoorAccessories) => void;
}

/**
 * Taps select an element; then fingers anywhere on the stage move, turn and stretch it while the page stands still.
 * Without a selection the page scrolls. What this gives goes to the view that lies over the stage.
 */
export function useDoorGestures(design: EditedDesign) {
  const newest = useRef(design);
  useLayoutEffect(() => {
    newest.current = design;
  });
  const area = useRef<View>(null);
  const touch = useRef<DoorTouch>({ kind: 'idle' });
  const held = useRef<HeldDoorElement | null>(null);
  useStillPage(area, held);

  const { gather, applyNow } = useGatheredSteps((change: Partial<DoorElementPlace>) => {
    const { record, selection, onChange } = newest.current;
    if (!selection) return;
    const changed = withElementPlaced(record, selection, change);
    // The next step may come before the screen has been drawn.
    newest.current = { ...newest.current, record: changed };
    onChange(changed);
  });

  const end = () => {
    applyNow();
    touch.current = { kind: 'idle' };
    held.current = null;
  };

  const follow = ({ nativeEvent }: GestureResponderEvent) => {
    const selected = heldElement(newest.current);
    const step = followDoorTouch(touch.current, nativeEvent.touches, nativeEvent.timestamp, selected);
    touch.current = step.touch;
    if (step.change) gather(step.change);
  };

  return {
    ref: area,
    onStartShouldSetResponder: () => true,
    onResponderTerminationRequest: () => held.current === null,
    /** Answers whether the page has to stand still. */
    onResponderGrant: ({ nativeEvent }: GestureResponderEvent) => {
      touch.current = { kind: 'tap', since: nativeEvent.timestamp, from: nativeEvent };
      held.current = heldElement(newest.current);
      return held.current !== null;
    },
    /** Every further finger: two turn from where they came down. */
    onResponderStart: follow,
    onResponderMove: follow,
    onResponderRelease: ({ nativeEvent }: GestureResponderEvent) => {
      const { items, onSelect } = newest.current;
      if (isTap(touch.current, nativeEvent, nativeEvent.timestamp)) {
        const item = doorItemAt(items, nativeEvent.locationX, nativeEvent.locationY);
        onSelect(item ? { kind: item.kind, id: item.id } : null);
      }
      end();
    },
    onResponderTerminate: end,
  };
}

/** The selected element, unless it stands on no leaf of the drawing. */
function heldElement({ record, items, selection }: EditedDesign): HeldDoorElement | null {
  const element = selectedDoorElement(record, selection);
  const item = items.find(({ kind, id }) => kind === selection?.kind && id === selection.id);
  if (!element || !item) return null;
  const { xRatio, yRatio, rotationDeg } = element;
  return {
    item,
    place: { xRatio, yRatio, rotationDeg, lengthRatio: 'lengthRatio' in element ? element.lengthRatio : 1 },
  };
}

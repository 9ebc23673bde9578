import type { DoorAccessories, DoorAccessoryPlacement, DoorHandle, DoorInternalFrame } from '@/lib/engine/types';

/** Sill plates and umbrella adapters. */
export type DoorBarKind = 'solera' | 'adaptador';

export type DoorElementKind = DoorBarKind | 'handle' | 'frame';

/** One element of a door's design. */
export interface DoorDesignSelection {
  kind: DoorElementKind;
  id: string;
}

export type DoorElement = DoorAccessoryPlacement | DoorHandle | DoorInternalFrame;

/** Where an element stands, how long it is drawn and how it is turned. */
export type DoorElementPlace = Pick<
  DoorAccessoryPlacement,
  'leafIndex' | 'xRatio' | 'yRatio' | 'lengthRatio' | 'rotationDeg'
>;

export function doorElementsOf(record: DoorAccessories, kind: DoorElementKind): readonly DoorElement[] {
  if (kind === 'handle') return record.handles;
  return kind === 'frame' ? record.internalFrames : record[kind].placements;
}

export const selectedDoorElement = (
  record: DoorAccessories,
  selection: DoorDesignSelection | null,
): DoorElement | undefined =>
  selection ? doorElementsOf(record, selection.kind).find(({ id }) => id === selection.id) : undefined;

/** The record with one element moved, stretched or turned. Frames have a real size and take no drawn length. */
export function withElementPlaced(
  record: DoorAccessories,
  selection: DoorDesignSelection,
  { lengthRatio, ...place }: Partial<DoorElementPlace>,
): DoorAccessories {
  const change = selection.kind === 'frame' || lengthRatio === undefined ? place : { ...place, lengthRatio };
  return withElements(record, selection.kind, (elements) =>
    elements.map((element) => (element.id === selection.id ? { ...element, ...change } : element)),
  );
}

/** Beside the original, so that both are seen. */
export function withElementCopied(
  record: DoorAccessories,
  selection: DoorDesignSelection,
  copyId: string,
): DoorAccessories {
  const beside = (ratio: number) => Math.min(0.92, ratio + 0.06);
  return withElements(record, selection.kind, (elements) => {
    const original = elements.find(({ id }) => id === selection.id);
    if (!original) return elements;
    // Handles of one door hang at one height.
    const yRatio = selection.kind === 'handle' ? original.yRatio : beside(original.yRatio);
    return [...elements, { ...original, id: copyId, xRatio: beside(original.xRatio), yRatio }];
  });
}

/** The bar that came with the first plate goes with the last one; a higher number was typed, and stays. */
export function withoutElement(record: DoorAccessories, { kind, id }: DoorDesignSelection): DoorAccessories {
  const left = withElements(record, kind, (elements) => elements.filter((element) => element.id !== id));
  if (kind === 'handle' || kind === 'frame') return left;
  const { placements, barQuantity } = left[kind];
  return placements.length === 0 && barQuantity === 1 ? { ...left, [kind]: { ...left[kind], barQuantity: 0 } } : left;
}

/** The elements of a leaf that is gone move to the last one, where they are seen and can be removed. */
export function withElementsOnLeaves(record: DoorAccessories, leaves: number): DoorAccessories {
  const kinds: readonly DoorElementKind[] = ['solera', 'adaptador', 'handle', 'frame'];
  return kinds.reduce(
    (moved, kind) =>
      withElements(moved, kind, (elements) =>
        elements.map((element) => ({ ...element, leafIndex: Math.min(element.leafIndex, leaves - 1) })),
      ),
    record,
  );
}

/** Lists of other kinds stay the same, so that what shows them isn't drawn again. */
function withElements(
  record: DoorAccessories,
  kind: DoorElementKind,
  change: <Element extends DoorElement>(elements: Element[]) => Element[],
): DoorAccessories {
  if (kind === 'handle') return { ...record, handles: change(record.handles) };
  if (kind === 'frame') return { ...record, internalFrames: change(record.internalFrames) };
  return { ...record, [kind]: { ...record[kind], placements: change(record[kind].placements) } };
}

/** The bars that are open, asked for the first one with room. */
export interface OpenBars {
  /** Place of the first bar, in opening order, with at least this room; -1 without one. */
  firstWithRoom(needed: number): number;
  open(room: number): void;
  setRoom(bar: number, room: number): void;
}

/**
 * A project of a thousand windows has more than 20,000 bars, and looking through them for each cut took seconds.
 * Here the bars are the leaves of a binary tree; every node knows the largest room below it, so a search takes as
 * many steps as the tree has levels.
 */
export function createOpenBars(mostBars: number): OpenBars {
  let leaves = 1;
  while (leaves < mostBars) leaves *= 2;
  // Node 1 is the root, the children of n are 2n and 2n + 1.
  const largestRoom = new Float64Array(2 * leaves).fill(-Infinity);
  const roomAt = (node: number) => largestRoom[node] ?? -Infinity;
  let count = 0;

  const setRoom = (bar: number, room: number) => {
    let node = leaves + bar;
    largestRoom[node] = room;
    while (node > 1) {
      const largest = Math.max(roomAt(node), roomAt(node ^ 1));
      node >>= 1;
      if (roomAt(node) === largest) return;
      largestRoom[node] = largest;
    }
  };

  return {
    setRoom,
    firstWithRoom(needed) {
      if (!(roomAt(1) >= needed)) return -1;
      let node = 1;
      while (node < leaves) {
        node *= 2;
        if (roomAt(node) < needed) node += 1;
      }
      return node - leaves;
    },
    open(room) {
      setRoom(count, room);
      count += 1;
    },
  };
}

/** Without what is no length: sorting moves that to the ends. */
export function longestFirst(cuts: readonly number[]): Float64Array {
  const sorted = Float64Array.from(cuts);
  sorted.sort();
  sorted.reverse();
  let from = 0;
  let to = sorted.length;
  while (from < to && !Number.isFinite(sorted[from])) from += 1;
  while (to > from && !((sorted[to - 1] ?? 0) > 0)) to -= 1;
  return sorted.subarray(from, to);
}

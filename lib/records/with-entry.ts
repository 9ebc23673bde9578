/** The list with an entry in the place of an earlier one, or behind the others where there is none. */
export const withEntry = <Entry>(entries: readonly Entry[], earlier: Entry | undefined, entry: Entry): Entry[] =>
  earlier === undefined ? [...entries, entry] : entries.map((each) => (each === earlier ? entry : each));

/**
 * The latest entries, newest first; those of one time keep their order. `timeOf` gives whatever sorts by time, as the
 * text of a stored time does.
 */
export function newestFirst<Entry, Time extends string | number | bigint>(
  entries: readonly Entry[],
  timeOf: (entry: Entry) => Time,
  most = Infinity,
): Entry[] {
  return entries
    .map((entry) => ({ entry, time: timeOf(entry) }))
    .sort((a, b) => (a.time < b.time ? 1 : a.time > b.time ? -1 : 0))
    .slice(0, most)
    .map(({ entry }) => entry);
}

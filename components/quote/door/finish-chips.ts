/** Several groups of the page offer the same finishes: spoken, each says what it is for. */
export const finishChips = <Id extends string>(what: string, finishes: readonly { id: Id; label: string }[]) =>
  finishes.map(({ id, label }) => ({ value: id, label, spokenLabel: `${what}: ${label}` }));

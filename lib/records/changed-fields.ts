/** The fields of `after` that aren't the same in `before`. */
export function changedFields<Fields extends object>(before: Fields, after: Fields): Partial<Fields> {
  const changed = Object.entries(after).filter(([field, value]) => value !== before[field as keyof Fields]);
  return Object.fromEntries(changed) as Partial<Fields>;
}

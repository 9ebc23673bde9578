import { createSignal } from './signal';

/** A value outside React's state, for `useSyncExternalStore`: only who reads the changed part of it is drawn again. */
export function createHeldValue<Value>(first: Value) {
  let value = first;
  const changed = createSignal();
  return {
    current: () => value,
    subscribe: changed.subscribe,
    change(edit: (latest: Value) => Value): void {
      value = edit(value);
      changed.emit();
    },
  };
}

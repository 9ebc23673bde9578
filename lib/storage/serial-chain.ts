import { locks } from '@/lib/platform/locks';

/**
 * Runs the tasks one after another, in call order. A task that fails fails its caller, not the chain. With the key of the
 * record that they change they wait for those of other tabs too, which would write over it.
 */
export function serialChain(record?: string) {
  let last: Promise<unknown> = Promise.resolve();
  return <T>(task: () => Promise<T>): Promise<T> => {
    const run = last.then(() => (record === undefined ? task() : locks.alone(record, task)));
    last = run.catch(() => undefined);
    return run;
  };
}

/*
 * Chains the tasks of one name, so that they run one after another.
 */
import type { Locks } from './types';

const running = new Map<string, Promise<unknown>>();

/** What a test steers. */
export const memoryLocks = { otherTabIsFirst: false };

export const locks = {
  alone(name, task) {
    const run = (running.get(name) ?? Promise.resolve()).then(task);
    // The stored promise swallows a failure, so the next task still runs, while the caller's own
    // promise rejects.
    running.set(
      name,
      run.catch(() => undefined),
    );
    return run;
  },
  keep: async () => !memoryLocks.otherTabIsFirst,
  letGo: () => undefined,
} satisfies Locks;

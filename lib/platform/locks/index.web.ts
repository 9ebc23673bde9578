import type { Locks } from './types';

/** A page that is loaded again may ask while the browser still closes the one before it. */
const CLOSING_MS = 1000;

const kept = new Map<string, Promise<boolean>>();

/** Missing in older browsers, and where the app is served without encryption to another device. */
const manager = (): LockManager | undefined => navigator.locks;

export const locks = {
  alone: async (name, task) => manager()?.request(name, task) ?? task(),
  keep(name) {
    const answer = kept.get(name) ?? keepForLife(name);
    kept.set(name, answer);
    return answer;
  },
} satisfies Locks;

const keepForLife = (name: string) =>
  new Promise<boolean>((answer) => {
    const whileOpen = () => {
      answer(true);
      return new Promise<never>(() => undefined);
    };
    const asked = manager()?.request(name, { signal: AbortSignal.timeout(CLOSING_MS) }, whileOpen);
    if (asked) asked.catch(() => answer(false));
    else answer(true);
  });

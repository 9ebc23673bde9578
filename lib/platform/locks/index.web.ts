import type { Locks } from './types';

/** A page that is loaded again may ask while the browser still closes the one before it. */
const CLOSING_MS = 1000;

interface Asked {
  answer: Promise<boolean>;
  letGo: () => void;
}

const asked = new Map<string, Asked>();

/** Missing in older browsers, and where the app is served without encryption to another device. */
const manager = (): LockManager | undefined => navigator.locks;

export const locks = {
  async alone(name, task) {
    let begun = false;
    const begin = () => {
      begun = true;
      return task();
    };
    try {
      return await (manager()?.request(name, begin) ?? begin());
    } catch (error) {
      if (begun) throw error;
      // A browser that may store nothing refuses the lock as well. The task then finds out what it can't store.
      return task();
    }
  },
  keep(name) {
    const asking = asked.get(name) ?? askFor(name);
    asked.set(name, asking);
    return asking.answer;
  },
  letGo(name) {
    asked.get(name)?.letGo();
    asked.delete(name);
  },
} satisfies Locks;

function askFor(name: string): Asked {
  let letGo = () => undefined as void;
  const isOver = new Promise<void>((resolve) => (letGo = resolve));
  const answer = new Promise<boolean>((resolve) => {
    const whileKept = () => {
      resolve(true);
      return isOver;
    };
    const request = manager()?.request(name, { signal: AbortSignal.timeout(CLOSING_MS) }, whileKept);
    if (request) request.catch(() => resolve(false));
    else resolve(true);
  });
  return { answer, letGo };
}

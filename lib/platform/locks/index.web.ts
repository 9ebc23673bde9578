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
  alone: async (name, task) => manager()?.request(name, task) ?? task(),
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

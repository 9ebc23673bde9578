// The script engine of the phone: a context of its own, with what Hermes has and without what it lacks.
import vm from 'node:vm';

type Callback = (...args: unknown[]) => void;

export interface Engine {
  global: Record<string, unknown>;
  /** Runs a callback of the app; what it throws is a fault. */
  run(callback: Callback, ...args: unknown[]): void;
  now(): number;
  stop(): void;
}

/**
 * Kept as text because it has to run inside the new context: every context has its own built-ins,
 * and deleting from the ones at hand would change Node itself.
 */
const SHAPE_OF_HERMES = `
  for (const name of ['WebAssembly', 'SharedArrayBuffer', 'Atomics', 'Iterator', 'FinalizationRegistry']) delete globalThis[name];
  for (const name of ['PluralRules', 'RelativeTimeFormat', 'ListFormat', 'DisplayNames', 'Segmenter', 'Locale', 'DurationFormat'])
    delete Intl[name];
  for (const name of ['groupBy', 'fromAsync']) for (const owner of [Object, Map, Array]) delete owner[name];
  const prototypeOf = Object.getPrototypeOf;
  for (const owner of [Array.prototype, prototypeOf(Int8Array.prototype)]) delete owner.toSorted;
  const iterators = prototypeOf(prototypeOf([].values()));
  for (const name of Object.getOwnPropertyNames(iterators)) delete iterators[name];
`;

export function startEngine(fault: (text: string) => void): Engine {
  const global: Record<string, unknown> = vm.createContext({});
  const timers = new Map<number, NodeJS.Timeout>();
  const started = performance.now();
  let stopped = false;
  let lastTimer = 0;

  const run = (callback: Callback, ...args: unknown[]) => {
    // Once the engine has stopped, callbacks that still arrive are dropped, including events that
    // the phone sends through `run`.
    if (stopped) return;
    try {
      callback(...args);
    } catch (error) {
      fault(`uncaught: ${error instanceof Object && 'stack' in error ? error.stack : error}`);
    }
  };
  const now = () => performance.now() - started;
  const timeout = (callback: Callback, delay = 0, ...args: unknown[]) => {
    // React Native expects numbers as timer ids, while Node returns objects. Timeouts and
    // intervals share the counter, so an id stands for one timer and `clear` can serve both.
    const id = ++lastTimer;
    const end = () => {
      // Removed before the callback runs, so the map holds pending timers and doesn't grow with
      // finished ones.
      timers.delete(id);
      run(callback, ...args);
    };
    timers.set(id, setTimeout(end, delay));
    return id;
  };
  const interval = (callback: Callback, delay = 0, ...args: unknown[]) => {
    const id = ++lastTimer;
    timers.set(
      id,
      setInterval(() => run(callback, ...args), delay),
    );
    return id;
  };
  const clear = (id: number) => {
    // An unknown or finished id gives undefined, which clearTimeout ignores. Node's clearTimeout
    // also ends intervals.
    clearTimeout(timers.get(id));
    timers.delete(id);
  };

  vm.runInContext(SHAPE_OF_HERMES, global);
  Object.assign(global, {
    global,
    TextEncoder,
    HermesInternal: { hasPromise: () => true, useEngineQueue: () => true, getRuntimeProperties: () => ({}) },
    setTimeout: timeout,
    clearTimeout: clear,
    setInterval: interval,
    clearInterval: clear,
    // The time is read when the frame runs, not when it is asked for, and counts milliseconds from
    // the start of the engine.
    requestAnimationFrame: (callback: Callback) => timeout(() => callback(now()), 4),
    cancelAnimationFrame: clear,
    nativePerformanceNow: now,
    nativeLoggingHook: (text: string, level: number) => {
      // Level 2 is reported as a warning and anything higher as an error; lower levels are
      // dropped.
      if (level >= 2) fault(`console ${level === 2 ? 'warning' : 'error'}: ${text.slice(0, 600)}`);
    },
  });
  return {
    global,
    run,
    now,
    stop() {
      // Set before the timers are cleared, so that callbacks which come by another way than a
      // timer are refused as well.
      stopped = true;
      for (const timer of timers.values()) clearTimeout(timer);
    },
  };
}

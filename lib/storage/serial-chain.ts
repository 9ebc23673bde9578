/** Runs the tasks one after another, in call order. A task that fails fails its caller, not the chain. */
export function serialChain() {
  let last: Promise<unknown> = Promise.resolve();
  return <T>(task: () => Promise<T>): Promise<T> => {
    const run = last.then(task);
    last = run.catch(() => undefined);
    return run;
  };
}

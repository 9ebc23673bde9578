import { spawn } from 'node:child_process';
import { root } from '../tools/setup.mjs';

/** Serves an exported app; the caller ends the process. */
export function serve(folder, port) {
  return spawn(process.execPath, [`${root}/tools/server/serve.mjs`, folder, '--port', String(port)], { cwd: root });
}

export function median(values) {
  return values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)];
}

/**
 * Gives a function that runs a step and tells the milliseconds that the page worked on it: `ScriptDuration` counts the
 * scripts alone, `TaskDuration` layout and painting too.
 */
export async function workTimer(page, counter) {
  const session = await page.context().newCDPSession(page);
  await session.send('Performance.enable');
  const workMs = async () => {
    const { metrics } = await session.send('Performance.getMetrics');
    return metrics.find(({ name }) => name === counter).value * 1000;
  };
  return async (act) => {
    const before = await workMs();
    await act();
    return (await workMs()) - before;
  };
}

import { spawn } from 'node:child_process';
import { answeredStorage } from '../e2e/answered-dialogs.mjs';
import { root } from '../tools/setup.mjs';

/** Serves an exported app; the caller ends the process. */
export function serve(folder, port) {
  return spawn(process.execPath, [`${root}/tools/server/serve.mjs`, folder, '--port', String(port)], { cwd: root });
}

/**
 * The window of a phone, for an app that is served on the port: the dialogs of a first start are answered, and the app
 * finds the records under their keys.
 */
export function phoneWindow(port, records = {}) {
  const storageState = answeredStorage(`http://127.0.0.1:${port}`);
  const [texts] = storageState.origins[0].indexedDB[0].stores;
  for (const [key, record] of Object.entries(records)) texts.records.push({ key, value: JSON.stringify(record) });
  return { viewport: { width: 390, height: 844 }, storageState };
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

/**
 * Types a word into the field that has the focus, on a processor slowed down four times: how many milliseconds each
 * letter takes to show what it changed.
 */
export async function letterTimes(page, word) {
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  const times = [];
  for (const letter of word) {
    await page.waitForTimeout(300);
    await page.evaluate(timeNextLetter);
    await page.keyboard.insertText(letter);
    times.push(await page.evaluate(() => globalThis.letterTime));
  }
  await session.detach();
  return times;
}

/** Leaves a promise of the time from the letter to the first frame that can show what it changed. */
function timeNextLetter() {
  globalThis.letterTime = new Promise((resolve) => {
    const typed = () => {
      const start = performance.now();
      // What is put off in a frame comes behind its painting.
      requestAnimationFrame(() => setTimeout(() => resolve(performance.now() - start)));
    };
    document.addEventListener('input', typed, { capture: true, once: true });
  });
}

import { spawn } from 'node:child_process';
import { root } from '../tools/setup.mjs';

/** Serves an exported app; the caller ends the process. */
export function serve(folder, port) {
  return spawn(process.execPath, [`${root}/tools/server/serve.mjs`, folder, '--port', String(port)], { cwd: root });
}

export function median(values) {
  return values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)];
}

// npm test: every check of the project. What doesn't depend on each other runs side by side; a step's output shows
// only when it fails.
import { spawn } from 'node:child_process';
import { findOrInstallChromium, installPackages, installPdfToText, root } from './setup.mjs';

installPackages();
installPdfToText();
await findOrInstallChromium();

await together(
  step('types', 'npx', ['tsc', '--noEmit']),
  step('lint', 'npx', ['oxlint', '--deny-warnings']),
  step('format', 'npx', ['prettier', '--check', '.']),
  step('unit tests', 'npx', ['vitest', 'run']),
);
// The stage also shows what the edition of the store hides.
const STAGE = { ROUTES_FOLDER: 'e2e/stage', BUILD_SETTINGS: 'e2e/stage-settings.json' };
// In the browser the app finds the server of the walks; the stand-in phone has an app without one.
const SERVER = { BUILD_SETTINGS: 'e2e/build-settings.json' };
// The stand-in phone runs the script itself, and names its functions when one fails.
const AS_SCRIPT = ['--no-bytecode', '--no-minify'];
await together(
  inTurn(exported('web', 'walks', SERVER), exported('web', 'stage', STAGE)),
  inTurn(
    exported('android', 'phone-app', {}, AS_SCRIPT),
    exported('android', 'phone-stage', STAGE, AS_SCRIPT),
    () => step('walks on Android', 'npx', ['vitest', 'run', '--config', 'e2e/vitest.config.mts']),
    exported('android', 'android'),
  ),
  // It may hold a build and its signing key: it is brought up to date, not made anew.
  step('native project', 'npx', ['expo', 'prebuild', '--platform', 'android', '--no-clean', '--no-install']),
);
await together(step('walks in the browser', 'npx', ['playwright', 'test']));

/** The app in dist/FOLDER, with settings of the build from the environment. */
function exported(platform, folder, env = {}, args = []) {
  const command = ['expo', 'export', '--platform', platform, '--output-dir', `dist/${folder}`, ...args];
  return () => step(`export of dist/${folder}`, 'npx', command, env);
}

/** Exports for one platform share what they compile, so the first one works for all. */
async function inTurn(...starts) {
  for (const start of starts) if (!(await start())) return false;
  return true;
}

async function together(...steps) {
  const results = await Promise.all(steps);
  if (results.includes(false)) process.exit(1);
}

function step(name, command, args, env = {}) {
  const started = Date.now();
  const child = spawn(command, args, {
    cwd: root,
    env: { ...process.env, CI: '1', ...env },
    shell: process.platform === 'win32',
  });
  const output = [];
  child.stdout.on('data', (chunk) => output.push(chunk));
  child.stderr.on('data', (chunk) => output.push(chunk));
  return new Promise((resolve) => {
    child.on('error', (error) => output.push(Buffer.from(`${error.message}\n`)));
    child.on('close', (code) => {
      const seconds = ((Date.now() - started) / 1000).toFixed(1);
      console.log(`${code === 0 ? 'ok    ' : 'FAILED'} ${name} (${seconds} s)`);
      if (code !== 0) process.stdout.write(Buffer.concat(output));
      resolve(code === 0);
    });
  });
}

// npm test: every check of the project. What doesn't depend on each other runs side by side; a step's output shows
// only when it fails.
import { spawn } from 'node:child_process';
import { findOrInstallChromium, installPackages, installPdfToText, root } from './setup.mjs';

installPackages();
installPdfToText();
await findOrInstallChromium();
const exportWeb = (name, env) => ['npx', ['expo', 'export', '--platform', 'web', '--output-dir', `dist/${name}`], env];

await together(
  step('types', 'npx', ['tsc', '--noEmit']),
  step('lint', 'npx', ['oxlint', '--deny-warnings']),
  step('format', 'npx', ['prettier', '--check', '.']),
  step('unit tests', 'npx', ['vitest', 'run']),
);
// The native project may hold a build and its signing key: it is brought up to date, not made anew.
await together(
  step('web export', ...exportWeb('app')),
  step('native project', 'npx', ['expo', 'prebuild', '--platform', 'android', '--no-clean', '--no-install']),
);
await together(
  step('Android bundle', 'npx', ['expo', 'export', '--platform', 'android', '--output-dir', 'dist/android']),
  step('test stage export', ...exportWeb('stage', { ROUTES_FOLDER: 'e2e/stage' })),
);
await together(step('walks in the browser', 'npx', ['playwright', 'test']));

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

// What both commands of the README need on a fresh machine. Plain Node.js: nothing is installed when this starts.
import { spawnSync } from 'node:child_process';
import { accessSync, constants, copyFileSync, existsSync, readFileSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = fileURLToPath(new URL('..', import.meta.url));

/** Installs the packages when they are missing or the lock file has changed since. */
export function installPackages() {
  const lock = join(root, 'package-lock.json');
  const installed = join(root, 'node_modules', '.installed-lock.json');
  if (existsSync(installed) && readFileSync(installed).equals(readFileSync(lock))) return;
  console.log('Installing packages…');
  run('npm', ['ci']);
  copyFileSync(lock, installed);
}

/** The path of a Chromium: from CHROMIUM or the PATH, else from Debian's packages, else from Playwright's installer. */
export async function findOrInstallChromium() {
  const found = findChromium();
  if (found) return found;
  installFromDebian('chromium');
  const fromDebian = findChromium();
  if (fromDebian) return fromDebian;
  run('npx', ['playwright', 'install', 'chromium']);
  const { chromium } = await import('@playwright/test');
  return chromium.executablePath();
}

/** The walks read the words of printed documents with it. */
export function installPdfToText() {
  if (onPath('pdftotext')) return;
  installFromDebian('poppler-utils');
  if (onPath('pdftotext')) return;
  console.error('The tests read documents with pdftotext: install Poppler, then run them again.');
  process.exit(1);
}

export function findChromium() {
  return process.env.CHROMIUM || ['chromium', 'chromium-browser', 'google-chrome'].map(onPath).find(Boolean) || null;
}

/** Runs a command of the project in the foreground and ends this process when it fails. */
export function run(command, args, env = {}) {
  const { status, error } = spawnSync(command, args, {
    cwd: root,
    stdio: 'inherit',
    env: { ...process.env, ...env },
    shell: process.platform === 'win32',
  });
  if (error) console.error(error.message);
  if (status !== 0) process.exit(status ?? 1);
}

function installFromDebian(name) {
  if (!onPath('apt-get')) return;
  console.log(`Installing ${name}…`);
  const [command, ...first] = process.getuid?.() === 0 ? ['apt-get'] : ['sudo', '-n', 'apt-get'];
  const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' };
  const apt = (...args) => spawnSync(command, [...first, ...args], { stdio: 'ignore', env }).status === 0;
  // The list of packages may be missing or old.
  if (!apt('install', '-y', name) && apt('update')) apt('install', '-y', name);
}

function onPath(name) {
  const file = process.platform === 'win32' ? `${name}.exe` : name;
  for (const folder of (process.env.PATH ?? '').split(delimiter)) {
    const path = join(folder, file);
    try {
      accessSync(path, constants.X_OK);
      return path;
    } catch {
      // Not in this folder.
    }
  }
  return null;
}

// npm start: builds the app and shows it in a browser.
import { spawn } from 'node:child_process';
import { join } from 'node:path';
import { findOrInstallChromium, installPackages, root, run } from './setup.mjs';

installPackages();
await findOrInstallChromium();
run('npx', ['expo', 'export', '--platform', 'web', '--output-dir', 'dist/app']);

// The server also prints the app's documents to PDF, with the same Chromium.
const server = spawn(
  process.execPath,
  [join(root, 'tools/server/serve.mjs'), 'dist/app', '--open', ...process.argv.slice(2)],
  { cwd: root, stdio: 'inherit' },
);
server.on('exit', (code) => process.exit(code ?? 0));
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => server.kill(signal));

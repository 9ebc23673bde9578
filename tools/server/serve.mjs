// node tools/server/serve.mjs FOLDER [--port N] [--open]: shows an exported app and prints its documents to PDF.
import { spawn } from 'node:child_process';
import { existsSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { parseArgs } from 'node:util';
import { createAppServer } from './app-server.mjs';
import { createPdfPrinter } from './pdf-printer.mjs';

const FIRST_PORT = 8090;

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: { port: { type: 'string' }, open: { type: 'boolean' } },
});
const folder = resolve(positionals[0] ?? '');
if (positionals.length !== 1 || !existsSync(join(folder, 'index.html'))) {
  console.error('Usage: node tools/server/serve.mjs FOLDER [--port N] [--open], where FOLDER holds an exported app.');
  process.exit(2);
}

const printer = createPdfPrinter();
const server = createAppServer(folder, printer.print);
let port = Number(values.port ?? FIRST_PORT);

server.on('error', (error) => {
  if (error.code !== 'EADDRINUSE' || values.port) {
    console.error(error.message);
    process.exit(1);
  }
  port += 1;
  listen();
});
server.on('listening', () => {
  const address = `http://127.0.0.1:${server.address().port}`;
  console.log(`The app runs at ${address}`);
  if (values.open) openBrowser(address);
});
listen();

for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) {
  process.on(signal, async () => {
    await printer.close();
    process.exit(0);
  });
}

/** This machine only: the server prints for whoever reaches it. */
function listen() {
  server.listen(port, '127.0.0.1');
}

function openBrowser(address) {
  const command = { darwin: ['open'], win32: ['cmd', '/c', 'start'] }[process.platform] ?? ['xdg-open'];
  if (command[0] === 'xdg-open' && !process.env.DISPLAY && !process.env.WAYLAND_DISPLAY) return;
  const browser = spawn(command[0], [...command.slice(1), address], { stdio: 'ignore', detached: true });
  // Without such a command the user opens the printed address.
  browser.on('error', () => undefined);
  browser.unref();
}

// node tools/server/serve.mjs FOLDER [--port N] [--open]: shows an exported app and prints its documents to PDF.
import { spawn } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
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
const wantedPort = Number(values.port ?? FIRST_PORT);

server.on('error', async (error) => {
  const taken = error.code === 'EADDRINUSE';
  if (taken && (await isSameApp(wantedPort))) {
    show(wantedPort);
    process.exit(0);
  }
  console.error(taken ? takenMessage(wantedPort) : error.message);
  process.exit(1);
});
server.on('listening', () => show(server.address().port));
// This machine only: the server prints for whoever reaches it.
server.listen(wantedPort, '127.0.0.1');

for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) {
  process.on(signal, async () => {
    await printer.close();
    process.exit(0);
  });
}

function show(port) {
  const address = `http://127.0.0.1:${port}`;
  console.log(`The app runs at ${address}`);
  if (values.open) openBrowser(address);
}

/** Whether an earlier start of this app holds the port. Its build may be another one, its title is the same. */
async function isSameApp(port) {
  const titleOf = (page) => /<title>.*?<\/title>/s.exec(page)?.[0];
  const own = titleOf(readFileSync(join(folder, 'index.html'), 'utf8'));
  const answer = await fetch(`http://127.0.0.1:${port}`, { signal: AbortSignal.timeout(3000) }).catch(() => null);
  return own !== undefined && own === titleOf((await answer?.text().catch(() => '')) ?? '');
}

/** The app never moves to another port by itself: browsers keep data by address, so it would open without any. */
const takenMessage = (port) =>
  `Port ${port} is taken by another program. End it, or show the app at another port:
  npm start -- --port ${port + 1}
Each port has data of its own. What is missing at one may have been entered at another.`;

function openBrowser(address) {
  const command = { darwin: ['open'], win32: ['cmd', '/c', 'start'] }[process.platform] ?? ['xdg-open'];
  if (command[0] === 'xdg-open' && !process.env.DISPLAY && !process.env.WAYLAND_DISPLAY) return;
  const browser = spawn(command[0], [...command.slice(1), address], { stdio: 'ignore', detached: true });
  // Without such a command the user opens the printed address.
  browser.on('error', () => undefined);
  browser.unref();
}

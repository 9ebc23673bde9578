/*
 * Starts the server program as a process of its own on a temporary folder and talks to it over
 * HTTP, as a browser would. All tests share that one server, its folder and its port, which
 * `beforeAll` reads from the program's first output. The last test starts the program again at the
 * same port, so it needs the first one still running.
 */
import { spawn, spawnSync, type ChildProcess } from 'node:child_process';
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { request, type OutgoingHttpHeaders } from 'node:http';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { afterAll, beforeAll, expect, test } from 'vitest';

/**
 * Found from this test's own place, so the folder that the tests are started in does not matter.
 */
const program = fileURLToPath(new URL('serve.mjs', import.meta.url));
const PAGE = '<title>Workshop</title>';
/** A disk that fails: of lost.mp4 it gives out the beginning alone. */
const FAILING_DISK = `
  import fs from 'node:fs';
  import { Readable } from 'node:stream';
  const { createReadStream } = fs;
  async function* beginning() {
    yield 'vid';
    throw new Error('EIO');
  }
  fs.createReadStream = (path, options) =>
    path.endsWith('lost.mp4') ? Readable.from(beginning()) : createReadStream(path, options);
`;
let root: string;
let server: ChildProcess;
let port: number;

beforeAll(async () => {
  root = mkdtempSync(join(tmpdir(), 'server-'));
  mkdirSync(join(root, 'app'));
  writeFileSync(join(root, 'app', 'index.html'), PAGE);
  writeFileSync(join(root, 'app', 'año 5%.json'), '{}');
  writeFileSync(join(root, 'app', 'clip.0123456789abcdef0123456789abcdef.mp4'), 'video');
  writeFileSync(join(root, 'app', 'lost.mp4'), 'video');
  // Lies beside the served folder, where a path that climbs out of it would find it.
  writeFileSync(join(root, 'secret.json'), 'secret');
  // Imported ahead of the program, so the failing `createReadStream` is in place before the first
  // file is sent.
  const disk = `data:text/javascript,${encodeURIComponent(FAILING_DISK)}`;
  // Port 0 lets the system choose a free one.
  server = spawn(process.execPath, ['--import', disk, program, join(root, 'app'), '--port', '0']);
  // The address is printed once the server listens, so no test asks too early.
  const line = await new Promise((resolve) => server.stdout?.once('data', resolve));
  port = Number(/http:\/\/127\.0\.0\.1:(\d+)/.exec(String(line))?.[1]);
});

afterAll(() => {
  server.kill();
  rmSync(root, { recursive: true });
});

/**
 * Sends path and headers as they are given. `fetch` would shorten `/../secret.json` to
 * `/secret.json` before sending it, and would not let the test choose `Host`.
 */
function ask(method: string, path: string, headers: OutgoingHttpHeaders = {}) {
  return new Promise<{ status?: number; text: string; cache?: string }>((resolve, reject) => {
    const sent = request({ host: '127.0.0.1', port, method, path, headers }, (answer) => {
      let text = '';
      answer.on('data', (chunk) => (text += chunk));
      answer.on('end', () => resolve({ status: answer.statusCode, text, cache: answer.headers['cache-control'] }));
      answer.on('error', reject);
    });
    sent.on('error', reject);
    sent.end();
  });
}

// An address without an extension gets the page, and one that cannot be decoded gets 400. An empty
// text means that only the status is compared.
test.each([
  ['/', 200, PAGE],
  ['/quote/summary?id=1', 200, PAGE],
  ['/a%C3%B1o%205%25.json', 200, '{}'],
  ['/missing.js', 404, ''],
  ['/../secret.json', 403, ''],
  ['/%2e%2e%2fsecret.json', 403, ''],
  ['/%.json', 400, ''],
])('%s answers %i', async (path, status, text) => {
  const answer = await ask('GET', path);
  expect(answer.status).toBe(status);
  if (text) expect(answer.text).toBe(text);
});

test('a clip comes in the parts that Safari asks for, and is kept; the page is asked for anew each time', async () => {
  const clip = '/clip.0123456789abcdef0123456789abcdef.mp4';
  // Bytes count from 0 and both ends belong to the part: 1 to 2 of "video" is "id". The 32 hex
  // digits in the name make the answer immutable.
  const part = await ask('GET', clip, { range: 'bytes=1-2' });
  expect(part).toEqual({ status: 206, text: 'id', cache: expect.stringContaining('immutable') });
  expect((await ask('GET', '/')).cache).toContain('max-age=0');
});

test('a file that fails while it is sent breaks off its answer, and the server goes on', async () => {
  // Five bytes are announced and three come before the error. The status is already sent by then,
  // so only a broken connection can tell the client.
  await expect(ask('GET', '/lost.mp4')).rejects.toThrow('aborted');
  expect((await ask('GET', '/')).status).toBe(200);
});

test('other sites reach neither the pages nor the printer', async () => {
  const own = `127.0.0.1:${port}`;
  // In turn: a foreign host, a foreign origin, a frame in another site, then three posts whose
  // origin is foreign, the text "null" or absent. A GET may lack an origin, a POST may not.
  const statuses = await Promise.all([
    ask('GET', '/', { host: `evil.example:${port}` }),
    ask('GET', '/', { origin: 'https://evil.example' }),
    ask('GET', '/', { 'sec-fetch-site': 'cross-site', 'sec-fetch-dest': 'iframe' }),
    ask('POST', '/print-to-pdf', { host: own, origin: 'https://evil.example' }),
    ask('POST', '/print-to-pdf', { host: own, origin: 'null' }),
    ask('POST', '/print-to-pdf', { host: own }),
  ]);
  expect(statuses.map((answer) => answer.status)).toEqual([403, 403, 403, 403, 403, 403]);
  const link = await ask('GET', '/', { 'sec-fetch-site': 'cross-site', 'sec-fetch-dest': 'document' });
  expect(link.status).toBe(200);
});

// The title decides: the same one means that the app already runs there. PORT and NEXT stand in
// the table because the port is not known until `beforeAll` has run.
test.each([
  ['Workshop', 0, 'The app runs at http://127.0.0.1:PORT\n'],
  ['Other', 1, 'npm start -- --port NEXT'],
])('a start of the app %s at the taken port ends with %i: no app ever chooses another', (title, status, said) => {
  mkdirSync(join(root, title));
  writeFileSync(join(root, title, 'index.html'), `<title>${title}</title>`);
  const command = [program, join(root, title), '--port', `${port}`];
  // At a port that is free it would serve on and on.
  const start = spawnSync(process.execPath, command, { encoding: 'utf8', timeout: 10_000 });
  // A start that the timeout had to end has the status null, which fits neither row.
  expect(start.status).toBe(status);
  // The address goes to stdout and the advice to stderr, so both are searched.
  expect(start.stdout + start.stderr).toContain(said.replace('PORT', `${port}`).replace('NEXT', `${port + 1}`));
});

import { spawn, spawnSync, type ChildProcess } from 'node:child_process';
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { request, type OutgoingHttpHeaders } from 'node:http';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { afterAll, beforeAll, expect, test } from 'vitest';

const program = fileURLToPath(new URL('serve.mjs', import.meta.url));
const PAGE = '<title>Workshop</title>';
let root: string;
let server: ChildProcess;
let port: number;

beforeAll(async () => {
  root = mkdtempSync(join(tmpdir(), 'server-'));
  mkdirSync(join(root, 'app'));
  writeFileSync(join(root, 'app', 'index.html'), PAGE);
  writeFileSync(join(root, 'app', 'año 1.json'), '{}');
  writeFileSync(join(root, 'secret.json'), 'secret');
  server = spawn(process.execPath, [program, join(root, 'app'), '--port', '0']);
  const line = await new Promise((resolve) => server.stdout?.once('data', resolve));
  port = Number(/http:\/\/127\.0\.0\.1:(\d+)/.exec(String(line))?.[1]);
});

afterAll(() => {
  server.kill();
  rmSync(root, { recursive: true });
});

function ask(method: string, path: string, headers: OutgoingHttpHeaders = {}) {
  return new Promise<{ status?: number; text: string }>((resolve, reject) => {
    const sent = request({ host: '127.0.0.1', port, method, path, headers }, (answer) => {
      let text = '';
      answer.on('data', (chunk) => (text += chunk));
      answer.on('end', () => resolve({ status: answer.statusCode, text }));
    });
    sent.on('error', reject);
    sent.end();
  });
}

test.each([
  ['/', 200, PAGE],
  ['/quote/summary?id=1', 200, PAGE],
  ['/a%C3%B1o%201.json', 200, '{}'],
  ['/missing.js', 404, ''],
  ['/../secret.json', 404, ''],
  ['/%2e%2e%2fsecret.json', 404, ''],
  ['/%', 404, ''],
])('%s answers %i', async (path, status, text) => {
  const answer = await ask('GET', path);
  expect(answer.status).toBe(status);
  if (text) expect(answer.text).toBe(text);
});

test('other sites reach neither the pages nor the printer', async () => {
  const own = `127.0.0.1:${port}`;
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

test('a start at a taken port opens the same app there, and no app ever chooses another port', () => {
  mkdirSync(join(root, 'other'));
  writeFileSync(join(root, 'other', 'index.html'), '<title>Other</title>');
  const start = (folder: string) => {
    const { status, stdout, stderr } = spawnSync(process.execPath, [program, join(root, folder), '--port', `${port}`]);
    return { status, said: `${stdout}${stderr}` };
  };
  expect(start('app')).toEqual({ status: 0, said: `The app runs at http://127.0.0.1:${port}\n` });
  expect(start('other')).toEqual({ status: 1, said: expect.stringContaining(`npm start -- --port ${port + 1}`) });
});

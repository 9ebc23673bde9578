/*
 * Checks that a document is sent to the server only when the page's host is this machine, with
 * fetch and location replaced.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { askPrintServer } from './print-server';

afterEach(() => vi.unstubAllGlobals());

test.each([
  ['127.0.0.1', 1],
  ['taller.example', 0],
])('a page from %s sends documents to its server %i times', async (hostname, times) => {
  const fetch = vi.fn(async () => new Response('%PDF', { headers: { 'Content-Type': 'application/pdf' } }));
  vi.stubGlobal('fetch', fetch);
  vi.stubGlobal('location', { hostname });
  // The stub would give a PDF to either host, so null comes from the check of the host name.
  expect(await askPrintServer('<p>Cliente</p>')).toEqual(times ? expect.any(Blob) : null);
  expect(fetch).toHaveBeenCalledTimes(times);
});

import { createServer } from 'node:http';
import { extname } from 'node:path';
import send from 'send';

/** A document with many photographs, as base64 text. */
const LARGEST_PAGE = 200 * 1024 * 1024;

/** Serves the files of an exported app, and turns a posted page into a PDF with `printPdf` (text in, buffer out). */
export function createAppServer(folder, printPdf) {
  return createServer((request, response) => {
    const answer = isOwnPage(request) ? route(request, response) : reply(response, 403, 'Only for the app itself.');
    Promise.resolve(answer).catch((error) => {
      console.error(error);
      if (response.headersSent) response.destroy();
      else reply(response, 500, 'The server failed.');
    });
  });

  function route(request, response) {
    if (request.method === 'POST' && request.url === '/print-to-pdf') return print(request, response, printPdf);
    if (request.method === 'GET' || request.method === 'HEAD') return sendFile(request, response, folder);
    return reply(response, 405, 'No such thing here.');
  }
}

/**
 * Any web site open in the same browser can send requests here. Its pages name themselves in `Origin`; a site that
 * points its own name at this machine is known by the `Host`. Frames, pictures and scripts come without `Origin`, but
 * `Sec-Fetch-Site` tells; a link to the app may stand anywhere.
 */
function isOwnPage({ headers, method, socket }) {
  const hosts = ['127.0.0.1', 'localhost'].map((name) => `${name}:${socket.localPort}`);
  if (!hosts.includes(headers.host)) return false;
  const fromElsewhere = ['cross-site', 'same-site'].includes(headers['sec-fetch-site']);
  if (fromElsewhere && headers['sec-fetch-dest'] !== 'document') return false;
  const needsOrigin = method !== 'GET' && method !== 'HEAD';
  return headers.origin === undefined ? !needsOrigin : headers.origin === `http://${headers.host}`;
}

async function print(request, response, printPdf) {
  const chunks = [];
  let length = 0;
  for await (const chunk of request) {
    length += chunk.length;
    if (length > LARGEST_PAGE) return problem(response, 413, 'The page is too large.');
    chunks.push(chunk);
  }
  try {
    const pdf = await printPdf(Buffer.concat(chunks).toString('utf8'));
    response.writeHead(200, { 'Content-Type': 'application/pdf', 'Content-Length': pdf.length }).end(pdf);
  } catch (error) {
    console.error(error);
    problem(response, 500, 'The page could not be printed.');
  }
}

/** The file of an address. An address without an extension is a screen of the app, and index.html shows them all. */
function sendFile(request, response, folder) {
  const address = request.url.replace(/[?#].*$/s, '');
  const path = extname(address) ? address : '/index.html';
  // The export names a file after its content; a file so named never changes.
  const immutable = /[.-][0-9a-f]{32}\.\w+$/.test(path);
  response.setHeader('X-Content-Type-Options', 'nosniff');
  const file = send(request, path, { root: folder, immutable, maxAge: immutable ? '1y' : 0 });
  // Once the answer has begun, a file that can't be read on can only break it off.
  file.on('stream', () => file.on('error', () => response.destroy()));
  file.pipe(response);
}

function reply(response, status, text) {
  response.writeHead(status, { 'Content-Type': 'text/plain; charset=utf-8', Connection: 'close' }).end(text);
}

/** The type tells the app that a printing server answered, and failed. */
function problem(response, status, title) {
  response.writeHead(status, { 'Content-Type': 'application/problem+json', Connection: 'close' });
  response.end(JSON.stringify({ status, title }));
}

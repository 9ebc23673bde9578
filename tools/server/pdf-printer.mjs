import { findChromium } from '../setup.mjs';

/** Large documents take seconds; a page that takes this long never ends. */
const LONGEST_PRINT = 60_000;

/** Never asked for: the page's own text is given out under this address. */
const PAGE = 'http://page.invalid/';

const NOTHING_FROM_OUTSIDE = "default-src 'none'; img-src data:; font-src data:; style-src 'unsafe-inline'";

/** Prints pages with one Chromium, which starts with the first page. */
export function createPdfPrinter() {
  let starting = null;
  let last = Promise.resolve();

  /** One page after another, so that a page that hangs can be ended together with its browser. */
  function print(html) {
    const run = last.then(() => printNext(html));
    last = run.catch(() => undefined);
    return run;
  }

  async function printNext(html) {
    let timer;
    const tooLong = new Promise((_, reject) => {
      timer = setTimeout(() => reject(new Error('The page never finished.')), LONGEST_PRINT);
    });
    try {
      starting ??= startBrowser();
      return await Promise.race([toPdf(starting, html), tooLong]);
    } catch (error) {
      await close();
      throw error;
    } finally {
      clearTimeout(timer);
    }
  }

  async function startBrowser() {
    const { chromium } = await import('@playwright/test');
    // The server ends the browser itself, and only then goes.
    const signals = { handleSIGINT: false, handleSIGTERM: false, handleSIGHUP: false };
    const browser = await chromium.launch({ executablePath: findChromium() ?? undefined, ...signals });
    browser.on('disconnected', () => (starting = null));
    return browser;
  }

  async function close() {
    const browser = await starting?.catch(() => null);
    starting = null;
    await browser?.close();
  }

  return { print, close };
}

async function toPdf(starting, html) {
  const browser = await starting;
  const context = await browser.newContext({ javaScriptEnabled: false });
  try {
    const page = await context.newPage();
    let served = false;
    await context.route('**/*', (route) => {
      if (served || route.request().url() !== PAGE) return route.abort();
      served = true;
      const headers = { 'Content-Security-Policy': NOTHING_FROM_OUTSIDE };
      return route.fulfill({ body: html, contentType: 'text/html; charset=utf-8', headers });
    });
    await page.goto(PAGE);
    return await page.pdf({ format: 'Letter', preferCSSPageSize: true, printBackground: true });
  } finally {
    await context.close();
  }
}

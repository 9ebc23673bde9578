// How soon a letter typed in the search of the saved quotations shows its result, over a long history against a short
// one, on a processor slowed down four times.
import { chromium } from '@playwright/test';
import { PORTS } from '../tools/ports.mjs';
import { findOrInstallChromium, run } from '../tools/setup.mjs';
import { letterTimes, median, phoneWindow, serve } from './tools.mjs';

const ROUNDS = 5;
const WORD = 'pérez';
const MOST_RATIO = 1.5;
const MOST_MS = 100;

run('npx', ['expo', 'export', '--platform', 'web', '--output-dir', 'dist/app']);
const server = serve('dist/app', PORTS.bench);
const browser = await chromium.launch({ executablePath: await findOrInstallChromium() });
const times = { 20: [], 500: [] };
try {
  for (let round = 0; round < ROUNDS; round++) {
    for (const count of [20, 500]) times[count].push(...(await searchTimes(count)));
  }
} finally {
  await browser.close();
  server.kill();
}

const [short, long] = [median(times[20]), median(times[500])];
const ratio = long / short;
console.log(
  `search: a letter over 20 quotations ${short.toFixed(0)} ms, over 500 ${long.toFixed(0)} ms (at most ${MOST_MS}), ratio ${ratio.toFixed(2)} (at most ${MOST_RATIO})`,
);
process.exitCode = ratio <= MOST_RATIO && long <= MOST_MS ? 0 : 1;

async function searchTimes(count) {
  const page = await browser.newPage({ ...phoneWindow(PORTS.bench), locale: 'es-MX' });
  await page.goto(`http://127.0.0.1:${PORTS.bench}/history`);
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Importar' }).click();
  const file = { name: 'history.json', mimeType: 'application/json', buffer: Buffer.from(historyOf(count)) };
  await (await chooser).setFiles(file);
  await page.getByRole('button', { name: 'OK' }).click();

  await page.getByRole('textbox').click();
  const letters = await letterTimes(page, WORD);
  await page.close();
  return letters;
}

function historyOf(count) {
  const clients = ['Juan Pérez', 'Pedro Pereda', 'Hotel Miramar', 'Pinturas Peña', 'Ana Torres'];
  return JSON.stringify(
    Array.from({ length: count }, (_, index) => ({
      id: `${1_700_000_000_000 + index}`,
      fecha: '12/3/2026',
      cliente: { nombre: `${clients[index % clients.length]} ${index}`, telefono: '55 1234 5678', proyecto: 'Torre' },
      piezas: [1, 2, 3].map((id) => ({
        id: `${id}`,
        producto: 'ventana_corrediza',
        linea: 'linea_nacional',
        ancho: 150,
        alto: 120,
        hojas: 2,
        cantidad: 1,
      })),
      precioConIva: 19343.23,
      ivaActivo: true,
    })),
  );
}

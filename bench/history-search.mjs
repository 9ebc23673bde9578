// How soon a letter typed in the search of the saved quotations shows its result, over a long history against a short
// one, on a processor slowed down four times.
import { compareAmounts, letterTimes } from './browser.mjs';

await compareAmounts({
  step: 'search, a letter',
  of: 'quotations',
  amounts: [20, 500],
  timesOf: searchTimes,
  mostRatio: 1.5,
  mostMs: 100,
});

async function searchTimes(count, openPage) {
  const page = await openPage('/history');
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Importar' }).click();
  const file = { name: 'history.json', mimeType: 'application/json', buffer: Buffer.from(historyOf(count)) };
  await (await chooser).setFiles(file);
  await page.getByRole('button', { name: 'OK' }).click();

  await page.getByRole('textbox').click();
  const letters = await letterTimes(page, 'pérez');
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

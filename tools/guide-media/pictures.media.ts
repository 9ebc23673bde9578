/*
 * Takes the still pictures of the guide and of the site, each from data that the test enters
 * first. The tests walk from screen to screen and call `picture` wherever one is worth showing, so
 * the order of steps decides what stands in each picture: quotations before stock, stock before
 * approval, approval before production. `picture` lets the page settle, captures the window and
 * writes the file under the name it is given.
 */
import { writeFileSync } from 'node:fs';
import { expect, test, type Page } from '@playwright/test';
import { fixtureLine } from '../../lib/custom-lines/line-fixture';
import { storeCustomLines } from '../../e2e/stored-records';
import { button, field } from '../../e2e/find';
import { beginQuotation } from '../../e2e/wizard';
import { atRest, scrollToTop } from './recorder';
import { approve, enterStock, fillStock, saveQuotation } from './workshop';

/** The shape of a picture's card in the guide. */
test.use({ viewport: { width: 441, height: 690 } });

test('the pictures of the main screens', async ({ page }) => {
  await saveQuotation(page, 'Hotel Miramar', '180', '150');
  await saveQuotation(page, 'Herrería Robles', '120', '90');
  await saveQuotation(page, 'Ana Torres', '150', '120');
  await page.goto('/');
  await picture(page, 'escritorio');

  await button(page, 'Nueva cotización').click();
  await field(page, 'Nombre *').fill('Luis Cárdenas');
  await picture(page, 'cotizacion');
  await button(page, 'Atrás').click();

  await fillStock(page);
  await button(page, 'Inventario').click();
  // The keys are labels of the form's fields, and the length is asked for because the entry is
  // made as "Retazo".
  const remnant = { Cantidad: '1', 'Longitud (cm)': '185', Ubicación: 'Rack B' };
  await enterStock(page, 'Cerco · Línea Nacional 2 pulgadas · Natural', remnant, 'Retazo');
  const search = field(page, 'Buscar nombre, línea o acabado');
  // Replaces the full material name that `enterStock` left in the search, so that other profiles
  // of the same series and finish are listed too.
  await search.fill('2 pulgadas · natural');
  await button(page, /^Cerco/).click();
  await scrollToTop(search);
  await picture(page, 'inventario');
  await button(page, 'Atrás').click();

  await approve(page, 'Hotel Miramar');
  await approve(page, 'Ana Torres');
  await button(page, 'Órdenes de trabajo').click();
  await button(page, /^Ana Torres/).click();
  await button(page, 'Iniciar producción').click();
  // The page is loaded anew next, so the change has to be on screen first: leaving earlier could
  // cut it off.
  await expect(page.getByRole('heading', { name: 'Producción' })).toBeVisible();
  await page.goto('/work-orders');
  await expect(button(page, /^Hotel Miramar/)).toBeVisible();
  await picture(page, 'ordenes');

  const line = fixtureLine();
  // Both lines come from one fixture, so the second needs an id and a name of its own. Its builder
  // is spread, which changes the status and keeps the rest.
  await storeCustomLines(page, [
    { ...line, supportedApertures: ['corrediza'], supportedLeafCounts: [2, 4] },
    {
      ...line,
      id: 'second',
      name: 'Abatible 45',
      series: 'A45',
      supportedApertures: ['abatible'],
      supportedLeafCounts: [1, 2],
      builder: { ...line.builder, status: 'draft' },
    },
  ]);
  // Loaded after the lines are stored, so that the screen opens with them.
  await page.goto('/custom-lines');
  await expect(page.getByText('Abatible 45')).toBeVisible();
  await picture(page, 'lineas-propias');
});

test('the pictures of the site', async ({ page }) => {
  await saveQuotation(page, 'Hotel Miramar', '180', '150');
  await page.goto('/');
  await picture(page, 'erp-mobile-home', 'commercial');
  await beginQuotation(page, 'Ana Torres');
  await button(page, /^Línea Nacional/).click();
  await button(page, /^Ventanas y Canceles Corredizos/).click();
  await button(page, /^2 Pulgadas/).click();
  await field(page, 'Ancho').fill('180');
  await field(page, 'Alto').fill('150');
  await button(page, 'Perfil inferior: Zoclo 2 venas').click();
  await button(page, 'Perfil superior: Zoclo-Cabezal').click();
  // Up to the drawing and the measures.
  await page.mouse.wheel(0, -2000);
  await picture(page, 'erp-mobile-design', 'commercial');
  await button(page, 'Continuar').click();
  await button(page, 'Continuar a cuadrícula o panel de relleno').click();
  await button(page, /^Cuadrícula Automática/).click();
  // Both groups have a button "Aumentar", so each is sought within its group. One click in each
  // adds a bar in both directions.
  for (const bars of ['Horizontales', 'Verticales']) {
    await page.getByRole('group', { name: bars }).getByRole('button', { name: 'Aumentar' }).click();
  }
  await picture(page, 'erp-mobile-grid', 'commercial');
});

/** As WebP, which the browser writes itself. */
async function picture(page: Page, name: string, folder = 'guide') {
  // A field that keeps the focus would show its cursor and its focus style in the picture.
  await page.evaluate(() => (document.activeElement as HTMLElement | null)?.blur());
  await atRest(page);
  // Text drawn before its font has loaded would stand in another typeface.
  await page.evaluate(() => document.fonts.ready);
  // The capture goes through Chromium's DevTools protocol, so it works in no other browser engine.
  const browser = await page.context().newCDPSession(page);
  const { width = 0, height = 0 } = page.viewportSize() ?? {};
  const { data } = await browser.send('Page.captureScreenshot', {
    format: 'webp',
    quality: 80,
    clip: { x: 0, y: 0, width, height, scale: 2 },
  });
  // The path counts from the working directory, as in assets/images/guide/escritorio.webp. The
  // folder must exist, and an earlier picture of that name is replaced.
  writeFileSync(`assets/images/${folder}/${name}.webp`, Buffer.from(data, 'base64'));
  await browser.detach();
}

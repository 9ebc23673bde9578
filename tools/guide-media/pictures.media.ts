import { writeFileSync } from 'node:fs';
import { expect, test, type Page } from '@playwright/test';
import { fixtureLine } from '../../lib/custom-lines/line-fixture';
import { storeCustomLines } from '../../e2e/stored-records';
import { beginQuotation, button, field } from '../../e2e/wizard';
import { approve, enterStock, saveQuotation } from './workshop';

/** The shape of a picture's card in the guide. */
test.use({ viewport: { width: 441, height: 690 } });

test('the pictures of the main screens', async ({ page }) => {
  await saveQuotation(page, 'Hotel Miramar', '180', '150');
  await saveQuotation(page, 'Herrería Robles', '120', '90');
  await saveQuotation(page, 'Ana Torres', '150', '120');
  await picture(page, 'escritorio');

  await beginQuotation(page, 'Luis Cárdenas');
  await button(page, 'Atrás').click();
  await field(page, 'Nombre *').fill('Luis Cárdenas');
  await picture(page, 'cotizacion');
  await button(page, 'Atrás').click();

  await button(page, 'Inventario').click();
  await enterStock(page, 'riel · línea nacional 2 pulgadas · natural', '6');
  await button(page, /^Riel/).click();
  await button(page, 'Agregar existencia').click();
  await button(page, 'Retazo').click();
  await field(page, 'Longitud (cm)').fill('185');
  await button(page, 'Guardar').click();
  await expect(button(page, /^Riel/)).toContainText('7 barras/retazos');
  await field(page, 'Buscar nombre, línea o acabado').evaluate((search) => search.scrollIntoView({ block: 'start' }));
  await picture(page, 'inventario');
  await button(page, 'Atrás').click();

  await approve(page, 'Hotel Miramar');
  await approve(page, 'Ana Torres');
  await button(page, 'Órdenes de trabajo').click();
  await button(page, /^Ana Torres/).click();
  await button(page, 'Iniciar producción').click();
  await expect(page.getByRole('heading', { name: 'Producción' })).toBeVisible();
  await page.goto('/work-orders');
  await expect(button(page, /^Hotel Miramar/)).toBeVisible();
  await picture(page, 'ordenes');

  await storeCustomLines(page, [fixtureLine()]);
  await page.goto('/custom-lines');
  await expect(page.getByText('Corrediza 70')).toBeVisible();
  await picture(page, 'lineas-propias');
});

test('the pictures of the site', async ({ page }) => {
  await saveQuotation(page, 'Hotel Miramar', '180', '150');
  await picture(page, 'erp-mobile-home', 'commercial');
  await beginQuotation(page, 'Ana Torres');
  await button(page, /^Línea Nacional/).click();
  await button(page, /^Ventanas y Canceles Corredizos/).click();
  await button(page, /^2 Pulgadas/).click();
  await field(page, 'Ancho').fill('180');
  await field(page, 'Alto').fill('150');
  await button(page, 'Perfil inferior: Zoclo 2 venas').click();
  await button(page, 'Perfil superior: Zoclo-Cabezal').click();
  await picture(page, 'erp-mobile-design', 'commercial');
  await button(page, 'Continuar').click();
  await button(page, 'Continuar a cuadrícula o panel de relleno').click();
  await button(page, /^Cuadrícula Automática/).click();
  await picture(page, 'erp-mobile-grid', 'commercial');
});

/** As WebP, which the browser writes itself. */
async function picture(page: Page, name: string, folder = 'guide') {
  await page.evaluate(() => (document.activeElement as HTMLElement | null)?.blur());
  await page.evaluate(() => document.fonts.ready);
  const browser = await page.context().newCDPSession(page);
  const { width = 0, height = 0 } = page.viewportSize() ?? {};
  const { data } = await browser.send('Page.captureScreenshot', {
    format: 'webp',
    quality: 80,
    clip: { x: 0, y: 0, width, height, scale: 2 },
  });
  writeFileSync(`assets/images/${folder}/${name}.webp`, Buffer.from(data, 'base64'));
  await browser.detach();
}

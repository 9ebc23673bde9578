import { execFileSync } from 'node:child_process';
import { expect, test, type Page } from '@playwright/test';

// Covered steps stay in the page.
const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true });
const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true }).filter({ visible: true });

test('a window goes from its client to a saved quotation and its PDF', async ({ page }) => {
  await page.goto('/');
  await button(page, 'Nueva cotización').click();
  await field(page, 'Nombre *').fill('Herrería Robles');
  await button(page, 'Continuar').click();
  await button(page, /^Línea Nacional/).click();
  await button(page, /^Ventanas y Canceles Corredizos/).click();
  await button(page, /^2 Pulgadas/).click();
  await field(page, 'Ancho').fill('150');
  await field(page, 'Alto').fill('120');
  await button(page, 'Perfil inferior: Zoclo 2 venas').click();
  await button(page, 'Perfil superior: Zoclo-Cabezal').click();
  await button(page, 'Continuar').click();
  await button(page, 'Natural').click();
  await button(page, 'Continuar a cuadrícula o panel de relleno').click();
  await button(page, 'Sin cuadrícula').click();
  await button(page, /^Claro/).click();
  await button(page, 'Resumen').click();

  await expect(page.getByText('Ventana Corrediza — Línea Nacional (2")')).toBeVisible();
  const price = (await page.getByTestId('quote-final-price').textContent()) ?? '';
  expect(price).toMatch(/^\$[1-9][\d,]*\.\d\d$/);

  await button(page, 'Guardar').click();
  await expect(page.getByText('Cotización guardada correctamente.')).toBeVisible();
  await button(page, 'OK').click();

  await button(page, 'Generar PDF').click();
  const download = page.waitForEvent('download');
  await button(page, /^Compartir\. /).click();
  const text = execFileSync('pdftotext', ['-layout', await (await download).path(), '-'], { encoding: 'utf8' });
  for (const words of ['Herrería Robles', 'Ventana Corrediza', price]) expect(text).toContain(words);
  await button(page, 'Cerrar').click();

  await button(page, 'Escritorio').click();
  await button(page, 'Salir sin guardar').click();
  await expect(page.getByText('Herrería Robles').filter({ visible: true })).toBeVisible();
});

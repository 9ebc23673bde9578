/*
 * Makes PDFs on the documents stage and checks their names, their text and the remembered design.
 * The text is read with the command line tool `pdftotext`, which the machine running the walk must
 * have. The first test goes on to reload twice, once with remembering on and once with it off.
 */
import { execFileSync } from 'node:child_process';
import { resizeWindow } from './resize-window';
import { storedText } from './stored-records';
import { expect, test } from './walk';

test('a document in the chosen design is offered to share, and the design is there the next time', async ({ page }) => {
  await page.goto('/documents');
  const industrial = page.getByRole('button', { name: /^Industrial/ });
  await industrial.click();
  await page.getByRole('button', { name: 'Para el cliente' }).click();
  await expect(page.getByText(/^PDF_Cliente_Ana_Ruiz_[\d-]+\.pdf$/)).toBeVisible();

  // Listening starts before the click, since the download may begin at once.
  const download = page.waitForEvent('download');
  await page.getByRole('button', { name: /^Compartir/ }).click();
  // The last argument `-` sends the text to standard output, which `execFileSync` returns.
  // `-layout` keeps the words of a row together.
  const text = execFileSync('pdftotext', ['-layout', await (await download).path(), '-'], { encoding: 'utf8' });
  expect(text).toMatch(/COTIZACIÓN[^]*Calle Juárez #555[^]*320 cm × 120 cm - Nogal[^]*TOTAL:\s+\$2,000\.00/);

  await page.getByRole('button', { name: 'Ver ubicación' }).click();
  await page.getByRole('button', { name: 'Entendido' }).click();
  // With the phone on its side the dialog scrolls, as a phone's browser has no back button to close it.
  await resizeWindow(page, { width: 800, height: 336 });
  // The wheel scrolls whatever lies under the mouse, so it is moved over the dialog first.
  await page.getByText('PDF Generado').hover();
  await page.mouse.wheel(0, 1000);
  const close = page.getByRole('button', { name: 'Cerrar' });
  // The whole button has to be in view, not just an edge of it.
  await expect(close).toBeInViewport({ ratio: 1 });
  await close.click();
  await expect(page.getByText('PDF Generado')).toBeHidden();

  await page.reload();
  await expect(industrial).toHaveAttribute('aria-pressed', 'true');
  await page.getByRole('switch').click();
  // Reloading earlier could still find the old setting. Once it is off, the chosen Industrial is
  // forgotten and Profesional is selected again.
  await expect.poll(() => storedText(page, '@tolvarinesca_pdf_design_remember')).toBe('false');
  await page.reload();
  await expect(page.getByRole('button', { name: /^Profesional/ })).toHaveAttribute('aria-pressed', 'true');
  await expect(page.getByRole('switch')).not.toBeChecked();
});

test('a screen prints a backup of its records', async ({ page }) => {
  await page.goto('/documents');
  await page.getByRole('button', { name: 'Imprimir respaldo. PDF local de solo lectura' }).click();
  await expect(page.getByText(/^Respaldo_Historial_[\d-]+\.pdf$/)).toBeVisible();
});

/*
 * Checks the home screen as the hub of the app: five areas open from it and lead back, the group
 * of business tools remembers that it was folded, and the connection label follows the network.
 */
import { expect, test } from './walk';

test('the home screen leads to every area, and back', async ({ page }) => {
  await page.goto('/');
  // Each pair is a button on the home screen and the heading it leads to; the two aren't always
  // the same words.
  for (const [button, title] of [
    ['Nueva cotización', 'Datos del cliente'],
    ['Cotización rápida', 'Cotización rápida'],
    ['Historial', 'Historial de cotizaciones'],
    ['Órdenes de trabajo', 'Órdenes de trabajo'],
    ['Configuración', 'Configuración'],
  ] as const) {
    await page.getByRole('button', { name: button, exact: true }).click();
    await expect(page.getByRole('heading', { name: title, exact: true })).toBeVisible();
    await page.getByRole('button', { name: 'Atrás' }).click();
    // Waits until the area has gone, so that the next round looks for its button on the home
    // screen.
    await expect(page.getByRole('heading', { name: title, exact: true })).toBeHidden();
  }
});

test('the business tools fold away and stay so', async ({ page }) => {
  await page.goto('/');
  const toggle = page.getByRole('button', { name: 'Gestión del negocio' });
  const purchases = page.getByRole('button', { name: 'Compras', exact: true });
  await expect(purchases).toBeVisible();
  await toggle.click();
  await expect(purchases).toBeHidden();
  // Going to another screen and back shows that the folded state outlasts the visit.
  await page.getByRole('button', { name: 'Historial', exact: true }).click();
  await page.getByRole('button', { name: 'Atrás' }).click();
  await expect(toggle).toHaveAttribute('aria-expanded', 'false');
});

test('the connection shows as it comes and goes', async ({ page, context }) => {
  await page.goto('/');
  await expect(page.getByText('Conectado', { exact: true })).toBeVisible();
  // Cuts the network for the whole browser context while the page stays loaded, so the label has
  // to change without a reload.
  await context.setOffline(true);
  await expect(page.getByText('Modo local')).toBeVisible();
  await context.setOffline(false);
  await expect(page.getByText('Conectado', { exact: true })).toBeVisible();
});

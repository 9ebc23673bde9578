import { expect, type Page } from '@playwright/test';
import { beginQuotation, button, configureWindow, field } from '../../e2e/wizard';

/** Invented data, entered through the screens as a user does it. */

export async function saveQuotation(page: Page, client: string, width: string, height: string) {
  await beginQuotation(page, client);
  await configureWindow(page, width, height);
  await button(page, 'Guardar').click();
  await page.getByRole('button', { name: 'OK' }).click();
  await button(page, 'Escritorio').click();
  await expect(button(page, 'Nueva cotización')).toBeVisible();
}

/** From the home screen and back there. */
export async function approve(page: Page, client: string) {
  await button(page, 'Historial').click();
  const card = button(page, new RegExp(`^${client}`));
  await card.click();
  await button(page, 'Cambiar Estado').click();
  await button(page, 'Aprobada').last().click();
  await expect(card).toContainText('Aprobada');
  await button(page, 'Atrás').click();
}

export async function enterStock(page: Page, material: string, quantity: string) {
  await field(page, 'Buscar nombre, línea o acabado').fill(material);
  const card = button(page, new RegExp(`^${material.split(' · ')[0]}`, 'i')).first();
  await card.click();
  await button(page, 'Agregar existencia').click();
  await field(page, 'Cantidad').fill(quantity);
  await button(page, 'Guardar').click();
  await expect(card).toContainText(/barra/);
  await card.click();
}

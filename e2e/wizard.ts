import { expect, type Locator, type Page } from '@playwright/test';
import { button, field, title } from './find';
import { storedText } from './stored-records';

export const finalPrice = async (page: Page) =>
  Number((await page.getByTestId('quote-final-price').textContent())?.replace(/[$,]/g, ''));

export async function beginQuotation(page: Page, client: string) {
  await page.goto('/');
  await button(page, 'Nueva cotización').click();
  await field(page, 'Nombre *').fill(client);
  await button(page, 'Continuar').click();
}

/** From the line step to the summary. */
export async function configureWindow(page: Page, width: string, height: string) {
  await measureWindow(page, width, height);
  await finishPiece(page);
}

/** From the line step to the end of the measures. */
export async function measureWindow(page: Page, width: string, height: string) {
  await button(page, /^Línea Nacional/).click();
  await button(page, /^Ventanas y Canceles Corredizos/).click();
  await button(page, /^2 Pulgadas/).click();
  await field(page, 'Ancho').fill(width);
  await field(page, 'Alto').fill(height);
  await button(page, 'Perfil inferior: Zoclo 2 venas').click();
  await button(page, 'Perfil superior: Zoclo-Cabezal').click();
}

export async function finishPiece(page: Page) {
  await button(page, 'Continuar').click();
  await button(page, 'Continuar a cuadrícula o panel de relleno').click();
  await button(page, 'Sin cuadrícula').click();
  await button(page, 'Resumen').click();
}

/** What the next start would offer to go on with; an empty text where there is nothing. */
export const unfinishedQuotation = (page: Page) => storedText(page, '@tolvarinesca_unfinished_quotation_v1');

/** From the summary to the home screen, until nothing is left of what wasn't saved. */
export async function giveUpQuotation(page: Page) {
  await expect.poll(() => unfinishedQuotation(page)).not.toBe('');
  await button(page, 'Escritorio').click();
  await button(page, 'Salir sin guardar').click();
  await expect.poll(() => unfinishedQuotation(page)).toBe('');
}

/** From the measures of a window of the workshop's own line to the summary. */
export async function configureOwnWindow(page: Page, width: string, height: string) {
  await field(page, 'Base (B)').fill(width);
  await field(page, 'Altura (A)').fill(height);
  await button(page, 'Seleccionar color').click();
  await button(page, 'Natural').click();
  await button(page, /^Continuar a cuadrícula/).click();
  await button(page, 'Continuar a relleno').click();
  await button(page, 'Resumen').click();
}

/** One screen after another, until the one that shows `target`. */
export async function goBackTo(page: Page, target: Locator, goBack: () => Promise<unknown>) {
  while (!(await target.isVisible())) {
    const left = await page.getByRole('heading').filter({ visible: true }).first().textContent();
    await goBack();
    await expect(title(page, left ?? '')).toHaveCount(0);
  }
}

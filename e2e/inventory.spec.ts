/*
 * Drives the stock screen through the browser, from finding a material to seeing its quantity on
 * the card. The first test enters pieces, glass and bars, and reloads to see that the bars were
 * stored. The second writes a custom line into storage and links its profiles to stock articles.
 * The third adds a material and changes the smallest reusable leftover. Cards are looked up after
 * a search has narrowed the catalogue.
 */
import { button, field } from './find';
import { expect, test, type Page } from './walk';
import { fixtureLine } from '../lib/custom-lines/line-fixture';
import { storeCustomLines } from './stored-records';

/**
 * Hidden matches are dropped because a Playwright action fails when its locator finds more than
 * one element.
 */
const card = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).filter({ visible: true });
const search = (page: Page) => field(page, 'Buscar nombre, línea o acabado');

test('stock is found by its name, entered and kept; what can’t be right is refused in the open dialog', async ({
  page,
}) => {
  await page.goto('/');
  await button(page, 'Inventario').click();
  await search(page).fill('taquetes');
  await expect(page.getByText('1 materiales disponibles en el catálogo')).toBeVisible();
  await card(page, /^Taquetes/).click();
  await button(page, 'Agregar existencia').click();
  // The comma is a decimal one, so this is two and a half pieces, and pieces are counted whole.
  // The dialog stays open after the refusal, so the next fill corrects the same entry.
  await field(page, 'Cantidad').fill('2,5');
  await button(page, 'Guardar').click();
  await expect(page.getByRole('alert')).toHaveText(/requieren una cantidad entera/);
  await field(page, 'Cantidad').fill('25');
  await field(page, 'Ubicación').fill(' Cajón 3 ');
  await button(page, 'Guardar').click();
  await expect(card(page, /^Taquetes/)).toContainText('25 piezas');
  await expect(page.getByText('Cajón 3', { exact: true })).toBeVisible();

  await search(page).fill('claro 6');
  await card(page, /^Claro · 6 mm/).click();
  await button(page, 'Agregar existencia').click();
  // Nothing has been typed or pressed yet: the missing width alone raises the alert and blocks
  // saving.
  await expect(page.getByRole('alert')).toHaveText('Falta: Ancho (cm)');
  await expect(button(page, 'Guardar')).toBeDisabled();
  await button(page, 'Cancelar').click();

  // A bar without a typed length has the usual one.
  await search(page).fill('cerco · línea nacional 2 pulgadas · natural');
  await card(page, /^Cerco/).click();
  await button(page, 'Agregar existencia').click();
  await field(page, 'Cantidad').fill('2');
  await button(page, 'Guardar').click();
  // Two bars of the usual 6.10 m make 12.20 m.
  const bars = '2 barras/retazos · 12.20 m';
  await expect(card(page, /^Cerco/)).toContainText(bars);
  await page.reload();
  await search(page).fill('cerco · línea nacional 2 pulgadas · natural');
  await expect(card(page, /^Cerco/)).toContainText(bars);
});

test('a profile of a custom line gets bars of its own, or those of another', async ({ page }) => {
  await page.goto('/');
  await expect(button(page, 'Inventario')).toBeVisible();
  await storeCustomLines(page, [fixtureLine()]);
  // Loading the page again makes the app start from the line that was just put into storage.
  await page.goto('/');
  await button(page, 'Inventario').click();
  await button(page, /^Vínculos custom/).click();
  const profiles = page.getByRole('button', { name: /Corrediza 70/ });
  await expect(profiles.first()).toContainText('Requiere vinculación');
  await profiles.first().click();
  await button(page, 'Crear artículo desde este perfil').click();
  await expect(profiles.first()).toContainText('Vinculado: Perfil marco · Corrediza 70 · Natural');
  await profiles.nth(1).click();
  await field(page, 'Buscar material').fill('puerta arrastre 4000 blanco');
  await button(page, 'Arrastre Puerta · Serie 4000 · Blanco').click();
  await expect(profiles.nth(1)).toContainText('Vinculado: Arrastre Puerta · Serie 4000 · Blanco');
  await button(page, 'Cerrar').click();
  // Two profiles were linked above, one to a new article and one to an existing one, which leaves
  // one pending.
  await expect(button(page, /^Vínculos custom/)).toContainText('1 pendientes');
});

test('a material of the workshop’s own and the smallest leftovers are kept', async ({ page }) => {
  await page.goto('/inventory');
  await button(page, 'Nuevo material').click();
  await field(page, 'Nombre').fill('Cinta de empaque');
  await button(page, 'Crear').click();
  await search(page).fill('empaque');
  await expect(card(page, /^Cinta de empaque/)).toContainText('0 piezas');

  await button(page, 'Sobrantes reutilizables').click();
  // The comma is read as a decimal point, giving 12.5 cm, while the glass minimum keeps its 20 ×
  // 20 cm.
  await field(page, 'Mínimo de aluminio (cm)').fill('12,5');
  await button(page, 'Guardar mínimos').click();
  await expect(page.getByText('Aluminio 12.5 cm · Vidrio 20 × 20 cm')).toBeVisible();
  await expect(field(page, 'Mínimo de aluminio (cm)')).toBeHidden();
});

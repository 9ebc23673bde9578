/*
 * Checks that settings reach the places that use them: the cost of a window in the wizard, a
 * second device that imports the exported file, and the logo. Prices are also typed the Colombian
 * way, where the dot separates thousands and the comma decimals. `expectCost` goes through the
 * wizard and gives the quotation up again, so it can run before and after a change within one
 * test.
 */
import { expect, test, type Page } from '@playwright/test';
import { button, field } from './find';
import { beginQuotation, configureWindow, giveUpQuotation } from './wizard';

/**
 * Closes the alerts one after another, so name them in the order in which they come up.
 */
async function acknowledge(page: Page, ...alerts: string[]) {
  for (const name of alerts) await page.getByRole('alertdialog', { name }).getByRole('button', { name: 'OK' }).click();
}

async function expectCost(page: Page, cost: string) {
  await beginQuotation(page, 'Herrería Robles');
  await configureWindow(page, '150', '120');
  // The label may also be on the page unseen, so only the visible one counts. Two steps up from it
  // is the element that holds the amount too.
  const costs = page.getByText('Costo Total').filter({ visible: true }).locator('../..');
  await expect(costs).toContainText(cost);
  // Or the next start would ask whether to go on with it.
  await giveUpQuotation(page);
}

// The total rises by 320, from 2,018.84 to 2,338.84. The rail accounts for 120 of it, 240 in place
// of 120; the other 200 come from the dearer glass and rollers.
test('a window costs what the workshop pays, also on the device that imports its configuration', async ({
  page,
  browser,
}) => {
  await expectCost(page, '$2,018.84');

  await page.goto('/settings');
  await button(page, 'Perfiles de Aluminio').click();
  await button(page, 'Aluminio 2 Pulgadas').click();
  await button(page, 'Natural').click();
  // 150 of its 610 cm: 240, where the standard price by the metre gave 120.
  await field(page, 'Riel, Natural').fill('976');
  await button(page, 'Guardar').click();
  await acknowledge(page, 'Configuración guardada');
  await button(page, 'Atrás').click();

  await button(page, 'Precios por Tono + Espesor').click();
  await expect(field(page, 'Claro 6mm')).toHaveValue('300');
  await field(page, 'Claro 6mm').fill('400');
  await button(page, 'Herrajes: 2 Pulgadas').click();
  await field(page, 'Precio $ · Carretilla').fill('35');
  await button(page, 'Precios de Vidrio (Procesos)').click();
  // An emptied price doesn't become 0: the field reads 200 again after the export.
  await field(page, 'Templado (+)').fill('');
  const download = page.waitForEvent('download');
  // Exporting also saves: nobody presses the save button, yet the next window already costs more.
  await button(page, 'Exportar').click();
  // The standard minimum profit is below what is allowed.
  await acknowledge(page, 'Aviso', 'Guardado');
  const file = await (await download).path();
  await expect(field(page, 'Templado (+)')).toHaveValue('200');
  await expectCost(page, '$2,338.84');

  // A page opened from the browser gets a context with its own storage, so it starts like another
  // device, without the first one's settings.
  const other = await browser.newPage();
  await other.goto('/settings');
  const chooser = other.waitForEvent('filechooser');
  await button(other, 'Importar').click();
  await (await chooser).setFiles(file);
  await other.getByRole('alertdialog').getByRole('button', { name: 'Importar' }).click();
  await acknowledge(other, 'Éxito');
  await expect(button(other, 'Nueva cotización')).toBeVisible();
  await expectCost(other, '$2,338.84');
});

test('a new workshop in Colombia types its prices as they are written there, before and after the choice', async ({
  page,
}) => {
  const tempering = field(page, 'Templado (+)');
  const glass = field(page, 'Claro 6mm');
  await page.goto('/settings');
  await button(page, 'Precios de Vidrio (Procesos)').click();
  await button(page, 'Precios por Tono + Espesor').click();
  // This field keeps the typed text, so the choice of Colombia changes its meaning to 85000. The
  // glass price is turned into a number on leaving, when the dot still marks decimals, and stays
  // 85.
  await tempering.fill('85.000');
  await glass.fill('85.000');
  await button(page, 'País, región y moneda').click();
  await button(page, 'Colombia').click();
  await expect(tempering).toHaveValue('85000');
  // It was stored when the field was left.
  await expect(glass).toHaveValue('85');
  await glass.fill('85.000');
  await button(page, 'Perfiles de Aluminio').click();
  await button(page, 'Aluminio 2 Pulgadas').click();
  // The name ends with the chosen finish, so the pattern finds the rail in whichever is open.
  const rail = page.getByRole('textbox', { name: /^Riel, / });
  await rail.fill('97.600');
  await button(page, 'Natural').click();
  // Prices belong to one finish: the 97.600 typed before doesn't show here, and is back as 97600
  // under "Blanco".
  await expect(rail).toHaveValue('0');
  await rail.fill('97,5');
  await button(page, 'Blanco').click();
  await expect(rail).toHaveValue('97600');
  await button(page, 'Natural').click();
  await expect(rail).toHaveValue('97,5');
  await button(page, 'Guardar').click();
  await acknowledge(page, 'Configuración guardada');
  await button(page, 'Atrás').click();
  await button(page, 'Guardar Configuración').click();
  await acknowledge(page, 'Aviso', 'Guardado');

  await page.reload();
  await button(page, 'Precios de Vidrio (Procesos)').click();
  await button(page, 'Precios por Tono + Espesor').click();
  await expect(tempering).toHaveValue('85000');
  await expect(glass).toHaveValue('85000');

  // Payments are written "850,000" in every region.
  await page.goto('/finances');
  await button(page, 'Registrar gasto').click();
  await field(page, 'Concepto *').fill('Renta');
  const amount = field(page, 'Importe *');
  await amount.click();
  await amount.pressSequentially('850,000');
  // What remains is "850,00", which could pass for 850 with two decimals. The comma must still
  // separate thousands, giving 85000.
  await amount.press('Backspace');
  await expect(amount).toHaveValue('85000');
  await amount.fill('850,000');
  await button(page, 'Guardar').click();
  await expect(page.getByText('-$850,000.00').last()).toBeVisible();
});

test('a new logo takes the place of the old one', async ({ page }) => {
  await page.goto('/settings');
  await button(page, 'Logo de Empresa (PDF)').click();
  const logo = page.getByRole('img', { name: 'Logo de Empresa (PDF)' });
  const choose = async (action: string, picture: string) => {
    const chooser = page.waitForEvent('filechooser');
    await button(page, action).click();
    // The path is relative to the directory the tests are started from, so that must be the
    // project's root.
    await (await chooser).setFiles(`assets/images/${picture}`);
    await acknowledge(page, 'Logo guardado');
    // The picture is taken once the alert is closed, so that two of them differ only by the logo.
    return logo.screenshot();
  };
  const first = await choose('Subir Logo', 'icon.png');
  // Each paper carries it whole, and prints it small.
  await expect(logo).toHaveJSProperty('naturalWidth', 400);
  expect((await choose('Cambiar', 'icon-foreground.png')).equals(first)).toBe(false);
  await button(page, 'Eliminar').click();
  await acknowledge(page, 'Logo eliminado');
  await expect(button(page, 'Subir Logo')).toBeVisible();
});

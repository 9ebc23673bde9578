/*
 * Walks through the bar optimizer, the glass optimizer and the glass weight page, and compares
 * what they show with sums that can be done by hand. One helper types into a field by its label,
 * the other leaves a page whose typed list would be lost. Where a report is shared, its text is
 * read too and has to agree with the screen.
 */
import { button } from './find';
import { expect, test, type Page } from './walk';
import { textOfSharedPaper } from './shared-paper';
import { storeSettings } from './stored-records';

/**
 * Fields of the same name are told apart by their place, counted from 0: 1 is the second profile
 * on one page and the pane on the other.
 */
const fill = (page: Page, field: string, text: string, which = 0) =>
  page.getByRole('textbox', { name: field, exact: true }).nth(which).fill(text);

async function leaveWithTypedList(page: Page) {
  await button(page, 'Atrás').click();
  await expect(page.getByRole('alertdialog')).toContainText('se pierde al salir');
  await button(page, 'Salir sin guardar').click();
  await expect(button(page, 'Nueva cotización')).toBeVisible();
}

test('bars are planned for two profiles, and the report says the same', async ({ page }) => {
  await page.goto('/');
  await button(page, /^Optimiza/)
    .first()
    .click();
  await fill(page, 'Medida del corte', '200');
  await fill(page, 'Cantidad', '4');
  await button(page, 'Agregar otro perfil').click();
  // The signs < and " mean something in HTML, so they show whether a typed name reaches the report
  // unchanged.
  await fill(page, 'Nombre del perfil', 'Riel <2">', 1);
  await fill(page, 'Medida del corte', '608', 1);
  await button(page, 'Optimizar').click();
  await expect(page.getByText('Resultado General')).toBeInViewport();
  await expect(page.getByText('Barra comercial de 610 cm')).toBeVisible();
  // Of 605 usable cm the first bar takes three cuts, 600 cm. The fourth leaves 605 − 200 = 405 on
  // the second bar, shown as 404.7. The cut of 608 cm is refused although the commercial bar has
  // 610.
  await expect(page.getByText('Reutilizable: 404.7 cm')).toBeVisible();
  await expect(page.getByText('Riel <2">: el corte de 608 cm excede la barra útil de 605 cm.')).toBeVisible();

  await button(page, 'Guardar PDF').click();
  const report = await textOfSharedPaper(page);
  expect(report).toContain('Perfil 1 · Blanco (2 barras)');
  expect(report).toContain('Riel <2"> · Blanco (1 barra)');
  expect(report).toContain('200 cm + 200 cm + 200 cm');
  expect(report).toContain('el corte de 608 cm excede');
  await leaveWithTypedList(page);
});

test('a pane that fits only turned is laid turned on its sheet', async ({ page }) => {
  await page.goto('/glass-optimizer');
  await button(page, 'Optimizar').click();
  await expect(page.getByText('Todas las piezas deben tener base y altura válidas.')).toBeVisible();
  await button(page, 'OK').click();
  // Upright, 170 × 250 doesn't fit on 260 × 180, since 250 is more than 180; turned it does. The
  // pane covers 42,500 of 46,800 cm², which is 90.8%.
  await fill(page, 'Base:', '170', 1);
  await fill(page, 'Altura:', '250', 1);
  await button(page, 'Optimizar').click();
  for (const line of [
    'Claro 6 mm · Hoja 1',
    '260 cm × 180 cm — 1 piezas',
    '• 250 cm × 170 cm (rotado)',
    'Eficiencia: 90.8%',
  ])
    await expect(page.getByText(line)).toBeVisible();
  await button(page, 'Limpiar todo').click();
  await expect(page.getByText('Claro 6 mm · Hoja 1')).toBeHidden();
  // Clearing took the typed pane away. One height is enough for the page to ask before it is left.
  await fill(page, 'Altura:', '250', 1);
  await leaveWithTypedList(page);
});

test('in a narrow window title and height are seen whole, and in English glass is cut from sheets', async ({
  page,
}) => {
  await page.setViewportSize({ width: 320, height: 640 });
  await page.goto('/glass-optimizer');
  // Cut off, it would read like that of the other optimizer.
  const heading = page.getByRole('heading', { name: 'Optimizador de Cortes de Vidrio' });
  expect(await heading.evaluate((title) => title.scrollWidth - title.clientWidth)).toBe(0);
  await storeSettings(page, { language: 'en', measurementPreferences: { unit: 'in', inchPrecision: 16 } });
  // Opened again, so that the page starts with the stored language and unit.
  await page.goto('/glass-optimizer');
  await fill(page, 'Base:', '35', 1);
  await fill(page, 'Altura:', '49 13/16', 1);
  const height = page.getByRole('textbox', { name: 'Altura:', exact: true }).nth(1);
  expect(await height.evaluate((field) => field.scrollWidth - field.clientWidth)).toBe(0);
  await button(page, 'Optimise').click();
  await expect(page.getByText('Sheets', { exact: true })).toBeVisible();
  await expect(page.getByText('Claro 6 mm · Sheet 1')).toBeVisible();
});

test('three panes weigh three times one', async ({ page }) => {
  await page.goto('/glass-weight');
  await fill(page, 'Base:', '120');
  await fill(page, 'Alto:', '80');
  await button(page, '+').click();
  await button(page, '+').click();
  await expect(page.getByText('Total (3 vidrios):')).toBeVisible();
  // One pane is 1.2 m × 0.8 m = 0.96 m². At 2.5 kg for each m² and mm, 6 mm weigh 14.4 kg and
  // three panes 43.2; at 8 mm it is 19.2 and 57.6.
  await expect(page.getByText('43.20 kg')).toBeVisible();
  await button(page, '8mm').click();
  await expect(page.getByText('57.60 kg')).toBeVisible();
  // The letter o makes this no number, and clearing has to empty the field all the same.
  await fill(page, 'Alto:', '8o');
  await page.keyboard.press('Tab');
  await button(page, 'Limpiar').click();
  await expect(page.getByRole('textbox', { name: 'Alto:', exact: true })).toHaveValue('');
});

/*
 * Checks that a line stored by an early version can still be opened, edited, saved and used for
 * cuts. Before each test EARLIER_LINE is put into the browser's storage, and the test then loads
 * its own page, so the app meets the record as an existing one. The first test carries its edits
 * through to the figures of a cutting order, the second makes IndexedDB fail or interrupts it, and
 * the third uses the calculator. The expected numbers follow from the formulas in EARLIER_LINE.
 */
import type { Page } from '@playwright/test';
import { EARLIER_LINE } from './earlier-line';
import { button, field, group } from './find';
import { textOfSharedPaper } from './shared-paper';
import { storeEarlierLines } from './stored-records';
import { expect, test } from './walk';
import { beginQuotation } from './wizard';

test.beforeEach(async ({ page }) => {
  await page.goto('/');
  await expect(button(page, 'Nueva cotización')).toBeVisible();
  await storeEarlierLines(page, [EARLIER_LINE]);
});

/**
 * Several cards have a field of the same name, such as the price, so the search is kept to one
 * card. The name of the field may match in part.
 */
const fieldOf = (page: Page, card: string, name: string) => group(page, card).getByRole('textbox', { name });

test('a line of an early version is changed on every tab, and a window quoted with it has what was typed', async ({
  page,
}) => {
  await page.goto('/custom-lines');
  await button(page, 'Abrir Corrediza').click();
  await expect(button(page, 'Guardar')).toBeDisabled();
  await field(page, 'Nombre de la línea').fill('Corrediza 1996');

  await button(page, 'Marco').click();
  await field(page, 'Base (B):').fill('200');
  await fieldOf(page, 'Riel', 'Cantidad por unidad:').fill('2');
  await button(page, 'Hojas').click();
  await group(page, 'Zoclo').getByRole('button', { name: 'Agregar operación' }).click();
  // The last value belongs to the operation just added, behind the division by 2. The comma is a
  // decimal one here: 200 ÷ 2 - 1.5 = 98.5.
  await fieldOf(page, 'Zoclo', 'Valor').last().fill('1,5');
  await expect(page.getByText('(B) ÷ 2 - 1.5 = 98.5 cm')).toBeVisible();
  await button(page, 'Extras').click();
  await button(page, 'Agregar perfil adicional').click();
  await field(page, 'Nombre del perfil').fill('Sello');
  await page.getByRole('checkbox', { name: '×hojas' }).click();
  await button(page, 'Herrajes').click();
  await fieldOf(page, 'Carretilla', 'Cant.').fill('3');
  await fieldOf(page, 'Carretilla', 'Precio $').fill('1,250');
  await button(page, 'Cuadrícula').click();
  await fieldOf(page, 'Intermedio', 'Precio por metro lineal ($):').fill('1,090');
  await button(page, 'Herrajes').click();
  // Both prices are looked at after a change of tab, to see what was really kept. Before three
  // digits the comma separates thousands, so 1,250 is 1250 and not 1.25.
  await expect(fieldOf(page, 'Carretilla', 'Precio $')).toHaveValue('1250');
  await button(page, 'Cuadrícula').click();
  await expect(fieldOf(page, 'Intermedio', 'Precio por metro lineal ($):')).toHaveValue('1090');
  await button(page, 'Eliminar Intermedio').click();
  await button(page, 'Vidrio').click();
  await fieldOf(page, 'Hoja Corrediza:', 'Base -').fill('5');
  await button(page, 'Guardar').click();
  await expect(page.getByRole('alertdialog')).toContainText('"Corrediza 1996" guardada correctamente.');
  await page.getByRole('alertdialog').getByRole('button').click();
  await expect(button(page, 'Guardar')).toBeDisabled();

  await beginQuotation(page, 'Ana Torres');
  await button(page, /^Corrediza 1996/).click();
  await field(page, 'Base (B)').fill('150');
  await field(page, 'Altura (A)').fill('120');
  await button(page, 'Seleccionar color').click();
  await button(page, 'Natural').click();
  await button(page, /^Continuar/).click();
  await button(page, 'Resumen').click();
  await expect(page.getByText('73.5 cm')).toBeVisible();
  await button(page, 'Orden de Corte (Aluminero)').click();
  const paper = await textOfSharedPaper(page);
  // For 150 × 120 cm the lower rail is 150 ÷ 2 - 1.5 = 73.5. The glass takes off 2 on the fixed
  // leaf and 5 on the sliding one, and its height is 120 - 3 - 3 = 114. Two leaves double the
  // rail, the seal and the 3 rollers. The line break in a pattern holds the quantity to the end of
  // its line.
  for (const words of [
    /Marco: Riel.* 150 .* 2\n/,
    /Hoja H: Zoclo.* 73\.5 .* 2\n/,
    /Adicional: Sello.* 120 .* 2\n/,
    '71.5 x 114.0 cm x1',
    '68.5 x 114.0 cm x1',
    'Carretilla x6',
  ]) {
    expect(paper).toMatch(words);
  }
});

test('a line that could not be read is read again; what changes while it is stored is still to be saved', async ({
  page,
}) => {
  await page.goto('/custom-lines');
  await expect(button(page, 'Abrir Corrediza')).toBeVisible();
  // Replaced only after the list has appeared, so that just the opening of the line fails. The
  // function that puts the real get back stays in the page, and the handle lets the test call it
  // later.
  const restoreReading = await page.evaluateHandle(() => {
    const { get } = IDBObjectStore.prototype;
    IDBObjectStore.prototype.get = () => {
      throw new Error('The disk is damaged.');
    };
    return () => void (IDBObjectStore.prototype.get = get);
  });
  await button(page, 'Abrir Corrediza').click();
  await expect(page.getByText('No se pudo leer la línea')).toBeVisible();
  await restoreReading.evaluate((restore) => restore());
  await button(page, 'Reintentar').click();

  await field(page, 'Nombre de la línea').fill('Corrediza 1996');
  const fixed = await button(page, 'Fija').elementHandle();
  await page.evaluate((chip) => {
    const { put } = IDBObjectStore.prototype;
    // Presses the chip at the moment the record is handed over, so the change comes too late for
    // that record. The real put is restored first, which limits this to one call, and it is called
    // with the store as this, which it needs.
    IDBObjectStore.prototype.put = function pressMeanwhile(...record) {
      IDBObjectStore.prototype.put = put;
      (chip as HTMLElement).click();
      return put.apply(this, record);
    };
  }, fixed);
  await button(page, 'Guardar').click();
  await page.getByRole('alertdialog', { name: 'Guardado' }).getByRole('button').click();
  await expect(button(page, 'Fija')).toHaveAttribute('aria-pressed', 'true');
  await expect(button(page, 'Guardar')).toBeEnabled();
  // The unsaved change makes leaving a question, and the answer keeps the line open for the reset.
  await button(page, 'Atrás').click();
  await button(page, 'Seguir aquí').click();

  await button(page, 'Restablecer').click();
  // The button on the page has the same name, so the one that confirms is looked for inside the
  // dialog.
  await page.getByRole('alertdialog').getByRole('button', { name: 'Restablecer' }).click();
  await page.getByRole('alertdialog', { name: 'Listo' }).getByRole('button').click();
  await expect(field(page, 'Nombre de la línea')).toHaveValue('Línea Personalizada 1');
  await expect(button(page, 'Guardar')).toBeDisabled();
});

test('the calculator leads from the leaves to the cuts of a piece', async ({ page }) => {
  await page.goto('/quote-custom-line?id=early');
  await button(page, 'Siguiente').click();
  await field(page, 'Base (B) cm').fill('120,5');
  await button(page, 'Siguiente').click();
  await button(page, 'Siguiente').click();
  await button(page, 'Intermedio').click();
  await field(page, 'Barras Horizontales').fill('1');
  // The missing height is reported only here, not at the steps before. Two steps back lead to it,
  // and the bar chosen meanwhile is still there afterwards, as it is not entered again.
  await button(page, 'Calcular').click();
  await page.getByRole('alertdialog', { name: 'Error' }).getByRole('button').click();
  await button(page, 'Atrás').last().click();
  await button(page, 'Atrás').last().click();
  await field(page, 'Altura (A) cm').fill('150');
  await button(page, 'Siguiente').click();
  await button(page, 'Siguiente').click();
  await button(page, 'Calcular').click();
  await expect(page.getByRole('row', { name: 'Cuadrícula H: Intermedio 120.5 2' })).toBeVisible();
  await button(page, 'Listo').click();
  await expect(page.getByRole('alertdialog', { name: 'Cotización' })).toBeVisible();
});

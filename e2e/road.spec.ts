/*
 * Follows a quotation along its whole road: client, window, summary, saving, PDF and the way back
 * to the home screen. The helpers of the wizard take the plain steps, so the tests can look at
 * what happens between them: a full disk, a question before leaving, pieces that change places.
 * The final price is read again and again as a sign that no piece was lost or counted twice. The
 * last test keeps one screen from loading and checks that the wizard survives it.
 */
import { button, field } from './find';
import { expect, test } from './walk';
import { textOfSharedPaper } from './shared-paper';
import { fillDisk } from './stored-records';
import { beginQuotation, configureWindow, finalPrice, finishPiece } from './wizard';

test('a window goes from its client to a saved quotation and its PDF', async ({ page }) => {
  await beginQuotation(page, 'Herrería Robles');
  await configureWindow(page, '150', '120');
  await expect(page.getByText('Ventana Corrediza — Línea Nacional (2")')).toBeVisible();
  const price = (await page.getByTestId('quote-final-price').textContent()) ?? '';
  // The first digit must not be zero, so an empty price of $0.00 does not pass.
  expect(price).toMatch(/^\$[1-9][\d,]*\.\d\d$/);

  // Saving has to fail with a message while the disk is full. makeRoom frees it again, and the
  // same quotation must then be saved without being entered anew.
  const makeRoom = await fillDisk(page);
  await button(page, 'Guardar').click();
  await expect(page.getByText('No se pudo guardar', { exact: true })).toBeVisible();
  await button(page, 'OK').click();
  await makeRoom();
  await button(page, 'Guardar').click();
  await expect(page.getByText('Cotización guardada correctamente.')).toBeVisible();
  await button(page, 'OK').click();

  await button(page, 'Generar PDF').click();
  const text = await textOfSharedPaper(page);
  for (const words of ['Herrería Robles', 'Ventana Corrediza', price]) expect(text).toContain(words);
  // The hardware has no room on the first page: the next one says whose it is.
  expect(text).toMatch(/\f\s*Pieza 1:[^\f]*Herraje/);

  // What is saved as it stands is left without a question, and not saved a second time.
  const tax = page.getByRole('switch', { name: /^IVA/ });
  // The changed tax makes the quotation differ from the saved one, so leaving asks first. Switched
  // back it is equal again, and the second press leads straight home.
  await tax.click();
  await button(page, 'Escritorio').click();
  await button(page, 'Seguir aquí').click();
  await tax.click();
  await button(page, 'Escritorio').click();
  await expect(page.getByText('Herrería Robles').filter({ visible: true })).toHaveCount(1);
});

test('the pieces of a quotation keep their places while they are added, edited, copied and removed', async ({
  page,
}) => {
  await beginQuotation(page, 'Ana Torres');
  await configureWindow(page, '150', '120');
  const first = await finalPrice(page);
  await button(page, 'Guardar').click();
  await button(page, 'OK').click();
  // Two quick presses must add one piece, not two. The total of 2 further down would show a third.
  await button(page, 'Agregar pieza').dblclick();
  // Behind the next piece lies only the home screen.
  await button(page, 'Atrás').click();
  await button(page, 'Seguir aquí').click();
  await configureWindow(page, '90', '60');
  await expect(page.getByText('Piezas en esta cotización (2 total)')).toBeVisible();
  const both = await finalPrice(page);
  // These prices are compared in steps: a second piece must cost more than one, and the wider
  // first piece more than before.
  expect(both).toBeGreaterThan(first);

  await button(page, 'Editar pieza 1').click();
  await button(page, 'Editar').click();
  await expect(field(page, 'Ancho')).toHaveValue('150');
  await field(page, 'Ancho').fill('200');
  await button(page, 'Atrás').click();
  await expect(button(page, 'Seguir aquí')).toBeVisible();
  // The summary would have the old width again.
  await expect(button(page, 'Volver al resumen')).toBeHidden();
  await button(page, 'Seguir aquí').click();
  await finishPiece(page);
  // The piece being edited keeps number 1 and the other keeps number 2, though the first was
  // finished last.
  await expect(page.getByText('2. Ventana Corrediza (90 cm × 60 cm)')).toBeVisible();
  await expect(page.getByText('1. Pieza actual (en edición)')).toBeVisible();
  const edited = await finalPrice(page);
  expect(edited).toBeGreaterThan(both);

  // The copy of piece 2 becomes piece 3. With the original removed the copy takes its place, so
  // the price must be what it was.
  await button(page, 'Duplicar pieza 2').click();
  await button(page, 'OK').click();
  await expect(page.getByText('3. Ventana Corrediza (90 cm × 60 cm)')).toBeVisible();
  await button(page, 'Eliminar pieza 2').click();
  await button(page, 'Eliminar').click();
  await expect(page.getByText('Piezas en esta cotización (2 total)')).toBeVisible();
  expect(await finalPrice(page)).toBe(edited);

  // The copy is made from the piece as edited: it is 200 wide, not 150 as it was saved.
  await button(page, 'Duplicar pieza actual').click();
  await button(page, 'Duplicar').click();
  await button(page, 'OK').click();
  await expect(page.getByText('3. Ventana Corrediza (200 cm × 120 cm)')).toBeVisible();
  await button(page, 'Eliminar pieza 3').click();
  await button(page, 'Eliminar').click();
  expect(await finalPrice(page)).toBe(edited);

  await page.getByRole('switch', { name: /^IVA/ }).click();
  // Compared to within five cents, since the price read before was already rounded to cents.
  expect(await finalPrice(page)).toBeCloseTo(edited * 1.16, 1);
  await button(page, 'Escritorio').click();
  await button(page, 'Guardar y salir').click();
  // It takes the place of the one that was saved with its first piece alone.
  await button(page, 'Actualizar').click();
  await expect(page.getByText('Cotización actualizada')).toBeVisible();
  await button(page, 'OK').click();
  await expect(page.getByText('Ana Torres').filter({ visible: true })).toHaveCount(1);
});

test('a screen whose script does not arrive takes nothing else with it', async ({ page }) => {
  // Set before the wizard is opened, as the script could otherwise be loaded already.
  await page.route(/select-line-/, (route) => route.abort());
  await beginQuotation(page, 'Ana Torres');
  await expect(page.getByText('Esta pantalla no se pudo abrir.')).toBeVisible();
  await button(page, 'Atrás').click();
  await expect(field(page, 'Nombre *')).toHaveValue('Ana Torres');
});

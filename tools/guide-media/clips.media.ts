/*
 * Films three walks through the app for the guide. Each test first brings the app to a screen that
 * stands ready, and only then begins its recorder, so that loading and preparation stay out of the
 * film. The recorder gathers pictures with each tap and text, and `end` makes them into one file
 * in `FOLDER`. Buttons and fields are found by their Spanish labels, so a changed label stops the
 * walk.
 */
import { expect, test } from '@playwright/test';
import { button, field } from '../../e2e/find';
import { createRecorder } from './recorder';
import { approve, fillStock, saveQuotation } from './workshop';

/** The shape of a clip's card in the guide: a phone's would lose its title and its buttons there. */
test.use({ viewport: { width: 428, height: 472 } });

const FOLDER = 'assets/videos';

test('a first quotation', async ({ page }) => {
  await page.goto('/');
  await expect(button(page, 'Nueva cotización')).toBeVisible();
  // The cover is taken as soon as the clip begins, hence the wait for a button of the home screen
  // before it.
  const clip = createRecorder(page);
  await clip.begin();
  await clip.tap(button(page, 'Nueva cotización'));
  await clip.type(field(page, 'Nombre *'), 'Hotel Miramar');
  await clip.tap(button(page, 'Continuar'));
  await clip.tap(button(page, /^Línea Nacional/));
  await clip.tap(button(page, /^Ventanas y Canceles Corredizos/));
  await clip.tap(button(page, /^2 Pulgadas/));
  await clip.type(field(page, 'Ancho'), '150');
  await clip.type(field(page, 'Alto'), '120');
  await clip.tap(button(page, 'Perfil inferior: Zoclo 2 venas'));
  // The text's parent element is what scrolls to the top, so the box around the title is shown
  // with it.
  await clip.tap(button(page, 'Perfil superior: Zoclo-Cabezal'), page.getByText(/^Ventana corrediza — /).locator('..'));
  await clip.end(`${FOLDER}/primera-cotizacion.mp4`);
});

test('new stock', async ({ page }) => {
  await page.goto('/');
  await expect(button(page, 'Inventario')).toBeVisible();
  const clip = createRecorder(page);
  await clip.begin();
  await clip.tap(button(page, 'Inventario'));
  await clip.type(field(page, 'Buscar nombre, línea o acabado'), 'riel');
  const rail = button(page, /^Riel/).first();
  // Given twice: the card is tapped, then scrolled to the top, so that what the tap opens below it
  // comes into view.
  await clip.tap(rail, rail);
  await clip.tap(button(page, 'Agregar existencia'));
  await clip.type(field(page, 'Cantidad'), '6');
  await clip.type(field(page, 'Nota'), 'Aluminios del Norte');
  await clip.tap(button(page, 'Guardar'));
  await clip.end(`${FOLDER}/alta-inventario.mp4`);
});

test('an order goes into production', async ({ page }) => {
  // These helpers leave the app on the home screen, where the next one starts.
  await saveQuotation(page, 'Hotel Miramar', '150', '120');
  await fillStock(page);
  await approve(page, 'Hotel Miramar');
  await page.goto('/');
  await expect(page.getByText('Aprobada')).toBeVisible();
  // A locator is looked up anew at each use, so it can be named here, before the list of orders is
  // open.
  const order = button(page, /^Hotel Miramar/);
  const clip = createRecorder(page);
  await clip.begin();
  await clip.tap(button(page, 'Órdenes de trabajo'));
  await clip.tap(order, page.getByText('Materiales y reservas'));
  await clip.tap(button(page, 'Datos de orden'));
  await clip.type(field(page, 'Responsable'), 'Luis Cárdenas');
  await clip.tap(button(page, 'Guardar'));
  await clip.tap(button(page, 'Iniciar producción'));
  await clip.tap(order, order);
  await clip.end(`${FOLDER}/paso-a-produccion.mp4`);
});

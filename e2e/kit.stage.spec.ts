/*
 * Tries the shared controls on the page at /kit: number and length fields, buttons, folding cards,
 * sheets, drawings, photos and search. Much of it turns on timing, such as a second tap that comes
 * too early or a press that arrives before a field has lost the focus. The tests share no state,
 * since each begins with a fresh visit. Colours are compared as computed values, in the light and
 * the dark scheme.
 */
import { expect, test, type Page } from './walk';

// The promise of the visit is returned, so a test does not begin before the page has loaded.
test.beforeEach(({ page }) => page.goto('/kit'));

const field = (page: Page, label: string) => page.getByRole('textbox', { name: label, exact: true });
/**
 * Exact names matter here: without them 'Guardar' would also match 'Guardar partidas' in the
 * sheet.
 */
const button = (page: Page, label: string) => page.getByRole('button', { name: label, exact: true });

test('a number field refuses what is no number, reports while typing and tidies up when it is left', async ({
  page,
}) => {
  const price = field(page, 'Precio por barra');
  // It takes two decimals; a price that came with three survives a visit.
  await price.focus();
  // Leaving the field without typing must not round the price to the two decimals that typing
  // allows.
  await price.blur();
  await expect(price).toHaveValue('850.125');
  await price.fill('');
  // The keys come one at a time. The letter is refused, the comma becomes a point, the second
  // point is refused, and the 7 is dropped as a third decimal: 1, 1.5, 1.52.
  await price.pressSequentially('1a,5.27');
  await expect(price).toHaveValue('1.52');
  // The field still has the focus, so this text shows that the price is reported during typing.
  await expect(page.getByText('La barra cuesta 1.52')).toBeVisible();
  await price.fill('007.');
  // Tidying up this early would take away the point before the user could type the decimals after
  // it.
  await expect(price).toHaveValue('007.');
  await price.blur();
  await expect(price).toHaveValue('7');
});

test('a length keeps what was typed, and the page hears of it only when it is a length', async ({ page }) => {
  const width = field(page, 'Ancho');
  await width.fill('7,50');
  await width.blur();
  await expect(width).toHaveValue('7.5');
  // Text that is no length stays in the field to be corrected, while the page blocks going on and
  // shows the hint.
  await width.fill('siete');
  await width.blur();
  await expect(width).toHaveValue('siete');
  await expect(button(page, 'Continuar')).toBeDisabled();
  const hint = page.getByText('Ingresa una medida válida en cm.');
  await expect(hint).toBeVisible();
  await width.fill('7');
  // The hint goes while the field still has the focus; a valid length need not wait for the blur.
  await expect(hint).toBeHidden();
});

test('an impatient second tap neither saves twice nor opens two screens', async ({ page }) => {
  await button(page, 'Guardar').dblclick();
  await expect(page.getByText('Guardado para')).toHaveCount(1);
  // The first count could pass while a second save was still running. Once the button is enabled
  // again, such a save would have left its message, so the count is taken once more.
  await expect(button(page, 'Guardar')).toBeEnabled();
  await expect(page.getByText('Guardado para')).toHaveCount(1);

  await button(page, 'Continuar').dblclick();
  await expect(page.getByRole('heading', { name: 'Medidas, paso 2' })).toBeVisible();
  // One step back has to reach the first screen. Had the double tap opened two, another second
  // step would lie beneath. The last button is taken because the earlier screen may still have one
  // in the document.
  await button(page, 'Atrás').last().click();
  await expect(page.getByRole('heading', { name: 'Medidas, paso 1' })).toBeVisible();
});

test('a button acts on what the field reports when it is left', async ({ page }) => {
  await field(page, 'Cliente').fill('Herrería Robles ');
  // As a tap on Android, this press leaves the focus in the field.
  await button(page, 'Guardar').dispatchEvent('click');
  // The name reaches the page when the field is left, so the press itself has to make the field
  // report before the save reads it.
  await expect(page.getByText('Guardado para Herrería Robles')).toBeVisible();
});

test('a card that folds away first hears what its field reports when it is left', async ({ page }) => {
  const card = button(page, 'Datos del taller');
  await expect(field(page, 'Nombre')).toHaveCount(0);
  await card.click();
  await expect(card).toHaveAttribute('aria-expanded', 'true');
  await field(page, 'Nombre').fill('Cristales Robles');
  // As a tap on Android, this press leaves the focus in the field.
  await card.dispatchEvent('click');
  // Folding takes the field out of the document. If it went before reporting, the typed name would
  // go with it.
  await expect(field(page, 'Nombre')).toHaveCount(0);
  await expect(page.getByText('Cristales Robles')).toBeVisible();
});

test('a sheet changes the page only when it is saved, and has colours of its own in both schemes', async ({ page }) => {
  const sheet = page.getByRole('dialog', { name: 'Conceptos adicionales' });
  // Leaves the sheet open with the new text unsaved, so the caller decides how it ends.
  const editConcept = async (text: string) => {
    await button(page, 'Editar conceptos').click();
    await sheet.getByRole('textbox', { name: 'Partida 1' }).fill(text);
  };
  await editConcept('Sellado');
  await expect(sheet.getByRole('button', { name: 'Guardar partidas' })).toHaveCSS(
    'background-color',
    'rgb(29, 78, 216)',
  );
  await page.keyboard.press('Escape');
  await expect(sheet).toBeHidden();
  await expect(page.getByText('Retiro de la ventana anterior')).toBeVisible();

  await page.getByRole('switch', { name: 'Modo oscuro' }).click();
  await button(page, 'Editar conceptos').click();
  // The sheet starts again from the page's own text; the draft dropped with Escape must not come
  // back.
  await expect(sheet.getByRole('textbox', { name: 'Partida 1' })).toHaveValue('Retiro de la ventana anterior');
  await expect(sheet.getByRole('button', { name: 'Guardar partidas' })).toHaveCSS(
    'background-color',
    'rgb(96, 165, 250)',
  );
  await sheet.getByRole('textbox', { name: 'Partida 1' }).fill('Sellado');
  await sheet.getByRole('button', { name: 'Guardar partidas' }).click();
  await expect(sheet).toBeHidden();
  await expect(page.getByText('Sellado')).toBeVisible();
});

test('a page that is scrolled while a sheet goes stays where it is', async ({ page }) => {
  const opener = button(page, 'Editar conceptos');
  await opener.click();
  const sheet = page.getByRole('dialog', { name: 'Conceptos adicionales' });
  const notice = button(page, 'Abrir aviso');
  // In one go: on a busy machine the sheet would be gone before the page is scrolled.
  await sheet.getByRole('button', { name: 'Guardar partidas' }).evaluate(
    (save: HTMLElement, below) => {
      save.click();
      below?.scrollIntoView();
    },
    await notice.elementHandle(),
  );
  await expect(sheet).toBeHidden();
  // Focus goes back to the opener, and focusing an element normally scrolls it into view. Here it
  // has to happen without that, or the notice below would leave the screen.
  await expect(opener).toBeFocused();
  await expect(notice).toBeInViewport();
});

test('a drawing that fails leaves its page standing and is tried again with the next measure', async ({ page }) => {
  const width = field(page, 'Ancho');
  await width.fill('13');
  await expect(page.getByText('No se pudo dibujar esta pieza.')).toBeVisible();
  // The error must not outlive the measure that caused it: 13 fails, 130 draws.
  await width.fill('130');
  await expect(page.getByText('No se pudo dibujar esta pieza.')).toBeHidden();
});

test('photos are shown out of the files of the app, and an impatient second tap removes no second one', async ({
  page,
}) => {
  // The wait is set up before the click, since an event that fires earlier would be missed.
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Elegir fotos').click();
  await (await chooser).setFiles(['assets/images/icon.png', 'assets/images/icon.png', 'assets/images/icon.png']);
  const photos = page.getByRole('img', { name: 'Foto del vano' });
  await expect(photos).toHaveCount(3);
  // An image element exists even when its file can not be read. Its natural width stays 0 until
  // the picture has loaded, so this is polled.
  await expect.poll(() => photos.last().evaluate((image: HTMLImageElement) => image.naturalWidth)).toBeGreaterThan(0);
  // After the first tap another photo can take the first place, right under the second tap. Three
  // photos must become two, not one.
  await button(page, 'Quitar foto 1').dblclick();
  await expect(photos).toHaveCount(2);
});

test('the button that empties the search leaves the field ready for the next one', async ({ page }) => {
  const search = field(page, 'Buscar nombre, línea o acabado');
  await search.fill('vidrio');
  await expect(page.getByText('Jamba 3 pulgadas')).toBeHidden();
  await button(page, 'Limpiar búsqueda').click();
  await expect(page.getByText('Jamba 3 pulgadas')).toBeVisible();
  // These keys go to whatever has the focus, so the text arrives in the field only if the clearing
  // button gave the focus back.
  await page.keyboard.type('jamba');
  await expect(search).toHaveValue('jamba');
});

test('what is always dark stays so in the light scheme, its dialogs too', async ({ page }) => {
  const orange = 'rgb(232, 134, 42)';
  const notice = button(page, 'Abrir aviso');
  await expect(notice).toHaveCSS('background-color', orange);
  await notice.click();
  const accept = page.getByRole('dialog', { name: 'Aviso de privacidad' }).getByRole('button', { name: 'Entendido' });
  await expect(accept).toHaveCSS('background-color', orange);
  await accept.click();
  // An ordinary button with the blue of the light scheme shows that the orange above did not come
  // from the dark one.
  await expect(button(page, 'Continuar')).toHaveCSS('background-color', 'rgb(29, 78, 216)');
});

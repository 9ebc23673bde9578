/*
 * Plays projects through the browser, from the measures taken on site to the quotation, the
 * printed sheet and the deletion. The helpers at the top bring a test into the survey of a new
 * project and add openings to it; the steps of the wizard come from a shared module. Later steps
 * lean on what earlier ones saved, so the order within a test matters. Much of it concerns what
 * mustn't get lost or doubled: pieces added twice, measures left unsaved, and surveys changed in
 * two tabs.
 */
import { sampleQuotation } from '../lib/quote/quotation-fixture';
import { button, field, title } from './find';
import { resizeWindow } from './resize-window';
import { textOfSharedPaper } from './shared-paper';
import { storedText, storeQuotations, storeSettings } from './stored-records';
import { expect, test, type Page } from './walk';
import { configureWindow, finalPrice, finishPiece, goBackTo } from './wizard';

/**
 * Ends in the survey of the new project, where measureOpening can go on.
 */
async function beginProject(page: Page, name: string, client: string) {
  await page.goto('/');
  await button(page, 'Proyectos').click();
  await button(page, 'Nuevo proyecto').click();
  await field(page, 'Nombre del proyecto *').fill(name);
  await field(page, 'Cliente *').fill(client);
  await button(page, 'Crear y abrir levantamiento').click();
}

/**
 * The number has to be the one that the new opening will get. The button is pressed twice in quick
 * succession, yet callers count on one opening per call, as '2 Pendiente' after two calls shows.
 */
async function measureOpening(page: Page, number: number, texts: Record<string, string>) {
  // Another stands under the last opening.
  await button(page, 'Agregar').last().dblclick();
  const opening = page.getByRole('group', { name: `Hueco ${number}`, exact: true });
  // What is to be typed first must be in sight.
  await expect(opening.getByRole('textbox', { name: 'Nombre del hueco' })).toBeInViewport();
  // Fields that aren't named in texts stay as the app has made them. Names are matched exactly, so
  // that a longer label with the same word isn't taken.
  for (const [name, text] of Object.entries(texts)) {
    await opening.getByRole('textbox', { name, exact: true }).fill(text);
  }
  return opening;
}

/**
 * The label becomes a pattern without anchors, so it is found wherever it stands in the button's
 * name. Characters with a meaning in patterns would need escaping.
 */
const openingCard = (page: Page, label: string) => button(page, new RegExp(label));

test('surveyed openings are quoted in one quotation, and the project sheet is printed', async ({ page }) => {
  await beginProject(page, 'Casa Lomas', 'Ana Torres');
  const bedroom = await measureOpening(page, 1, { 'Nombre del hueco': 'Recámara', Ancho: '150', Alto: '120' });
  const quantity = bedroom.getByRole('textbox', { name: 'Cantidad' });
  // Emptied first and then typed key by key: a field that put a 1 back as soon as it is empty
  // would end up with '14' instead of '4'.
  await quantity.fill('');
  await quantity.pressSequentially('4');
  await expect(quantity).toHaveValue('4');
  // The wait has to begin before the click, or the dialog could open unnoticed.
  const chosen = page.waitForEvent('filechooser');
  await bedroom.getByRole('button', { name: 'Galería' }).click();
  await (await chosen).setFiles('assets/images/icon.png');
  await expect(bedroom.getByRole('img', { name: 'Fotografías 1' })).toBeVisible();
  await measureOpening(page, 2, { 'Nombre del hueco': 'Cocina', Ancho: '90', Alto: '60' });

  await button(page, 'Cotizar aberturas').click();
  await expect(page.getByText('2 Pendiente')).toBeVisible();
  // The quantity typed above is shown, while the kitchen, where none was typed, gets no
  // multiplier.
  await expect(openingCard(page, 'Recámara')).toContainText('150 cm × 120 cm · x4');
  await expect(openingCard(page, 'Cocina')).not.toContainText('· x');
  await openingCard(page, 'Recámara').click();
  await button(page, 'Datos del levantamiento').click();
  await expect(page.getByText('150 cm × 120 cm · x4', { exact: true })).toBeVisible();
  await expect(page.getByRole('img', { name: 'Fotografías 1' }).filter({ visible: true })).toBeVisible();
  // With the phone on its side the card ends above the lower edge, and scrolls.
  await resizeWindow(page, { width: 800, height: 336 });
  // The wheel turns whatever lies under the pointer, so the pointer is put on the card first.
  await page.getByText('150 cm × 120 cm · x4', { exact: true }).hover();
  await page.mouse.wheel(0, 1000);
  await expect(page.getByText(/^Esta referencia no modifica la pieza/)).toBeInViewport({ ratio: 1 });
  await resizeWindow(page, { width: 390, height: 844 });
  await button(page, 'Datos del levantamiento').click();
  await button(page, 'Continuar').click();
  await configureWindow(page, '150', '120');

  const addAndGoOn = button(page, 'Agregar esta abertura y elegir la siguiente');
  // Pressed once, then again after a return to the summary. The second press mustn't add the
  // bedroom anew, which the count of 2 pieces further down, kitchen included, bears out.
  await addAndGoOn.click();
  await button(page, 'Volver al resumen').click();
  await addAndGoOn.click();
  await expect(openingCard(page, 'Recámara')).toContainText('En cotización');
  await openingCard(page, 'Cocina').click();
  await button(page, 'Continuar').click();
  await configureWindow(page, '90', '60');
  // Seen in the summary, but not added: the next choice must not drop it.
  await goBackTo(page, title(page, 'Aberturas'), () => button(page, 'Atrás').click());
  await openingCard(page, 'Cocina').click();
  // The bedroom and the kitchen make two, although the kitchen was left without its add button
  // being pressed.
  await expect(page.getByText('Ana Torres · 2 piezas')).toBeVisible();
  await button(page, 'Continuar').click();
  await button(page, 'Finalizar cotización del levantamiento').click();
  await button(page, 'OK').click();
  for (const label of ['Recámara', 'Cocina']) await expect(openingCard(page, label)).toContainText('Cotizada');
  await expect(page.getByText('0 Pendiente')).toBeVisible();

  await button(page, 'Editar Levantamiento').click();
  // A locator is looked up afresh at each use, so bedroom still works after the survey was left
  // and opened again.
  await bedroom.getByRole('textbox', { name: 'Ancho' }).fill('147.5');
  await button(page, 'Guardar').click();
  await button(page, 'OK').click();
  await button(page, 'Cotizar aberturas').click();
  // The card sets the new width beside the one that was quoted. The kitchen hasn't changed, so it
  // lacks the 'Cotizada: ' with a colon that introduces quoted measures.
  await expect(openingCard(page, 'Recámara')).toContainText(/147\.5 cm × 120 cm.*Cotizada: 150 cm × 120 cm/);
  await expect(openingCard(page, 'Cocina')).not.toContainText('Cotizada: ');

  await button(page, 'Editar Levantamiento').click();
  await button(page, 'Ficha sin costos').click();
  await button(page, 'Generar Ficha PDF').click();
  const sheet = await textOfSharedPaper(page);
  // The sheet writes measures with two decimals, so 147.5 appears as 147.50.
  for (const words of ['Casa Lomas', 'Ana Torres', 'Recámara', 'Cocina', '147.50 × 120.00 cm', '2 partida(s)']) {
    expect(sheet).toContain(words);
  }

  // A quotation outlives its project.
  await page.goto('/projects');
  await button(page, 'Eliminar Casa Lomas').click();
  await button(page, 'Eliminar').click();
  await expect(page.getByText('Sin proyectos')).toBeVisible();
  await page.goto('/history');
  await button(page, /^Ana Torres/).click();
  await button(page, 'Editar').click();
  await button(page, 'Editar pieza 1').click();
  await finishPiece(page);
  // The project is gone by now, but finishing the piece still has to update the stored quotation
  // and say so.
  await button(page, 'Finalizar cotización del levantamiento').click();
  await expect(page.getByRole('alertdialog', { name: 'Actualizada', exact: true })).toBeVisible();
  await button(page, 'OK').click();
  await expect(button(page, 'Finalizar cotización del levantamiento')).toBeVisible();
});

test("the browser's back button shows no summary of a piece that nobody made", async ({ page }) => {
  await beginProject(page, 'Casa Lomas', 'Ana Torres');
  for (const number of [1, 2]) await measureOpening(page, number, { Ancho: '150', Alto: '120' });
  await button(page, 'Cotizar aberturas').click();
  await expect(title(page, 'Aberturas')).toBeVisible();
  // After the reload the openings have to come from storage, not from the memory of the page.
  await page.reload();
  await openingCard(page, 'Hueco 1').click();
  await button(page, 'Continuar').click();
  await configureWindow(page, '150', '120');
  // Kept for comparison, so the test doesn't depend on an amount that new prices would change.
  const price = await finalPrice(page);
  await button(page, 'Agregar esta abertura y elegir la siguiente').click();
  await expect(openingCard(page, 'Hueco 1')).toContainText('En cotización');
  // Goes back past a piece that was already added. Beginning from there must find that one piece,
  // neither lost nor doubled, at the same price.
  await page.goBack();
  await button(page, 'Nueva cotización').click();
  await expect(page.getByText('Ana Torres · 1 pieza')).toBeVisible();
  await button(page, 'Continuar').click();
  expect(await finalPrice(page)).toBe(price);
});

test('measures taken on site are not lost on the way back', async ({ page }) => {
  await beginProject(page, 'Torre Reforma', 'Constructora del Valle');
  // What couldn't be read of an opening goes with it, and isn't asked for in the next.
  await measureOpening(page, 1, { Alto: '12O' });
  // The number is free again once the opening is deleted, so the next one is Hueco 1 too, with
  // nothing left of the unreadable height.
  await button(page, 'Eliminar Hueco 1').click();
  await button(page, 'Eliminar').click();
  await measureOpening(page, 1, { Ancho: '210' });
  await button(page, 'Atrás').click();
  // Staying must leave the question open for the next try, so the second press on Atrás has to ask
  // again.
  await button(page, 'Seguir aquí').click();
  await button(page, 'Atrás').click();
  await button(page, 'Guardar y salir').click();
  await expect(button(page, /^Torre Reforma/)).toContainText('1 hueco(s)');

  await button(page, /^Torre Reforma/).click();
  // Saved without a height: an empty measure is accepted, whereas one that can't be read is
  // refused below.
  await expect(field(page, 'Ancho')).toHaveValue('210');
  // The last character is the letter O and not a zero, so this is no number. The refusal has to
  // leave the text in the field to be corrected.
  await field(page, 'Ancho').fill('12O');
  await button(page, 'Guardar').click();
  await expect(page.getByText(/No se pudo leer el ancho o el alto de: Hueco 1$/)).toBeVisible();
  await button(page, 'OK').click();
  await expect(field(page, 'Ancho')).toHaveValue('12O');
  await field(page, 'Ancho').fill('210');
  await button(page, 'Guardar').click();
  await expect(page.getByText('Levantamiento guardado')).toBeVisible();
  await button(page, 'OK').click();
  await field(page, 'Ancho').fill('999');
  // Should the page end now, it would be there.
  await expect.poll(() => storedText(page, 'tolvarinesca_projects_v1')).toContain('999');
  // The 999 is already in storage as unsaved work. Leaving without saving has to discard it there
  // too, so that the survey opens with 210 again.
  await button(page, 'Atrás').click();
  await button(page, 'Salir sin guardar').click();
  await button(page, /^Torre Reforma/).click();
  await expect(field(page, 'Ancho')).toHaveValue('210');

  // Nothing has changed, so nothing is asked.
  await button(page, 'Atrás').click();
  await button(page, 'Eliminar Torre Reforma').click();
  await button(page, 'Eliminar').click();
  await expect(page.getByText('Sin proyectos')).toBeVisible();
});

test('a measure is seen whole in a narrow window, also in inches', async ({ page }) => {
  await page.setViewportSize({ width: 320, height: 640 });
  await beginProject(page, 'Torre Reforma', 'Ana Torres');
  const opening = await measureOpening(page, 1, { Ancho: '187.5', Alto: '73' });
  const width = opening.getByRole('textbox', { name: 'Ancho', exact: true });
  // The part of the text that the field has no room for, in pixels; 0 means that the measure is
  // seen whole.
  const hidden = () => width.evaluate(({ scrollWidth, clientWidth }) => scrollWidth - clientWidth);
  expect(await hidden()).toBe(0);
  await button(page, 'Guardar').click();
  await button(page, 'OK').click();
  await storeSettings(page, { measurementPreferences: { unit: 'in', inchPrecision: 16 } });
  await page.setViewportSize({ width: 360, height: 800 });
  // The settings were written to storage directly, and the page takes them up when it loads.
  await page.reload();
  // 187.5 / 2.54 is 73.82 inches, and 0.82 × 16 is about 13, hence 13/16. The text is longer than
  // 187.5, which makes it the harder case for the narrow field.
  await expect(width).toHaveValue('73 13/16');
  expect(await hidden()).toBe(0);
});

test('a survey that another tab has saved meanwhile is replaced only by who agrees', async ({ page, context }) => {
  await beginProject(page, 'Torre Reforma', 'Ana Torres');
  await measureOpening(page, 1, { Ancho: '120' });
  await button(page, 'Guardar').click();
  await button(page, 'OK').click();
  // Opened after the first save, so both tabs start from the same survey with a width of 120.
  const other = await context.newPage();
  await other.goto(page.url());
  await field(other, 'Ancho').fill('99');
  await button(other, 'Guardar').click();
  await button(other, 'OK').click();

  await page.bringToFront();
  await field(page, 'Alto').fill('200');
  await button(page, 'Guardar').click();
  await expect(page.getByRole('alertdialog')).toContainText('Cambió en otra pestaña');
  // Declining writes nothing, and leaving without saving drops the 200. The survey then opens with
  // the 99 of the other tab.
  await button(page, 'Cancelar').click();
  await button(page, 'Atrás').click();
  await button(page, 'Salir sin guardar').click();
  await button(page, /^Torre Reforma/).click();
  await expect(field(page, 'Ancho')).toHaveValue('99');

  await other.bringToFront();
  // Saved after the first tab has opened the survey again, so that tab knows a width of 99 and no
  // height.
  await field(other, 'Alto').fill('210');
  await button(other, 'Guardar').click();
  await button(other, 'OK').click();
  await page.bringToFront();
  await field(page, 'Ancho').fill('98');
  await button(page, 'Atrás').click();
  await button(page, 'Guardar y salir').click();
  await button(page, 'Actualizar').click();
  await button(page, /^Torre Reforma/).click();
  await expect(field(page, 'Ancho')).toHaveValue('98');
  // Who agrees replaces the whole survey and doesn't merge it: the 210 of the other tab gives way
  // to the empty height that this tab had.
  await expect(field(page, 'Alto')).toHaveValue('');
});

test('the clients of the saved quotations are searched', async ({ page }) => {
  await page.goto('/');
  await expect(button(page, 'Clientes')).toBeVisible();
  const client = (nombre: string, direccion: string) => ({ nombre, direccion, telefono: '', proyecto: '', notas: '' });
  // Two of the three belong to the same client with the same data, and have to show up as one
  // client with 2 cotizaciones.
  await storeQuotations(page, [
    sampleQuotation({ id: '3', cliente: client('Ana Torres', 'Reforma 12') }),
    sampleQuotation({ id: '2', cliente: client('Herrería Robles', 'Insurgentes 4') }),
    sampleQuotation({ id: '1', cliente: client('Ana Torres', 'Reforma 12') }),
  ]);
  // Loaded again because the quotations were stored behind the back of the running app.
  await page.goto('/');
  await button(page, 'Clientes').click();
  await expect(button(page, /Ana Torres/)).toContainText('2 cotizaciones');
  const search = field(page, 'Buscar nombre, teléfono o proyecto');
  // Typed in lower case and found in the address, Insurgentes 4.
  await search.fill('insurgentes');
  await expect(button(page, /Ana Torres/)).toBeHidden();
  // On a phone on its side the rest of the page lies below who was found.
  await resizeWindow(page, { width: 640, height: 360 });
  await expect(button(page, /Herrería Robles/)).toBeInViewport({ ratio: 1 });
  await expect(button(page, /^Imprimir respaldo/)).toBeVisible();
  // Neither the shorter list nor the new window size may take the focus from the field, or typing
  // would break off.
  await expect(search).toBeFocused();
  await button(page, /Herrería Robles/).click();
  await expect(title(page, 'Historial de cotizaciones')).toBeVisible();
});

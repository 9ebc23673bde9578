/*
 * Runs the quotation history in a browser, from saved cards through edits, status changes, copies
 * and files to records of older shapes. Some tests build their quotation through the wizard;
 * others put records into the browser's store and then load a page that reads them. Two tests open
 * a second tab in the same browser context, which shares that store, to see what a tab does when
 * its view is out of date. The amount on a card shows whether an edit changed the price, so
 * earlier totals are kept and compared with later ones.
 */
import { readFile } from 'node:fs/promises';
import { fixtureLine } from '../lib/custom-lines/line-fixture';
import { sampleOpening, samplePiece, sampleQuotation } from '../lib/quote/quotation-fixture';
import { button, field, group } from './find';
import { resizeWindow } from './resize-window';
import { textOfSharedPaper } from './shared-paper';
import { storeCustomLines, storeOperations, storeQuotations, storeSettings } from './stored-records';
import { expect, test, type Page } from './walk';
import { beginQuotation, configureWindow, finalPrice, finishPiece, goBackTo, measureWindow } from './wizard';

/** Saves a quotation of one window and opens its card in the history. */
async function openSavedQuotation(page: Page, client: string) {
  await beginQuotation(page, client);
  await configureWindow(page, '150', '120');
  await saveAndLeave(page);
  await button(page, 'Historial').click();
  await card(page, client).click();
}

/**
 * Needs unsaved changes: without them the app leaves at once, and the wait for the save button
 * would time out.
 */
async function saveAndLeave(page: Page) {
  await button(page, 'Escritorio').click();
  await button(page, 'Guardar y salir').click();
  await button(page, 'OK').click();
}

/**
 * Positions count from 1. The confirmation's button is the last match in the document. Nothing
 * here waits for the result, so callers check the new count or the refusal themselves.
 */
async function removePiece(page: Page, position: number) {
  await button(page, `Eliminar pieza ${position}`).click();
  await button(page, 'Eliminar').last().click();
}

/**
 * Anchored at the start, since a card's name begins with the client. The client goes into the
 * pattern unescaped, so a name with a dot or brackets would be read as pattern signs. After a copy
 * two cards match, and the caller has to pick one.
 */
const card = (page: Page, client: string) => button(page, new RegExp(`^${client}`));
/**
 * Takes the first dollar amount on the card: "$7,341.24" becomes 7341.24 once the comma is gone.
 * Without an amount the result is NaN, which passes no greater-than check. The text is read once,
 * without retries, so the card must have settled before the call.
 */
const total = async (page: Page, client: string) =>
  Number(/\$([\d,.]+)/.exec((await card(page, client).textContent()) ?? '')?.[1]?.replaceAll(',', ''));

test('the pieces of a saved quotation change until it is approved', async ({ page }) => {
  await openSavedQuotation(page, 'Ana Torres');
  const one = await total(page, 'Ana Torres');
  await button(page, 'Editar').click();
  // A quick double press adds one unit here, not two: the piece goes from 1 to 2.
  await button(page, 'Sumar una unidad de pieza 1').dblclick();
  await expect(page.getByText('1 partida · 2 piezas')).toBeVisible();
  await button(page, 'Cancelar').click();
  // One decimal of precision allows a difference below 0.05, enough for the cent that doubling a
  // rounded price can be off.
  expect(await total(page, 'Ana Torres')).toBeCloseTo(2 * one, 1);

  await button(page, 'Editar').click();
  await button(page, 'Editar pieza 1').click();
  await expect(field(page, 'Ancho')).toHaveValue('150');
  await field(page, 'Ancho').fill('200');
  await finishPiece(page);
  await saveAndLeave(page);
  await button(page, 'Historial').click();
  // Still one result: saving the edit replaced the quotation instead of adding another.
  await expect(page.getByText('1 resultados')).toBeVisible();
  expect(await total(page, 'Ana Torres')).toBeGreaterThan(2 * one);

  const edited = await total(page, 'Ana Torres');

  await card(page, 'Ana Torres').click();
  await button(page, 'Editar').click();
  await button(page, 'Agregar pieza').click();
  await configureWindow(page, '80', '60');
  await saveAndLeave(page);
  await button(page, 'Historial').click();
  await card(page, 'Ana Torres').click();
  expect(await total(page, 'Ana Torres')).toBeGreaterThan(edited);
  await button(page, 'Editar').click();
  await removePiece(page, 2);
  await expect(page.getByText('1 partida · 2 piezas')).toBeVisible();
  await button(page, 'Cancelar').click();
  // Compared exactly: taking the added piece away must give back the former total, without a new
  // price for the piece that stays.
  expect(await total(page, 'Ana Torres')).toBe(edited);

  // The wait starts before the press, because a download that began earlier than the wait would be
  // missed. The same order is kept for the export and the file chooser further down.
  const message = page.waitForEvent('download');
  await button(page, 'Compartir').click();
  expect(await readFile(await (await message).path(), 'utf8')).toMatch(/Ana Torres[^]*200 cm × 120 cm/);

  await button(page, 'Orden de Corte Aluminero').click();
  const text = await textOfSharedPaper(page);
  for (const words of ['Ana Torres', '200 cm × 120 cm']) expect(text).toContain(words);

  await button(page, 'Cambiar Estado').click();
  await button(page, 'En Producción').last().click();
  // Declining the question must leave the status as it was, with the other choices still open for
  // the next press.
  await page.getByRole('alertdialog').getByRole('button', { name: 'Cancelar' }).click();
  await button(page, 'Aprobada').last().click();
  await expect(card(page, 'Ana Torres')).toContainText('Aprobada');
  await button(page, 'Editar').click();
  await expect(page.getByText('Cotización con operación iniciada')).toBeVisible();
});

// Through all steps: one that wrote the same choices in another way would have the piece priced anew.
test('a saved quotation that somebody only goes through keeps its price, and offers that of today', async ({
  page,
}) => {
  // Chooses the even grid but adds no bar. The first way through adds one vertical itself; later
  // ways must find it there and leave it alone.
  const drawGrid = async () => {
    await button(page, 'Continuar').click();
    await button(page, 'Continuar a cuadrícula o panel de relleno').click();
    await button(page, /^Cuadrícula Automática/).click();
  };
  const goOnToSummary = async () => {
    await button(page, 'Continuar').click();
    await button(page, 'Resumen').click();
  };
  // Opens the saved piece and passes every step without changing a value, so any difference in
  // price would come from the steps themselves.
  const goThrough = async () => {
    await button(page, 'Historial').click();
    await card(page, 'Ana Torres').click();
    await button(page, 'Editar').click();
    await button(page, 'Editar pieza 1').click();
    await drawGrid();
    await goOnToSummary();
  };
  await beginQuotation(page, 'Ana Torres');
  await measureWindow(page, '200', '150');
  await button(page, 'Aumentar cantidad').click();
  await drawGrid();
  await group(page, 'Verticales').getByRole('button', { name: 'Aumentar cantidad' }).click();
  await goOnToSummary();
  const price = await finalPrice(page);
  await saveAndLeave(page);
  // Raises the profit after saving, so that today's price differs from the saved one. The page is
  // then loaded again to work with the new setting.
  await storeSettings(page, { porcentajeUtilidad: 50 });
  await page.goto('/');

  await goThrough();
  // Equal to the cent, although the settings would now give another price.
  expect(await finalPrice(page)).toBe(price);
  // Without a question: there is nothing to save.
  await button(page, 'Escritorio').click();
  await goThrough();
  await button(page, /^Usar precio de hoy/).click();
  // The profit is a share of the price, so the cost is divided by what is left of it. A price of
  // 1000 with a cost of 550 becomes 550 / 0.5 = 1100.
  await expect.poll(() => finalPrice(page)).toBeCloseTo((price * 0.55) / 0.5, 1);
});

test('pieces are counted and removed as another tab left them, and no more once it has approved them', async ({
  page,
  context,
}) => {
  await page.goto('/');
  await expect(button(page, 'Nueva cotización')).toBeVisible();
  await storeQuotations(page, [sampleQuotation({ piezas: [samplePiece(), samplePiece({ id: '2' })] })]);
  const otherTab = await context.newPage();
  await otherTab.setViewportSize({ width: 360, height: 640 });
  // Both tabs open the quotation while it has two pieces of one unit each. From here on each tab's
  // list can fall behind the store.
  for (const tab of [page, otherTab]) {
    await tab.bringToFront();
    await tab.goto('/history');
    await card(tab, 'Ana Torres').click();
    await button(tab, 'Editar').click();
    await expect(tab.getByText('2 partidas · 2 piezas')).toBeVisible();
    // On a narrow phone they go to a second row together.
    const placeOf = async (name: string) => (await button(tab, name).boundingBox())?.y;
    const areLevel = async () => (await placeOf('Eliminar pieza 1')) === (await placeOf('Sumar una unidad de pieza 1'));
    await expect.poll(areLevel).toBe(true);
  }
  await button(otherTab, 'Sumar una unidad de pieza 1').click();
  await expect(otherTab.getByText('2 partidas · 3 piezas')).toBeVisible();
  await page.bringToFront();
  await button(page, 'Sumar una unidad de pieza 1').click();
  // This tab still showed 2 units when the button was pressed. Counting from its own list would
  // give 3; 4 shows that it added to the 3 the other tab had stored.
  await expect(page.getByText('2 partidas · 4 piezas')).toBeVisible();

  await otherTab.bringToFront();
  await removePiece(otherTab, 2);
  await expect(otherTab.getByText('1 partida · 3 piezas')).toBeVisible();
  await page.bringToFront();
  // The list here still has two pieces, but the store has one left after the other tab's removal.
  // The refusal must follow the store, or the quotation would end up empty.
  await removePiece(page, 1);
  await expect(page.getByText('Última pieza de la cotización')).toBeVisible();
  await button(page, 'OK').click();
  await expect(page.getByText('1 partida · 3 piezas')).toBeVisible();

  await otherTab.bringToFront();
  await button(otherTab, 'Cancelar').click();
  await button(otherTab, 'Cambiar Estado').click();
  await button(otherTab, 'Aprobada').last().click();
  await expect(card(otherTab, 'Ana Torres')).toContainText('Aprobada');
  await page.bringToFront();
  // The button is still on this screen although the quotation is approved by now. The press must
  // be refused, and the outdated editor closes after the message.
  await button(page, 'Sumar una unidad de pieza 1').click();
  await expect(page.getByText('Cotización con operación iniciada')).toBeVisible();
  await button(page, 'OK').click();
  await expect(card(page, 'Ana Torres')).toContainText('Aprobada');
  await expect(page.getByText('1 partida · 3 piezas')).toBeHidden();
});

test('a quotation that another tab changed or approved is not simply saved over', async ({ page, context }) => {
  await openSavedQuotation(page, 'Ana Torres');
  await button(page, 'Editar').click();
  await button(page, 'Editar pieza 1').click();
  await finishPiece(page);
  // From here this tab holds a draft with unsaved changes, made from the quotation as it was
  // before the other tab adds a unit.
  await field(page, 'Porcentaje del descuento').fill('10');

  const otherTab = await context.newPage();
  await otherTab.goto('/history');
  await card(otherTab, 'Ana Torres').click();
  await button(otherTab, 'Editar').click();
  await button(otherTab, 'Sumar una unidad de pieza 1').click();
  await expect(otherTab.getByText('1 partida · 2 piezas')).toBeVisible();
  await button(otherTab, 'Cancelar').click();
  await page.bringToFront();
  // The home screen reads the history anew.
  await button(page, 'Agregar pieza').click();
  await goBackTo(page, button(page, 'Historial'), () => page.goBack());
  await expect(card(page, 'Ana Torres')).toContainText('7,341.24');
  await button(page, 'Nueva cotización').click();
  await button(page, 'Continuar').click();
  // The visit to the history showed the new total, but that doesn't count as having opened the
  // changed quotation. Saving still has to warn that it changed since the draft was begun.
  await button(page, 'Guardar').click();
  await expect(
    page.getByText(/^Ana Torres · \$7,341\.24\. Cambió en otra pestaña después de que la abriste aquí\. Puedes /),
  ).toBeVisible();
  await button(page, 'Cancelar').click();

  await otherTab.bringToFront();
  await button(otherTab, 'Cambiar Estado').click();
  await button(otherTab, 'Aprobada').last().click();
  await expect(card(otherTab, 'Ana Torres')).toContainText('Aprobada');

  await page.bringToFront();
  // With the original approved, this save no longer asks: it stores the draft as a quotation of
  // its own.
  await button(page, 'Guardar').click();
  await expect(page.getByText('Cotización guardada correctamente.')).toBeVisible();
  await button(page, 'OK').click();
  await field(page, 'Porcentaje del descuento').fill('20');
  await button(page, 'Guardar').click();
  // The second save updates the quotation that the first one made. A save that added another would
  // leave three results below instead of two.
  await button(page, 'Actualizar').click();
  await button(page, 'OK').click();
  await button(page, 'Escritorio').click();
  await button(page, 'Historial').click();
  await expect(page.getByText('2 resultados')).toBeVisible();
  // One approved card among the two: the original kept its status, and the draft's quotation
  // didn't take it over.
  await expect(card(page, 'Ana Torres').filter({ hasText: 'Aprobada' })).toHaveCount(1);
});

test('a history is searched, copied, exported, emptied and imported again', async ({ page }) => {
  // As where the app is served without encryption to another device.
  await page.addInitScript(() => Reflect.deleteProperty(Crypto.prototype, 'randomUUID'));
  await openSavedQuotation(page, 'Herrería Robles');
  await button(page, 'Cambiar Estado').click();
  await button(page, 'Aprobada').last().click();
  await expect(card(page, 'Herrería Robles')).toContainText('Aprobada');
  await button(page, 'Duplicar').click();
  await button(page, 'OK').click();
  await expect(page.getByText('2 resultados')).toBeVisible();

  // Letter by letter: the box must keep the focus while the list under it changes.
  const search = field(page, 'Buscar cliente, teléfono o folio');
  // The last letter makes the search fail, and Backspace brings back both cards. Lower case finds
  // the capitalised name.
  await search.pressSequentially('roblesx');
  await expect(page.getByText('No hay resultados para la búsqueda o los filtros seleccionados.')).toBeVisible();
  await search.press('Backspace');
  await expect(page.getByText('2 resultados')).toBeVisible();
  // On a small phone what was found lies below the filters.
  await resizeWindow(page, { width: 390, height: 560 });
  await expect(card(page, 'Herrería Robles').first()).not.toBeInViewport();
  await search.press('Enter');
  await expect(card(page, 'Herrería Robles').first()).toBeInViewport();

  const download = page.waitForEvent('download');
  await button(page, 'Exportar').click();
  const file = await (await download).path();
  for (const left of [1, 0]) {
    const first = card(page, 'Herrería Robles').first();
    // Opens the card if it is closed. A press on one that is already open would fold it and hide
    // the delete button.
    if ((await first.getAttribute('aria-expanded')) === 'false') await first.click();
    await button(page, 'Eliminar').click();
    await page.getByRole('alertdialog').getByRole('button', { name: 'Eliminar' }).click();
    await expect(page.getByText(`${left} resultados`)).toBeVisible();
  }

  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Importar').click();
  await (await chooser).setFiles(file);
  await expect(page.getByText('Se importaron 2 cotización(es).')).toBeVisible();
  await button(page, 'OK').click();
  await expect(page.getByText('2 resultados')).toBeVisible();
  await page.goto('/purchases');
  // The imported history must leave the purchases usable too, not just the list of quotations.
  await expect(button(page, 'Nueva compra')).toBeEnabled();
});

test('a list that stays open overnight shows what is of the new day', async ({ page }) => {
  // Six in the evening at UTC-6 is already midnight of the 10th in UTC. A filter that took its day
  // from UTC would miss the quotation of the 9th, so this also relies on the browser running in
  // that time zone.
  await page.clock.setSystemTime('2026-03-09T18:00:00-06:00');
  await page.goto('/');
  await expect(button(page, 'Nueva cotización')).toBeVisible();
  // Dates are written day first: the second is 11 March. That leaves the 10th without a quotation,
  // so the filter must go from one to none and back to one.
  await storeQuotations(page, [
    sampleQuotation({ fecha: '9/3/2026' }),
    sampleQuotation({ id: '2', fecha: '11/3/2026' }),
  ]);
  await page.goto('/history');
  await button(page, 'Hoy').click();
  await expect(page.getByText('1 resultados')).toBeVisible();
  await page.clock.setSystemTime('2026-03-10T08:00:00-06:00');
  await button(page, 'Actualizar').click();
  await expect(page.getByText('0 resultados')).toBeVisible();
  await page.clock.setSystemTime('2026-03-11T08:00:00-06:00');
  // Setting the clock fires no timers, so the list needs another prompt to look at the date. On
  // the 10th it was the refresh button; here it is the window getting the focus.
  await page.evaluate(() => window.dispatchEvent(new Event('focus')));
  await expect(page.getByText('1 resultados')).toBeVisible();
});

test('a quotation of an early version is printed at its price, and its pieces can be edited', async ({ page }) => {
  await page.goto('/');
  await expect(button(page, 'Nueva cotización')).toBeVisible();
  // For a surveyed opening of a project that isn't there any more.
  const opening = { openingId: 'a', openingReference: sampleOpening('a') };
  // The piece has no count. After it goes through the steps, it must be listed as one piece.
  const piezas = [samplePiece({ cantidad: undefined, ...opening })];
  const early = sampleQuotation({ projectId: 'PRJ-1', piezas, precioRecomendado: 1000, costosAdicionales: 200 });
  await storeQuotations(page, [{ ...early, conceptosAdicionales: null }]);
  await page.goto('/');
  await button(page, 'Historial').click();
  await card(page, 'Ana Torres').click();
  await button(page, 'PDF Cliente sin desglose').click();
  // The stored price is the total to print. The 200 of additional costs must not be added to it,
  // which would give $1,200.00.
  expect(await textOfSharedPaper(page)).toMatch(/TOTAL: +\$1,000\.00/);

  await button(page, 'Editar').click();
  await button(page, 'Editar pieza 1').click();
  await finishPiece(page);
  await expect(page.getByText('Medidas: 150 cm × 120 cm — 2 hojas — 1 pieza', { exact: true })).toBeVisible();
  await button(page, 'Finalizar cotización del levantamiento').click();
  await expect(page.getByText('Los cambios de la cotización quedaron guardados.')).toBeVisible();
});

test('an edit does not leave a quotation without its line, nor change the currency that was paid in', async ({
  page,
}) => {
  await page.goto('/');
  await expect(button(page, 'Nueva cotización')).toBeVisible();
  const customLineSnapshot = { definition: fixtureLine({}) };
  // Builds a piece of a custom line that carries its own copy of the line's definition. The id
  // decides whether the line can still be found among the stored ones.
  const own = (id: string, customLineId: string) => ({
    ...samplePiece({ id, producto: 'custom_line', customLineId }),
    customLineSnapshot,
  });
  const inDollars = { regionalConfig: { countryCode: 'US', locale: 'en-US', currencyCode: 'USD' } };
  const quotation = sampleQuotation({ piezas: [samplePiece({ id: '2' })], precioRecomendado: 1000 });
  // Three cases: Ana Torres has an ordinary piece between two of custom lines, Luis Vega a
  // quotation in dollars, and Eva Ríos one in dollars with a payment, tied to it by the quotation
  // id '3'.
  await storeQuotations(page, [
    { ...quotation, piezas: [own('1', 'gone'), ...quotation.piezas, own('3', 'line')] },
    { ...quotation, ...inDollars, id: '2', cliente: { ...quotation.cliente, nombre: 'Luis Vega' } },
    { ...quotation, ...inDollars, id: '3', cliente: { ...quotation.cliente, nombre: 'Eva Ríos' } },
  ]);
  const payment = { id: 'p', type: 'quote_payment', quotationId: '3', amount: 400, currency: 'USD', concept: 'Abono' };
  const time = '2026-03-09T10:00:00.000Z';
  const entry = { ...payment, paymentMethod: 'cash', reference: '', note: '', occurredAt: time, createdAt: time };
  await storeOperations(page, { financeTransactions: [entry] });
  // The line is there but awaits review, so piece 3 is refused for another reason than piece 1,
  // whose line is missing.
  await storeCustomLines(page, [{ ...fixtureLine(), review: { status: 'requires_review', issues: [] } }]);
  await page.goto('/');
  await button(page, 'Historial').click();

  await card(page, 'Eva Ríos').click();
  await button(page, 'Editar').click();
  await button(page, 'Agregar pieza').click();
  // With a payment in dollars the quotation can't take a piece in another currency; the user is
  // told to change the setting first.
  await expect(page.getByText(/elige en Configuración la moneda USD/)).toBeVisible();
  await button(page, 'OK').click();
  await button(page, 'Cancelar').click();
  await button(page, 'Eliminar').click();
  await expect(page.getByText(/Tiene abonos por \$400\.00/)).toBeVisible();
  await button(page, 'Cancelar').click();

  await card(page, 'Luis Vega').click();
  await button(page, 'Editar').click();
  await button(page, 'Editar pieza 1').click();
  // Nothing has been paid here, so the app shows the currency and lets the user decide. The last
  // cancel button belongs to that question, the next one to the editor.
  await expect(page.getByText(/Moneda de la cotización: USD/)).toBeVisible();
  await button(page, 'Cancelar').last().click();
  await button(page, 'Cancelar').click();

  await card(page, 'Ana Torres').click();
  await button(page, 'Editar').click();
  // Pieces 1 and 3 both show the line's name, although the line of piece 1 is no longer stored: it
  // comes from the copy in the piece.
  await expect(page.getByText('Corrediza 70', { exact: true })).toHaveCount(2);
  await button(page, 'Editar pieza 1').click();
  await expect(page.getByText('Línea no disponible')).toBeVisible();
  await button(page, 'OK').click();
  await button(page, 'Editar pieza 2').click();
  await finishPiece(page);
  await button(page, 'Editar pieza 3').click();
  await expect(page.getByText('Completa la revisión técnica antes de cotizar esta línea.')).toBeVisible();
  await button(page, 'OK').click();
  // Piece 1 keeps its place and its measures after the refusal and after the edit of piece 2.
  await expect(page.getByText(/^1\. Corrediza 70 \(150 cm × 120 cm\)/)).toBeVisible();
});

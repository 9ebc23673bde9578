/*
 * Follows a quotation that is kept in storage while it is being made, and checks when it is
 * offered again: after a reload, on the way back, or when another one is begun or opened. The
 * wizard helpers bring a quotation to its summary, where the final price serves as the mark by
 * which its contents are recognised. The stored draft may lag behind the screen, so it is polled
 * before a step that depends on it.
 */
import { fixtureLine } from '../lib/custom-lines/line-fixture';
import { NO_CLIENT } from '../lib/quote/client';
import { samplePiece, sampleQuotation } from '../lib/quote/quotation-fixture';
import { button, field, title } from './find';
import { keepRecords, storeCustomLines, storeQuotations } from './stored-records';
import { expect, test } from './walk';
import {
  beginQuotation,
  configureOwnWindow,
  configureWindow,
  finalPrice,
  finishPiece,
  giveUpQuotation,
  goBackTo,
  measureWindow,
  unfinishedQuotation,
} from './wizard';

test('a quotation that the end of the app cut short goes on where it was, until it is saved', async ({ page }) => {
  await beginQuotation(page, 'Ana Torres');
  await configureWindow(page, '150', '120');
  await button(page, 'Agregar pieza').click();
  await measureWindow(page, '90', '60');
  await page.getByRole('switch', { name: '¿Agregar fijo?' }).click();
  await field(page, 'Alto del fijo ').fill('20');
  await finishPiece(page);
  const full = await finalPrice(page);
  await field(page, 'Porcentaje del descuento').fill('10');
  // Reloaded before the discount is stored, the page would come back without it.
  await expect.poll(() => unfinishedQuotation(page)).toContain('"discountText":"10"');

  await page.reload();
  const question = page.getByRole('alertdialog', { name: 'Cotización sin terminar' });
  await expect(question).toContainText('Ana Torres · 2 piezas');
  // Escape must not count as an answer: the question has to stay open for the next press.
  await question.press('Escape');
  await question.getByRole('button', { name: 'Continuar' }).click();
  // A discount of 10% leaves nine tenths. The precision of 1 allows a difference of less than 0.05
  // for rounding.
  expect(await finalPrice(page)).toBeCloseTo(full * 0.9, 1);
  // The way back leads into the piece, not out of the quotation.
  await button(page, 'Atrás').click();
  // 90 belongs to the second piece, the last one configured; the first is 150 wide.
  await expect(field(page, 'Ancho')).toHaveValue('90');
  await finishPiece(page);
  expect(await finalPrice(page)).toBeCloseTo(full * 0.9, 1);

  await keepRecords(page);
  await button(page, 'Guardar').click();
  await expect(page.getByText('Cotización guardada correctamente.')).toBeVisible();
  // Reloaded before OK is pressed, the page still offers the draft although its quotation is
  // saved. Saving it again must find the saved one and update it.
  await page.reload();
  await button(page, 'Continuar').click();
  await button(page, 'Guardar').click();
  await expect(page.getByRole('alertdialog', { name: 'Esta cotización ya está guardada' })).toBeVisible();
  await button(page, 'Actualizar').click();
  await button(page, 'OK').click();
  await expect.poll(() => unfinishedQuotation(page)).toBe('');
  await page.reload();
  // Without anything to go on with, the address of the summary leads home.
  await expect(page.getByText('Ana Torres').filter({ visible: true })).toHaveCount(1);
  await expect(button(page, 'Nueva cotización')).toBeVisible();
  await expect(question).toBeHidden();
});

test('a quotation that was given up, or at the next start is discarded, is not offered again', async ({ page }) => {
  await beginQuotation(page, 'Luis Mena');
  await configureWindow(page, '150', '120');
  await giveUpQuotation(page);

  await beginQuotation(page, 'Luis Mena');
  await configureWindow(page, '150', '120');
  // The draft has to be stored before the page is left, or there would be nothing to offer at
  // home.
  await expect.poll(() => unfinishedQuotation(page)).not.toBe('');
  await page.goto('/');
  await button(page, 'Continuar').click();
  // The first press leads from the summary to the measures, the second asks before it leaves.
  for (const _step of ['into the measures', 'out of the quotation']) await button(page, 'Atrás').click();
  await expect(button(page, 'Seguir aquí')).toBeVisible();
  // As it was shown the window would lose its correction.
  await expect(button(page, 'Volver al resumen')).toBeHidden();
  await button(page, 'Seguir aquí').click();
  await expect(field(page, 'Ancho')).toHaveValue('150');
  await page.goto('/');
  await button(page, 'Descartar').click();
  await expect.poll(() => unfinishedQuotation(page)).toBe('');
});

test('whoever begins or opens another quotation is asked for the one that nobody saved', async ({ page }) => {
  await page.goto('/');
  await expect(button(page, 'Nueva cotización')).toBeVisible();
  // Storage belongs to the origin of the app, so the app is opened before records are put there.
  await storeQuotations(page, [
    sampleQuotation({ piezas: [samplePiece()], cliente: { ...NO_CLIENT, nombre: 'Luis' } }),
  ]);
  await storeCustomLines(page, [{ ...fixtureLine(), supportedApertures: ['corrediza'], supportedLeafCounts: [2] }]);
  await beginQuotation(page, 'Ana Torres');
  await configureWindow(page, '150', '120');
  await button(page, 'Nueva cotización').click();
  await button(page, 'Seguir aquí').click();
  const price = await finalPrice(page);
  // Pressed once too often.
  await button(page, 'Agregar pieza').click();
  await button(page, 'Atrás').click();
  await button(page, 'Volver al resumen').click();
  // Exactly the same price: the piece that was begun and given up left no trace.
  expect(await finalPrice(page)).toBe(price);
  // A second piece is left half begun here, and the question still has to say 1 pieza.
  await button(page, 'Agregar pieza').click();
  await expect(title(page, 'Selecciona la línea')).toBeVisible();

  const question = page.getByRole('alertdialog', { name: 'Cotización sin terminar' });
  // Each row lists the buttons to press from the home page. The last press would begin or open
  // another quotation and has to bring the question instead.
  const ways = [
    ['Nueva cotización'],
    [/^Guía y ayuda/, /^Crea una cotización completa/, 'Nueva cotización'],
    ['Historial', /^Luis/, 'Editar', 'Editar pieza 1'],
    ['Línea personalizada', 'Abrir Corrediza 70', 'Habilitar para cotizar'],
  ];
  for (const way of ways) {
    await goBackTo(page, button(page, 'Historial'), () => page.goBack());
    for (const name of way) await button(page, name).click();
    await expect(question).toContainText('Ana Torres · 1 pieza');
    await question.getByRole('button', { name: 'Continuar' }).click();
    // The same price after each way shows that the draft wasn't touched, and the next round starts
    // from it again.
    expect(await finalPrice(page)).toBe(price);
  }
});

test('a continued quotation keeps a piece whose own line can no longer be quoted', async ({ page }) => {
  await page.goto('/');
  await expect(button(page, 'Nueva cotización')).toBeVisible();
  await storeCustomLines(page, [fixtureLine()]);
  await beginQuotation(page, 'Ana Torres');
  await button(page, /^Corrediza 70/).click();
  await configureOwnWindow(page, '150', '120');
  // Its calculation follows when the line has been read.
  await expect.poll(() => unfinishedQuotation(page)).toContain('"medida":116');
  expect(await finalPrice(page)).toBe(2652.73);

  // With no line stored, the draft refers to one that can't be found at the next start.
  await storeCustomLines(page, []);
  await page.reload();
  await button(page, 'Continuar').click();
  await expect(page.getByRole('alertdialog', { name: 'Línea no disponible' })).toBeVisible();
  await button(page, 'OK').click();
  await configureWindow(page, '150', '120');
  // Configured anew by the ordinary helper, the piece brings the price to 6323.35 instead of
  // 2652.73, and the quotation can be saved.
  expect(await finalPrice(page)).toBe(6323.35);
  await button(page, 'Guardar').click();
  await expect(page.getByText('Cotización guardada correctamente.')).toBeVisible();
});

test('the way back asks for what the summary showed and nobody saved', async ({ page }) => {
  await beginQuotation(page, 'Ana Torres');
  await configureWindow(page, '150', '120');
  await button(page, 'Escritorio').click();
  await button(page, 'Guardar y salir').click();
  await button(page, 'OK').click();

  await button(page, 'Historial').click();
  await button(page, /^Ana Torres/).click();
  // Opens the saved piece and finishes it unchanged, which leads to the summary.
  const editPiece = async () => {
    await button(page, 'Editar').click();
    await button(page, 'Editar pieza 1').click();
    await finishPiece(page);
  };
  const goBackToMeasures = async () => {
    // The summary has to be there first: the measures just finished could still be on the page,
    // and their field would be taken for the goal.
    await expect(title(page, 'Resumen')).toBeVisible();
    await goBackTo(page, field(page, 'Ancho'), () => button(page, 'Atrás').click());
  };
  await editPiece();
  await goBackToMeasures();
  // Nothing was changed, so this press leaves without a question. After the discount of the second
  // round the same press asks.
  await button(page, 'Atrás').click();
  await editPiece();
  await field(page, 'Porcentaje del descuento').fill('10');
  await goBackToMeasures();
  await button(page, 'Atrás').click();
  await button(page, 'Seguir aquí').click();
  // Escape works as a way back here and brings the question once more.
  await page.keyboard.press('Escape');
  await button(page, 'Salir sin guardar').click();
  await expect(title(page, 'Historial de cotizaciones')).toBeVisible();
  await expect.poll(() => unfinishedQuotation(page)).toBe('');

  // The browser's own button asks nothing: the history does.
  await editPiece();
  await field(page, 'Porcentaje del descuento').fill('10');
  // Taken before leaving, as the price that the continued draft has to show again.
  const edited = await finalPrice(page);
  await goBackTo(page, title(page, 'Historial de cotizaciones'), () => page.goBack());
  await button(page, 'Continuar').click();
  expect(await finalPrice(page)).toBe(edited);
});

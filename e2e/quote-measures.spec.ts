/*
 * Walks the measuring step of the quotation wizard in a browser, from filling in a size to what
 * stays when the user goes back, changes product or copies an older window. All tests but the last
 * begin with openProduct, which goes from the home screen past the client's name to a product; the
 * last stores a finished quotation and edits its piece. After that they press what the user sees,
 * by its Spanish label, and read the page's own messages. 'Continuar' being enabled or disabled
 * tells whether the measures fit together.
 */
import { samplePiece, sampleQuotation } from '../lib/quote/quotation-fixture';
import { button, field, title } from './find';
import { storeQuotations } from './stored-records';
import { expect, test, type Page } from './walk';

/**
 * Presses the choices in the order given, each on the screen that the one before it opened. It
 * ends on the measuring page with no size filled in.
 */
async function openProduct(page: Page, ...choices: string[]) {
  await page.goto('/');
  await button(page, 'Nueva cotización').click();
  // Checked while the name is still empty, as the button is held back only until then.
  await expect(button(page, 'Continuar')).toBeDisabled();
  await expect(page.getByText('Falta: Nombre')).toBeVisible();
  await field(page, 'Nombre *').fill('Herrería Robles');
  await button(page, 'Continuar').click();
  // Screens left behind stay in the page, hidden, so only visible buttons count. A string matches
  // any part of a label, and a choice that fits two visible buttons fails the click.
  for (const choice of choices) await page.getByRole('button', { name: choice }).filter({ visible: true }).click();
}

test('a national window goes on once its measures, rails and fixed panel fit together', async ({ page }) => {
  await openProduct(page, 'Línea Nacional', 'Ventanas y Canceles Corredizos', '2 Pulgadas');
  await expect(page.getByText('Diseño en vivo')).toBeHidden();
  await field(page, 'Ancho').fill('120');
  // Enter has to hand the focus to the height, so that both measures can be typed in one go.
  await field(page, 'Ancho').press('Enter');
  await expect(field(page, 'Alto')).toBeFocused();
  await field(page, 'Alto').fill('150');
  // The press that leaves the field must reach its button, though the drawing unfolds above it.
  await button(page, '3 Hojas').click();
  await expect(page.getByText('Ventana Corrediza · 120 × 150 cm')).toBeVisible();
  await expect(page.getByText('Falta: Perfil inferior')).toBeVisible();
  await expect(button(page, 'Continuar')).toBeDisabled();
  // Both rails are needed. The message names the lower one first, and the button opens only after
  // the upper one is chosen too.
  await button(page, 'Perfil inferior: Zoclo 2 venas').click();
  await button(page, 'Perfil superior: Zoclo-Cabezal').click();
  await expect(button(page, 'Continuar')).toBeEnabled();

  await page.getByRole('switch', { name: '¿Agregar fijo?' }).click();
  await expect(page.getByText('Falta: Alto del fijo')).toBeVisible();
  // A panel of 150 would take the whole height of 150 and leave no window, so it is refused.
  await field(page, 'Alto del fijo ').fill('150');
  await expect(page.getByText('Los fijos deben medir menos').first()).toBeVisible();
  await expect(button(page, 'Continuar')).toBeDisabled();
  // 150 less the panel of 40 leaves 110 for the window, which the page shows as its size.
  await field(page, 'Alto del fijo ').fill('40');
  await expect(page.getByText('Ventana: 120 cm × 110 cm')).toBeVisible();
  await button(page, 'Continuar').click();

  await expect(title(page, 'Color del aluminio')).toBeVisible();
  // The step is left forwards and entered again backwards: leaves and panel must still stand as
  // chosen.
  await button(page, 'Atrás').click();
  await expect(button(page, '3 Hojas')).toHaveAttribute('aria-pressed', 'true');
  await expect(field(page, 'Alto del fijo ')).toHaveValue('40');

  // These values differ from those already shown, so finding them under '3 Pulgadas' proves that
  // the latest state goes along to the other product, not an earlier one.
  await field(page, 'Ancho').fill('165');
  await field(page, 'Alto del fijo ').fill('45');
  await button(page, '4 Hojas').click();
  await button(page, 'Atrás').click();
  await button(page, /^3 Pulgadas/).click();
  await expect(field(page, 'Ancho')).toHaveValue('165');
  await expect(field(page, 'Alto del fijo ')).toHaveValue('45');
  await expect(button(page, '4 Hojas')).toHaveAttribute('aria-pressed', 'true');
});

// With its size filled in, nobody looks at the rest of a window.
test('products that were tapped by mistake leave a window as it was', async ({ page }) => {
  await openProduct(page, 'Línea Nacional', 'Ventanas y Canceles Corredizos', '2 Pulgadas');
  await field(page, 'Ancho').fill('300');
  await field(page, 'Alto').fill('120');
  await button(page, '4 Hojas').click();
  await page.getByRole('switch', { name: '¿Agregar fijo?' }).click();
  await field(page, 'Alto del fijo ').fill('40');
  await button(page, 'Atrás').click();
  // Each of these is opened and left again without a change. They take over the width of 300, but
  // must not write their own leaves or panel back into the window.
  for (const name of [/^Puerta abatible ligera/, /^Cancel de baño/, /^Ventana fija/]) {
    await button(page, name).click();
    // The pattern takes any label that begins with 'Ancho', since the field is not named alike for
    // every product: the hinged door calls it 'Ancho total'.
    await expect(page.getByRole('textbox', { name: /^Ancho/ }).filter({ visible: true })).toHaveValue('300');
    await button(page, 'Atrás').click();
  }
  await button(page, /^2 Pulgadas/).click();
  await expect(button(page, '4 Hojas')).toHaveAttribute('aria-pressed', 'true');
  await expect(field(page, 'Alto del fijo ')).toHaveValue('40');

  // The guillotine opening is chosen under '2 Pulgadas' only. '3 Pulgadas' shows 'Fija +
  // Corrediza' in its place, and looking at that must not overwrite the first choice.
  await button(page, '2 Hojas').click();
  await button(page, /^Apertura de guillotina/).click();
  await button(page, /^Cerrar recomendación/).click();
  await button(page, 'Atrás').click();
  await button(page, /^3 Pulgadas/).click();
  await expect(button(page, 'Fija + Corrediza')).toHaveAttribute('aria-pressed', 'true');
  await button(page, 'Atrás').click();
  await button(page, /^2 Pulgadas/).click();
  await expect(button(page, /^Apertura de guillotina/)).toHaveAttribute('aria-pressed', 'true');
});

test('the quantity counts each of several presses right after a measure was typed', async ({ page }) => {
  // The clock has to be in place before the page loads, or the app's timers would run on the real
  // one.
  await page.clock.install();
  await openProduct(page, 'Línea Nacional', 'Ventanas y Canceles Corredizos', '2 Pulgadas');
  await field(page, 'Ancho').fill('180');
  await field(page, 'Alto').click();
  await field(page, 'Alto').fill('120');
  // The place is taken while the height still has the focus. The taps below go to these
  // coordinates and not to the button, so they miss if leaving the field moves it.
  const more = await button(page, 'Aumentar cantidad').boundingBox();
  if (!more) throw new Error('The quantity has no button.');
  // The clock can only be paused at a moment still to come, hence ten seconds ahead. From here
  // time passes for the page only through runFor.
  await page.clock.pauseAt(Date.now() + 10_000);
  // The quantity starts at one, so three taps must show 2, 3 and 4. Each is awaited before the
  // next, with 800 ms of page time between them.
  for (const pieces of [2, 3, 4]) {
    await page.touchscreen.tap(more.x + more.width / 2, more.y + more.height / 2);
    await expect(page.getByLabel(`${pieces} piezas iguales`)).toBeVisible();
    await page.clock.runFor(800);
  }
  await page.clock.resume();
  await expect(page.getByText('Ventana Corrediza · 180 × 120 cm')).toBeVisible();
});

test('with the phone on its side every choice can be reached', async ({ page }) => {
  await page.setViewportSize({ width: 800, height: 336 });
  await openProduct(page, 'Línea Nacional', 'Ventanas y Canceles Corredizos', '2 Pulgadas');
  await field(page, 'Ancho').fill('120');
  await field(page, 'Alto').fill('150');
  // Leaving the field makes the drawing appear, so the page has its full height before anything is
  // measured.
  await field(page, 'Alto').blur();
  await expect(page.getByText('Ventana Corrediza · 120 × 150 cm')).toBeVisible();
  // The drawing above scrolls with the page here: were it folded, the field would leave the finger. Android moves the page
  // then, the browser only without this.
  await page.addStyleTag({ content: '* { overflow-anchor: none }' });
  // A click scrolls its field into view by itself. Doing it first keeps that movement out of the
  // comparison.
  await field(page, 'Alto').scrollIntoViewIfNeeded();
  const placed = await field(page, 'Alto').boundingBox();
  await field(page, 'Alto').click();
  await field(page, 'Alto').fill('151');
  // The box is relative to the window, so equal boxes mean that the field stayed under the finger
  // while it was focused and filled.
  expect(await field(page, 'Alto').boundingBox()).toEqual(placed);
  await button(page, 'Perfil inferior: Zoclo 2 venas').click();
  await button(page, 'Perfil superior: Zoclo-Cabezal').click();
  await button(page, 'Continuar').click();
  await expect(title(page, 'Color del aluminio')).toBeVisible();
});

test('a press on the quantity redraws the step in front and none of those that it covers', async ({ page }) => {
  await openProduct(page, 'Línea Nacional', 'Ventanas y Canceles Corredizos', '2 Pulgadas');
  const session = await page.context().newCDPSession(page);
  await session.send('Profiler.enable');
  // Counting begins once the product is open, so that only the functions called by the press are
  // counted, not those of the way there.
  await session.send('Profiler.startPreciseCoverage', { callCount: true });
  await button(page, 'Aumentar cantidad').click();
  await expect(page.getByLabel('2 piezas iguales')).toBeVisible();
  const { result } = await session.send('Profiler.takePreciseCoverage');
  // Each screen is a file of its own, named after its route.
  const called = result.filter(({ functions }) => functions.some(({ ranges }) => ranges[0]?.count));
  // The first range of a function covers all of it, and its count says how often it ran. A script
  // such as '/select-line-3f2a.js' gives 'select-line'; scripts that are no wizard screen give
  // nothing.
  const screens = called.flatMap(({ url }) => url.match(/\/(client-data|select-\w+|measures)-\w+\.js$/)?.[1] ?? []);
  expect(screens).toEqual(['measures']);
});

test('each product asks for what it can have', async ({ page }) => {
  await openProduct(page, 'Línea Española', 'Serie 1400', 'Ventana 2 hojas');
  await expect(page.getByText('Ventana 2 hojas — Serie 1400')).toBeVisible();
  await expect(button(page, 'Vasista')).toBeVisible();
  // The leaves were already settled by choosing 'Ventana 2 hojas', so they are not asked for
  // again.
  await expect(button(page, '2 Hojas')).toBeHidden();

  await button(page, 'Atrás').click();
  await page.getByRole('button', { name: 'Serie 8500' }).click();
  await expect(button(page, '6 Hojas')).toBeVisible();
  await expect(page.getByText('Perfiles horizontales').filter({ visible: true })).toHaveCount(0);
});

// It would get cheaper without anybody noticing.
test('a window of an older quotation keeps its fixed panel and its grid when only its width is corrected', async ({
  page,
}) => {
  const panel = { tipo: 'travesano_superior', anchoTotal: 150, altoTotal: 120, altoFijo: 30 } as const;
  const window = samplePiece({
    compositeConfig: panel,
    gridConfig: { firstType: 'H', intermediosH: 1, intermediosV: 2 },
  });
  await page.goto('/');
  // The app must have started before records are stored. Opening the history afterwards loads the
  // page anew.
  await expect(button(page, 'Nueva cotización')).toBeVisible();
  await storeQuotations(page, [sampleQuotation({ piezas: [window], cortesPorPieza: [[]], herrajesPorPieza: [[]] })]);
  await page.goto('/history');
  await button(page, /^Ana Torres/).click();
  await button(page, 'Editar').click();
  await button(page, 'Editar pieza 1').click();
  // The panel comes from the stored 30. Only the width is changed after this, so whatever is
  // missing later was lost on the way.
  await expect(field(page, 'Alto del fijo ')).toHaveValue('30');
  await field(page, 'Ancho').fill('200');
  await button(page, 'Continuar').click();
  await button(page, 'Continuar a cuadrícula o panel de relleno').click();
  await button(page, /^Diseño personalizado/).click();
  // The stored grid has 1 H and 2 V for a leaf. With two leaves that makes 2 H and 4 V in all.
  await expect(page.getByText('2 intermedios H + 4 intermedios V')).toBeVisible();

  // What is drawn anew is there again after one more look at the finish.
  await button(page, 'Regresar').click();
  await button(page, /^Cuadrícula Automática/).click();
  // The group is named because the quantity of pieces has a button of the same name. One press
  // adds a vertical to each leaf, hence 2V in 2 leaves, and the old horizontals are gone: 0H.
  await page.getByRole('group', { name: 'Verticales' }).getByRole('button', { name: 'Aumentar cantidad' }).click();
  await button(page, 'Atrás').click();
  await button(page, 'Continuar a cuadrícula o panel de relleno').click();
  await button(page, /^Cuadrícula Automática/).click();
  await expect(page.getByText('Total: 0H + 2V en 2 hojas')).toBeVisible();
});

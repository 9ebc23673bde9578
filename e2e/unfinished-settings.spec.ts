/*
 * Checks what becomes of settings that were typed but not saved: they outlast a reload, the
 * browser's back button and a second settings page on top of the first. With two tabs, what one
 * has saved must reach the other and not be overwritten by it. The tests work by field labels, and
 * look into storage and the browser's locks to learn when a step has taken effect. A tab takes in
 * the work of another when it gets the focus, which has to be signalled by hand.
 */
import { fixtureLine } from '../lib/custom-lines/line-fixture';
import { button, field } from './find';
import { storeCustomLines, storedText } from './stored-records';
import { expect, test, type Page } from './walk';
import { beginQuotation, configureWindow, finalPrice } from './wizard';

const PROCESSES = 'Precios de Vidrio (Procesos)';
const OWN_LINES = 'Líneas Personalizadas';
/**
 * The label of one cost: finish, profile and currency. The fixture line has 900 here.
 */
const OWN_COST = 'Natural · Perfil marco · MXN';

/**
 * Needs a page with the button to the settings, such as the home page, and opens the two sections
 * whose fields the tests fill.
 */
async function openSettings(page: Page) {
  await button(page, 'Configuración').click();
  await button(page, PROCESSES).click();
  await button(page, OWN_LINES).click();
}

/**
 * Continues from open settings. The bar prices have a page of their own, and a draft of their own.
 */
async function openBarPrices(page: Page) {
  await button(page, 'Perfiles de Aluminio').click();
  await button(page, 'Aluminio 2 Pulgadas').click();
}

/**
 * A page beneath the current one can stay in the document, so only a visible notice counts.
 */
const lastVisit = (page: Page) =>
  page.getByRole('alert').filter({ hasText: 'Son de tu última visita.', visible: true });

test('prices that were typed but not saved are there at the next visit, until they are given up or imported over', async ({
  page,
}) => {
  // A locator looks for its field each time it is used, so it can be made before the page is open
  // and outlasts reloads.
  const tempering = field(page, 'Templado (+)');
  const rail = field(page, 'Riel, Blanco');
  await page.goto('/');
  await expect(button(page, 'Nueva cotización')).toBeVisible();
  await storeCustomLines(page, [fixtureLine()]);
  await openSettings(page);
  await tempering.fill('250');
  await field(page, OWN_COST).fill('987');
  await openBarPrices(page);
  await rail.fill('976');
  // The draft may be written a moment after the typing; a reload before that would lose the 976.
  await expect.poll(() => storedText(page, '@tolvarinesca_unfinished_perfilesAluminio2pulg_v1')).toContain('976');
  // As the end of the app: the page of bar prices is open again, and nothing beneath it.
  await page.reload();
  await expect(rail).toHaveValue('976');
  await button(page, 'Atrás').click();
  // The restored price still counts as unsaved, so the way back asks. Staying keeps it.
  await button(page, 'Seguir aquí').click();
  await page.goto('/');

  await openSettings(page);
  await expect(tempering).toHaveValue('250');
  await expect(field(page, OWN_COST)).toHaveValue('987');
  // The browser's own button asks nothing.
  await page.goBack();
  await openSettings(page);
  await expect(tempering).toHaveValue('250');

  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Importar').click();
  // The file has a price for tempering but none for bars or own lines, so the typed prices fare
  // differently: 250 becomes 230, the own cost stays until it is given up, and the bar price goes
  // back to 0.
  const buffer = Buffer.from(JSON.stringify({ precioClaro: 300, precioTemplado: 230 }));
  await (await chooser).setFiles({ name: 'config.json', mimeType: 'application/json', buffer });
  // The page has a button of this name too, so the search is limited to the dialog.
  await page.getByRole('alertdialog').getByRole('button', { name: 'Importar' }).click();
  await page.getByRole('alertdialog', { name: 'Éxito' }).getByRole('button', { name: 'OK' }).click();
  // The costs of the workshop's own lines aren't in the file.
  await expect(page.getByRole('alertdialog', { name: 'Cambios sin guardar' })).toContainText('“Guardar costos”');
  await button(page, 'Salir sin guardar').click();
  await openSettings(page);
  await expect(tempering).toHaveValue('230');
  await expect(field(page, OWN_COST)).toHaveValue('900');
  await openBarPrices(page);
  await expect(rail).toHaveValue('0');
});

test('what comes back from the last visit is announced as long as something is unsaved', async ({ page }) => {
  const tempering = field(page, 'Templado (+)');
  const rail = field(page, 'Riel, Blanco');
  await page.goto('/');
  await openSettings(page);
  await tempering.fill('250');
  // The guide leads to a second settings page on top of the first.
  await button(page, 'Abrir guía general de TOLVARINESCA ERP').click();
  await button(page, 'Abrir Configuración').click();
  await button(page, PROCESSES).click();
  await openBarPrices(page);
  await rail.fill('976');
  await page.goBack();
  // Both settings hold what was typed a moment ago.
  await expect(tempering).toHaveValue('250');
  // Typed during this visit, the 250 must not be announced as coming from the last one.
  await expect(lastVisit(page)).toHaveCount(0);

  await button(page, 'Aluminio 2 Pulgadas').click();
  // Opened anew, the page of bar prices gets its 976 from the draft, and says so until it is
  // saved.
  await expect(rail).toHaveValue('976');
  await expect(lastVisit(page)).toBeVisible();
  await button(page, 'Guardar').click();
  await button(page, 'OK').click();
  await expect(lastVisit(page)).toHaveCount(0);
  await rail.fill('980');
  // Waits until the page has taken the new price. Otherwise the check for no notice could pass
  // before one had time to appear.
  await expect(page.getByText('$980.00')).toBeVisible();
  await expect(lastVisit(page)).toHaveCount(0);

  await page.goto('/');
  await openSettings(page);
  await expect(lastVisit(page)).toBeVisible();
  await button(page, 'Abrir guía general de TOLVARINESCA ERP').click();
  await button(page, 'Abrir Configuración').click();
  await expect(lastVisit(page)).toBeVisible();
  await button(page, PROCESSES).click();
  await tempering.fill('200');
  await expect(lastVisit(page)).toHaveCount(0);
});

test('who left the settings in one tab and types in another finds it there again', async ({ page, context }) => {
  const other = await context.newPage();
  // The first tab opens its settings first and so holds the lock of the draft: the order of this
  // loop decides which tab may write.
  for (const tab of [page, other]) {
    await tab.bringToFront();
    await tab.goto('/');
    await openSettings(tab);
  }
  const tempering = field(other, 'Templado (+)');
  await field(page, 'Templado (+)').fill('240');
  await field(page, 'Insulado (+)').fill('987');
  await tempering.fill('250');
  // By now the other tab knows that it may not keep anything.
  const waiting = () => other.evaluate(async () => (await navigator.locks.query()).pending?.length);
  // The query covers the whole origin; 0 means that no request for a lock is still waiting.
  await expect.poll(waiting).toBe(0);
  await page.goBack();
  await expect(button(page, 'Nueva cotización')).toBeVisible();
  const kept = () => other.evaluate(async () => (await navigator.locks.query()).held?.map(({ name }) => name));
  // The lock has the name of the draft's key and is free once the first tab has left its settings.
  // A focus before that would find it still taken.
  await expect.poll(kept).not.toContain('@tolvarinesca_unfinished_settings_v1');
  await comeBackTo(other);
  // 987 was typed in the first tab and comes over from its draft. For tempering both tabs have a
  // price, 240 and 250, and the one typed here wins.
  await expect(field(other, 'Insulado (+)')).toHaveValue('987');
  await expect(tempering).toHaveValue('250');
  // Typing once more must now write the draft, including the 250 from the time when this tab could
  // not keep anything.
  await field(other, 'Esmerilado (+)').fill('90');
  await expect.poll(() => storedText(other, '@tolvarinesca_unfinished_settings_v1')).toContain('250');
  await other.reload();
  await button(other, PROCESSES).click();
  await expect(tempering).toHaveValue('250');
});

test('a glass price and the name of a finish count also when the back button takes their fields away', async ({
  page,
}) => {
  const glass = field(page, 'Claro 6mm');
  const name = field(page, 'Nombre del acabado');
  const open = async (section: string) => {
    await button(page, 'Configuración').click();
    await button(page, section).click();
  };
  await page.goto('/');
  await open('Precios por Tono + Espesor');
  await glass.fill('400');
  // The field isn't left before the page is: its price must count although it vanishes while it is
  // being edited.
  await page.goBack();
  await open('Precios por Tono + Espesor');
  await expect(glass).toHaveValue('400');
  await button(page, 'Colores de Aluminio (+ costo/m)').click();
  await field(page, 'Crear nuevo acabado global').fill('Bronce');
  await button(page, 'Agregar').click();
  await name.fill('Bronce viejo');
  await page.goBack();
  await open('Colores de Aluminio (+ costo/m)');
  await expect(name).toHaveValue('Bronce viejo');
});

test('the settings that the guide opens over the settings are the same: no old price is saved over theirs', async ({
  page,
}) => {
  const tempering = field(page, 'Templado (+)');
  await page.goto('/');
  await button(page, 'Configuración').click();
  await button(page, PROCESSES).click();
  await tempering.fill('250');
  await button(page, 'Abrir guía general de TOLVARINESCA ERP').click();
  await button(page, 'Abrir Configuración').click();
  await button(page, PROCESSES).click();
  // The upper page starts with the 250 typed in the lower one, not with the saved price.
  await expect(tempering).toHaveValue('250');
  await tempering.fill('260');
  await button(page, 'Guardar Configuración').click();
  // Saving brings two messages with an OK each. Both buttons may be there at once, and a click on
  // a locator that matches two would fail.
  await button(page, 'OK').first().click();
  await button(page, 'OK').click();
  await button(page, 'Atrás').click();
  await button(page, 'Volver').click();
  // Back on the lower page: had it kept its 250, a save there would undo the 260.
  await expect(tempering).toHaveValue('260');
  await button(page, 'Atrás').click();
  await expect(button(page, 'Nueva cotización')).toBeVisible();
});

test('settings that are corrected in a second tab count in the first one', async ({ page, context }) => {
  await beginQuotation(page, 'Herrería Robles');
  await configureWindow(page, '150', '120');
  const price = await finalPrice(page);
  const settings = await context.newPage();
  await settings.goto('/settings');
  const tax = field(settings, 'Porcentaje IVA (%):');
  // Only focused, with nothing typed, which must not count as a change of this tab.
  await tax.click();

  const other = await context.newPage();
  await other.goto('/settings');
  await button(other, 'Precios por Tono + Espesor').click();
  await field(other, 'Claro 6mm').fill('420');
  await field(other, 'Porcentaje IVA (%):').fill('8');
  await button(other, 'Guardar Configuración').click();
  await button(other, 'OK').first().click();
  await button(other, 'OK').click();

  await comeBackTo(page);
  // Polled, because the summary may calculate anew only some time after the focus.
  await expect.poll(() => finalPrice(page)).toBeGreaterThan(price);
  // A field that was only visited doesn't bring the old percentage back.
  await comeBackTo(settings);
  await expect(tax).toHaveValue('8');
  await button(settings, 'Atrás').click();
  await expect(button(settings, 'Nueva cotización')).toBeVisible();
});

test('a save takes back no cut that a second tab has corrected', async ({ page, context }) => {
  const section = 'Serie 1400 — Ventana 2 Hojas';
  const other = await context.newPage();
  for (const tab of [page, other]) {
    await tab.bringToFront();
    await tab.goto('/professional-settings');
    await button(tab, section).click();
  }
  const save = async (tab: Page) => {
    await button(tab, 'GUARDAR CAMBIOS').click();
    await button(tab, 'OK').click();
  };
  // Tried and taken back, it isn't a change of this tab.
  const recess = field(page, 'Recercado ventana');
  const before = await recess.inputValue();
  // Each value is made final by leaving the field, and in the end nothing differs from before.
  for (const centimetres of ['11', before]) {
    await recess.fill(centimetres);
    await recess.blur();
  }
  await field(other, 'Recercado ventana').fill('11.5');
  await save(other);
  await comeBackTo(page);
  // A field that is unchanged here follows what the other tab saved.
  await expect(field(page, 'Recercado ventana')).toHaveValue('11.5');
  // Only this cut is changed here, so the save must carry the 5.2 without an old value for the
  // other cut.
  await field(page, 'Pilastra ventana').fill('5.2');
  await save(page);
  await page.reload();
  await button(page, section).click();
  await expect(field(page, 'Recercado ventana')).toHaveValue('11.5');
  await expect(field(page, 'Pilastra ventana')).toHaveValue('5.2');
});

test('a saved cost of an own line takes back none that a second tab has saved', async ({ page, context }) => {
  await page.goto('/');
  await expect(button(page, 'Nueva cotización')).toBeVisible();
  await storeCustomLines(page, [fixtureLine()]);
  const other = await context.newPage();
  for (const tab of [page, other]) {
    await tab.bringToFront();
    await tab.goto('/settings?section=custom_lines');
    // Both tabs must have read 900 before one of them saves, or the first would simply load the
    // new cost.
    await expect(field(tab, OWN_COST)).toHaveValue('900');
  }
  const save = async (tab: Page, finish: string, cost: string) => {
    await field(tab, `${finish} · Perfil marco · MXN`).fill(cost);
    await button(tab, 'Guardar costos').click();
    await button(tab, 'OK').click();
  };
  await save(other, 'Natural', '950');
  await comeBackTo(page);
  await expect(field(page, OWN_COST)).toHaveValue('950');
  // Ticked first, so that Blanco has a cost field to type into.
  await page.getByRole('checkbox', { name: 'Blanco · Perfil marco' }).click();
  await save(page, 'Blanco', '800');
  await page.reload();
  // Saving 800 for Blanco must leave the 950 that the other tab saved for Natural.
  await expect(field(page, OWN_COST)).toHaveValue('950');
});

/** The browser of the walks shows all its tabs at once, and tells none that it is in front. */
async function comeBackTo(page: Page) {
  await page.bringToFront();
  await page.evaluate(() => window.dispatchEvent(new Event('focus')));
}

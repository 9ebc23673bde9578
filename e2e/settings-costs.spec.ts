/*
 * Walks through the settings where a workshop enters hardware, costs of its custom lines and cut
 * adjustments. The walks mostly follow one path: type a value, save, close the alerts that follow,
 * then load the page anew and compare what was really stored. Custom lines are put into storage
 * before the settings open, because the sections under test show them. The last two walks also
 * check what isn't saved, by leaving through "Atrás".
 */
import { expect, test, type Page } from './walk';
import { fixtureLine } from '../lib/custom-lines/line-fixture';
import { button } from './find';
import { storeCustomLines } from './stored-records';

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();

/** Types into a field and leaves it. */
async function type(page: Page, field: string, text: string) {
  await page.getByRole('textbox', { name: field, exact: true }).fill(text);
  await page.keyboard.press('Tab');
}

/**
 * The button has no name here, so the alert must have exactly one; with two, Playwright would
 * refuse the click.
 */
async function acknowledge(page: Page, title: string) {
  await page.getByRole('alertdialog', { name: title }).getByRole('button').click();
}

test('hardware that the workshop adds is there after the save, and gone once it is deleted', async ({ page }) => {
  const section = 'Herrajes: 2 Pulgadas';
  await page.goto('/settings');
  await press(page, section);
  // A lone comma counts as the decimal sign here: "27,5" comes back as 27.5. In "1,250.5" below,
  // the comma separates thousands, and 1250.5 comes back.
  await type(page, 'Precio $ · Carretilla', '27,5');
  // A locator searches anew at each use, so this one, `quantity` and `vinyl` still work after the
  // reload.
  const silicone = page.getByRole('textbox', { name: 'Precio $ · Silicón' });
  await silicone.click();
  // Typed key by key, the text passes through unfinished states such as "1," and "1,250.", which
  // the field must not spoil; `fill` would put it in at once.
  await silicone.pressSequentially('1,250.5');
  await press(page, 'Agregar herraje');
  const quantity = page.getByRole('textbox', { name: 'Cant. · Nuevo herraje' });
  // An emptied quantity turns into 0, and that 0 must not stay in front of what is typed next: 1.5
  // is expected after the reload.
  await quantity.fill('');
  await expect(quantity).toHaveValue('0');
  await quantity.pressSequentially('1.5');
  const vinyl = page.getByRole('textbox', { name: 'Cant. · Kilos de vinil' });
  await vinyl.selectText();
  // A number may begin with its decimal point: ".5" is stored as 0.5.
  await vinyl.pressSequentially('.5');
  await press(page, 'Guardar Configuración');
  await acknowledge(page, 'Aviso');
  await acknowledge(page, 'Guardado');

  await page.reload();
  await press(page, section);
  await expect(page.getByRole('textbox', { name: 'Precio $ · Carretilla' })).toHaveValue('27.5');
  await expect(silicone).toHaveValue('1250.5');
  await expect(quantity).toHaveValue('1.5');
  await expect(vinyl).toHaveValue('0.5');
  // Only added hardware can be deleted, so one button stands for the one new piece, and none may
  // be left afterwards.
  await expect(page.getByRole('button', { name: /^Eliminar / })).toHaveCount(1);
  await press(page, 'Eliminar Nuevo herraje');
  await expect(page.getByRole('button', { name: /^Eliminar / })).toHaveCount(0);
});

test('on a small phone the settings have the whole screen, and names have room beside their prices', async ({
  page,
}) => {
  await page.setViewportSize({ width: 320, height: 640 });
  await page.goto('/');
  await expect(button(page, 'Nueva cotización')).toBeVisible();
  await storeCustomLines(page, [fixtureLine()]);
  await page.goto('/settings');
  await press(page, 'Herrajes: 2 Pulgadas');
  await press(page, 'Agregar herraje');
  const first = page.getByRole('textbox', { name: 'Nombre del herraje' }).first();
  await first.scrollIntoViewIfNeeded();
  // With the field scrolled into view, the account button must have left the screen, or it would
  // take height from the settings.
  await expect(page.getByRole('button', { name: /^Cuenta TOLVARINESCA/ })).not.toBeInViewport();
  // An element that isn't visible has no box; the width is then undefined, and the comparison
  // fails as it should.
  expect((await first.boundingBox())?.width).toBeGreaterThan(90);
  await press(page, 'Líneas Personalizadas');
  const finish = page.getByRole('checkbox', { name: 'Natural · Perfil marco' });
  expect((await finish.boundingBox())?.width).toBeGreaterThan(120);
});

test('a new finish is priced in a custom line, and can be removed once the line gives it up', async ({ page }) => {
  await page.goto('/');
  // The second line differs in id and name, so that the address below can open it and the later
  // messages can be told from those of the first.
  await storeCustomLines(page, [fixtureLine(), { ...fixtureLine(), id: 'other', name: 'Proyectante' }]);
  await page.goto('/settings?section=custom_lines&customLineId=other');
  await press(page, 'Colores de Aluminio (+ costo/m)');
  // The spaces around the name must go: the message at the end quotes “Bronce” without them.
  await type(page, 'Crear nuevo acabado global', ' Bronce ');
  await press(page, 'Agregar');

  const bronze = page.getByRole('checkbox', { name: 'Bronce · Perfil marco' });
  await bronze.click();
  await type(page, 'Bronce · Perfil marco · MXN', '1,950');
  // Switching the finish off and on again must keep its price. It is typed before these clicks,
  // and 1950 is still there after the save and the reload.
  await bronze.click();
  await expect(bronze).not.toBeChecked();
  await bronze.click();
  // Costs that are still to be saved count as well.
  await press(page, 'Eliminar Bronce');
  await expect(page.getByText('está asignado en 1 perfil de Proyectante.')).toBeInViewport();
  // The finish is still in use, so it wasn't removed, and the costs can be saved with it.
  await press(page, 'Guardar costos');
  await expect(page.getByRole('alertdialog')).toContainText('Se actualizó “Proyectante”.');
  await acknowledge(page, 'Costos guardados');

  await page.reload();
  await expect(page.getByRole('textbox', { name: 'Bronce · Perfil marco · MXN' })).toHaveValue('1950');
  // Giving up the finish has to be saved before the catalog lets it go.
  await bronze.click();
  await press(page, 'Guardar costos');
  await acknowledge(page, 'Costos guardados');
  await press(page, 'Colores de Aluminio (+ costo/m)');
  await press(page, 'Eliminar Bronce');
  // This confirms the question. The exact name keeps it apart from the "Eliminar Bronce" button.
  await press(page, 'Eliminar');
  await expect(page.getByText('Se eliminó “Bronce” del catálogo global.')).toBeVisible();
  await expect(bronze).toHaveCount(0);
});

test('the way out of the settings asks for what was typed, and for nothing else', async ({ page }) => {
  const price = page.getByRole('textbox', { name: 'Natural · Perfil marco · MXN' });
  await page.goto('/');
  await expect(button(page, 'Nueva cotización')).toBeVisible();
  await storeCustomLines(page, [fixtureLine()]);
  await button(page, 'Configuración').click();
  await button(page, 'Líneas Personalizadas').click();
  // Focus alone is no change: the way back must raise no question, or its dialog would stand in
  // the way of the next click.
  await price.click();
  await button(page, 'Atrás').click();
  await button(page, 'Configuración').click();

  await button(page, 'Líneas Personalizadas').click();
  await price.fill('987');
  // Closing the section takes the field off the page, yet the 987 must outlive it: it is asked for
  // on the way out and shown again when the section reopens.
  await button(page, 'Líneas Personalizadas').click();
  await expect(price).toHaveCount(0);
  // This saves the general settings only. The costs of a line have their own button, which the
  // question on leaving names.
  await button(page, 'Guardar Configuración').click();
  await acknowledge(page, 'Aviso');
  await acknowledge(page, 'Guardado');
  await button(page, 'Atrás').click();
  await expect(page.getByRole('alertdialog', { name: 'Cambios sin guardar' })).toContainText('“Guardar costos”');
  await button(page, 'Seguir aquí').click();
  await button(page, 'Líneas Personalizadas').click();
  await expect(price).toHaveValue('987');
  // An import closes the settings as well.
  const chooser = page.waitForEvent('filechooser');
  // The wait for the file chooser has begun before this click; started after it, it could miss the
  // event.
  await button(page, 'Importar').click();
  const buffer = Buffer.from(JSON.stringify({ precioClaro: 300 }));
  await (await chooser).setFiles({ name: 'config.json', mimeType: 'application/json', buffer });
  await page.getByRole('alertdialog').getByRole('button', { name: 'Importar' }).click();
  await acknowledge(page, 'Éxito');
  // The import went through, but the unsaved 987 holds the settings open until the costs are
  // saved.
  await button(page, 'Seguir aquí').click();
  await button(page, 'Guardar costos').click();
  await acknowledge(page, 'Costos guardados');

  await button(page, 'Perfiles de Aluminio').click();
  await button(page, 'Aluminio 3 Pulgadas').click();
  await expect(page.getByText('Los perfiles en 0 se cobran a $110.00/m.')).toBeVisible();
  const surcharge = page.getByText(/^Además se suman/);
  // A profile left at 0 costs 110 + 25 = 135 per metre in this finish, while white adds nothing
  // and shows no surcharge.
  await button(page, 'Duro E').click();
  await expect(surcharge).toHaveText('Además se suman $25.00/m por el acabado (“Colores de Aluminio”).');
  await button(page, 'Blanco').click();
  await expect(surcharge).toBeHidden();
  const rail = page.getByRole('textbox', { name: 'Riel, Blanco' });
  await rail.fill('976');
  await button(page, 'Atrás').click();
  // The 976 is thrown away, so the rail reads 0 when the page is opened again.
  await button(page, 'Salir sin guardar').click();
  await button(page, 'Aluminio 3 Pulgadas').click();
  await expect(rail).toHaveValue('0');
  // The first step leaves the profiles, the second the settings. Neither may ask, since the costs
  // were saved and the rail is unchanged.
  await button(page, 'Atrás').click();
  await button(page, 'Atrás').click();
  await expect(button(page, 'Nueva cotización')).toBeVisible();
});

// The field has the same name in both sections, and `recess` may match only one at a time, so
// opening the second section has to close the first.
test('a cut adjustment is one value in both of its sections, and counts once it is saved', async ({ page }) => {
  const recess = page.getByRole('textbox', { name: 'Recercado ventana' });
  await page.goto('/professional-settings');
  await press(page, 'Serie 1400 — Ventana 1 Hoja / Proyectante');
  await type(page, 'Recercado ventana', '11,50');
  await press(page, 'Serie 1400 — Ventana 2 Hojas');
  await expect(recess).toHaveValue('11.5');
  await press(page, 'GUARDAR CAMBIOS');
  await acknowledge(page, 'Configuración guardada');

  await page.reload();
  await press(page, 'Serie 1400 — Ventana 2 Hojas');
  await expect(recess).toHaveValue('11.5');
  // Restoring brings back the standard 10.8 in the form only. It still has to be saved, which is
  // why "Atrás" asks at the end.
  await press(page, 'Restaurar esta línea');
  await press(page, 'Restaurar');
  await expect(recess).toHaveValue('10.8');
  await press(page, 'Atrás');
  await expect(page.getByRole('alertdialog', { name: 'Cambios sin guardar' })).toBeVisible();
});

/*
 * Walks through the builder with which a workshop defines its own window line. The first test goes
 * from an empty line through profiles, hardware, cuts and costs to a quotation, and checks the
 * typed formulas on the printed cutting order. The second covers the draft: a full disk, changes
 * stored while typing, discarding and deletion. The builder's steps depend on one another, so the
 * profiles and hardware named early are the ones configured and priced later.
 */
import { button, field, group } from './find';
import { textOfSharedPaper } from './shared-paper';
import { fillDisk, storedText } from './stored-records';
import { expect, test } from './walk';
import { beginQuotation, configureOwnWindow } from './wizard';
import type { Page } from '@playwright/test';

/**
 * This clicks rather than sets, so calling it on a box that is already ticked would clear it.
 */
const tick = (page: Page, name: string | RegExp) =>
  page.getByRole('checkbox', { name }).filter({ visible: true }).click();

/** How many pieces of a cut a window takes, and what is taken from the measure along which they lie. */
async function enterCut(
  page: Page,
  card: string,
  direction: 'Horizontal' | 'Vertical',
  quantity: string,
  less: string,
) {
  // The lookups are confined to one card, because the same field names return on the others.
  const cut = group(page, card);
  await cut.getByRole('button', { name: direction }).click();
  await cut.getByRole('textbox', { name: 'Cantidad' }).fill(quantity);
  await subtract(cut, less);
}

/**
 * Expects a formula without operations. After a second call the value field would be found twice
 * and the fill would fail, so use it once for each formula.
 */
async function subtract(formula: ReturnType<typeof group>, less: string) {
  await formula.getByRole('button', { name: 'Agregar operación' }).click();
  await formula.getByRole('button', { name: '−' }).click();
  await formula.getByRole('textbox', { name: 'Valor' }).fill(less);
}

test('a workshop builds a sliding line of its own, prices it, and quotes a window with the cuts that it typed', async ({
  page,
}) => {
  // A quotation that was begun and left: the new line's window must not become this client's.
  await beginQuotation(page, 'Cliente anterior');
  await button(page, 'Atrás').click();
  await button(page, 'Atrás').click();
  await button(page, /^Línea personalizada/i).click();
  await button(page, 'Crear nueva línea').click();
  await field(page, 'Nombre de la línea').fill('Corrediza 70');
  await field(page, 'Serie o identificador').fill('S70');
  await button(page, 'Continuar').click();
  await tick(page, /^Corrediza/);
  await button(page, 'Continuar').click();
  await tick(page, '2 hojas');
  await tick(page, 'Corrediza 2 hojas');
  await button(page, 'Continuar').click();

  // A length that is left half deleted is the earlier one again: no cut would fit a bar of 6 cm.
  const bar = field(page, 'Longitud de barra');
  await bar.press('End');
  // One Backspace for each character, from the end: 610, 61, 6, empty. The 6 was a number on the
  // way, yet leaving the empty field must bring back 610.
  for (const _digit of '610') await bar.press('Backspace');
  await bar.press('Tab');
  await expect(bar).toHaveValue('610');
  for (const [kind, name] of [
    ['Perfiles de Marco', 'Riel'],
    ['Perfiles de Hoja', 'Cerco'],
  ] as const) {
    await group(page, kind).getByRole('button', { name: 'Agregar perfil' }).click();
    await group(page, kind).getByRole('textbox').fill(name);
  }
  await button(page, 'Continuar').click();
  await button(page, 'Agregar herraje').click();
  await field(page, 'Nombre del herraje').fill('Carretilla');
  await button(page, 'Continuar').click();

  await button(page, 'Agregar perfil al Marco').click();
  // For the window of 150 × 120 cm quoted below, the two rails become 150 - 1 = 149 cm, and the
  // four uprights 120 - 6.5 = 113.5 cm.
  await enterCut(page, 'Perfil de Marco 1', 'Horizontal', '2', '1');
  await button(page, 'Agregar perfil de Hoja').click();
  await enterCut(page, 'Perfil de Hoja 1', 'Vertical', '4', '6.5');
  await field(page, 'Carretilla').fill('4');
  await button(page, 'Agregar panel de relleno').click();
  // With the same window the panel comes to 150 - 80 = 70 by 120 - 10 = 110 cm.
  await subtract(group(page, 'Base del panel'), '80');
  await subtract(group(page, 'Altura del panel'), '10');
  await field(page, 'Cantidad de paneles').fill('2');
  await button(page, 'Continuar').click();

  await button(page, 'Habilitar para cotizar').click();
  // Enabling is refused until the profiles share a finish with costs. Ticking 'Natural' for both
  // below provides it.
  await expect(page.getByRole('alert').filter({ hasText: 'al menos un acabado común' })).toBeVisible();
  await button(page, /^Configurar costos/).click();
  for (const [profile, price] of [
    ['Riel', '900'],
    ['Cerco', '600'],
  ] as const) {
    await tick(page, `Natural · ${profile}`);
    await field(page, `Natural · ${profile} · MXN`).fill(price);
  }
  await field(page, 'Carretilla · MXN').fill('12.5');
  await button(page, 'Guardar costos').click();
  await page.getByRole('alertdialog', { name: 'Costos guardados' }).getByRole('button').click();
  await button(page, 'Atrás').click();
  // Going back to the check shows that it has taken in the saved costs.
  await expect(page.getByText('Todo listo para habilitar')).toBeVisible();
  await button(page, 'Habilitar para cotizar').click();

  await expect(page.getByText('Corrediza 70 ya está lista para cotizar')).toBeVisible();
  await button(page, /^Corrediza 70/).click();
  // An empty name shows that a new quotation was begun; the one left at the start would have
  // brought its client along.
  await expect(field(page, 'Nombre *')).toHaveValue('');
  await field(page, 'Nombre *').fill('Ana Torres');
  await button(page, 'Continuar').click();
  await configureOwnWindow(page, '150', '120');
  // Until the summary has read the line, it refuses to print.
  await expect(page.getByText('113.5 cm')).toBeVisible();
  await expect(page.getByText('Corrediza 70 · 150 × 120 cm').filter({ visible: true })).toBeVisible();
  await button(page, 'Orden de Corte (Aluminero)').click();
  const paper = await textOfSharedPaper(page);
  // The expressions end in a line break so that the quantity has to be the last thing in its row:
  // 2 rails and 4 uprights. The plain strings need only occur somewhere in the text.
  for (const words of [
    /Ana Torres/,
    /Riel.* 149 .* 2\n/,
    /Cerco.* 113\.5 .* 4\n/,
    '70.0 x 110.0 cm x2',
    'Carretilla x4',
  ]) {
    expect(paper).toMatch(words);
  }
});

test('a draft is left only with its changes stored or given up, and is there when it is opened again', async ({
  page,
}) => {
  await page.goto('/custom-lines');
  await button(page, 'Crear nueva línea').click();
  await button(page, 'Continuar').click();
  await expect(page.getByRole('alert').filter({ hasText: 'Completa el nombre' })).toBeVisible();
  await field(page, 'Nombre de la línea').fill('Corrediza 70');
  await field(page, 'Serie o identificador').fill('S70');

  // Storage is full until the returned function is called. The failed save must say so and keep
  // the typed name, so that saving works once there is room.
  const makeRoom = await fillDisk(page);
  await button(page, 'Continuar').click();
  await expect(page.getByRole('alertdialog', { name: 'No se pudo guardar' })).toBeVisible();
  await button(page, 'OK').click();
  await expect(field(page, 'Nombre de la línea')).toHaveValue('Corrediza 70');
  await makeRoom();

  await button(page, 'Salir del constructor').click();
  // This stores S70, the state to which the later discard has to return.
  await page.getByRole('alertdialog').getByRole('button', { name: 'Guardar borrador' }).click();
  await button(page, 'Abrir Corrediza 70').click();
  await field(page, 'Serie o identificador').fill('S80');
  // Should the page end now, it would be there.
  await expect.poll(() => storedText(page, '@tolvarinesca_custom_lines_v2')).toContain('S80');
  await button(page, 'Salir').click();
  await button(page, 'Descartar cambios').click();
  // S80 had already reached the storage, so discarding has to put S70 back there and not merely
  // close the screen.
  await expect(page.getByText('S70 · Sin aperturas')).toBeVisible();

  await button(page, 'Eliminar línea personalizada').click();
  await button(page, 'Eliminar').click();
  await expect(page.getByText('Crea tu primera línea')).toBeVisible();
});

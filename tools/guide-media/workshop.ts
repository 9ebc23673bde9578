/*
 * Prepares the app for pictures and clips: saves quotations, approves them and fills the
 * inventory, all by clicks and typing. `approve` looks for a quotation that `saveQuotation` has
 * saved, and `fillStock` calls `enterStock` for each material. The helpers wait for visible
 * results at their critical steps, so that a caller can go straight on.
 */
import { expect, type Page } from '@playwright/test';
import { button, field } from '../../e2e/find';
import { beginQuotation, configureWindow } from '../../e2e/wizard';

/** Invented data, entered through the screens as a user does it. */

export async function saveQuotation(page: Page, client: string, width: string, height: string) {
  await beginQuotation(page, client);
  await configureWindow(page, width, height);
  await button(page, 'Guardar').click();
  await page.getByRole('button', { name: 'OK' }).click();
  await button(page, 'Escritorio').click();
  // A caller may load another page right after this, so the home screen must have appeared first.
  await expect(button(page, 'Nueva cotización')).toBeVisible();
}

/** From the home screen and back there. */
export async function approve(page: Page, client: string) {
  await button(page, 'Historial').click();
  // The name becomes a pattern that the card's label has to begin with, so it must hold no signs
  // that have a meaning in patterns.
  const card = button(page, new RegExp(`^${client}`));
  await card.click();
  await button(page, 'Cambiar Estado').click();
  // The name can occur more than once while the states are offered; the last on the page is meant.
  await button(page, 'Aprobada').last().click();
  // Going back before the card shows the new state could leave the approval unfinished.
  await expect(card).toContainText('Aprobada');
  await button(page, 'Atrás').click();
}

/**
 * The keys are the labels of the fields to fill, so an entry can be typed without knowing the
 * form.
 */
const BARS = { Cantidad: '8', Ubicación: 'Rack A' };
const PIECES = { Cantidad: '60', Ubicación: 'Cajonera 2' };

/** What the windows of `saveQuotation` take. */
const WINDOW_MATERIALS = {
  'Chambrana · Línea Nacional 2 pulgadas · Natural': BARS,
  'Riel · Línea Nacional 2 pulgadas · Natural': BARS,
  'Cerco · Línea Nacional 2 pulgadas · Natural': BARS,
  'Traslape · Línea Nacional 2 pulgadas · Natural': BARS,
  'Zoclo 2 venas · Línea Nacional 2 pulgadas · Natural': BARS,
  'Zoclo-Cabezal · Línea Nacional 2 pulgadas · Natural': BARS,
  'Claro · 6 mm': { Cantidad: '5', 'Ancho (cm)': '180', 'Alto (cm)': '260', Ubicación: 'Caballete' },
  'Carretilla · Línea Nacional 2 pulgadas': PIECES,
  'Jaladera · Línea Nacional 2 pulgadas': PIECES,
  'Pijas para armar · Línea Nacional 2 pulgadas': PIECES,
  'Pijas para instalar · Universal': PIECES,
  'Taquetes · Universal': PIECES,
  'Silicón · Universal': PIECES,
  'Acrilastic · Universal': PIECES,
  'Tapón cubre pija · Universal': PIECES,
};

/** From the home screen and back there. */
export async function fillStock(page: Page) {
  await button(page, 'Inventario').click();
  // One after another, as they share the search field and the form. Each key serves as search text
  // and as the beginning of the card's label.
  for (const [material, entry] of Object.entries(WINDOW_MATERIALS)) await enterStock(page, material, entry);
  await button(page, 'Atrás').click();
}

/** On the inventory's screen; what is entered is named as the fields read. */
export async function enterStock(page: Page, material: string, entry: Record<string, string>, kind?: string) {
  await field(page, 'Buscar nombre, línea o acabado').fill(material);
  const card = button(page, new RegExp(`^${material}`));
  await card.click();
  await button(page, 'Agregar existencia').click();
  // Chosen before the fields are filled, since the kind can decide which fields there are. Without
  // one, the form's own choice stays.
  if (kind) await button(page, kind).click();
  for (const [name, value] of Object.entries(entry)) await field(page, name).fill(value);
  await button(page, 'Guardar').click();
  // The open form would cover the card that is clicked next.
  await expect(page.getByRole('dialog')).toBeHidden();
  // Undoes the first click, so a caller that wants the card open clicks it again.
  await card.click();
}

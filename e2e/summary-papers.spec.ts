/*
 * Takes one quotation through to its papers: store a condition, configure a window, correct the
 * client, set an advance, then read the text of the contract and of the two cutting papers. The
 * price read before the corrections is the reference for the balance in the contract.
 */
import { button, field } from './find';
import { expect, test, type Page } from './walk';
import { textOfSharedPaper } from './shared-paper';
import { storeSettings } from './stored-records';
import { beginQuotation, configureWindow, finalPrice } from './wizard';

async function textOfPaper(page: Page, name: string): Promise<string> {
  await button(page, name).click();
  return textOfSharedPaper(page);
}

test('client, fitter and workshop get their papers of one quotation', async ({ page }) => {
  await page.goto('/');
  await expect(button(page, 'Nueva cotización')).toBeVisible();
  await storeSettings(page, { pdfCondiciones: 'Los vidrios se limpian con agua y jabón.' });
  await beginQuotation(page, 'Ana Tores');
  await configureWindow(page, '150', '120');
  const price = await finalPrice(page);
  // Noticed at the end: the pieces stand, and their price.
  await button(page, 'Editar cliente').click();
  await field(page, 'Nombre *').fill('Ana Torres');
  await button(page, 'Continuar').click();
  await button(page, 'Editar cliente').click();
  await field(page, 'Dirección').fill('Reforma 12');
  await button(page, 'Atrás').click();
  expect(await finalPrice(page)).toBe(price);
  await button(page, 'Monto fijo $').click();
  await field(page, 'Monto del anticipo').fill('1000');

  let print = () => {};
  // The executor runs at once, so print already holds the resolver when the route is set up. The
  // first print request then waits until print() is called, which leaves time to see the other
  // paper's button disabled; with times: 1 the later papers aren't held.
  const isAsked = new Promise<void>((resolve) => (print = resolve));
  await page.route('**/print-to-pdf', (route) => isAsked.then(() => route.continue()), { times: 1 });
  await button(page, 'Contrato (con firmas)').click();
  await expect(button(page, 'Hoja de cortes')).toBeDisabled();
  print();
  const contract = await textOfSharedPaper(page);
  // With the Tab key the next paper is one step away, not the whole page.
  await expect(button(page, 'Contrato (con firmas)')).toBeFocused();
  expect(contract).toContain('Ana Torres');
  expect(contract).toContain('Reforma 12');
  expect(contract).toMatch(/Anticipo:\s+\$1,000\.00[^]*Prestador del Servicio\s+Cliente/);
  expect(contract).toContain('Los vidrios se limpian con agua y jabón.');
  // One comma is removed, enough for amounts below a million: '3,250.00' becomes 3250. Without a
  // match the result is NaN and the comparison fails.
  const balance = /Saldo restante:\s+\$([\d,.]+)/.exec(contract)?.[1]?.replace(',', '');
  expect(Number(balance)).toBeCloseTo(price - 1000, 2);

  const sheet = await textOfPaper(page, 'Hoja de cortes');
  expect(sheet).toMatch(/Riel\s+150\s+1\n/);
  const order = await textOfPaper(page, 'Orden de Corte (Aluminero)');
  // Here [^]* may run across pages, while [^\f]* stops at a form feed.
  expect(order).toMatch(
    /Vidrio \(Claro\):[^]*Herrajes:[^]*OPTIMIZACIÓN DE BARRAS - 6 barras totales[^\f]*Utilizado[^\f]*1 barra\(s\)/,
  );
  expect(sheet + order).not.toContain('$');
});

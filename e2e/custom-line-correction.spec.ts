/*
 * Takes workshop lines out of quoting and back, and checks what depends on them. The first test
 * links an inventory article to a profile, then shortens the profile's bars and looks for the new
 * length in the stock form and in the cutting order. The second changes one price three times on
 * the same page, each time starting from what the last save left.
 */
import { fixtureLine } from '../lib/custom-lines/line-fixture';
import { fixtureBundle } from '../lib/custom-lines/piece/bundle-fixture';
import { samplePiece, sampleQuotation } from '../lib/quote/quotation-fixture';
import { button, field } from './find';
import { textOfSharedPaper } from './shared-paper';
import { storeCustomLines, storeQuotations } from './stored-records';
import { expect, test } from './walk';

test('a line whose bars got shorter has new ones entered in their length, and sold windows cut from them', async ({
  page,
}) => {
  // The builder's state is split off so that only its step changes. Opening the line later then
  // lands on its profiles, where the bar length is.
  const { builder, ...line } = fixtureLine();
  const choices = { supportedApertures: ['corrediza'], supportedLeafCounts: [2] };
  await page.goto('/');
  await expect(button(page, 'Nueva cotización')).toBeVisible();
  await storeCustomLines(page, [{ ...line, ...choices, builder: { ...builder, currentStep: 'profiles' } }]);
  // Two cuts of 290 find room on a bar of 600, but not on one of 580.
  const customLineBundle = fixtureBundle({ baseCm: 290 });
  await storeQuotations(page, [
    sampleQuotation({ piezas: [samplePiece({ producto: 'custom_line', customLineBundle })] }),
  ]);
  await page.goto('/inventory');
  await button(page, /^Vínculos custom/).click();
  await button(page, /^Perfil marco/).click();
  // The article is made while the bars are still 600 long, so it exists before the correction that
  // it has to follow.
  await button(page, 'Crear artículo desde este perfil').click();
  await expect(button(page, /^Perfil marco/)).toContainText('Vinculado');

  await page.goto('/custom-line-builder?id=line');
  await field(page, 'Longitud de barra').fill('580');
  // Each step's name is awaited before the next "Continuar", or two clicks could fall on the same
  // step.
  for (const next of ['Herrajes', 'Configuración física', 'Revisión']) {
    await button(page, 'Continuar').click();
    await expect(page.getByText(` · ${next}`)).toBeVisible();
  }
  await button(page, 'Habilitar para cotizar').click();
  await expect(page.getByText('Corrediza 70 ya está lista para cotizar')).toBeVisible();
  await button(page, 'Atrás').click();
  await button(page, 'Inventario').click();
  await field(page, 'Buscar nombre, línea o acabado').fill('perfil marco');
  await button(page, /^Perfil marco/).click();
  await button(page, 'Agregar existencia').click();
  // The placeholder proposes the corrected length for new stock, though the article was created
  // from the old one.
  await expect(field(page, 'Longitud (cm)')).toHaveAttribute('placeholder', '580');

  await page.goto('/history');
  await button(page, /^Ana Torres/).click();
  await button(page, 'Orden de Corte Aluminero').click();
  // Each cut of 290 now needs a bar of its own, hence 2. A result of 1 would mean that the order
  // still reckons with 600.
  expect(await textOfSharedPaper(page)).toMatch(/Perfil marco \(Corrediza 70\) Natural +2 barra/);
});

test('a line that a missing price took out of quoting says how it comes back', async ({ page }) => {
  await page.goto('/');
  await expect(button(page, 'Nueva cotización')).toBeVisible();
  await storeCustomLines(page, [fixtureLine()]);
  await page.goto('/settings?section=custom_lines&customLineId=line');
  const saved = page.getByRole('alertdialog', { name: 'Costos guardados' });
  const howToQuote = 'Para cotizarla, habilítala en el constructor.';
  // The order matters. 13 leaves the line in quoting, so its message ends with the name and the
  // button's "OK". The empty price takes it out, and 12.5 fills the gap but doesn't bring it back,
  // so the hint stays.
  for (const [price, message] of [
    ['13', /“Corrediza 70”\.OK$/],
    ['', howToQuote],
    ['12.5', howToQuote],
  ] as const) {
    await field(page, 'Carretilla · MXN').fill(price);
    await button(page, 'Guardar costos').click();
    await expect(saved).toContainText(message);
    // The alert has to be closed before the next round can reach the price field.
    await saved.getByRole('button').click();
  }
});
